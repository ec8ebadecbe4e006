/*
 * Joins a row of the package admin table with the products it links to. Create builds a group, and
 * AddMissionPackage can then make it the head of a series by hanging other groups under it. What
 * the group says about its type and its goods is read from its first product.
 */
using Qel.Shared;

namespace Qel.Objects;

/// <summary>One tab of the package shop: its products, or a series of groups that are shown page by page.</summary>
public class PackageGroup
{
    private PackageGroup(PackageAdminTable row) => PackageAdminTable = row;

    public PackageAdminTable PackageAdminTable { get; }
    public List<CashShopTable> LinkCashShops { get; } = [];
    public List<PackageGroup> MissionPackageGroup { get; } = [];
    public int MissionGroup { get; private set; }

    public int AdminID => PackageAdminTable.Index;
    public int MainCashShopID => PackageAdminTable.CashShopIndex01;
    /// <summary>
    /// Without linked products this falls back to GetData(0), and PackageItemType and
    /// PackageGroupID read from whatever that returns.
    /// </summary>
    public CashShopTable MainCashShopTable => LinkCashShops.FirstOrDefault() ?? CashShopTable.GetData(0);
    public PackageItemType PackageItemType => MainCashShopTable.ePackageItemType;
    public int PackageGroupID => MainCashShopTable.PackageCode;
    public List<PackageTable> PackageGoods => Helpers.TableHelper.GetPackageGoods(PackageGroupID);
    public bool IsMissionPackageGroup => MissionGroup > 0;
    public bool HasCashType => LinkCashShops.Exists(static row => row.eWealthType == WealthType.Cash);

    public static PackageGroup Create(PackageAdminTable row)
    {
        var group = new PackageGroup(row);
        // A negative index marks an unused place and is skipped, while 0 is kept as a product. The
        // order of the row stays, and the first product becomes the main one.
        group.LinkCashShops.AddRange(
            row.CashShopIndex.Where(static index => index >= 0).Select(static index => CashShopTable.GetData(index))
        );
        // An empty group is logged but still returned.
        if (group.LinkCashShops.Count == 0) QelDebug.LogError("PackageAdminTable.CashShopIndex is empty - 패키지에 연결된 캐시샵 상품이 없음!!!");
        return group;
    }

    /// <summary>
    /// The first call fixes the series number, and members with another number are left out without
    /// a word. After a call with 3, a member of series 4 isn't added.
    /// </summary>
    public void AddMissionPackage(int missionGroup, PackageGroup member)
    {
        if (MissionGroup == 0) MissionGroup = missionGroup;
        if (MissionGroup == missionGroup) MissionPackageGroup.Add(member);
    }
}
