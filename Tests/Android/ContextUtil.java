package host;

final class ContextUtil {
    static String getSPID() {
        return "local";
    }

    private ContextUtil() {}
}
