using Host;

[Pending("sounds of the interface")]
public class QelUISoundPlayer : QelSingleton<QelUISoundPlayer>
{
    [Pending("sounds of the interface")]
    public static void PlaySound(eUISound sound, bool isLoop) => Pending.Note();
}
