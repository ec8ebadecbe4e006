/*
 * Fills the inside of a common popup that asks about one mission, showing its head, its duration
 * and the question. Init sets the mission and slot, and from then on each tick of the clock asks
 * PubMission for the current price and hands it to the popup around this component.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The mission in a question about it. For one that is running, the popup's price follows the clock.</summary>
[Template("uis/kor/lobby/pub_popupcontents")]
public partial class uPub_PopupContents : Component, ILook
{
    [Ui] private MissionHead head_;
    [Ui] private QelText time_, desc_;

    /// <summary>
    /// The slot starts at -1, so ticks that arrive before Init do nothing.
    /// </summary>
    private int missionIndex_, slotIndex_ = -1;

    Box ILook.Look() =>
        Row(
                // As it will hang on the board of the pub.
                Layers(Place(Picture("scroll").At(Alignment.MiddleCenter, 0, 0, 136, 136)).Clipped()).On("well").Width(160).Height(156),
                Column(
                        Widget(out head_),
                        Row(Row(Picture("hourglass", 24), Value(out time_)).On("pill").Pad(14, 4).Hug()).Left(),
                        Value(out desc_)
                    )
                    .Gap(12)
                    .Left()
                    .Grow()
            )
            .Gap(22)
            .On("inset")
            .Pad(20, 16)
            .Width(580);

    /// <param name="slotIndex">-1 for a scroll that isn't used yet.</param>
    public void Init(int missionIndex, int slotIndex, int idxDesc)
    {
        (missionIndex_, slotIndex_) = (missionIndex, slotIndex);
        // The scroll is found backwards, by the mission that its TypeValue points to. If none
        // matches, the title is null and the head falls back to the mission's own name.
        var (row, scroll) = (
            PubTable.GetData(missionIndex),
            ItemTable.table_.Values.FirstOrDefault(item => PubRules.IsScroll(item) && item.TypeValue == missionIndex)
        );
        head_.Show(row, scroll?.ItemName.zorLevelString());
        (time_.text, desc_.text) = (Utill.DateTime(row.time), idxDesc.zorSystemString());
    }

    protected override void OnEnabled() => Listen<QelNotify.TimeEvent>(OnTimeEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        // A scroll that isn't used yet has no price that runs down, and outside a uPopupCommon
        // there is no price to renew.
        if (tick.interval != 1 || slotIndex_ < 0 || UIBase.FindParentUI(Transform) is not uPopupCommon popup) return;
        // Once the cost is no longer above zero there is nothing left to pay for, so the question
        // is cancelled.
        if (PubMission.GetImmediatelyCost(missionIndex_, slotIndex_) is > 0 and var cost) popup.RefrechCoin(cost);
        else popup.OnCancel();
    }
}
