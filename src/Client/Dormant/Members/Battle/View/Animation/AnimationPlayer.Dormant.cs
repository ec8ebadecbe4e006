public partial class AnimationPlayer
{
    /// <summary>
    /// Assigns rather than adds, so a new callback replaces the previous one and null removes it.
    /// </summary>
    public void SetNotifyAnimEnd(Action<eAniPrefix>? callback) => NotifyAnimEnd = callback;

    public void StopSkillEffects()
    {
        // Without a model there is nothing to stop.
        if (MyModelData != null) MyModelData.StopSkillEffects();
    }
}
