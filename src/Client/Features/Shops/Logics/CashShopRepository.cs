using Qel.Objects;
using Qel.Shared;

namespace Qel.Repositories;

public class CashShop : IRepository
{
    /// <summary>What is on sale, by goods group.</summary>
    public Dictionary<CashShopType, Dictionary<int, CashShopItem>> CashShopDatas { get; } = [];

    public Dictionary<int, CashShopProduct> CashShopProductStats { get; } = [];
    public Dictionary<ExhibitionValue, List<PackageGroup>> Packages { get; } = [];
}
