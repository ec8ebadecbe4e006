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
    private const float CounterHeight = 98, CardSize = 62, NumberSize = 32;

    [Ui] private Transform itemIconTrans_;
    [Ui] private Image thing_, place_, pencil_;
    [Ui] private QelText textItemTitle1_, textItemTitle2_, baseStat_;
    [Ui] private QelText upperLimitPrice_, lowerLimitPrice_, avgPrice_, piecePrice_, textCount_, textTotalPrice_;
    [Ui] private Button btnInputAmount_, btnInputTotalPrice_;
    [Ui] private SceneObject amountRow_, totalRow_, prices_;

    /// <summary>The player wants to change one of the two numbers.</summary>
    public Action<uMarket_Sale_InputAmount.InputType>? Edit { get; set; }

    Box ILook.Look() => Column(
        Layers(
                ShopLooks.OnCounter(out thing_, CounterHeight),
                Column(
                        Space(),
                        Row(
                                Card(out itemIconTrans_, CardSize),
                                Column(
                                        Heading(out textItemTitle2_).Tint(Theme.Brown).Left(),
                                        Label(out textItemTitle1_).Tint(Theme.Brown).Left(),
                                        Label(out baseStat_).Tint(Theme.Brown).Left()
                                    )
                                    .Flush()
                                    .Aligned(Alignment.MiddleLeft)
                                    .Grow()
                            )
                            .Tight()
                            .On("paper")
                            .Pad(8, 6)
                    )
                    .Padded(12)
            )
            .On("well")
            .As(out RectMask _)
            .Before(out place_)
            .Grow(),
        Column(
                Row(
                    Column(
                            Label(Texts.Amount).Tint(Theme.Muted).Center(),
                            Number(
                                Button(OnInputAmount, out textCount_, Texts.Amount)
                                    .WithIcon(out pencil_, "pencil")
                                    .As(out btnInputAmount_)
                            )
                        )
                        .Flush()
                        .Grow()
                        .As(out amountRow_),
                    Column(
                            Label(Texts.TotalPrice).Tint(Theme.Muted).Center(),
                            Number(
                                Button(OnInputTotalPrice, out textTotalPrice_, Texts.TotalPrice)
                                    .WithIcon("gem_green")
                                    .As(out btnInputTotalPrice_)
                            )
                        )
                        .Flush()
                        .Grow()
                        .As(out totalRow_)
                ),
                Column(
                        MarketWidgets.Price("each", out piecePrice_),
                        Row(
                                Figure("lowest", out lowerLimitPrice_),
                                Figure("average", out avgPrice_),
                                Figure("highest", out upperLimitPrice_)
                            )
                            .Tight()
                    )
                    .Tight()
                    .As(out prices_)
            )
            .On("slip")
            .InLightTheme()
            .Pad(14, 8)
            .Tight());

    /// <summary>A number that a press changes.</summary>
    private static Box Number(Box button)
    {
        button.State().On("pill").Height(54);
        var control = button.Element.GetComponent<Selectable>()!;
        // What can't be changed is no less true.
        (control.Look, button.Element.GetComponent<Image>()!.RaycastTarget) = (StateLook.None, true);
        var letters = control.GetComponentInChildren<Text>(includeInactive: true)!;
        (letters.FontSize, letters.Color) = (NumberSize, Theme.Brown);
        return button;
    }

    private static Box Figure(
        Words words,
        out QelText value,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(value))] string name = ""
    ) =>
        Column(Label(words).Tint(Theme.Muted).Center(), Row(Picture("gem_green", 22), Value(out value, name)).Tight().Center())
            .Flush()
            .Grow();

    public void OnInputAmount() => Edit?.Invoke(uMarket_Sale_InputAmount.InputType.Amount);
    public void OnInputTotalPrice() => Edit?.Invoke(uMarket_Sale_InputAmount.InputType.TotalPrice);

    public void Show(SaleTerms? terms, uMarket_Sale_InputAmount.InputType? edited = null)
    {
        var card = MarketWidgets.CardIn(itemIconTrans_);
        card.SceneObject.SetActive(terms is not null);
        if (terms is not null)
        {
            card.ShowEntry(terms.Entry);
            this.ShowLarge(terms.Entry, thing_);
        }
        Looks.ShowPlace(place_, MarketWidgets.Scales, Looks.Undimmed, PictureKinds.LandmarkOverCards);
        (textItemTitle1_.text, textItemTitle2_.text) = terms is null
            ? (Texts.ChooseWhatToSell.zorSystemString(), "")
            : (KindOf(terms.Entry), terms.Entry.Name);
        baseStat_.text = terms is not null && MarketWidgets.MainStatOf(terms.Entry) is var (stat, value) ? $"{stat} {value}" : "";
        foreach (var line in (QelText[])[textItemTitle1_, baseStat_]) line.SceneObject.SetActive(line.text.Length > 0);
        (btnInputAmount_.Interactable, btnInputTotalPrice_.Interactable) = (terms is { IsStack: true }, terms is not null);
        pencil_.SceneObject.SetActive(btnInputAmount_.Interactable);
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
