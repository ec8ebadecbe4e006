using Host;

/// <summary>The music of the place where the player is. The old piece fades away while the new one begins.</summary>
public class BGMClipPlayer : QelSingleton<BGMClipPlayer>
{
    /// <summary>Linked music plays the first once and then the second for ever.</summary>
    public static readonly string[] endOfwords_ = ["_intro", "_loop"];

    private const float FadeTime = 1;

    // Only these go on where they were left.
    private readonly Dictionary<string, float> bgmPlayRecords_ = new() { ["bgm_lobby"] = 0 };
    private string curPlayListName_ = "";
    private Host.SoundVoice? playing;

    /// <summary>A piece by its name or path; the one that plays already goes on.</summary>
    public static void Play(string bgmName, bool linked = false)
    {
        string name = bgmName[(bgmName.LastIndexOf('/') + 1)..];
        if (instance != null && QelUISoundPlayer.IsValidName(name) && name != instance.curPlayListName_) instance.PlayMusic(name, linked);
    }

    public static void Stop()
    {
        if (instance != null) instance.End(0);
    }

    public static void Clear() => Stop();

    private void PlayMusic(string name, bool linked)
    {
        End(FadeTime);
        curPlayListName_ = name;
        playing = linked ? Begin(name + endOfwords_[0], () => playing = Begin(name + endOfwords_[1], null)) : Begin(name, null);
        if (playing == null) return;
        (playing.Time, playing.Volume) = (bgmPlayRecords_.GetValueOrDefault(name), 0);
        playing.FadeTo(1, FadeTime);
    }

    private static Host.SoundVoice? Begin(string name, Action? then) =>
        Sounds.Play(SoundInfo.MakeSoundPath(SoundType.BGM, name) ?? "", loop: then == null, ended: then, bus: CantorHelper.instance!.Music);

    private void End(float seconds)
    {
        if (playing != null && bgmPlayRecords_.ContainsKey(curPlayListName_)) bgmPlayRecords_[curPlayListName_] = playing.Time;
        playing?.Ended = null;
        playing?.FadeOut(seconds);
        (playing, curPlayListName_) = (null, "");
    }
}
