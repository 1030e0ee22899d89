package host;

import java.util.ArrayList;
import java.util.List;

/** A host's web view that only notes what it is to show. */
final class KPWebView {
    static final List<String> log = new ArrayList<>();
    private static final KPWebView view = new KPWebView();

    static Object getKPWebView() {
        return view;
    }

    void displayWebView(int x, int y, int width, int height) {
        log.add(x + " " + y + " " + width + " " + height);
    }

    void updateURL(String address) {
        log.add(address.substring(address.lastIndexOf('/') + 1));
    }

    void showWebView() {
        log.add("show");
    }

    void closeWebView() {
        log.add("close");
    }

    void removeWebView() {}
}
