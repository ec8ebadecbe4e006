using Host;

[Pending("sounds of the interface")]
public class QelUISoundPlayer : QelSingleton<QelUISoundPlayer>
{
    [Pending("sounds of the interface")]
    public static void PlaySound(eUISound sound, bool isLoop) => Pending.Note();

    [Pending("sounds of the interface")]
    public static void LoadSound(eUISound sound) => Pending.Note();

    [Pending("sounds of the interface")]
    public static void LoadAndPlaySound(eUISound sound) => Pending.Note();

    [Pending("sounds of the interface")]
    public static void StopSound(eUISound sound) => Pending.Note();
}
