namespace Qel.Shared;

/// <summary>A parcel is the usable item that holds a costume's item, and that item names the skin.</summary>
public static class CostumeRules
{
    public const int MostStarsToCompose = 3;

    /// <summary>The rows that price taking apart stand after the last named kind.</summary>
    private const GrowthType DecomposeGrowth = GrowthType.Max;

    public static ItemTable? ContentOf(int parcel) =>
        ItemTable.table_.FindData(parcel) is { eSubType: ItemSubType.UseHeroSkin } row ? ItemTable.table_.FindData(row.TypeValue) : null;

    /// <summary>The skin of one of a unit's own looks, by its item; without that, the usual one.</summary>
    public static int LookOf(UnitTable unit, int item) => item > 0 && ItemTable.table_.FindData(item) is { } row ? row.TypeValue : unit.Skin;

    public static int StarsOf(int parcel) => ContentOf(parcel)?.ItemStar ?? 0;
    public static UnitSkinTable? SkinOf(int parcel) => ContentOf(parcel) is { } costume ? UnitSkinTable.table_.FindData(costume.TypeValue) : null;
    public static int ParcelsFor(CombineType craft) => craft switch { CombineType.CostumeCompose => 2, CombineType.CostumeRecharge => 1, _ => 0 };
    public static GrowthType GrowthOf(CombineType craft) => craft == CombineType.CostumeCompose ? GrowthType.CostumeCompose : DecomposeGrowth;

    public static CombineTable? Recipe(CombineType craft, int stars) =>
        CombineTable.table_.Values.FirstOrDefault(row => row.CombineType == (int)craft && row.TypeValue == stars);

    public static UnitGrowthTable? Price(CombineType craft, int stars) =>
        UnitGrowthTable.table_.Values.FirstOrDefault(row => row.GrowthType == (int)GrowthOf(craft) && row.GrowthStep == stars);

    /// <summary>Everything that a product of the costume shop brings.</summary>
    public static IEnumerable<Cost> GoodsOf(CashShopTable product) => (product.eCashShopType switch
    {
        CashShopType.Costume => [new Cost(product.GoodsID01, product.GoodsIDNum01)],
        CashShopType.CostumePackage => PackageTable.table_.Values.Where(row => row.PackageGroup == product.PackageCode)
            .SelectMany(static row => row.RewardID.Zip(row.RewardItemNum, static (code, count) => new Cost(code, count))),
        _ => [],
    }).Where(static goods => goods is { Code: > 0, Count: > 0 });

    /// <summary>The codes of the costumes among them.</summary>
    public static List<int> GetIncludedSkins(CashShopTable product) =>
        [.. GoodsOf(product).Select(static goods => goods.Code).Where(static code => ItemTable.table_.FindData(code)?.eItemType == ItemType.Skin)];

    /// <summary>Who has bought the one needn't buy the other.</summary>
    public static bool ShareCostume(CashShopTable one, CashShopTable other) =>
        one.ConditionValue == other.ConditionValue || GetIncludedSkins(one).Intersect(GetIncludedSkins(other)).Any();

    public static int CurrencyOf(CashShopTable product) =>
        product.eWealthType switch { WealthType.RedDia => ItemCode.Dia, WealthType.BlueDia => ItemCode.BlueDia, _ => ItemCode.Gold };

    public static DateTime? SaleEnd(CashShopTable product) => ShopRules.Day(product.SalesEndDay);
}
