public partial class uPVPRewardPopup_RewardSlot
{
    /// <summary>
    /// Gives other code read access to the slot's label.
    /// </summary>
    public QelText TextName => textName;
}
