public partial class uBattleResult_RewardSlot
{
    /// <summary>Such a slot never says how much the player has now.</summary>
    public bool IsRewardPopup => isRewardPopup_;
}
