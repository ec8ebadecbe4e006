/*
 * Shows the rewards of a ticket as a scrolling shelf of cards and announces the chosen one. Init
 * loads the entries and selects a first one; Select stores its position, broadcasts the entry and
 * refreshes the scroll so that the check mark moves. The scroll calls back for each slot it sets
 * up, and the slot chooses its card, count and name by the kind that TypeOf finds.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using eSelectType = uSelectTicket.eSelectType;
using RandomBoxReward = Qel.Objects.RandomBoxReward;

/// <summary>What a ticket offers. It begins on the first entry that is not a costume which the player has.</summary>
public class uSelectTicket_List : Component, ILook
{
    [Ui] private InfiniteScroll<uSelectTicket_List_Slot> scroll_;

    private List<RandomBoxReward> listRewards_ = [];
    /// <summary>
    /// selectIndex_ is a position in listRewards_, not a table index.
    /// </summary>
    private int useCount = 1, selectIndex_;

    Box ILook.Look() => ShopLooks.Stall(ListOf(out scroll_));

    /// <param name="count">How many tickets are cashed at once.</param>
    public void Init(int ticketItemIndex, int count)
    {
        scroll_.Setup(OnCallback_ScrollItemSetup);
        scroll_.CentresLast = true;
        scroll_.Clear();
        // Has to run before the next statement puts a new list in the field, or the old entries
        // would be dropped without being handed back.
        ItemHelper.ClearRandomBoxRewardList(listRewards_);
        (listRewards_, useCount) = (ItemHelper.GetRandomBoxRewards(ItemTable.GetData(ticketItemIndex)), count);
        scroll_.SetScrollSize(listRewards_.Count, false);
        scroll_.SetScrollPosition(0);
        // FindIndex gives -1 when all entries are held costumes, and Max turns that into 0. So
        // held, held, new selects 2, while held, held selects 0. An empty list selects nothing and
        // sends no message.
        if (listRewards_.Count > 0)
            Select(Math.Max(0, listRewards_.FindIndex(static entry => !uSelectTicket_List_Slot.IsHeldCostume(entry))));
    }

    private void Select(int index)
    {
        // The position is stored before the refresh at the end, because the slot callback compares
        // with it to set the check.
        var (entry, message) = (listRewards_[selectIndex_ = index], SelectTicket_List_Slot_Select.TempInstance);
        if (uSelectTicket_List_Slot.IsHeldCostume(entry)) Dialog.Note(uSelectTicket.CostumeHeldText);
        message.selectType = uSelectTicket_List_Slot.TypeOf(entry);
        message.index = entry.TableIndex;
        message.targetIndex = entry.TableIndex;
        (message.groupIndex, message.seal, message.count) = (entry.RandomBoxGroupTableIndex, entry.Seal, entry.Count * useCount);
        message.BroadCast();
        scroll_.Refresh();
    }

    private void OnCallback_ScrollItemSetup(int index, uSelectTicket_List_Slot item)
    {
        item.Init(listRewards_[index], useCount, scroll_.IsFirstInLine(index), index == listRewards_.Count - 1);
        item.ItemCard.SetCheck(index == selectIndex_);
        // Assigning replaces the handler of a slot that is set up again, so a click selects the
        // entry it shows now and not an earlier one.
        item.ItemCard.onClick_ = () => Select(index);
    }
}

[Template("uis/kor/lobby/selectticket_list_slot")]
public class uSelectTicket_List_Slot : QelUIScenelet, ILook, IFillsLines, ISizeChanged
{
    private const float CardSize = 116, BoardHeight = 56, Front = 34, ToNeighbour = 5, ToWall = 3000;
    private const float Above = 8, Largest = 1.5f;

    [Ui] private uItemCard iconSlot_;
    [Ui] private QelText name_;

    /// <summary>The shelf, which goes on to the next entry, and behind the last one to the wall.</summary>
    [Ui] private Image board_;

    public uItemCard ItemCard => iconSlot_;

    /// <summary>
    /// The card's foot stands 10 below the top of the board, so the slot is 56 - 10 + 116 + 8 = 170
    /// high.
    /// </summary>
    Box ILook.Look() =>
        Place(
                new Box("board").On("shelf").As(out board_).AtFoot(BoardHeight, -ToNeighbour, 0),
                Widget(out iconSlot_).At(Alignment.LowerCenter, 0, BoardHeight - 10, CardSize, CardSize),
                Value(out name_).Center().AtFoot(Front, 6, 8)
            )
            .Width(170)
            .Height(BoardHeight - 10 + CardSize + Above);

    /// <summary>The card is as large as its place lets it be.</summary>
    void ISizeChanged.OnSizeChanged()
    {
        // Turns the height sum of Look round to find the room left for the card. A height of 170
        // leaves 116 and scale 1; 228 leaves 174 and scale 1.5, the cap. Less room doesn't shrink
        // the card below its normal size.
        float room = SceneObject.Rect.Rect.Height - BoardHeight + 10 - Above;
        float scale = Math.Clamp(room / CardSize, 1, Largest);
        iconSlot_.Transform.LocalScale = new(scale);
        // Rises by half the scaled height, 104 at scale 1 and 133 at 1.5, so that the foot stays
        // at 46 while the card grows upwards.
        iconSlot_.SceneObject.Rect.AnchoredPosition = new(0, BoardHeight - 10 + scale * CardSize / 2);
    }

    /// <summary>
    /// A unit is told by its reward type before any item row is read, since its index belongs to
    /// UnitTable and not to ItemTable.
    /// </summary>
    public static eSelectType TypeOf(RandomBoxReward entry) =>
        entry.RewardType == TableType.UnitTable
            ? eSelectType.Hero
            : ItemTable.GetData(entry.TableIndex) switch
            {
                { eItemType: ItemType.Skin } => eSelectType.Skin,
                var row => ItemHelper.IsEquipItem(row) ? eSelectType.Equip : eSelectType.Item,
            };

    public static string NameOf(eSelectType type, int index) => (type switch
    {
        eSelectType.Hero => UnitTable.GetData(index).Name,
        _ => ItemTable.GetData(index).ItemName,
    }).zorLevelString();

    public static bool IsHeldCostume(RandomBoxReward entry) =>
        TypeOf(entry) == eSelectType.Skin && Qel.Logics.Item.instance.GetItem(entry.TableIndex)?.Count > 0;

    /// <param name="isFirst">In its line, whose shelf begins at the wall.</param>
    public void Init(RandomBoxReward entry, int tickets, bool isFirst, bool isLast)
    {
        // Both edges are set on each call, so a slot that showed the first or last entry loses its
        // long edge when it is set up for one in the middle.
        board_.Rect.OffsetMin = board_.Rect.OffsetMin with { X = isFirst ? -ToWall : -ToNeighbour };
        board_.Rect.OffsetMax = board_.Rect.OffsetMax with { X = isLast ? ToWall : ToNeighbour };
        var type = TypeOf(entry);
        // A costume passes 0 as its count, however many tickets are cashed; only other items
        // multiply their count by the tickets.
        if (type == eSelectType.Hero) uItemCardFunc.InitHero(iconSlot_, unitIndex: entry.TableIndex, true);
        else if (type == eSelectType.Equip) uItemCardFunc.InitEquipItem(iconSlot_, entry.TableIndex, entry.Seal);
        else uItemCardFunc.InitItem(iconSlot_, entry.TableIndex, type == eSelectType.Skin ? 0 : entry.Count * tickets);
        iconSlot_.SetSeal(entry.Seal);
        iconSlot_.SetHaveSkinTag(IsHeldCostume(entry));
        name_.text = NameOf(type, entry.TableIndex);
    }
}
