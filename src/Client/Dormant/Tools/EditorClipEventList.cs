/// <summary>
/// Lets a tool edit a filtered list of a clip's events and carry the result back to the source.
/// EditClipEvent fills the public list and a backup of it; the caller changes the list, and
/// EditorChange removes from the source what only the backup still has and appends what is new.
/// Kinds are matched between two enums by name.
/// </summary>
[Flags]
public enum eEditEffectType
{
    None = 0, EffectOn = 1 << 1, SoundOn = 1 << 2, HitPoint = 1 << 3, MovePoint = 1 << 4,
    MultiHitPoint = 1 << 5, ShotPoint = 1 << 6, KnockbackPoint = 1 << 7, UltimateSkillStart = 1 << 8, UltimateSkillEnd = 1 << 9,
    UltimateSkillEventCut = 1 << 10, FootOn = 1 << 11, CameraOn = 1 << 12, JumpPoint = 1 << 13, JumpCameraPoint = 1 << 14,
    TimeScaleOn = 1 << 15, AfterImgOn = 1 << 16, CameraFilter = 1 << 17, StopLoopEffect = 1 << 18, LineEffectOn = 1 << 19,
    StopLineEffect = 1 << 20, OutlineStart = 1 << 21, OutlineStop = 1 << 22, ShakeOn = 1 << 23, Stealth = 1 << 24,
    StealthStop = 1 << 25, ChainLine = 1 << 26, CameraNoiseOn = 1 << 27, TerrainChangeOn = 1 << 28,
}

/// <summary>A working copy of a clip's events of some kinds, whose changes are written back.</summary>
public class EditorClipEventList
{
    public readonly List<ClipEvent> editClipEventList_ = [];

    private List<ClipEvent> editClipEventListBackup_ = [];
    private ClipEventList? ori_;
    private int oldCount;

    /// <summary>
    /// Each kind needs a flag of the same name, or Enum.Parse throws.
    /// </summary>
    public static bool FlagContain(eEditEffectType mask, eEffectType kind) => mask.HasFlag(Enum.Parse<eEditEffectType>(kind.ToString()));

    public void EditClipEvent(ClipEventList? source, eEditEffectType mask)
    {
        // Writes the edits to the previous source before ori_ is replaced.
        EditorChange(force: true);
        ori_ = source;
        editClipEventList_.Clear();
        if (source is not null) editClipEventList_.AddRange(source.clipEventList_.Where(e => FlagContain(mask, e.effectType_)));
        editClipEventListBackup_ = [.. editClipEventList_];
    }

    public void EditorChange(bool force = false)
    {
        if (ori_ is null || !force && oldCount == editClipEventList_.Count && !IsPastedData()) return;
        oldCount = editClipEventList_.Count;
        foreach (var removed in editClipEventListBackup_.Except(editClipEventList_)) ori_.clipEventList_.Remove(removed);
        // The backup isn't renewed here, so leaving out what the source holds keeps a second call
        // from adding the same event twice.
        ori_.clipEventList_.AddRange([.. editClipEventList_.Except(editClipEventListBackup_).Except(ori_.clipEventList_)]);
    }

    public bool IsPastedData() => ori_ is not null && editClipEventList_.Except(ori_.clipEventList_).Any();

    public override string ToString() => "";
}
