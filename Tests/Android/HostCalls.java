package host;

/** What the client asks of the app. */
final class HostCalls {
    static String font() {
        return "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc";
    }

    private HostCalls() {}
}
