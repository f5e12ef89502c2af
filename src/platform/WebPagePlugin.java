package com.vemrastyle.shop;

import android.content.Intent;
import android.graphics.Bitmap;
import android.view.View;
import android.view.ViewGroup;
import android.webkit.CookieManager;
import android.webkit.JavascriptInterface;
import android.webkit.URLUtil;
import android.webkit.WebChromeClient;
import android.webkit.WebResourceError;
import android.webkit.WebResourceRequest;
import android.webkit.WebResourceResponse;
import android.webkit.WebSettings;
import android.webkit.WebView;
import android.webkit.WebViewClient;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.net.URISyntaxException;
import java.util.Arrays;
import java.util.HashMap;
import java.util.Iterator;
import java.util.List;
import java.util.Map;

/** The phone's side of web_page.ts: each page is a web view of its own that lies above the app's. */
@CapacitorPlugin(name = "WebPage")
public class WebPagePlugin extends Plugin {

    /** Links that the web view opens itself; all others are for the phone's other apps. */
    private static final List<String> WEB_SCHEMES = Arrays.asList("http", "https", "about", "blob", "data");

    /**
     * The open pages by the id of the call that opened them. Only the main thread may touch them.
     */
    private final Map<String, WebView> pages = new HashMap<>();

    /** Opens a page. The call reports what happens on the page until the page is closed. */
    @PluginMethod(returnType = PluginMethod.RETURN_CALLBACK)
    public void open(PluginCall call) {
        call.setKeepAlive(true);
        getBridge().executeOnMainThread(() -> {
            WebView page = new WebView(getActivity());
            prepare(page.getSettings());
            if (isBank(call)) CookieManager.getInstance().setAcceptThirdPartyCookies(page, true);
            page.setVisibility(View.INVISIBLE);
            page.setWebChromeClient(new WebChromeClient());
            page.setWebViewClient(new Reporter(call));
            String channel = call.getString("channel");
            if (channel != null) page.addJavascriptInterface(new Channel(call), channel);
            ((ViewGroup) getBridge().getWebView().getParent()).addView(page, 0, 0);
            pages.put(call.getCallbackId(), page);
            page.loadUrl(call.getString("url", "about:blank"), headersOf(call));
        });
    }

    /** Puts the page where the app has left room for it, in pixels of the screen. */
    @PluginMethod
    public void place(PluginCall call) {
        getBridge().executeOnMainThread(() -> {
            WebView page = pages.get(call.getString("id"));
            if (page != null) {
                View app = getBridge().getWebView();
                ViewGroup.LayoutParams size = page.getLayoutParams();
                size.width = call.getInt("width", 0);
                size.height = call.getInt("height", 0);
                page.setLayoutParams(size);
                page.setTranslationX(app.getLeft() + call.getInt("x", 0));
                page.setTranslationY(app.getTop() + call.getInt("y", 0));
                page.setVisibility(call.getBoolean("visible", true) ? View.VISIBLE : View.INVISIBLE);
            }
            call.resolve();
        });
    }

    @PluginMethod
    public void close(PluginCall call) {
        getBridge().executeOnMainThread(() -> {
            String id = call.getString("id");
            remove(pages.remove(id));
            getBridge().releaseCall(id);
            call.resolve();
        });
    }

    @Override
    protected void handleOnDestroy() {
        for (WebView page : pages.values()) remove(page);
        pages.clear();
    }

    private static void remove(WebView page) {
        if (page == null) return;
        ((ViewGroup) page.getParent()).removeView(page);
        page.destroy();
    }

    private static void prepare(WebSettings settings) {
        settings.setJavaScriptEnabled(true);
        settings.setDomStorageEnabled(true);
        settings.setAllowFileAccess(false);
        settings.setAllowContentAccess(false);
        settings.setTextZoom(100);
        settings.setUseWideViewPort(true);
        settings.setLoadWithOverviewMode(true);
        settings.setBuiltInZoomControls(true);
        settings.setDisplayZoomControls(false);
    }

    private static boolean isBank(PluginCall call) {
        return call.getBoolean("isBank", false);
    }

    private static Map<String, String> headersOf(PluginCall call) {
        Map<String, String> headers = new HashMap<>();
        JSObject given = call.getObject("headers", new JSObject());
        for (Iterator<String> names = given.keys(); names.hasNext(); ) {
            String name = names.next();
            headers.put(name, given.getString(name));
        }
        return headers;
    }

    private static void tell(PluginCall call, String event, String text) {
        call.resolve(new JSObject().put("event", event).put("text", text));
    }

    private static class Reporter extends WebViewClient {

        private final PluginCall call;

        Reporter(PluginCall call) {
            this.call = call;
        }

        @Override
        public void onPageStarted(WebView page, String url, Bitmap icon) {
            tell(call, "started", url);
        }

        @Override
        public void onPageFinished(WebView page, String url) {
            tell(call, "finished", url);
        }

        @Override
        public void onReceivedError(WebView page, WebResourceRequest request, WebResourceError error) {
            if (request.isForMainFrame()) tell(call, "failed", request.getUrl().toString());
        }

        @Override
        public void onReceivedHttpError(WebView page, WebResourceRequest request, WebResourceResponse answer) {
            boolean isFault = answer.getStatusCode() >= 500;
            if (isFault && request.isForMainFrame()) tell(call, "failed", request.getUrl().toString());
        }

        @Override
        public boolean shouldOverrideUrlLoading(WebView page, WebResourceRequest request) {
            if (WEB_SCHEMES.contains(request.getUrl().getScheme())) return false;
            if (isBank(call)) openApp(page, request);
            else if (request.isForMainFrame()) tell(call, "link", request.getUrl().toString());
            return true;
        }

        /** A bank sends her to the app with which she pays, often from a frame in its page. */
        private static void openApp(WebView page, WebResourceRequest request) {
            String withoutApp = null;
            try {
                Intent app = Intent.parseUri(request.getUrl().toString(), Intent.URI_INTENT_SCHEME);
                withoutApp = app.getStringExtra("browser_fallback_url");
                // The page must not choose a hidden part of an app, nor what that app may read here.
                app.addCategory(Intent.CATEGORY_BROWSABLE).setComponent(null).setSelector(null);
                app.setFlags(Intent.FLAG_ACTIVITY_NEW_TASK);
                page.getContext().startActivity(app);
            } catch (URISyntaxException | RuntimeException noApp) {
                // Only the page itself may be left for another one.
                if (request.isForMainFrame() && URLUtil.isNetworkUrl(withoutApp)) page.loadUrl(withoutApp);
            }
        }
    }

    /** The object through which the page's scripts send messages to the app. */
    private static class Channel {

        private final PluginCall call;

        Channel(PluginCall call) {
            this.call = call;
        }

        @JavascriptInterface
        public void postMessage(String message) {
            tell(call, "posted", message);
        }
    }
}
