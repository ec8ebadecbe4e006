using DesignConfig;

/// <summary>A sound by its kind and its path below the folder of that kind.</summary>
public partial class SoundInfo(SoundType soundType)
{
    public SoundType soundType_ = soundType;
    public string soundName_ = "";

    public void PlayUISound()
    {
        if (soundType_ == SoundType.UI) CantorHelper.LoadAndPlaySound(soundName_, SoundType.UI);
    }

    /// <summary>None for a name that says "none".</summary>
    public static string? MakeSoundPath(SoundType type, string name) =>
        name.Length == 0 || name.Contains("none", StringComparison.OrdinalIgnoreCase) ? null
        : type is SoundType.InGame_Voice or SoundType.OutGame_Voice
            ? $"sound/{SoundTypeString.GetString(type)}/{GlobalDataConfig.VoiceLanguage}/{name}"
        : $"sound/{SoundTypeString.GetString(type)}/{name}";
}
