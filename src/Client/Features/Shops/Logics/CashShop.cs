using Qel.Helpers;
using Qel.Objects;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>What the cash shop has on sale now.</summary>
public partial class CashShop : BaseLogic<CashShop>
{
    /// <summary>A purchase is being checked.</summary>
    public static bool IsDoubleCheck;

    private Dictionary<int, List<PackageTable>> packageTableDic_ = [];

    private static Repositories.CashShop Repo => QelLogic.Repository<Repositories.CashShop>()!;

    public override void OnInit()
    {
        InitCashShopTable();
        InitPackageTables();
        IsDoubleCheck = false;
    }

    public override void OnCleanUp()
    {
        packageTableDic_.Clear();
        cashShopMenuInfoList_.Clear();
    }

    public static string GetShopName(CashShopType type) => (type switch
    {
        CashShopType.None => 50018003,
        CashShopType.Special => 3907,
        CashShopType.Recommend => 3342,
        CashShopType.Dia => 3338,
        CashShopType.DiaGoods => 3339,
        CashShopType.DefaultGoods => 3340,
        CashShopType.Package => Texts.Packages,
        _ => 9999,
    }).zorSystemString();

    public static bool IsMissionPackage(PackageAdminTable row) =>
        row.CashShopIndex01 > 0 && CashShopTable.table_.FindData(row.CashShopIndex01)?.ePackageItemType == PackageItemType.StageStep;

    public bool IsValidCheckTime(CashShopTable row, int addEndDay) => ShopRules.IsOnSale(row, TimeHelper.GetUtcNow(), addEndDay);

    public void InitCashShopTable()
    {
        var shelves = Repo.CashShopDatas;
        shelves.Clear();
        foreach (var row in CashShopTable.table_.Values.Where(row => row is { Index: >= 1, Region01: true } && IsValidCheckTime(row, 0)))
        {
            shelves.TryAdd(row.eCashShopType, []);
            if (shelves[row.eCashShopType].TryGetValue(row.GoodsGroup, out var item)) item.Add(row);
            else shelves[row.eCashShopType][row.GoodsGroup] = CashShopItem.Create(row);
        }
    }

    public void InitPackageTables() =>
        packageTableDic_ = PackageTable
            .table_.Values.Where(static row => row is { Index: > 0, PackageGroup: >= 0 })
            .GroupBy(static row => row.PackageGroup)
            .ToDictionary(static rows => rows.Key, static rows => rows.ToList());

    public void InitPackageAdminTable()
    {
        var now = TimeHelper.GetUtcNow();
        Repo.Packages.Clear();
        foreach (var row in PackageAdminTable.table_.Values.Where(static row => row is { Index: >= 1, TabNum: >= 0 }))
        {
            var group = PackageGroup.Create(row);
            Repo.Packages.TryAdd(row.eExhibitionValue, []);
            var groups = Repo.Packages[row.eExhibitionValue];
            if (group.LinkCashShops.Count == 0 || !ShopRules.IsOnSale(group.MainCashShopTable, now, undated: true)) continue;

            bool isMission = IsMissionPackage(row);
            var head = isMission ? groups.Find(other => other.IsMissionPackageGroup && other.MissionGroup == row.TabNum) : null;
            if (head is null) groups.Add(head = group);
            if (isMission) head.AddMissionPackage(row.TabNum, group);
        }
    }

    public bool HasProductByCashShopType(CashShopType type) => Repo.CashShopDatas.ContainsKey(type);

    public List<CashShopTable> GetShopItemList(CashShopType type)
    {
        if (type != CashShopType.None) return Sorted(Shelf(type).Select(static item => item.Get()).OfType<CashShopTable>());
        QelDebug.Log($"ShopType Error - [ ShopType : <color=red>{type}</color> ]");
        return [];
    }

    public List<CashShopTable> GetShopPackageItemList() =>
        GetShopItemList(CashShopType.Package)
            .FindAll(row =>
                row.SubType == PlainPackages
                && (!new CashShopProduct(row).IsAccountCondition || EndOfAccountOffer(row) > TimeHelper.GetUtcNow())
            );

    /// <summary>When an offer only for new or returning players ends; none for others.</summary>
    public DateTime? EndOfAccountOffer(CashShopTable row) => CashShopProductStats.GetValueOrDefault(row.Index)?.AccountOfferEnd;

    public List<CashShopTable> GetShopPackageItemList(int subType) =>
        Sorted(Shelf(CashShopType.Package).SelectMany(static item => item.GetList()).Where(row => row.SubType == subType));

    public List<PackageGroup>? GetPackages(ExhibitionValue exhibition) => Repo.Packages.GetValueOrDefault(exhibition);
    public List<PackageTable>? GetPackageTableList(int group) => packageTableDic_.GetValueOrDefault(group);
    public List<PackageTable>? GetGrowthPackageTableList(int group) => GetPackageTableList(group);

    /// <summary>The last first.</summary>
    public List<PackageGroup> GetPackageGroupOfPackageItemType(ExhibitionValue exhibition, PackageItemType kind) =>
        [
            .. (GetPackages(exhibition) ?? [])
                .Where(group => group.PackageItemType == kind && IsValidCheckTime(group.MainCashShopTable, 0))
                .Reverse(),
        ];

    public List<PackageGroup> GetAllPackages() =>
        [.. ShownExhibitions().SelectMany(GetShownPackages).OrderBy(static group => group.PackageAdminTable.TabNum)];

    /// <summary>The usual packages, and those for returning players or else those for new ones.</summary>
    public IEnumerable<ExhibitionValue> ShownExhibitions() =>
        new[] { ExhibitionValue.ReturnAccount, ExhibitionValue.NewAccount }
            .Where(kind =>
                TableHelper.GetCashShopID(kind).Exists(index => CashShopProductStats.ContainsKey(index) && IsOfferedOrRunning(index))
            )
            .Take(1)
            .Prepend(ExhibitionValue.Default);

    public List<PackageGroup> GetShownPackages(ExhibitionValue exhibition) =>
        (GetPackages(exhibition) ?? []).FindAll(group =>
            exhibition is not (ExhibitionValue.NewAccount or ExhibitionValue.ReturnAccount) || IsOfferedOrRunning(group.MainCashShopID)
        );

    /// <summary>Whether the server keeps this shelf open.</summary>
    public bool CheckShopState(CashShopType type) => User.instance.ContentsStatus is not { } status || type switch
    {
        CashShopType.Recommend => status.CashShopRecommend,
        CashShopType.Dia => status.CashShopBluDia,
        CashShopType.DiaGoods => status.CashShopEtcDia,
        CashShopType.DefaultGoods => status.CashShopCommon,
        CashShopType.Package => status.CashShopPackage && status.CashShopEntry,
        _ => true,
    };

    private bool IsOfferedOrRunning(int cashShopIndex) => IsPossibleBuy(cashShopIndex) || IsShowRemainTime(cashShopIndex);

    private static List<CashShopTable> Sorted(IEnumerable<CashShopTable> rows) => [.. rows.OrderBy(static row => row.KeyValue)];

    private static List<CashShopItem> Shelf(CashShopType type)
    {
        if (Repo.CashShopDatas.TryGetValue(type, out var shelf)) return [.. shelf.Values];
        QelDebug.Log($"Not Exist ShopType - [ ShopType : <color=red>{type}</color> ]");
        return [];
    }
}
