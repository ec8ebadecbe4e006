/*
 * Shows one owned hero or spirit as an item card in the editor's list and turns a click on it into
 * a message. Init has to run first, because it sets the id, the kind and the mode that OnClick
 * reads.
 */
using Host;
using QelNotify.Lobby;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;

/// <summary>A hero or a spirit in the editor's list.</summary>
public class uBattleEntry_FormationInvenSlot : QelScenelet, ILook, IFillsLines
{
    public enum SlotType { Hero, Spirit }

    [Ui] private uItemCard itemSlot;
    private SlotType slotType_;
    private bool isSelectLineMode_;

    public long Id_ { get; private set; }

    Box ILook.Look() => Widget(out itemSlot).Size(108);

    /// <param name="isSelectLineMode">A touch puts it on the chosen line at once.</param>
    public void Init(long id, SlotType slotType, bool isSelectLineMode)
    {
        (slotType_, isSelectLineMode_, itemSlot.onClick_) = (slotType, isSelectLineMode, OnClick);
        // Id_ falls back to 0 when InitOwned returns false, and a later click then reports 0.
        Id_ = uItemCardFunc.InitOwned(itemSlot, id, slotType == SlotType.Spirit) ? id : 0;
    }

    public void SetLimit(Qel.Objects.Item.LimitType limit) => itemSlot.SetLimitDesc(limit);
    public void SetSelected(bool isSelected) => itemSlot.SetCheck(isSelected);

    public void OnClick()
    {
        if (isSelectLineMode_)
        {
            // Id and kind are both written before the broadcast, since a listener needs the two
            // together.
            var click = ClickBattleFormationInvenSlot.TempInstance;
            (click.id, click.isSpirit) = (Id_, slotType_ == SlotType.Spirit);
            click.BroadCast();
        }
        else if (slotType_ == SlotType.Spirit) BattleEntry.OnSelectInvenSpiritSlot(Id_);
        else BattleEntry.OnSelectInvenHeroSlot(Id_);
    }
}
