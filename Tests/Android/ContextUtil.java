package host;

/** The device and the installation. What an app leaves out here gets the client's usual answer. */
final class ContextUtil {
    static String getSPID() {
        return "local";
    }

    private ContextUtil() {}
}
