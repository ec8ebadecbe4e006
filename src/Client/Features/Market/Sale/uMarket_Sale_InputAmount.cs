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
    [Ui] private QelText calcTitie_, textInput_;
    [Ui] private Image currency_;

    private SaleTerms terms = null!;
    private InputType eInputType_;
    private Action<SaleTerms>? confirmed;

    private long Number => eInputType_ == InputType.Amount ? terms.Count : terms.Total;

    Box ILook.Look() => Popup(PopupSize.Wide, Title(out calcTitie_), OnCancel, Row(Widget(out details_).Width(400), Column(
            Row(IconButton("minus", OnMinus), Row(Picture(out currency_, "gem_green", 34), Title(out textInput_)).Gap(8).Center().Grow(),
                IconButton("plus", OnPlus)).On("inset").Pad(8),
            Grid(
                3,
                Key(7),
                Key(8),
                Key(9),
                Key(4),
                Key(5),
                Key(6),
                Key(1),
                Key(2),
                Key(3),
                Button(OnClear).Neutral(),
                Key(0),
                Button(OnBack).Neutral()
            ),
            Grid(2, Button(OnLowerLimit).Neutral(), Button(OnUpperLimit).Neutral()))).Loose(),
        Buttons(Button(OnCancel, Texts.Cancel).Neutral(), Button(OnConfirm, Texts.Ok).Main()));

    private Box Key(int digit) => Button(null, $"key{digit}").OnClick(OnNumbers, digit).Neutral();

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
    }
}
