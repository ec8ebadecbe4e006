using Host;
using Qel.Shared;
using static Kit;
using ExchangeItem = Qel.Objects.ExchangeItem;

/// <summary>What is to be sold, how many of it and for how much.</summary>
public sealed record SaleTerms(ExchangeItem Entry, int Average, int Count, int Total)
{
    public bool IsStack => Entry.type == eExchangeType.GenericItem;

    /// <summary>Within what the player has and a listing may hold. The price of one piece stays as it is.</summary>
    public SaleTerms WithCount(long count)
    {
        int pieces = (int)Math.Clamp(count, 1, IsStack ? Math.Min(Entry.count, MarketRules.MostPieces) : 1);
        return (this with { Count = pieces }).WithTotal((long)Math.Round((double)Total * pieces / Count));
    }

    public SaleTerms WithTotal(long total) => this with { Total = (int)Math.Clamp(total, 0, MarketRules.HighestPrice) };
}

/// <summary>The thing and the figures of a sale, in the window of the sale and beside the keypad.</summary>
public class uMarket_Sale_Details : QelUIScenelet, ILook
{
    [Ui] private Transform itemIconTrans_;
    [Ui] private QelText textItemTitle1_, textItemTitle2_, baseStat_;
    [Ui] private QelText upperLimitPrice_, lowerLimitPrice_, avgPrice_, piecePrice_, textCount_, textTotalPrice_;
    [Ui] private Button btnInputAmount_, btnInputTotalPrice_;
    [Ui] private SceneObject amountRow_, totalRow_, prices_;

    /// <summary>The player wants to change one of the two numbers.</summary>
    public Action<uMarket_Sale_InputAmount.InputType>? Edit { get; set; }

    Box ILook.Look() => Column(
        Strip(Card(out itemIconTrans_, 104), Column(Note(out textItemTitle1_), Value(out textItemTitle2_), Note(out baseStat_))
            .Flush().Center().Left().Grow()),
        Panel(
                MarketWidgets.Price("average", out avgPrice_),
                MarketWidgets.Price("highest", out upperLimitPrice_),
                MarketWidgets.Price("lowest", out lowerLimitPrice_),
                MarketWidgets.Price("each", out piecePrice_)
            )
            .Flush()
            .As(out prices_),
        Row(
            Label(Texts.Amount).Grow(),
            Button(OnInputAmount, out textCount_, Texts.Amount).State().WithIcon("pencil").As(out btnInputAmount_).Width(190)
        ).As(out amountRow_),
        Row(
            Label(Texts.TotalPrice).Grow(),
            Button(OnInputTotalPrice, out textTotalPrice_, Texts.TotalPrice)
                .State()
                .WithIcon("gem_green")
                .As(out btnInputTotalPrice_)
                .Width(190)
        ).As(out totalRow_));

    public void OnInputAmount() => Edit?.Invoke(uMarket_Sale_InputAmount.InputType.Amount);
    public void OnInputTotalPrice() => Edit?.Invoke(uMarket_Sale_InputAmount.InputType.TotalPrice);

    public void Show(SaleTerms? terms, uMarket_Sale_InputAmount.InputType? edited = null)
    {
        var card = MarketWidgets.CardIn(itemIconTrans_);
        card.SceneObject.SetActive(terms is not null);
        if (terms is not null) card.ShowEntry(terms.Entry);
        (textItemTitle1_.text, textItemTitle2_.text) = terms is null
            ? (Texts.ChooseWhatToSell.zorSystemString(), "")
            : (KindOf(terms.Entry), terms.Entry.Name);
        baseStat_.text = terms is not null && MarketWidgets.MainStatOf(terms.Entry) is var (stat, value) ? $"{stat} {value}" : "";
        (btnInputAmount_.Interactable, btnInputTotalPrice_.Interactable) = (terms is { IsStack: true }, terms is not null);
        var (average, count, total) = (terms?.Average ?? 0, terms?.Count ?? 1, terms?.Total ?? 0);
        (upperLimitPrice_.text, lowerLimitPrice_.text) = terms is null
            ? ("0", "0")
            : ($"{MarketRules.Highest(average)}", $"{MarketRules.Lowest(average)}");
        (avgPrice_.text, piecePrice_.text) = ($"{average}", MarketWidgets.PriceToString(total / (float)count));
        (textCount_.text, textTotalPrice_.text) = (Utill.GetNumericString(count), Utill.GetNumericString(total));
        // The number that is being changed stands large above the keys, with the prices below it.
        prices_.SetActive(edited is null);
        amountRow_.SetActive(edited != uMarket_Sale_InputAmount.InputType.Amount);
        totalRow_.SetActive(edited != uMarket_Sale_InputAmount.InputType.TotalPrice);
    }

    private static string KindOf(ExchangeItem entry) => entry.type switch
    {
        eExchangeType.Hero => UnitSkinTable.GetData(UnitTable.GetData(entry.itemId).Skin).Title.zorLevelString(),
        eExchangeType.EquipItem => (
            ItemTable.GetData(entry.itemId).eSubType switch
            {
                ItemSubType.Armor => Texts.Armour,
                ItemSubType.Armulet => Texts.Amulet,
                ItemSubType.Ring => Texts.Ring,
                ItemSubType.Helm => Texts.Helmet,
                ItemSubType.Private => 4398,
                _ => Texts.Weapon,
            }
        ).zorSystemString(),
        _ => "",
    };
}
