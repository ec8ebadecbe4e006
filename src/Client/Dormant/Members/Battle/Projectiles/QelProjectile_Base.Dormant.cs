public partial class QelProjectile_Base
{
    public void ForceEnd()
    {
        // Once End is active, a further call doesn't run OnEnterEnd again.
        if (activeState_ == SplineState.End) return;
        state_ = activeState_ = SplineState.End;
        OnEnterEnd();
    }
}
