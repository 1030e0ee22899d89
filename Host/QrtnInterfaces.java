package host;

import java.util.HashMap;
import java.util.Map;

/** The publisher: commands of the client, and their results. */
final class QrtnInterfaces {
    private static final int PAID = 9, PAYING = 10, LOGGED_IN = 200;

    /** Hands a result to the client. From any thread, as soon as its library is loaded. */
    static native void callJni(int code, HashMap<String, String> values);

    static void call(String command, HashMap<String, String> values) {
        System.out.println(command + ": " + values);
        if (command.equals("pay")) { // nobody takes money here
            callJni(PAYING, new HashMap<>(Map.of("Flag", "true")));
            callJni(PAYING, new HashMap<>(Map.of("Flag", "false")));
            callJni(PAID, new HashMap<>());
        }
    }

    static void logIn(String account) {
        callJni(LOGGED_IN, new HashMap<>(
                Map.of("data_userid", account, "data_channelid", ContextUtil.getSPID(), "data_token", "")));
    }

    private QrtnInterfaces() {}
}
