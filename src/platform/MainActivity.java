package com.vemrastyle.shop;

import android.content.Intent;
import android.os.Bundle;
import androidx.activity.EdgeToEdge;
import com.getcapacitor.BridgeActivity;
import ee.forgr.capacitor.social.login.GoogleProvider;
import ee.forgr.capacitor.social.login.SocialLoginPlugin;

public class MainActivity extends BridgeActivity {

    @Override
    public void onCreate(Bundle savedInstanceState) {
        // The link in the old intent has been opened before.
        boolean isReopened = savedInstanceState != null || isFromRecentApps();
        if (isReopened) setIntent(new Intent(Intent.ACTION_MAIN));
        registerPlugin(WebPagePlugin.class);
        super.onCreate(savedInstanceState);
        // From Android 15 on, every app lies behind the system's bars. Capacitor counts on it.
        EdgeToEdge.enable(this);
    }

    private boolean isFromRecentApps() {
        return (getIntent().getFlags() & Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0;
    }

    /** While the system updates its web view, there is none, and this isn't called. */
    @Override
    protected void load() {
        super.load();
        // The pages are laid out for their own text size, whatever the system's font setting.
        getBridge().getWebView().getSettings().setTextZoom(100);
    }

    /** Google may ask the shopper a second question; without its answer the sign-in never ends. */
    @Override
    public void onActivityResult(int request, int result, Intent answer) {
        super.onActivityResult(request, result, answer);
        boolean isGoogle =
            request >= GoogleProvider.REQUEST_AUTHORIZE_GOOGLE_MIN && request < GoogleProvider.REQUEST_AUTHORIZE_GOOGLE_MAX;
        if (getBridge() == null || !isGoogle) return;
        SocialLoginPlugin login = (SocialLoginPlugin) getBridge().getPlugin("SocialLogin").getInstance();
        login.handleGoogleLoginIntent(request, answer);
    }
}
