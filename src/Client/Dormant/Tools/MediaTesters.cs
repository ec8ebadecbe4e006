/*
 * Components for trying out music, a timeline, animations and a skill's picture by hand.
 * CantorTest turns clip names into paths and chains the songs by passing Next as the end callback
 * of each. The two singleton scenes share AniTestScene.SetUpLoading, which sets up the resource
 * loader before the scheduler.
 */
using System.Collections;
using Host;

/// <summary>Plays pieces of music one after another, without fades.</summary>
public class CantorTest : Component
{
    [Set] public List<string> clipName_ = [];

    private Queue<string> playlist = new();
    private Host.SoundVoice? playing;

    /// <summary>
    /// OfType drops the names for which no path comes back.
    /// </summary>
    public void Play() =>
        StartTask(PlayMusic([.. clipName_.Select(static name => SoundInfo.MakeSoundPath(SoundType.BGM, name)).OfType<string>()]));

    public void Next()
    {
        // Detached before the fade, so that ending this voice by hand can't call Next again and
        // skip a song.
        playing?.Ended = null;
        playing?.FadeOut(0);
        // With an empty queue playing becomes null, and the chain ends.
        playing = playlist.TryDequeue(out string? path) ? Sounds.Play(path, ended: Next, bus: CantorHelper.instance!.Music) : null;
    }

    private IEnumerator PlayMusic(List<string> paths)
    {
        yield return null;
        playlist = new(paths);
        Next();
    }
}

/// <summary>Starts and freezes a timeline, and is loud in the log about its end.</summary>
public class TimelineEditorPlayer : QelScenelet
{
    [Set] public Timeline playableDirector_ = null!;

    protected override void OnStart()
    {
        playableDirector_.Loop = false;
        playableDirector_.Ended += static _ => Shout("Finish2");
    }

    protected override void OnFrame()
    {
        // This repeats in each frame while the time stands at the end, whereas "Finish2" comes
        // from the timeline's own event.
        if (playableDirector_.Length <= playableDirector_.Time) Shout("Finish");
    }

    public void Set()
    {
        playableDirector_.Pause();
        playableDirector_.Time = 0;
        Shout("Pause");
    }

    public void Play() => playableDirector_.Play();
    /// <summary>
    /// Only the speed changes, and Resume sets it to 1 whatever it was before.
    /// </summary>
    public void Pause() => playableDirector_.Speed = 0;
    public void Resume() => playableDirector_.Speed = 1;

    public void Stop()
    {
        playableDirector_.Cut();
        Shout("Stop");
    }

    private static void Shout(string word) => QelDebug.LogError($"!!!!!!!!!!!!!!!!!!!!{word}!!!!!!!!!!!!!!!!!!!!!!!");
}

/// <summary>A scene for trying out animations, whose loading can be begun anew.</summary>
public class AniTestScene : QelSingleton<AniTestScene>
{
    public void ResetAniTestScene()
    {
        // DestroyNow, so that the old loader and scheduler are gone before SetUpLoading runs on
        // the same object.
        foreach (var part in GetComponents<Component>().Where(static part => part is QelResourcesLoader or Zanth.Async.Scheduler))
            DestroyNow(part);
        SetUpLoading(SceneObject);
    }

    internal static void SetUpLoading(SceneObject owner)
    {
        QelResourcesLoader.Setup(owner);
        Zanth.Async.Scheduler.Setup(owner);
    }
}

/// <summary>Reads off where a designer has put the picture of an ultimate skill.</summary>
public class SkillIllustrationEditorScene : QelSingleton<SkillIllustrationEditorScene>
{
    [Set] public uBattleUltimateSkillIllustration illustInfo_ = null!;

    protected override void OnStart() => AniTestScene.SetUpLoading(SceneObject);

    public SceneObject GetImageObject() => illustInfo_.ImageObject;

    public SkillIllustrationConfig GetInfo()
    {
        var picture = GetImageObject().Transform;
        // The scale is read from X alone, so the picture has to be scaled evenly.
        return new() { illustrationPos_ = new(picture.LocalPosition.X, picture.LocalPosition.Y), scale_ = picture.LocalScale.X };
    }
}
