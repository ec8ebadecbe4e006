using Host;

[Pending("sound groups")]
public class CantorHelper : QelSingleton<CantorHelper>
{
    [Pending("sound groups")]
    public static void Init() => Pending.Note();

    [Pending("sound groups")]
    public static void ClearSoundAll() => Pending.Note();

    [Pending("sound groups")]
    public static void LoadSound(string soundName, SoundType soundType, bool playAfterLoaded, float volume, float? pitch) => Pending.Note();
}
