using Host;
using QelNotify;
using QelTimeline;

/// <summary>A cut-scene from content/scripts/timeline. While it plays it has what its kind takes: the camera, or the room of the
/// interface.</summary>
public partial class QelTimeLine : QelScenelet
{
    /// <summary>The name of its file.</summary>
    [Set] public string asset_ = "";

    private Timeline? director;
    private Action? finishCallback_;
    private bool isPlay_, isPased_;

    public eEventType EventType { get; private set; }

    /// <summary>Ready to be played, and switched off until then; none without such a file.</summary>
    public static QelTimeLine? Make(string name, SceneObject? parent)
    {
        if (TimelineAsset.Load(name) == null) return null;
        var made = new SceneObject(name, parent).AddComponent<QelTimeLine>();
        made.asset_ = name;
        made.Init();
        made.SceneObject.SetActive(false);
        return made;
    }

    public void Init()
    {
        if (director != null) return;
        var asset = TimelineAsset.Load(asset_) ?? new() { eventType_ = eEventType.Basic };
        if ((EventType = asset.eventType_) is eEventType.None or >= eEventType.Max)
            QelDebug.LogError("QelTimeline : Factory : Do Setting event type");
        (director = SceneObject.AddComponent<Timeline>()).Length = asset.duration;
        director.Clips.AddRange(asset.clips);
        director.Ended += _ => OnFinishTimeline();
        if (asset.objects.Count == 0) return;
        var stage = ObjectText.Template("stage\n" + string.Join('\n', asset.objects.Select(static line => "  " + line)), asset_);
        stage.Copy(SceneObject);
        DestroyNow(stage);
    }

    public void PlayTimeLine(Action? finish)
    {
        Init();
        SceneObject.SetActive(true);
        (finishCallback_, isPlay_, isPased_) = (finish, true, false);
        Helper.Take(EventType, Transform);
        Listen<TimeLinePauseEvent>(OnPauseTimeLine);
        if (EventType == eEventType.CutScene)
        {
            Listen<TimeLineSkipEvent>(SkipTimeline);
            UIManager.OpenUI(eUIType.Timeline_Skip);
        }
        TimeLineEvent.OnStartTimeLine(EventType);
        director!.Play();
    }

    public void PauseTimeline() => isPased_ = true;

    /// <param name="finish">Hears of the end too; at once, if it isn't playing.</param>
    public void ResumeTimeline(Action? finish = null)
    {
        isPased_ = false;
        if (isPlay_) finishCallback_ += finish;
        else finish?.Invoke();
    }

    public void SetMuteGroupTrack(string name, bool mute) =>
        _ = mute ? director!.MutedGroups.Add(name) : director!.MutedGroups.Remove(name);

    /// <summary>Once for each play, however it ends.</summary>
    public void OnFinishTimeline()
    {
        if (!GiveBack()) return;
        SceneObject.SetActive(false);
        QelNotify.Battle.BGM_Play.Play();
        finishCallback_?.Invoke();
    }

    protected override void OnFrame()
    {
        if (director != null) director.Speed = isPased_ ? 0 : QelTime.TimeScale;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        GiveBack();
    }

    private bool GiveBack()
    {
        if (!isPlay_) return false;
        isPlay_ = false;
        director!.Cut();
        ListenNoMore();
        Helper.GiveBack(EventType);
        foreach (var window in (eUIType[])[eUIType.Timeline_Skip, eUIType.Timeline_Subtitles])
            if (UIManager.GetUI(window) is { IsOpen: true } open) UIManager.CloseUI(open);
        TimeLineEvent.OnEndTimeLine(EventType);
        return true;
    }

    private void OnPauseTimeLine(TimeLinePauseEvent pause) => isPased_ = pause.isPause_;

    private void SkipTimeline(TimeLineSkipEvent skip)
    {
        QelDialogueSound.StopAll();
        OnFinishTimeline();
    }
}
