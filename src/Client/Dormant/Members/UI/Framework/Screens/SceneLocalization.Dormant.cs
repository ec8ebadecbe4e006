public static partial class SceneLocalization
{
    private static readonly string[] LocalizePostfix = ["", "_" + UILocalizeType];
    public static eResourceLocalizeType UILocalizeType => UILocalization.UILocalizeType;

    /// <summary>
    /// Type 0 gives an empty postfix and type 1 the one built from UILocalizeType; from 2 on an
    /// error is logged and the postfix is empty.
    /// </summary>
    public static string GetLocalizePostpix(eResourceLocalizeType localType)
    {
        if ((int)localType < LocalizePostfix.Length) return LocalizePostfix[(int)localType];
        QelDebug.LogError($"Overflowed index number than LocalizePostfix count. (LocalType: {localType})");
        return "";
    }
}
