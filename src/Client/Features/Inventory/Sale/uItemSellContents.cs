/*
 * Lets the player choose an amount and shows the gold for it. Init serves stacks and InitEquipItem
 * groups of stones; both end in Offer, which fills the texts and the picker. The picker's handler
 * keeps chosen_ up to date, and OnOk sends it to the sale list.
 */
using Host;
using static Kit;
using Item = Qel.Logics.Item;
using Kind = Qel.Objects.Item.ItemType;

/// <summary>Asks how many of a stack, or of a group of stones, are to be sold.</summary>
[Template("uis/kor/common/itemsellcontents")]
public partial class uItemSellContents : Component, ILook
{
    private const int AllText = 60197170, HeldText = 60197171;
    internal const int ForSaleText = 60197190;
    private const float Showcase = 250, ShowcaseHeight = 216;

    [Ui] private uItemShadowBottomSlot iconSlot_;
    [Ui] private QelText itemName_, price_, countText_;
    [Ui] private AmountPicker slide_;

    private int itemIndex_ = -1, chosen_;
    /// <summary>
    /// Null for a stack; otherwise the serials on offer, which also tells OnOk to add equipment.
    /// </summary>
    private List<long>? dataList_;

    Box ILook.Look() =>
        Row(
                uGenericItemDetailInfo.OnCounter(Place(uGenericItemDetailInfo.Large(Widget(out iconSlot_), 12, 10, hasPlate: true)))
                    .Width(Showcase)
                    .Height(ShowcaseHeight),
                Column(
                        Heading(out itemName_),
                        Row(Note(HeldText), Label(out countText_)).Tight().Hug(),
                        Widget(out slide_),
                        Row(Label(AllText).Grow(), Picture("coin", 34), Title(out price_).Hug()).On("inset").Pad(14, 4)
                    )
                    .Grow()
            )
            .Loose()
            .Width(650);

    /// <param name="count">The most that can be chosen; below 0 for all that the player has.</param>
    public void Init(int itemIndex, int count)
    {
        iconSlot_.InitItem(itemIndex);
        Offer(itemIndex, count < 0 ? Item.instance.GetItem(itemIndex)?.Count ?? 0 : count, null);
    }

    public void InitEquipItem(long serial, List<long> serials)
    {
        // Has to come first, since the item code for Offer is read back from the filled slot.
        iconSlot_.InitEquipItem(serial);
        Offer(iconSlot_.ItemIndex, serials.Count, serials);
    }

    /// <summary>
    /// A group is listed under its first serial, so the list must not be empty.
    /// </summary>
    public void OnOk() =>
        uInventory_ItemSell.Add(dataList_ is null ? Kind.Item : Kind.EquipItem, dataList_?[0] ?? itemIndex_, chosen_, dataList_);

    private void Offer(int itemIndex, int most, List<long>? serials)
    {
        var row = ItemTable.GetData(itemIndex);
        (itemIndex_, dataList_) = (itemIndex, serials);
        itemName_.SetLevelString(row.ItemName);
        countText_.text = Utill.GetNumericString(most);
        // Set before Init, so that a change raised while the picker is filled also reaches the
        // price and chosen_. The cast widens before multiplying: 50,000 pieces at 50,000 gold make
        // 2.5 billion, more than an int holds.
        slide_.Changed = () => price_.text = Utill.GetNumericString((long)row.SellGold * (chosen_ = slide_.Amount));
        slide_.Init(most);
    }
}
