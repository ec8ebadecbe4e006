public partial class AnimationPlayer
{
    public void SetNotifyAnimEnd(Action<eAniPrefix>? callback) => NotifyAnimEnd = callback;
}
