public partial class uBattleEntry_RewardSlot
{
    /// <summary>
    /// Scales width and height alike and keeps the depth at 1.
    /// </summary>
    public void SetIconScale(float scale) => itemSlot_.Transform.LocalScale = new(scale, scale, 1);
    public void SetIconWidth(float width) => itemSlot_.SetIconWidth(width);
}
