/*
 * Turns the kit's news into progress for the queue of places. An answer to a request or the end of
 * a page marks the matching entry as complete, and the loop in CoShowPlacement acts on that mark
 * later. A purchase request also starts the game's own purchase through Buy.
 */
using Qel;
using Qel.Logics;

namespace Telmo.OfferKit;

// What the kit tells of the places.
public partial class Placement
{
    private void OnNews(OfferNews news)
    {
        QelDebug.Log($"OfferKit {news.Kind} : {news.Placement?.Name} {news.Detail}");
        switch (news.Kind)
        {
            case OfferEvent.RequestSuccess or OfferEvent.RequestFailure:
                // A failed request is complete as well; Advance then removes the entry if there is
                // no content to show.
                if (Find(news) is { } asked) asked.request = eTransaction.complete;
                break;
            case OfferEvent.ContentDismiss:
                Close(news);
                break;
            case OfferEvent.PurchaseRequest:
                Buy(news.Detail);
                Close(news);
                // Buy only starts the purchase, so the kit is told here without waiting for its
                // outcome.
                news.Complete?.Invoke();
                break;
            case OfferEvent.RewardRequest:
                news.Complete?.Invoke();
                break;
            case OfferEvent.EarnedCurrency:
                OfferKitSystem.Kit.ShowDefaultEarnedCurrencyAlert();
                break;
        }
    }

    private void Close(OfferNews news)
    {
        // With show complete, the next call of Advance removes the entry and the one behind it
        // gets its turn.
        if (Find(news) is { } shown) shown.show = eTransaction.complete;
    }

    // By the kit's own object: a place may wait twice.
    private Content? Find(OfferNews news)
    {
        var found = contents.Find(content => ReferenceEquals(content.placement, news.Placement));
        if (found is null) QelDebug.LogError("Placement Find Failed ==========> " + news.Placement?.Name);
        return found;
    }

    /// <summary>The game sells a product from within the kit's page. Links and surveys name themselves in its place.</summary>
    private static void Buy(string productId)
    {
        if (
            productId.StartsWith("http", StringComparison.OrdinalIgnoreCase)
            || productId.StartsWith("survey", StringComparison.OrdinalIgnoreCase)
        )
            return;
        if (CashShopTable.table_.Values.FirstOrDefault(row => row.ProductID == productId) is not { } row)
        {
            QelDebug.LogError("OfferKit Purcahse Error ... Can't Find Table !!!");
            return;
        }
        // The purchase starts only after the check has answered that it is allowed.
        ClientCoroutine.Start(task => ProtocolLobby.CashShopCheck(task, productId, row.Index, allowed =>
        {
            if (allowed) BaseLogic<Billing>.StartCoroutine(Billing.instance.CoProductBuy(productId, null));
        }));
    }
}
