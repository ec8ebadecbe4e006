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

    /// <summary>Finds what is for sale now.</summary>
    public class TableSetupWorker : Thread.Worker
    {
        private const string Never = "-1";

        public readonly Dictionary<string, Product> products = [];
        public readonly List<string> productIds = [];

        protected override void OnExcute()
        {
            var now = Helpers.TimeHelper.GetUtcNow();
            foreach (var row in CashShopTable.table_.Values)
            {
                if (
                    row.eWealthType != WealthType.Cash
                    || row.SalesBeginDay == Never
                    || row.eLiveCheck == LiveCheck.Close
                    || now < ReadDay(row.SalesBeginDay)
                )
                    continue;
                if (products.TryAdd(row.ProductID, new(row))) productIds.Add(row.ProductID);
            }
        }
    }

    /// <summary>A day of the tables, in UTC.</summary>
    internal static DateTime ReadDay(string text) =>
        DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal);
}
