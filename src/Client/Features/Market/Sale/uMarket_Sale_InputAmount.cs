/*
 * Lets the player type the count or the total price of a sale and shows at once what that means
 * for one piece. OnOpenUI takes the Param and shows it through Switch. Digit, step and limit keys
 * work out a new number and pass it to Enter, which stores it in terms and redraws the sheet from
 * there. eInputType_ decides which of the two numbers the keys change. OnConfirm hands the
 * finished terms to the callback, while OnCancel closes without calling it.
 */
using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>The keypad for the count and the price of a sale.</summary>
[Template("uis/kor/lobby/lobby_market_sale_inputamount"), Window(eUIType.lobby_Market_Sale_InputAmount)]
public partial class uMarket_Sale_InputAmount : UIBase, ILook
{
    public enum InputType { Amount, TotalPrice }

    /// <summary>
    /// Terms is the starting state and Edited picks the number that the keys change first.
    /// Confirmed may be null; then OK merely closes the window.
    /// </summary>
    public sealed record Param(SaleTerms Terms, InputType Edited, Action<SaleTerms>? Confirmed);

    [Ui] private uMarket_Sale_Details details_;
    [Ui] private QelText calcTitie_, textInput_, lowest_, average_, each_, highest_, verdict_;
    [Ui] private Image currency_;
    [Ui] private UIProgressbar place_;

    private const int PriceText = 60197201;
    private const float SideWidth = 380, Height = 408, KeyHeight = 44, LimitWidth = 170, NumberSize = 72;

    /// <summary>
    /// Unset until OnOpenUI has run. Number, the keys and Enter read it without a null check.
    /// </summary>
    private SaleTerms terms = null!;
    private InputType eInputType_;
    private Action<SaleTerms>? confirmed;

    /// <summary>
    /// The number being edited, read from terms and not from the text on screen, so the keys
    /// continue from what terms has accepted.
    /// </summary>
    private long Number => eInputType_ == InputType.Amount ? terms.Count : terms.Total;

    /// <summary>
    /// The out arguments fill the widget fields that Enter writes to, so this has to run before the
    /// first Enter.
    /// </summary>
    Box ILook.Look() => Popup(PopupSize.Wide, Title(PriceText), OnCancel,
        Row(
                Widget(out details_).Width(SideWidth),
                Column(
                        Row(
                                Quiet(IconButton("minus", OnMinus).Size(52)),
                                Column(
                                        Label(out calcTitie_).Tint(Theme.Muted).Center(),
                                        Row(Picture(out currency_, "gem_green", 74), Title(out textInput_).Sized(NumberSize))
                                            .Gap(12)
                                            .Center()
                                    )
                                    .Flush()
                                    .Grow(),
                                Quiet(IconButton("plus", OnPlus).Size(52))
                            )
                            .On("slip")
                            .Pad(18)
                            .Height(138),
                        Prices(),
                        Row([.. Keys(), Small("back", OnBack), Small("close", OnClear)]).Gap(5)
                    )
                    .Grow()
            )
            .Loose()
            .Height(Height),
        Buttons(Button(OnCancel, Texts.Cancel).Neutral(), Button(OnConfirm, Texts.Ok).Main()));

    /// <summary>Where the price for one lies between the lowest and the highest that the market takes.</summary>
    private Box Prices()
    {
        var limits = Row(
            Limit(OnLowerLimit, out lowest_),
            Column(Label("average").Tint(Theme.Muted).Center(), Value(out average_).Center()).Flush().Grow(),
            Limit(OnUpperLimit, out highest_)
        );
        return Column(
                Row(Label("uMarket_Sale_Details.each").Sized(Letters.Large).Grow(), Picture("gem_green", 30), Heading(out each_)).Tight(),
                Space(),
                Gauge(out place_),
                limits,
                Space(),
                Value(out verdict_).Center()
            )
            .On("tile-wine")
            .Pad(16, 10)
            .Tight()
            .Grow();

        // WithPrice gives back two parts: the text goes out to the caller, to be filled by Enter,
        // and the gem gets its picture here.
        static Box Limit(Action click, out QelText price)
        {
            var button = Button(click).WithPrice(out price, out var gem).Neutral().Width(LimitWidth).Height(KeyHeight);
            Looks.Show(gem, Theme.Icon("gem_green"));
            return Quiet(button);
        }
    }

    /// <summary>As they lie in one line on a keyboard.</summary>
    private IEnumerable<Box> Keys() => Enumerable.Range(1, 10).Select(place => Key(place % 10));

    private static Box Small(string icon, Action click) => Quiet(IconButton(icon, click).Size(KeyHeight));

