/*
 * Wraps the kit's callbacks in coroutines that wait until a callback has set a local variable.
 * ProductBuy finds its product in Billing.products, so the list must have been loaded before;
 * ProductRestore sees to that itself. Payment proofs and open purchases go to the delivery
 * methods, which run in a ClientCoroutine of their own while the outer one waits. Each
 * UIBlocking.On has its Off in a finally, so the block also ends when a step throws.
 */
using System.Collections;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>
/// Purchases by way of the publisher's kit: it takes the money, the lobby server delivers for its proof, and only then
/// the kit consumes the purchase. What breaks off between is found by the next restore.
/// </summary>
public partial class VrekmoorBilling : IBilling
{
    /// <summary>
    /// None of these may be 0, which ProductBuy and its callers read as success.
    /// </summary>
    private const int Unknown = -80002, Unpaid = -1, Undelivered = -2;
    /// <summary>
    /// Limits the two queries only; a purchase waits for as long as the kit and the delivery take.
    /// </summary>
    private const float AnswerTime = 30; // seconds
    private const string FirstCharge = "first_charge";

    public IEnumerator GetProductList(
        List<string> productIds,
        Dictionary<string, Billing.Product> tableProducts,
        List<Billing.Product> products,
        List<Billing.Product> includeExpiredProducts
    )
    {
        // Null while the kit is silent, then true or false. If the wait ends with null, that
        // counts as a failure below.
        bool? known = null;
        UIBlocking.On(true);
        try
        {
            Vrekmoor.Instance.QueryProducts((_, details) =>
            {
                Take(details, tableProducts, products, includeExpiredProducts);
                known = true;
            }, () => known = false, [.. productIds]);
            yield return Steps.WaitFor("The store's list of products", AnswerTime, () => known is not null);
        }
        finally { UIBlocking.Off(); }
        if (known is true) yield break;

        QelDebug.LogError("VrekmoorBilling => Request ItemListPurchasable Fail !!! ");
        bool read = false;
        // The task ends only after the alert calls back, so the caller doesn't go on behind it.
        Utill.ShowAlert(LoginTexts.PurchaseFailed.zorLoginString(), () => read = true);
        while (!read) yield return null;
    }

    private static void Take(
        KitProduct[] details,
        Dictionary<string, Billing.Product> tableProducts,
        List<Billing.Product> products,
        List<Billing.Product> includeExpiredProducts
    )
    {
        // Read once, so that one moment decides for the whole list.
        var now = Helpers.TimeHelper.GetUtcNow();
        foreach (var detail in details)
        {
            QelDebug.Log("Product id : " + detail.productID);
            if (!tableProducts.TryGetValue(detail.productID, out var product))
            {
                QelDebug.LogError("VrekmoorBilling => Table Product Not Found : " + detail.productID);
                continue;
            }
            (product.priceCurrencyCode, product.isValid, product.realprice) = (detail.currency, 1, (float)detail.amount);
            // A product whose sale ended yesterday goes only into includeExpiredProducts: it can't
            // be bought any more, but a payment already made for it can still be delivered.
            if (!ShopRules.HasEnded(product.cashShopTable, now)) products.Add(product);
            includeExpiredProducts.Add(product);
        }
    }

    public IEnumerator ProductBuy(string productId, Action? callback)
    {
        if (Billing.instance.GetBillingProduct(productId) is not { } product)
        {
            Billing.TellMissing(productId);
            yield break;
        }
        var result = QelResult.Pop();
        yield return ProductBuy(product.cashShopTable.Index, result);
        // Result must not be read after this. The callback follows success and failure alike; only
        // a missing product ends without it.
        result.PushSelf();
        callback?.Invoke();
    }

    public IEnumerator ProductBuy(int productIndex, QelResult result)
    {
        QelDebug.Log("ProductBuy Start");
        if (Billing.instance.products.Find(p => p.cashShopTable.Index == productIndex) is not { } product)
        {
            result.Complete(Unknown, $"Billing - 상품이 존재하지 않는다. product Table Index : {productIndex}");
            yield break;
        }
        // Stays 0 only if the purchase has arrived. A kit failure with code 5 gives 5, one with
        // code 0 becomes Unpaid (-1), and a paid purchase that the server didn't deliver becomes
        // Undelivered (-2).
        int errorCode = 0;
        bool complete = false;
        UIBlocking.On(true);
        try
        {
            QelDebug.Log($"ProductBuy RequestPurchase itemSeq : {product.itemSeq} Index : {productIndex}");
            Vrekmoor.Instance.RequestPurchase(product.productId, (_, purchaseData) =>
            {
                // The payment is reported before delivery, so it counts even if the delivery
                // fails. The wait goes on until the server's part has called back.
                Report(product);
                ClientCoroutine.Start(task =>
                    RequestProductBuy(task, product, purchaseData, arrived => (errorCode, complete) = (arrived ? 0 : Undelivered, true))
                );
            }, failure => (errorCode, complete) = (failure.errorCode != 0 ? failure.errorCode : Unpaid, true));
            while (!complete) yield return null;
        }
        finally { UIBlocking.Off(); }
        if (errorCode == 0) result.Complete();
        else result.Complete(errorCode, $"결재가 실패 하였습니다. : {productIndex}");
    }

    private static void Report(Billing.Product product)
    {
        // The key holds the user's id, so each account sends its first-charge event separately.
        string key = User.MyId + FirstCharge;
        if (QelPlayerPrefs.GetInt(key, 0) == 0)
        {
            QelPlayerPrefs.SetInt(key, 1);
            PlayLog.Event(FirstCharge);
        }
        PlayLog.TrackPurchase(product.productId, product.priceCurrencyCode, product.realprice, null);
    }

    public IEnumerator ProductRestore(Action<bool>? noRestore)
    {
        yield return Billing.instance.CoProductList();
        string? open = null;
        Vrekmoor.Instance.QueryConsumable((_, consumableData) => open = consumableData, _ =>
        {
            QelDebug.LogError("Vrekmoor QueryConsumable Fail");
            open = "";
        });
        yield return Steps.WaitFor("The store's list of open purchases", AnswerTime, () => open is not null);

        // A wait that ended without an answer leaves null, which counts as nothing to restore,
        // just as data without length does.
        bool restored = open is { Length: > 0 };
        if (restored)
        {
            bool complete = false;
            ClientCoroutine.Start(task => RequestProductRestore(task, open!, _ => complete = true));
            while (!complete) yield return null;
        }
        // Despite the parameter's name, true means that an open purchase was found. It doesn't say
        // that it arrived, since the outcome of the delivery is dropped above.
        noRestore?.Invoke(restored);
    }
}
