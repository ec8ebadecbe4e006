using DesignConfig;
using Host;

/// <summary>Plays the short sounds of the interface by number.</summary>
public class QelUISoundPlayer : QelSingleton<QelUISoundPlayer>
{
    private static (eUISound Sound, int Frame) last;

    public static AudioConfig.UISoundMap UISounds => AudioConfig.Config.UISounds;

    public static bool IsValidName(string soundName) => soundName.Length > 0 && !soundName.Equals("none", StringComparison.OrdinalIgnoreCase);

    public static void LoadSound(eUISound sound) => Load(sound, playAfterLoaded: false);

    public static void LoadAndPlaySound(eUISound sound) => Load(sound, playAfterLoaded: true);

    [Pending("sounds that repeat")]
    public static void PlaySound(eUISound sound, bool isLoop) => LoadAndPlaySound(sound);

    [Pending("sounds of the interface")]
    public static void StopSound(eUISound sound) => Pending.Note();

    private static void Load(eUISound sound, bool playAfterLoaded)
    {
        // The same sound twice at once is only louder.
        if (playAfterLoaded && last == (sound, Clock.Frame)) return;
        if (playAfterLoaded) last = (sound, Clock.Frame);
        if (UISounds.TryGetValue(sound, out string? name) && IsValidName(name)) CantorHelper.LoadSound(name, SoundType.UI, playAfterLoaded, 1, null);
    }
}
