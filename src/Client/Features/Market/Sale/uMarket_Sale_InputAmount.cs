using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>The keypad for the count and the price of a sale.</summary>
[Template("uis/kor/lobby/lobby_market_sale_inputamount")]
public partial class uMarket_Sale_InputAmount : UIBase, ILook
{
    public enum InputType { Amount, TotalPrice }

    public sealed record Param(SaleTerms Terms, InputType Edited, Action<SaleTerms>? Confirmed);

    [Ui] private uMarket_Sale_Details details_;
    [Ui] private QelText calcTitie_, textInput_, lowest_, average_, each_, highest_;
    [Ui] private Image currency_;

    private const float SideWidth = 300, TraderHeight = 196, KeyWidth = 92, KeyHeight = 56, LimitWidth = 112;
    private const float NumberSize = 50;

    private SaleTerms terms = null!;
    private InputType eInputType_;
    private Action<SaleTerms>? confirmed;

    private long Number => eInputType_ == InputType.Amount ? terms.Count : terms.Total;

    Box ILook.Look() => Popup(PopupSize.Wide, Title(out calcTitie_), OnCancel,
        Row(
                Column(Widget(out details_), MarketWidgets.TraderClose(SideWidth, TraderHeight, "telling")).Width(SideWidth),
                Column(
                    Row(
                            IconButton("minus", OnMinus).Size(54),
                            Row(Picture(out currency_, "gem_green", 58), Title(out textInput_).Sized(NumberSize)).Gap(12).Center().Grow(),
                            IconButton("plus", OnPlus).Size(54)
                        )
                        .On("pill")
                        .Pad(18)
                        .Height(88),
                    Row(
                        Column(
                                Usual("highest", out highest_, Button(OnUpperLimit).Neutral().Width(LimitWidth)),
                                Usual("average", out average_, Column(
                                    Note("uMarket_Sale_Details.each").Center(),
                                    Value(out each_).Center()
                                ).Flush().Width(LimitWidth)),
                                Usual("lowest", out lowest_, Button(OnLowerLimit).Neutral().Width(LimitWidth))
                            )
                            .Gap(8)
                            .Grow(),
                        Column(
                                Row(Key(1), Key(2), Key(3)).Gap(8),
                                Row(Key(4), Key(5), Key(6)).Gap(8),
                                Row(Key(7), Key(8), Key(9)).Gap(8),
                                Row(Small(OnClear), Key(0), Small(OnBack)).Gap(8)
                            )
                            .Gap(8)
                            .Width(3 * KeyWidth + 16)
                    )
                )
            )
            .Loose(),
        Buttons(Button(OnCancel, Texts.Cancel).Neutral(), Button(OnConfirm, Texts.Ok).Main()));

    /// <summary>A price of the market, and what goes with it.</summary>
    private static Box Usual(Words words, out QelText price, Box below) =>
        Row(
                Column(Label(words).Tint(Theme.Muted).Left(), Row(Picture("gem_green", 26), Heading(out price)).Tight().Left())
                    .Tight()
                    .Grow(),
                below
            )
            .On("inset")
            .Pad(14, 6)
            .Height(78);

    private static Box Small(Action click) => Button(click).Neutral().Padded(4).Width(KeyWidth).Height(KeyHeight);

    private Box Key(int digit)
    {
        var key = Button(null, out var number, $"key{digit}").OnClick(OnNumbers, digit).Neutral().Width(KeyWidth).Height(KeyHeight);
        number.FontSize = (float)Letters.Heading;
        return key;
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        (terms, var edited, confirmed) = (Param)param!;
        details_.Edit = Switch;
        Switch(edited);
        yield return base.OnOpenUI(param);
    }

    public void OnNumbers(int digit) => Enter(Number * 10 + digit);
    public void OnClear() => Enter(0);
    public void OnBack() => Enter(Number / 10);
    public void OnMinus() => Enter(Number - 1);
    public void OnPlus() => Enter(Number + 1);
    public void OnUpperLimit() => AskForEach(MarketRules.Highest(terms.Average));
    public void OnLowerLimit() => AskForEach(MarketRules.Lowest(terms.Average));
    public void OnCancel() => UIManager.CloseUI(this);
    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();

    public void OnConfirm()
    {
        confirmed?.Invoke(terms.WithTotal(Math.Max(terms.Total, MarketRules.LowestPrice)));
        UIManager.CloseUI(this);
    }

    private void AskForEach(int price)
    {
        eInputType_ = InputType.TotalPrice;
        Enter((long)price * terms.Count);
    }

    private void Switch(InputType edited)
    {
        eInputType_ = edited;
        Enter(Number);
    }

    private void Enter(long number)
    {
        terms = eInputType_ == InputType.Amount ? terms.WithCount(number) : terms.WithTotal(number);
        calcTitie_.SetSystemString(eInputType_ == InputType.Amount ? Texts.Amount : Texts.TotalPrice);
        textInput_.text = Utill.GetNumericString((int)Number);
        currency_.SceneObject.SetActive(eInputType_ == InputType.TotalPrice);
        details_.Show(terms, eInputType_);
        (lowest_.text, average_.text, highest_.text) =
            ($"{MarketRules.Lowest(terms.Average)}", $"{terms.Average}", $"{MarketRules.Highest(terms.Average)}");
        each_.text = MarketWidgets.PriceToString(terms.Total / (float)terms.Count);
    }
}
