/*
 * Fills the contents of two popups about the price of a summon: one tells how much of an item is
 * missing, the other how a price divides between BlueDia and GreenDia. Look builds the widgets and
 * binds the fields, so it has to run before Init writes to them. SummonPayment opens both, and
 * decides beforehand which of them fits the player's balance.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>What the player lacks, for a popup.</summary>
[Template("uis/kor/lobby/goods_purchase")]
public partial class uGacha_Goods_Purchase : QelUIScenelet, ILook
{
    private const int LacksDiaText = 20000243, LacksText = Texts.NotEnoughOf, ShortText = 60200002;

    /// <summary>
    /// The size of the heap when the shop has no offer to picture; it does not depend on the amount
    /// needed.
    /// </summary>
    private const int Plenty = 100;
    private const float ShelfWidth = 270, ShelfHeight = 236;

    [Ui] private Showcase stage_;
    [Ui] private Image itemImg_, place_, heap_;
    [Ui] private QelText itemName_, desc_, short_;
    [Ui] private SceneObject desc2_;

    Box ILook.Look() =>
        Row(
                Showcase.Build(out stage_, out heap_, out place_).Width(ShelfWidth).Height(ShelfHeight),
                Column(
                        Space(),
                        Value(out itemName_).Sized(Letters.Large).Faded().Center(),
                        Row(Picture(out itemImg_, size: 52), Title(out short_).Tint(Parchment.Worse).Hug()).Center(),
                        PaperLooks.Rule(),
                        Paragraph(out desc_).Inked().Center(),
                        Label("toShop").Sized(Letters.Large).Inked().Center().As(out desc2_),
                        Space()
                    )
                    .On("paper")
                    .Pad(20, 12)
                    .Height(ShelfHeight)
                    .Grow()
            )
            .Loose()
            .Width(600);

    /// <summary>Beside the words stands as much of it as the shop has.</summary>
    /// <param name="needed">What it costs.</param>
    public void Init(int itemIndex, int needed)
    {
        var row = ItemTable.GetData(itemIndex);
        QelIcon?.GetIcon(row.IconFolder, row.Icon, itemImg_);
        // BlueDia is counted by Utill.BlueDiaForGacha, other items by the number owned. The long
        // keeps the subtraction below in 64 bits.
        long owned = itemIndex == ItemCode.BlueDia ? Utill.BlueDiaForGacha : ItemRow.Owned(itemIndex);
        // Shows the gap, not the price: 300 needed with 120 owned gives 180. Call Init only when
        // the item falls short, or the number is zero or negative.
        short_.text = string.Format(ShortText.zorSystemString(), Utill.GetNumericString(needed - owned));
        Looks.ShowPlace(place_, "meadow_lanterns", Looks.Undimmed, PictureKinds.BlurredLandmark);
        // A heap offer from the shop is shown as it is; without one, a plain heap and the item
        // itself take the stage.
        if (OfferLooks.HeapOf(row, "hall_savings") is { } offer) stage_.ShowOffer(offer);
        else
        {
            this.ShowHeap(itemIndex, Plenty, heap_);
            stage_.Show(Staging.Special, itemIndex == ItemCode.Dia ? Showcase.Royal : Showcase.Crimson, [itemIndex]);
        }
        itemName_.SetLevelString(row.ItemName);
        desc_.text = string.Format((itemIndex == ItemCode.Dia ? LacksDiaText : LacksText).zorSystemString(), row.ItemName.zorLevelString());
        // Dia has no way to the shop here: SummonPayment.TellLack opens its popup without the shop
        // button, so the line pointing there is hidden too.
        desc2_.SetActive(itemIndex != ItemCode.Dia);
    }
}

/// <summary>How a price is split between sapphires and emeralds.</summary>
[Template("uis/kor/lobby/gacha_bluedia_consume")]
public partial class uGacha_BlueDia_Consume : QelUIScenelet, ILook
{
    [Ui] private Image blueDiaImg_, greenDiaImg_;
    [Ui] private QelText blueDiaName_, greenDiaName_, blueDiaCount_, greenDiaCount_, desc_;

    Box ILook.Look() =>
        Row(
                SummonWidgets.Asker(),
                Column(
                Heading(out desc_).Tint(Theme.Cream).Left(),
                Panel(
                    Row(Picture(out blueDiaImg_, size: 44), Label(out blueDiaName_).Grow(), Heading(out blueDiaCount_).Right()),
                    Row(Picture(out greenDiaImg_, size: 44), Label(out greenDiaName_).Grow(), Heading(out greenDiaCount_).Right())
                )
                ).Grow()
            )
            .Loose()
            .Width(540);

    /// <summary>
    /// BlueDia is spent first and GreenDia covers the rest. A price of 300 with 120 BlueDia and 500
    /// GreenDia shows 120 and 180.
    /// </summary>
    public void Init(int needed, int count, TreasureType kind)
    {
        var user = Qel.Logics.User.instance;
        // The cast keeps two large balances from overflowing int. If both together don't cover the
        // price, nothing is filled in.
        if ((long)user.BlueDia + user.GreenDia < needed) return;
        // Capped at the price, so the GreenDia share below is never negative.
        int blue = Math.Min(user.BlueDia, needed);
        Show(ItemCode.BlueDia, blue, blueDiaImg_, blueDiaName_, blueDiaCount_);
        Show(ItemCode.GreenDia, needed - blue, greenDiaImg_, greenDiaName_, greenDiaCount_);
        desc_.text = string.Format(SummonPayment.QuestionOf(kind).zorSystemString(), count);
    }

    private void Show(int code, int amount, Image icon, QelText title, QelText count)
    {
        var row = ItemTable.GetData(code);
        QelIcon?.GetIcon(row.IconFolder, row.Icon, icon);
        title.SetLevelString(row.ItemName);
        count.text = Utill.GetNumericString(amount);
    }
}
