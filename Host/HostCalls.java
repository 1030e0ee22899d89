package host;

/** What the client asks of whoever owns the window. */
final class HostCalls {
    static void keyboard(boolean open, boolean secret) {
        Window.keyboard(open);
    }

    static void alert(String title, String text) {
        System.out.println(title + ": " + text);
    }

    static void finish() {} // the last frame says it too, and then the window closes

    static float dpi() {
        return 160;
    }

    static String font() {
        return Window.font();
    }

    private HostCalls() {}
}
