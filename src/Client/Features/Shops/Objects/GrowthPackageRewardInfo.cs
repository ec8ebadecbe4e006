/*
 * Decides whether one step of a growth package can be collected: the step must still be unrewarded
 * for this product, and the player must have reached its condition. Other package types give
 * false.
 */
namespace Qel.Shared;

/// <summary>For packages that pay out as the player gets on.</summary>
public class GrowthPackageRewardInfo(PackageTable packageTable) : ICashShopRewardCondition
{
    /// <summary>
    /// DetailCondition is a level or a dungeon index, depending on the type. With level 30 asked,
    /// 29 fails and 30 passes. Neither time nor rewardCount plays a part.
    /// </summary>
    public bool IsReward(CashShopProduct product, DateTime time, int rewardCount)
    {
        switch (packageTable.ePackageType)
        {
            case PackageType.CheckUserLevel:
                return IsOpen(product) && Logics.User.instance.Level >= packageTable.DetailCondition;
            // Matches only if the dungeon exists; otherwise the next case logs the missing row.
            case PackageType.CheckDungeon when DungeonTable.table_.FindData(packageTable.DetailCondition) is { } dungeon:
                return IsOpen(product) && Logics.Dungeon.instance.GetDungeonRecord(dungeon.Index) is not null;
            case PackageType.CheckDungeon:
                QelDebug.LogError($"DungeonTable is null! [ index : {packageTable.DetailCondition} ]");
                return false;
            default: return false;
        }
    }

    private bool IsOpen(CashShopProduct product) => product.GetUnrewared().Contains(packageTable.Index);
}
