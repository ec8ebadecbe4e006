/*
 * Fills a card for one item that a battle can bring. Both Init overloads go through Show, which
 * stores the item and the event flag and then draws. RefreshEventItem reads that flag, so it runs
 * at the end of Show and again on each EventItemBuffRefresh message heard while the card is
 * enabled.
 */
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;

/// <summary>The card of something that a battle can bring.</summary>
public partial class uBattleEntry_RewardSlot : EntryCard
{
    private int itemIndex_;
    private bool isEventItem_;

    public void Init(int itemIndex, int count) => Show(itemIndex, count, isEventItem: false);

    public void Init(int itemIndex, bool isEventItem) => Show(itemIndex, null, isEventItem);

    public void SetCount(int count)
    {
        itemSlot_.SetCountTextObject(true);
        itemSlot_.SetItemCount(Utill.GetShortString(count));
    }

    public void SetFirstReward(bool isOn) => itemSlot_.SetFirstReward(isOn);

    public void SetReceived(bool isReceived) => itemSlot_.SetEnable(!isReceived);

    /// <summary>Shows how much more of an event's item the heroes of the chosen party bring.</summary>
    public void RefreshEventItem()
    {
        if (!isEventItem_) return;
        var party = Party.instance.GetParty(Dungeon.instance.BattleDungeonType, Dungeon.instance.GetDungeonPartyIndex());
        // Adds up the buffs whose hero is in the party, so rates of 10 and 5 give 15. A missing
        // buff or a negative rate adds 0, and without a party no row matches, which leaves the
        // text empty.
        var bonus = Qel
            .Logics.Event.instance.GetEventAdminList(EventData.EventHeroBuff)
            .Where(row => party?.IsExistSameHeroUnit(row.EventDataValue01) == true)
            .Sum(static row => Math.Max(0, (int?)BuffTable.table_.FindData(row.EventDataValue02)?.BuffRateValue ?? 0));
        itemSlot_.SetEventHeroValue(bonus < 1 ? "" : string.Format(Texts.PlusPercent.zorSystemString(), bonus));
    }

    public override void OnClick() => Qel.Helpers.ItemHelper.OnItemTooltip(itemIndex_, false);

    protected override void OnEnabled() => Listen<BuffEvent>(OnBuffEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void Show(int itemIndex, int? count, bool isEventItem)
    {
        (itemIndex_, isEventItem_) = (itemIndex, isEventItem);
        // Both fields are already set here, so a click or a later refresh refers to this item.
        if (!ShowIfAny(itemIndex)) return;
        ShowItem(itemSlot_, ItemTable.GetData(itemIndex), count);
        RefreshEventItem();
    }

    private void OnBuffEvent(BuffEvent message)
    {
        if (message.type_ == BuffEvent.Type.EventItemBuffRefresh) RefreshEventItem();
    }
}
