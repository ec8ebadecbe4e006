using System.Collections;

namespace Qel.Logics;

/// <summary>One store. Every operation is a task, and each ends in its callback or completes its result.</summary>
public interface IBilling
{
    /// <summary>Asks the store for these products and fills both lists with those that it knows.</summary>
    IEnumerator GetProductList(
        List<string> productIds,
        Dictionary<string, Billing.Product> tableProducts,
        List<Billing.Product> products,
        List<Billing.Product> includeExpiredProducts
    );

    IEnumerator ProductBuy(string productId, Action? callback);
    IEnumerator ProductBuy(int productIndex, QelResult result);

    /// <summary>Delivers what was paid and never arrived; calls back with whether there was something.</summary>
    IEnumerator ProductRestore(Action<bool>? noRestore);
}

public static class BillingSystem
{
    public static IBilling Instance { get; private set; } = new VrekmoorBilling();

    public static IBilling GetBilling() => Instance;
}
