/// <summary>Shows a developer what is read and written. Nothing hooks into it at present.</summary>
public class QelPlayerPrefsView : QelSingleton<QelPlayerPrefsView>
{
    public static void OnAccessData(string key, string data) { }
}
