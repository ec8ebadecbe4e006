using Qel.Shared;

namespace Qel.Logics;

public partial class CashShop
{
    /// <summary>Sub-types of packages: those that stand on a shelf like other products, and the offers that run for some hours.</summary>
    public const int PlainPackages = 3, AfterHourPackages = 1000;

    /// <summary>A shelf of the shop, or packages that open in a popup of their own.</summary>
    public class CashShopMenuInfo(CashShopType cashShopType, int subType)
    {
        public CashShopType CashShopType => cashShopType;
        public int SubType => subType;
        public bool IsSpecialPackage => CashShopIndexList.Count > 0;
        public List<int> CashShopIndexList { get; } = [];

        /// <summary>-1 stands for the products that no tab shows.</summary>
        public List<int> PackageAdminIndexList { get; } = [];

        public static int GetPackageAdminTableIndex(int cashShopIndex) =>
            PackageAdminTable.table_.Values.FirstOrDefault(row => row.CashShopIndex.Contains(cashShopIndex))?.Index ?? -1;

        public void AddList(int cashShopIndex)
        {
            CashShopIndexList.Add(cashShopIndex);
            int tab = GetPackageAdminTableIndex(cashShopIndex);
            if (!PackageAdminIndexList.Contains(tab)) PackageAdminIndexList.Add(tab);
        }
    }

    private readonly List<CashShopMenuInfo> cashShopMenuInfoList_ = [];

    /// <summary>Once for each log-in. The page of the banners comes first.</summary>
    public void InitCashShopMenuList()
    {
        if (cashShopMenuInfoList_.Count > 0) return;
        cashShopMenuInfoList_.Add(new(CashShopType.None, 0));
        var onSale = CashShopTable.table_.Values.Where(row =>
            row is { Index: > 0, SubType: >= 0, eCashShopType: not (CashShopType.Costume or CashShopType.CostumePackage) }
            && IsValidCheckTime(row, 0)
        );
        foreach (var rows in onSale.GroupBy(static row => (row.eCashShopType, row.SubType)).OrderBy(static rows => rows.Key.SubType))
        {
            var menu = new CashShopMenuInfo(rows.Key.eCashShopType, rows.Key.SubType);
            cashShopMenuInfoList_.Add(menu);
            if (menu is not { CashShopType: CashShopType.Package, SubType: not PlainPackages }) continue;
            foreach (var row in rows) menu.AddList(row.Index);
        }
    }

    public List<CashShopMenuInfo> GetCashShopMenuList() => cashShopMenuInfoList_;
    public CashShopMenuInfo? GetCashShopMenuInfo(int index) => cashShopMenuInfoList_.ElementAtOrDefault(index);
    public CashShopMenuInfo? GetCashShopMenuInfoOfCashShopId(int cashShopId) =>
        cashShopMenuInfoList_.Find(menu => menu.CashShopIndexList.Contains(cashShopId));
    public CashShopMenuInfo? GetCashShopMenuInfoOfSubType(int subType) => cashShopMenuInfoList_.Find(menu => menu.SubType == subType);
    public int GetCashShopMenuInfoIndex(CashShopType type) => cashShopMenuInfoList_.FindIndex(menu => menu.CashShopType == type);
    public int GetCashShopMenuInfoIndex(int packageAdminIndex) =>
        cashShopMenuInfoList_.FindIndex(menu => menu.PackageAdminIndexList.Contains(packageAdminIndex));

    public int GetCashShopMenuInfoIndex(CashShopType type, bool isSpecial) =>
        cashShopMenuInfoList_.FindIndex(menu => menu.CashShopType == type && menu.IsSpecialPackage == isSpecial);
}
