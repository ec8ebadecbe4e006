using Host;

[Pending("sound groups")]
public partial class CantorHelper : QelSingleton<CantorHelper>
{
    [Pending("sound groups")]
    public static void Init() => Pending.Note();

    [Pending("sound groups")]
    public static void ClearSoundAll() => Pending.Note();

    [Pending("sound groups")]
    public static void LoadSound(string soundName, SoundType soundType, bool playAfterLoaded, float volume, float? pitch)
    {
        if (!playAfterLoaded || Sounds.Play($"{soundType}/{soundName}".ToLowerInvariant(), volume) is not { } voice) return;
        voice.Pitch = pitch ?? 1;
    }
}
