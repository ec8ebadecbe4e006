/*
 * Lists the equipment for one slot and presents the first or the touched piece on the book's
 * stage. A menu choice runs OnMenuClick, which picks the items and sets the order back to
 * descending; OnSortDescend then sorts them, fills the scroll and presents the first. The tick
 * runs only OnSortDescend, so it reorders the items already picked.
 */
using Host;
using Qel.Shared;
using static HeroScreens;
using static Kit;

/// <summary>Every kind of equipment for one slot; pieces that differ only in their options are one kind.</summary>
[Template("uis/kor/lobby/illustratedbook_itembook")]
public class uIllustratedBook_Item : uIllustratedBook_BaseUI, ILook
{
    /// <summary>
    /// Items whose GetGacha has this value are left out of the book.
    /// </summary>
    private const int Unlisted = 1;

    /// <summary>
    /// Gives the order of the menu. The number of each value serves as the group, which OnMenuClick
    /// compares with an item's SubType.
    /// </summary>
    private static readonly ItemSubType[] equipList =
        [ItemSubType.Weapon, ItemSubType.Helm, ItemSubType.Armor, ItemSubType.Ring, ItemSubType.Armulet, ItemSubType.Private];

    [Ui] private InfiniteScroll<uIllustratedBook_ItemBook_ItemSlot> itemScroll_;
    [Ui] private SceneObject emptyText_;
    [Ui] private Toggle descend_;

    private List<ItemTable> equipList_ = [];

    Box ILook.Look() =>
        Column(
                Row(
                    Space(),
                    Tick(out descend_, "HeroInfo.descending").OnChange(OnSortDescend),
                    Button(OnFilter, "Kit.Filter").WithIcon("search").Neutral().Height(46)
                ),
                ListOf(out itemScroll_).OrEmpty(out emptyText_, NotYetText, "book")
            )
            .Tight();

    /// <summary>
    /// Neither tapNumber nor scrollPos is used: the page asks for group 0, and if no slot has that
    /// number the menu takes the first, Weapon.
    /// </summary>
    public override void Init(BookMenu menu, int tapNumber, int scrollPos) =>
        menu.Show(
            [.. equipList.Select(static slot => ((int)slot, ItemHelper.GetEquipTextIndexOfItemSubType(slot).zorSystemString()))],
            0,
            OnMenuClick
        );

    private void OnMenuClick(int index)
    {
        // Add returns false for a key already seen, so of several items with one key only the
        // first in the table's order stays. Rows whose BattleType, OptionType or StatusType is 0
        // pass before that test: they are all kept and leave no key behind. The set is new for
        // each choice.
        HashSet<long> kinds = [];
        equipList_ =
        [
            .. ItemTable.table_.Values.Where(item =>
                item.eItemType == ItemType.Equipment
                && item.GetGacha != Unlisted
                && item.SubType == index
                && (
                    RowOf(item) is { BattleType: 0 } or { OptionType: 0 } or { StatusType: 0 }
                    || kinds.Add(ItemHelper.GetEquipIgnoreOptionKey(RowOf(item)))
                )
            ),
        ];
        // The tick is set silently and the sort called directly, so the list is filled even when
        // the tick was on already.
        descend_.SetSilently(true);
        OnSortDescend(true);
    }

    private static EquipItemTable RowOf(ItemTable item) => EquipItemTable.GetData(item.TypeValue);

    public void OnSortDescend(bool isDescend)
    {
        // Grade decides first, then tier, then index. The index settles ties, so reversing gives
        // the exact opposite order.
        equipList_ = [.. equipList_.OrderBy(static item => (RowOf(item).ItemGrade, RowOf(item).ItemTier, item.Index))];
        if (isDescend) equipList_.Reverse();
        // Set on each fill, because one slot may have no items while the next has some.
        emptyText_.SetActive(equipList_.Count == 0);
        Fill(itemScroll_, equipList_.Count, OnCallback_ScrollItemSetup);
        if (equipList_.Count > 0) Book.Present(equipList_[0]);
    }

    public void OnFilter() => Toast(NotYetText);

    private void OnCallback_ScrollItemSetup(int index, uIllustratedBook_ItemBook_ItemSlot slot)
    {
        if (index < equipList_.Count) slot.Init(equipList_[index].Index, Book);
    }
}

[Template("uis/kor/lobby/item_tray_small")]
public class uIllustratedBook_ItemBook_ItemSlot : Component, ILook
{
    [Ui] private uItemCard itemSlot_;
    [Ui] private QelText name_;

    private int itemIndex_;
    private uIllustratedBook? book;

    Box ILook.Look()
    {
        var all = Column(Widget(out itemSlot_).Size(118), Label(out name_).Sized(19f).Height(44)).Gap(4).Center().Width(140).Height(166);
        // All names in a line begin at one height and have letters of one size, whichever need a second line.
        (name_.BestFit, name_.Alignment) = (false, Alignment.UpperCenter);
        return all;
    }

    /// <param name="book">Shows what is touched.</param>
    public void Init(int itemIndex, uIllustratedBook book)
    {
        this.book = book;
        uItemCardFunc.InitEquipItem(itemSlot_, itemIndex_ = itemIndex, seal: false);
        name_.SetLevelString(ItemTable.GetData(itemIndex).ItemName);
        // Bound only once though the slot is filled again and again; OnClick reads the item and
        // book last stored.
        itemSlot_.onClick_ ??= OnClick;
    }

    public void OnClick()
    {
        // A touch does two things: the piece goes on the stage and its tooltip opens.
        book!.Present(ItemTable.GetData(itemIndex_));
        ItemHelper.OnItemTooltip(itemIndex_, true);
    }
}
