using Host;

/// <summary>A sound by its kind and its path below the folder of that kind.</summary>
public class SoundInfo(SoundType soundType)
{
    public SoundType soundType_ = soundType;
    public string soundName_ = "";

    [Pending("named sounds")]
    public void PlayUISound() => Pending.Note();

    [Pending("the folders of sounds")]
    public static string? MakeSoundPath(SoundType type, string name)
    {
        Pending.Note();
        return null;
    }
}
