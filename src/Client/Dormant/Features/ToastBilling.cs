/*
 * Meets IBilling with coroutines that end at their first step. The lists and the result that they
 * are given stay untouched and no callback is called, so a caller may wait for the coroutine to
 * end, but not for a callback to tell it so.
 */
using System.Collections;

namespace Qel.Logics;

/// <summary>Purchases by way of the cloud platform, which no edition uses: it sells nothing.</summary>
public class ToastBilling : IBilling
{
    public sealed record ToastProduct(string productId, string paymentSeq, string purchaseToken);

    public IEnumerator GetProductList(
        List<string> productIds,
        Dictionary<string, Billing.Product> tableProducts,
        List<Billing.Product> products,
        List<Billing.Product> includeExpiredProducts
    ) { yield break; }
    public IEnumerator ProductBuy(string productId, Action? callback) { yield break; }
    public IEnumerator ProductBuy(int productIndex, QelResult result) { yield break; }
    public IEnumerator ProductRestore(Action<bool>? noRestore) { yield break; }
    public IEnumerator RequestProductBuy(Halvex.Coroutine task, List<ToastProduct> deliveries, Action? callback) { yield break; }
}
