package host;

/** A host that lacks a method and a class, and throws: the client logs each once and goes on with its own answers. */
final class PoorHost {
    public static void main(String[] words) {
        Checks.load();
        Game.load();
        Checks.expect("2||", Checks.answers());
        Checks.expect(1L, Checks.lines("ContextUtil.getNumCores()I"));
        Checks.expect(1L, Checks.lines("QrtnSorvan"));
        Checks.expect(1L, Checks.lines("ContextUtil.phoneModel()Ljava/lang/String; threw "
                + "java.lang.SecurityException: not allowed"));
    }
}