    /// <summary>The price is the one loud thing here: all that only changes it is of the sheet's own colour.</summary>
    private static Box Quiet(Box key)
    {
        // The key must carry a Selectable. Tinting replaces its own look, so its states show as
        // shades of the tile set here.
        var control = key.On("tile-rose").Element.GetComponent<Selectable>()!;
        // A panel lets presses through.
        key.Element.GetComponent<Image>()!.RaycastTarget = true;
        (control.Look, control.Style) = (StateLook.Tint, StateStyle.Default);
        // A key with just an icon has no text, so the colour is set only where one is found.
        if (control.GetComponentInChildren<Text>(includeInactive: true) is { } letters) letters.Color = Theme.Cream;
        return key;
    }

    private Box Key(int digit)
    {
        // The click goes through OnClick with the digit as its argument, so all ten keys share
        // OnNumbers and the button itself gets no action.
        var key = Button(null, out var number, $"key{digit}").OnClick(OnNumbers, digit).Neutral().Padded(2).Height(KeyHeight).Grow();
        number.FontSize = (float)Letters.Heading;
        return Quiet(key);
    }

    /// <summary>
    /// param must be a Param; null or another type throws. terms is set before Switch, because
    /// Switch reads Number from it. The sheet is filled before the base class goes on with opening.
    /// </summary>
    public override IEnumerator OnOpenUI(object? param)
    {
        (terms, var edited, confirmed) = (Param)param!;
        // Lets the details widget change which number is edited; it gets the same method that sets
        // the first choice below.
        details_.Edit = Switch;
        Switch(edited);
        yield return base.OnOpenUI(param);
    }

    /// <summary>
    /// Appends the digit on the right: 12 and then 5 gives 12 * 10 + 5 = 125. OnBack undoes it by
    /// whole division, 125 / 10 = 12, and a single digit becomes 0.
    /// </summary>
    public void OnNumbers(int digit) => Enter(Number * 10 + digit);
    public void OnClear() => Enter(0);
    public void OnBack() => Enter(Number / 10);
    public void OnMinus() => Enter(Number - 1);
    public void OnPlus() => Enter(Number + 1);
    /// <summary>
    /// Both limits are prices for one piece, derived from the average, so they go through
    /// AskForEach and not straight to Enter.
    /// </summary>
    public void OnUpperLimit() => AskForEach(MarketRules.Highest(terms.Average));
    public void OnLowerLimit() => AskForEach(MarketRules.Lowest(terms.Average));
    public void OnCancel() => UIManager.CloseUI(this);
    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();

    public void OnConfirm()
    {
        // Raises the total to the lowest price of the market, so a smaller entry is still handed
        // over as that minimum. The callback runs before the window closes.
        confirmed?.Invoke(terms.WithTotal(Math.Max(terms.Total, MarketRules.LowestPrice)));
        UIManager.CloseUI(this);
    }

    /// <summary>
    /// Turns a price for one into a total: 60 each for 12 pieces enters 720. The mode changes
    /// first, since Enter would otherwise take the product for a count. The cast makes the
    /// multiplication run in 64 bits.
    /// </summary>
    private void AskForEach(int price)
    {
        eInputType_ = InputType.TotalPrice;
        Enter((long)price * terms.Count);
    }

    private void Switch(InputType edited)
    {
        eInputType_ = edited;
        // Enters the current number again under the new mode, which redraws everything without a
        // key having been pressed.
        Enter(Number);
    }

    private void Enter(long number)
    {
        // The mode decides which value is replaced. Everything below reads the new terms, so any
        // adjustment made by WithCount or WithTotal shows on the sheet.
        terms = eInputType_ == InputType.Amount ? terms.WithCount(number) : terms.WithTotal(number);
        calcTitie_.SetSystemString(eInputType_ == InputType.Amount ? Texts.Amount : Texts.TotalPrice);
        textInput_.text = Utill.GetNumericString((int)Number);
        // The gem stands beside a price but not beside a count.
        currency_.SceneObject.SetActive(eInputType_ == InputType.TotalPrice);
        details_.Show(terms, eInputType_);
        (lowest_.text, average_.text, highest_.text) =
            ($"{MarketRules.Lowest(terms.Average)}", $"{terms.Average}", $"{MarketRules.Highest(terms.Average)}");
        float each = terms.Total / (float)terms.Count;
        each_.text = MarketWidgets.PriceToString(each);
        MarketWidgets.ShowVerdict(verdict_, each, terms.Average);
        // Twice the average is as far from it as half of it.
        float lowest = MathF.Max(1, MarketRules.Lowest(terms.Average)), highest = MathF.Max(lowest + 1, MarketRules.Highest(terms.Average));
        // The floors above keep the lower bound at 1 or more and the upper one above it, so
        // neither division is by zero. With bounds of 20 and 80, a price of 40 gives log 2 / log 4
        // = 0.5, the middle. Prices outside the bounds stop at the ends.
        place_.Value = Math.Clamp(MathF.Log(MathF.Max(1, each) / lowest) / MathF.Log(highest / lowest), 0, 1);
    }
}
