/*
 * Picks the event for a sample by the window's UIType; types other than the two listed get
 * SealSummonNum.
 */
using Qel.Shared;

public partial class uEventPopup_SealSummon
{
    protected override void ChooseSample() => eventData_ = UIType switch
    {
        eUIType.lobby_EventPopup_AccumEquipSummonEvent => EventData.SealEquipSummonNum,
        eUIType.lobby_EventPopup_AccumAccessoriesSummonEvent => EventData.SealAccessoriesSummonNum,
        _ => EventData.SealSummonNum,
    };
}
