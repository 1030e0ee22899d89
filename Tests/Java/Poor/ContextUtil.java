package host;

final class ContextUtil {
    static String phoneModel() {
        throw new SecurityException("not allowed");
    }

    static String getSPID() {
        return "";
    }
}
