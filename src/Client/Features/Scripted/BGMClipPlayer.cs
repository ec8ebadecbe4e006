using Host;

[Pending("music")]
public class BGMClipPlayer : QelSingleton<BGMClipPlayer>
{
    [Pending("music")]
    public static void Play(string path, bool linked = false) => Pending.Note();

    [Pending("music")]
    public static void Next() => Pending.Note();

    [Pending("music")]
    public static void Stop() => Pending.Note();

    [Pending("music")]
    public static void Clear() => Pending.Note();
}
