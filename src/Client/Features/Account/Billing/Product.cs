using System.Globalization;
using Qel.Shared;

namespace Qel.Logics;

public partial class Billing
{
    /// <summary>Something that costs money, as the design tables offer it and the store knows it.</summary>
    public class Product(CashShopTable row)
    {
        public string productId = row.ProductID;
        public readonly CashShopTable cashShopTable = row;

        /// <summary>1 once the store has named the product.</summary>
        public int isValid;
        public string localizedTitle = "", localizedDescription = "", localizedPrice = "";
        public long priceAmountMicros;
        public string priceCurrencyCode = "";
        public long itemSeq = -1;
        public float realprice;

        public string GetStringLog() => string.Create(CultureInfo.InvariantCulture, $"""
            IsValid : {(isValid == 1 ? "true" : "false")}
            productId : {productId}
            localizedTitle : {localizedTitle}
            localizedDescription : {localizedDescription}
            localizedPrice : {localizedPrice}
            priceCurrencyCode : {priceCurrencyCode}
            CashShop Index : {cashShopTable.Index}
            """);
    }

    /// <summary>Finds what the store knows: also what was for sale, for whoever has bought it.</summary>
    public class TableSetupWorker : Thread.Worker
    {
        public readonly Dictionary<string, Product> products = [];
        public readonly List<string> productIds = [];

        protected override void OnExcute()
        {
            var now = Helpers.TimeHelper.GetUtcNow();
            foreach (var row in CashShopTable.table_.Values)
            {
                if (row.eWealthType == WealthType.Cash && ShopRules.HasBegun(row, now) && products.TryAdd(row.ProductID, new(row)))
                    productIds.Add(row.ProductID);
            }
        }
    }
}
