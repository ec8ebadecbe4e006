using Host;

/// <summary>Events stand at frames, thirty to a second of their clip.</summary>
public static class ClipEventUtill
{
    public const int DefaultFPS = 30;
    public const float DefaultFPSToTime = 0.033333f;

    public static float TimeToFrame(float normalizedTime, float length, bool loop) =>
        length * WithinPass(normalizedTime, loop) * DefaultFPS;
    public static float TimeToFrame(float time) => time * DefaultFPS;
    public static float FrameToTime(float frame) => frame * DefaultFPSToTime;

    private static float WithinPass(float time, bool loop) => time <= 1 ? time : loop ? time - (int)time : 1;
}

/// <summary>The events of one movement, and those of them that are still to come in this pass.</summary>
public class ClipEventList
{
    public const string EmptyName = "", NoneName = "None", DefaultName = "default";

    public readonly List<ClipEvent> clipEventList_ = [];

    /// <summary>The frame that the last check reached.</summary>
    public int prevFrame_;

    private readonly List<ClipEvent> checkClipEventList_ = [], due = [];
    private int hitPointCount_;

    /// <summary>These mark a cut-in for whoever reads the list, and never fire.</summary>
    public static bool IsUnusedEvent(eEffectType kind) =>
        kind is eEffectType.UltimateSkillStart or eEffectType.UltimateSkillEnd or eEffectType.UltimateSkillEventCut;

    public void CheckHitPointCount() => hitPointCount_ = clipEventList_.Count(static evt => evt.active_ && evt.IsHitOrShot);
    public int GetHitPointCount() => hitPointCount_;

    /// <summary>Arms the events for a new pass. One without a name is switched off for good.</summary>
    public void ClearExecuteFlag()
    {
        checkClipEventList_.Clear();
        foreach (var evt in clipEventList_)
        {
            if (!evt.active_) continue;
            evt.executed_ = IsUnusedEvent(evt.effectType_);
            evt.active_ = evt.prefabName_ is not (EmptyName or NoneName);
            if (evt.active_ && !evt.executed_) checkClipEventList_.Add(evt);
        }
    }

    /// <summary>Fires what has become due since the last check, in the list's order.</summary>
    public void CheckEvent(AnimatorState state, float speed, Action<ClipEvent> callback)
    {
        if (state.Length <= 0 || checkClipEventList_.Count == 0) return;
        int from = prevFrame_, to = (int)(ClipEventUtill.TimeToFrame(state.NormalizedTime, state.Length, state.Loop) * speed);
        prevFrame_ = to;
        // Collected first: an event may start a movement, and that arms the list anew.
        due.Clear();
        foreach (var evt in checkClipEventList_)
        {
            if (from <= evt.eventFrame_ && evt.eventFrame_ <= to) due.Add(evt);
        }
        for (int i = 0; i < due.Count; i++)
        {
            checkClipEventList_.Remove(due[i]);
            due[i].executed_ = true;
            callback(due[i]);
        }
    }
}
