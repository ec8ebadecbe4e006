public partial class uHeroRewards_CardSlot
{
    /// <summary>
    /// The assignment runs first, so the angle is worked out from the new HalfFlip state.
    /// </summary>
    public void SetForceFlipHalf() => SetAngle(GetAngle(IsFlip = FlipState.HalfFlip));
}
