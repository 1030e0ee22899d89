package host;

/** The publisher's web pages over the game. This host has none. */
final class KPWebView {
    static Object getKPWebView() {
        return null;
    }

    void displayWebView(int x, int y, int width, int height) {}

    void updateURL(String address) {}

    void showWebView() {}

    void closeWebView() {}

    void removeWebView() {}

    private KPWebView() {}
}
