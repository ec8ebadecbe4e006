namespace Qel.Objects;

/// <summary>Products that share a place on the shelf: the usual one, and better ones that take its place while they last.</summary>
public class CashShopItem
{
    private const int UsualPriority = 1;

    private readonly List<CashShopTable> itemIndexes_ = [];

    public static CashShopItem Create(CashShopTable row) => new() { itemIndexes_ = { row } };

    public void Add(CashShopTable row)
    {
        if (!itemIndexes_.Exists(other => other.Priority == row.Priority)) itemIndexes_.Add(row);
    }

    public CashShopTable? Get() =>
        itemIndexes_.Find(static row => row.Priority == UsualPriority || Logics.CashShop.instance.IsPurchase(row));
    public List<CashShopTable> GetList() => itemIndexes_;
}
