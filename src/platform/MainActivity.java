package com.vemrastyle.shop;

import android.content.Intent;
import android.graphics.Color;
import android.os.Bundle;
import android.view.View;
import android.view.ViewGroup.MarginLayoutParams;
import android.webkit.WebView;
import androidx.core.graphics.Insets;
import androidx.core.view.ViewCompat;
import androidx.core.view.WindowInsetsCompat;
import androidx.core.view.WindowInsetsCompat.Type;
import com.getcapacitor.BridgeActivity;
import ee.forgr.capacitor.social.login.GoogleProvider;
import ee.forgr.capacitor.social.login.SocialLoginPlugin;
import java.util.regex.Matcher;
import java.util.regex.Pattern;

public class MainActivity extends BridgeActivity {

    /**
     * From this version on, every phone's web view tells its page how much the system's bars cover.
     */
    private static final int TELLS_SAFE_AREAS = 144;

    private static final Pattern VERSION = Pattern.compile("Chrome/(\\d+)");

    @Override
    public void onCreate(Bundle savedInstanceState) {
        registerPlugin(WebPagePlugin.class);
        super.onCreate(savedInstanceState);
    }

    @Override
    protected void load() {
        super.load();
        WebView app = getBridge().getWebView();
        Matcher version = VERSION.matcher(app.getSettings().getUserAgentString());
        boolean isOld = version.find() && Integer.parseInt(version.group(1)) < TELLS_SAFE_AREAS;
        if (isOld) keepClearOfBars(app);
    }

    /**
     * In an older web view the system's bars would cover the app's, so the view is made to end at
     * them.
     */
    private static void keepClearOfBars(WebView app) {
        ((View) app.getParent()).setBackgroundColor(Color.WHITE);
        ViewCompat.setOnApplyWindowInsetsListener(app, (view, insets) -> {
            Insets bars = insets.getInsets(Type.systemBars() | Type.displayCutout());
            // An open keyboard covers the lower bar, and the app ends above it anyway.
            int bottom = insets.isVisible(Type.ime()) ? 0 : bars.bottom;
            MarginLayoutParams place = (MarginLayoutParams) view.getLayoutParams();
            place.setMargins(bars.left, bars.top, bars.right, bottom);
            view.setLayoutParams(place);
            // Consumed here, or the web view would leave room for the bars a second time.
            return WindowInsetsCompat.CONSUMED;
        });
    }

    /** The pages are laid out for their own text size, whatever the system's font setting. */
    @Override
    public void onStart() {
        super.onStart();
        getBridge().getWebView().getSettings().setTextZoom(100);
    }

    /** Google may ask the shopper a second question; without its answer the sign-in never ends. */
    @Override
    public void onActivityResult(int request, int result, Intent answer) {
        super.onActivityResult(request, result, answer);
        boolean isGoogle =
            request >= GoogleProvider.REQUEST_AUTHORIZE_GOOGLE_MIN && request < GoogleProvider.REQUEST_AUTHORIZE_GOOGLE_MAX;
        if (!isGoogle) return;
        SocialLoginPlugin login = (SocialLoginPlugin) getBridge().getPlugin("SocialLogin").getInstance();
        login.handleGoogleLoginIntent(request, answer);
    }
}
