using Host;

/// <summary>A sound by its name.</summary>
[Pending("named sounds")]
public class SoundInfo
{
    [Pending("named sounds")]
    public void PlayUISound() => Pending.Note();
}
