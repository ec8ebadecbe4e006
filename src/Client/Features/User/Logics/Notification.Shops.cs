/*
 * Decides the dots for free summons, free daily packages and the rewards that packages and passes
 * still owe. The pass checks all run through HasPassReward, which goes from a pass to the reward
 * rows of its package code and tests them with CheckDungeon or CheckUserLevel. Both of these share
 * IsDue for the questions of ownership and of what was already taken. The daily free package and
 * the passes give false while the cash shop is not open.
 */
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>What is free, and what bought packages still pay out.</summary>
public partial class Notification
{
    private const int MissionPasses = 6, KnightPasses = 7; // sub-types of the package shop

    private static bool IsCashShopOpen => ContentHelper.CheckContentState(TownContents.CashShop) != eContentState.NotOpen;

    /// <summary>
    /// The flag answers until the summon list has been loaded. After that a row must allow free
    /// draws at all and be free now.
    /// </summary>
    private static bool CheckFreeGacha(eNotificationType kind, TreasureType summon)
    {
        var summons = DrawingManager.instance;
        if (summons == null || !summons.IsInitTreasureList) return CheckFlag(kind);
        return summons.GetDataList(summon)?.Exists(row => row.FreeMax > 0 && summons.IsFreeNow(row.Index)) == true;
    }

    public bool CheckBoostPackageReward()
    {
        // Three things end it early: no such package in the table, a package that can still be
        // bought, and one without purchase data. So a missing record means no reward here, unlike
        // in IsDue.
        if (boostPackageCashShopTable_ is not { Index: var index } || CashShop.instance.IsPossibleBuy(index)
            || !CashShop.instance.CashShopProductStats.TryGetValue(index, out var product)) return false;
        var now = TimeHelper.GetUtcNow();
        // The comparison with the start of the cycle is shifted by one: a result of 0 asks for
        // reward 1, a result of 3 for reward 4.
        return product.CanReward(now, now.GetDailyResetCompare(product.CycleStartTime, -1) + 1, null);
    }

    public static bool CheckCashShopPackageDailyFree() =>
        IsCashShopOpen
        && CashShop
            .instance.GetShopPackageItemList()
            .Exists(static row =>
                row
                    is {
                        Index: > 0,
                        eCashShopType: CashShopType.Package,
                        ePackageItemType: PackageItemType.BoxPackage,
                        eWealthType: WealthType.Free,
                        eBuyRestrictType: BuyRestrictType.Daily
                    }
                && CashShop.instance.IsPossibleBuy(row.Index)
            );

    public static bool CheckCashShopMissionPass() =>
        HasPassReward(CashShop.instance.GetShopPackageItemList(MissionPasses), PackageType.CheckDungeon);
    public static bool CheckCashShopKnightPass() =>
        HasPassReward(CashShop.instance.GetShopPackageItemList(KnightPasses), PackageType.CheckUserLevel);
    /// <summary>
    /// Here the menu names the products itself, where the checks above take a whole sub-type of the
    /// shop.
    /// </summary>
    public static bool CheckCashShopMissionPassMenu(List<long> products) => HasPassReward(RowsOf(products), PackageType.CheckDungeon);
    public static bool CheckCashShopKnightPassMenu(List<long> products) => HasPassReward(RowsOf(products), PackageType.CheckUserLevel);

    /// <summary>
    /// OfType drops the nulls that FindData gives for unknown keys.
    /// </summary>
    private static IEnumerable<CashShopTable> RowsOf(List<long> products) =>
        products.Select(static key => CashShopTable.table_.FindData((int)key)).OfType<CashShopTable>();

    /// <summary>
    /// The search stops at the first reward that is due, and one condition object serves all the
    /// tests. A package code without reward rows counts as nothing due. Any type other than
    /// CheckDungeon is tested by user level, so a further type needs its own branch.
    /// </summary>
    private static bool HasPassReward(IEnumerable<CashShopTable> passes, PackageType type)
    {
        if (!IsCashShopOpen) return false;
        var condition = new PssPackageRewardCondition();
        return passes.Any(pass =>
            CashShop
                .instance.GetGrowthPackageTableList(pass.PackageCode)
                ?.Exists(reward =>
                    reward.ePackageType == type
                    && (
                        type == PackageType.CheckDungeon
                            ? CheckDungeon(pass.Index, reward, pass.eWealthType == WealthType.Free, condition)
                            : CheckUserLevel(pass.Index, reward, pass.eWealthType == WealthType.Free, condition)
                    )
                ) == true
        );
    }

    /// <summary>The pass is the player's, the dungeon cleared and the reward not taken.</summary>
    public static bool CheckDungeon(int cashShopIndex, PackageTable reward, bool isFree, ICashShopRewardCondition condition) =>
        IsDue(cashShopIndex, reward, isFree, condition) && Dungeon.instance.GetDungeonRecord(reward.DetailCondition) is not null;

    /// <summary>
    /// DetailCondition is the lowest level that suffices: 30 is met at level 30, not at 29. For
    /// CheckDungeon the same field is the key of a dungeon record.
    /// </summary>
    public static bool CheckUserLevel(int cashShopIndex, PackageTable reward, bool isFree, ICashShopRewardCondition condition) =>
        IsDue(cashShopIndex, reward, isFree, condition) && User.instance.Level >= reward.DetailCondition;

    /// <summary>
    /// A product without purchase data passes the first test, as nothing can have been taken from
    /// it. A free pass is then due at once, while a paid one must also be no longer purchasable,
    /// which stands for having been bought.
    /// </summary>
    private static bool IsDue(int cashShopIndex, PackageTable reward, bool isFree, ICashShopRewardCondition condition) =>
        (!CashShop.instance.CashShopProductStats.TryGetValue(cashShopIndex, out var product)
            || product.CanReward(TimeHelper.GetUtcNow(), reward.Index, isFree, condition))
        && (isFree || !CashShop.instance.IsPossibleBuy(cashShopIndex));
}
