/*
 * Offers static calls for sound to the rest of the game. LoadSound joins kind and name into one
 * host name and plays it through Sounds; LoudnessOf later reads the kind back from the front of
 * such a name.
 */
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
        // Lower case is needed because LoudnessOf compares the kind by exact case. Without
        // playAfterLoaded, or when Play returns no voice, there is nothing to set a pitch on; a
        // null pitch becomes 1.
        if (!playAfterLoaded || Sounds.Play($"{soundType}/{soundName}".ToLowerInvariant(), volume) is not { } voice) return;
        voice.Pitch = pitch ?? 1;
    }

    [Pending("sound groups")]
    public static void LoadEffectSound(string soundName, string audioSourcesPath, System.Numerics.Vector3 position, bool playAfterLoaded, float volume,
        float? pitch, Action? callback) => Pending.Note();

    [Pending("sound groups")]
    public static void SetGroupVolume(string soundName, float volume) => Pending.Note();

    [Pending("sound groups")]
    public static void StopAllOfSound(string soundName) => Pending.Note();

    [Pending("sound")]
    public static void PlaySound(string soundName, System.Numerics.Vector3? position = null, float volume = 1, float? pitch = null, Action? callback = null) =>
        Pending.Note();

    [Pending("the sounds of skill actions")]
    public static void PlaySoundBySkillAction(SkillActionEffect effect, System.Numerics.Vector3 position) => Pending.Note();
}
