using Host;
using Qel.Shared;
using static Kit;

/// <summary>The chance of a try: what it is by itself, and what earlier failures add.</summary>
public class OddsPanel : Component, ILook
{
    public const int BaseText = 1342, BonusText = 11120;
    private const int PerFailureText = 11124;
    private const float BaseHeight = 12;

    [Ui] private QelText successRate_, currentRate_, bonusRate_, gainRate_;
    [Ui] private UIProgressbar normalBar_, totalBar_;

    Box ILook.Look() => Panel(
        Row(Label("OddsPanel.total"), Gauge(out totalBar_), Value(out successRate_).Tint(Theme.Gold)),
        Row(Note(BaseText), Gauge(out normalBar_).Height(BaseHeight).Grow(), Label(out currentRate_)),
        Row(Note(BonusText), Space(), Label(out bonusRate_)),
        Note(out gainRate_)).Tight();

    public void Show(GrowthOdds odds)
    {
        successRate_.text = $"{Percent(odds.Total)}%";
        currentRate_.text = $"{Percent(odds.Base)}%";
        bonusRate_.text = $"{Percent(odds.Bonus)}%";
        gainRate_.text = odds.PerFailure > 0 ? PerFailureText.With(Percent(odds.PerFailure)) : "";
        (normalBar_.Value, totalBar_.Value) = (odds.Base, odds.Total);
    }

    public static string Percent(float share) => (share * 100).ToString("0.#", System.Globalization.CultureInfo.InvariantCulture);
}
