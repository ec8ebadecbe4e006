public partial class uBattleResult_RewardSlot
{
    /// <summary>The slot is part of a popup of rewards, so it never says how much the player has now.</summary>
    public bool IsRewardPopup => isRewardPopup_;
}
