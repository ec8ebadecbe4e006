/*
 * Builds a screen for raising a hero, with a gauge, four stats, materials and two priced buttons.
 * Fill writes all the values; the button handlers then ask the price tags and the material row
 * whether something is short, and move only the gauge.
 */
using Host;
using static Kit;

/// <summary>How to write a screen with a figure on one side, and what raising it takes and brings on the other.</summary>
[Template("examples/growth")]
public class GrowthExample : Component, ILook, ISample
{
    [Ui] private QelText heroName, level;
    [Ui] private UIProgressbar experience;
    [Ui] private StatSlot[] stats;
    [Ui] private ItemRow materials;
    [Ui] private PriceTag price, quickPrice;
    [Ui] private Toggle keep;

    Box ILook.Look() => StagePage(
        Column(Space(), Title(out heroName).Edged()),
        Fact("level", out level),
        Gauge(out experience),
        Column(Several(out stats, 4)).Tight(),
        Panel(Heading("materials").Sized(Letters.Large), Materials(out materials).Grow()),
        Tick(out keep),
        Buttons(CostButton(out quickPrice, OnRaiseAtOnce).Neutral(), CostButton(out price, OnRaise)));

    void ISample.Fill()
    {
        heroName.text = "Galaxy";
        level.text = "42 / 60";
        experience.Value = 0.6f;
        keep.IsOn = true;
        // Gives falling values from the first row to the last: 7360, 5520, 3680 and 1840.
        for (int i = 0; i < stats.Length; i++) stats[i].Show(i, 1840 * (4 - i));
        materials.ShowMaterials((9999, 500), (2, 20), (1125, 3));
        price.Show(eResrouceType.Gold, 24_000);
        quickPrice.Show(eResrouceType.Dia, 5000);
    }

    /// <summary>
    /// The condition covers the whole right side: a shortage of gold or of materials adds 0,
    /// otherwise the gauge goes from 0.6 to 0.7.
    /// </summary>
    private void OnRaise() => experience.Value += price.IsShort || materials.IsShort ? 0 : 0.1f;

    /// <summary>
    /// Asks about its own price only, not the materials.
    /// </summary>
    private void OnRaiseAtOnce() => experience.Value += quickPrice.IsShort ? 0 : 1;

    /// <summary>A slot that handles no clicks needn't be a component.</summary>
    private sealed class StatSlot : ILook
    {
        [Ui] private QelText name, before, after;

        Box ILook.Look() => BeforeAfter(Label(out name), out before, out after);

        /// <summary>
        /// The name is set through a caption key, stat0 to stat3, and the others as plain text. The
        /// second figure is a tenth higher: 1840 becomes 2024.
        /// </summary>
        public void Show(int stat, int value) =>
            (name.Caption, before.text, after.text) = (
                $"GrowthExample.stat{stat}",
                Utill.GetNumericString(value),
                Utill.GetNumericString(value * 1.1)
            );
    }
}
