/*
 * Names the numbers that CashShopTable stores for shop section, package kind, payment, limit and
 * condition. In each enum 0 is None, Max is one past the last real value and Count equals that
 * last value.
 */
namespace Qel.Shared;

public enum CashShopType
{
    None = 0, Recommend = 1, Special = 2, Dia = 3, DiaGoods = 4, DefaultGoods = 5, Package = 6, Costume = 7, CostumePackage = 8, Max = 9,
    Count = 8
}

public enum PackageItemType
{
    /// <summary>
    /// The numbers do not follow the length: Flat_28Day is 1, Flat_7Days is 18 and Flat_4Days is
    /// 20.
    /// </summary>
    None = 0, Flat_28Day = 1, Flat_14Day = 2, LevelStep = 3, StageStep = 4, CollectStep = 5, LoginStep_7Day = 6, LoginStep_14Day = 7,
    DailyEnergy = 8, DailyGold = 9, BoxPackage = 10, ComboPackage = 11, EnergyPackage = 12, DevelopPackage = 13, DoublePackage = 14,
    BlueRedPackage = 15, LaunchingPackage = 16, CostumePackage = 17, Flat_7Days = 18, Flat_3Days = 19, Flat_4Days = 20, After_7Days = 21,
    Pass = 22, After_1Hours = 23, After_2Hours = 24, After_3Hours = 25, After_4Hours = 26, After_8Hours = 27, Max = 28, Count = 27
}

public enum WealthType
{
    None = 0, Cash = 1, RedDia = 2, BlueDia = 3, Mileage = 4, Free = 5, Max = 6, Count = 5
}

public enum BuyRestrictType
{
    /// <summary>
    /// DayAfeter_7 and After_7Days are separate values, and PackageItemType has its own After_7Days
    /// at 21.
    /// </summary>
    None = 0, Daily = 1, Weekly = 2, Monthly = 3, Account = 4, Period_28 = 5, Period_14 = 6, Period_7 = 7, Period_3 = 8, DayAfeter_7 = 9,
    After_7Days = 10, Max = 11, Count = 10
}

public enum BuyCondition
{
    None = 0, PurchaseCheck = 1, OwnCostume = 2, NewAccount = 3, ReturnAccount = 4, DungeonClear = 5, Max = 6, Count = 5
}
