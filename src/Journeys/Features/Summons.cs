/*
 * Waits for two moments of a summoning: the cards lie ready to be dragged, and later all are
 * revealed. Both orders poll the result stage, and the second also closes hero cards on the way.
 */
using System.Collections;
using Host.Desktop;

namespace Journeys.Features;

internal sealed class Summons : JourneyFeature
{
    private const float Patience = 120;

    public override void AddOrders(InputScript script, Installation game)
    {
        // The list pattern needs at least one card, so an empty table keeps the order waiting.
        script.Add("dealt", static _ => ScriptOrders.Until(
            static () => GachaResultStage.Current is { CardSlots: [var first, ..] } && first.CardDragEvent.Enabled, "No cards lie on the table.", Patience));
        script.Add("revealed", static _ => Revealed());
    }

    /// <summary>Which heroes are presented is up to chance, so each one's card is closed as it comes.</summary>
    private static IEnumerable Revealed() => ScriptOrders.Until(static () =>
    {
        // The condition acts as well as asks: each time it is polled, it closes the hero card
        // shown at that moment.
        if (UIManager.GetUI<uHeroReward_Result>(eUIType.lobby_GachaHeroCardResult) is { IsShow: true } card) card.OnProcessBackButton();
        return GachaResultStage.Current is { IsIdle: true, IsDirectComplete: true };
    }, "The cards aren't all revealed.", Patience);
}
