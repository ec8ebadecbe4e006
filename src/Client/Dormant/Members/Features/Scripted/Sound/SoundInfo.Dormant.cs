public partial class SoundInfo
{
    /// <summary>
    /// Builds the path from the stored type and name; the result may be null.
    /// </summary>
    public string? GetSoundPath() => MakeSoundPath(soundType_, soundName_);
}
