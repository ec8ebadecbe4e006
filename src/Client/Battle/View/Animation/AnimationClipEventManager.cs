using Host;

/// <summary>Sits beside a model's data, watches the movement that plays, and tells whoever carries the model of each event that is
/// due.</summary>
public class AnimationClipEventManager : QelScenelet
{
    [Set] private List<ClipCue> cues = [];

    private Dictionary<eAniPrefix, ClipEventList>? animationClipEvent_;
    private ModelData? model;
    private Action<ClipEvent>? dispatch;

    public List<ClipCue> Cues { get => cues; set => (cues, animationClipEvent_) = (value, null); }

    /// <summary>The events of each movement that has any.</summary>
    public Dictionary<eAniPrefix, ClipEventList> AnimationClipEvent => animationClipEvent_ ??= ReadCues();

    /// <summary>The events that are armed; none between movements.</summary>
    public ClipEventList? CurrentClipEventList { get; set; }

    public Animator? ModelAnimator => Model.animator;
    public bool IsValid => ModelAnimator != null;

    private ModelData Model => model != null ? model : model = this.GetOrAddComponent<ModelData>();

    public ClipEventList? GetClipEventList(eAniPrefix type) => AnimationClipEvent.GetValueOrDefault(type);

    public List<ClipEvent> GetActiveHitorShotPointEventList(eAniPrefix type) =>
        GetClipEventList(type)?.clipEventList_.FindAll(static evt => evt.IsHitOrShot) ?? [];

    public void ClearExecuteFlag() => CurrentClipEventList?.ClearExecuteFlag();

    /// <param name="type">The movement that has begun; <see cref="eAniPrefix.Max"/> for no events.</param>
    public void NotifyPlayAnim(eAniPrefix type)
    {
        CurrentClipEventList = IsValid ? GetClipEventList(type) : null;
        if (CurrentClipEventList == null) return;
        var state = ModelAnimator!.Next();
        CurrentClipEventList.prevFrame_ = (int)ClipEventUtill.TimeToFrame(state.NormalizedTime, state.Length, state.Loop);
        Model.NotifyPlayAnim();
        CurrentClipEventList.ClearExecuteFlag();
    }

    public void Check()
    {
        if (CurrentClipEventList != null && ModelAnimator is { } animator)
            CurrentClipEventList.CheckEvent(animator.Next(), animator.Speed, dispatch ??= ExecuteEvent);
    }

    public void ExecuteEvent(ClipEvent evt)
    {
        if (Transform.Parent == null) return;
        var components = Transform.Parent.SceneObject.Components;
        for (int i = 0; i < components.Count; i++) (components[i] as IClipEventReceiver)?.OnClipEvent(evt);
    }

    protected override void OnLateFrame() => Check();

    // What was armed when a unit went back to its pool doesn't strike in its next life.
    protected override void OnDisabled() => CurrentClipEventList = null;

    private Dictionary<eAniPrefix, ClipEventList> ReadCues()
    {
        Dictionary<eAniPrefix, ClipEventList> table = [];
        foreach (var ofMovement in cues.GroupBy(static cue => cue.Movement))
        {
            var list = table[ofMovement.Key] = new();
            list.clipEventList_.AddRange(ofMovement.Select(cue => cue.ToEvent(Model[cue.Movement]?.length_ ?? 0)));
            list.CheckHitPointCount();
            foreach (var evt in list.clipEventList_) evt.hitPointCounts_ = list.GetHitPointCount();
        }
        return table;
    }
}
