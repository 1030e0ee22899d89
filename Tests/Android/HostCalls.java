package host;

/** What the client asks of the app. */
final class HostCalls {
    static String font() {
        return "/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc";
    }

    private HostCalls() {}
}
