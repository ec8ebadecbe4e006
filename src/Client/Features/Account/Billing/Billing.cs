using System.Collections;

namespace Qel.Logics;

/// <summary>Purchases for money: what there is, what it costs in the store, and that everything paid arrives.</summary>
public partial class Billing : BaseLogic<Billing>
{
    private const int NothingForSale = 1010002, NothingToRestore = 1090032;

    private Dictionary<string, Product> tableProducts = [];
    private List<string>? productIds;

    /// <summary>On sale now.</summary>
    public List<Product> products { get; } = [];

    /// <summary>All that the store knows: what was paid on the last day is delivered on the next.</summary>
    public List<Product> includeExpiredProducts { get; } = [];

    /// <summary>Once until <see cref="ResetProductIds"/>.</summary>
    public IEnumerator CoProductList()
    {
        if (productIds is not null) yield break;
        UIBlocking.On(true);
        try
        {
            var setup = new TableSetupWorker();
            setup.Post(Thread.eTarget.workThread);
            while (!setup.isComplete)
            {
                if (setup.isFailed) yield break;
                yield return null;
            }
            (productIds, tableProducts) = (setup.productIds, setup.products);
            if (productIds.Count == 0) Dialog.Note(NothingForSale);
            else
            {
                products.Clear();
                includeExpiredProducts.Clear();
                yield return BillingSystem.GetBilling().GetProductList(productIds, tableProducts, products, includeExpiredProducts);
            }
            QelDebug.Log($"CoCashShopTest product count : {products.Count}");
            foreach (var product in products) QelDebug.Log(product.GetStringLog());
        }
        finally { UIBlocking.Off(); }
    }

    /// <summary>What is still open is delivered first, and then nothing more is bought.</summary>
    public IEnumerator CoProductBuy(string productId, Action? callback)
    {
        bool restored = false;
        UIBlocking.On(true);
        try { yield return CoProductRestore(false, any => restored = any); }
        finally { UIBlocking.Off(); }
        if (restored)
        {
            callback?.Invoke();
            yield break;
        }
        yield return CoProductList();
        if (GetBillingProduct(productId) is not { } product)
        {
            TellMissing(productId);
            yield break;
        }
        yield return CoProductBuy(product.cashShopTable.Index, _ => callback?.Invoke());
    }

    /// <summary>Calls back with whether it was paid and has arrived. If not, the player has read so.</summary>
    public IEnumerator CoProductBuy(int cashShopIndex, Action<bool>? callback)
    {
        int told = ShownMessages.Count;
        var result = QelResult.Pop();
        yield return BillingSystem.GetBilling().ProductBuy(cashShopIndex, result);
        bool paid = result.errorCode == 0;
        result.PushSelf();
        if (!paid && ShownMessages.Count == told) Dialog.Note(Texts.PurchaseFailed);
        callback?.Invoke(paid);
    }

    public IEnumerator CoProductRestore(bool showPopup, Action<bool>? noRestore) => BillingSystem.GetBilling().ProductRestore(restored =>
    {
        if (!restored && showPopup) Dialog.Note(NothingToRestore);
        noRestore?.Invoke(restored);
    });

    /// <summary>Nothing for a product that the store doesn't name.</summary>
    public Product? GetBillingProduct(string productId) => products.Find(product => product.productId == productId);

    public void ResetProductIds() => productIds = null;

    /// <summary>Prices are those of the tables then.</summary>
    internal void DoWithoutStore() => productIds = [];

    internal static void TellMissing(string productId)
    {
        QelDebug.LogError("Billing - 상품이 존재하지 않는다. product ID : " + productId);
        Dialog.Note(LoginTexts.PurchaseFailed.zorLoginString());
    }
}
