/*
 * Names the numbers that shops, buying cycles, package tabs and package rewards store.
 */
namespace Qel.Shared;

public enum ShopType
{
    /// <summary>
    /// The event shops are not one run: EventShop_1 is 6, GrandArenaShop is 7, and the other three
    /// are 8 to 10. A range test from 6 to 10 would take in the arena shop.
    /// </summary>
    None = 0, PVPShop = 1, HeroShop = 2, GuildShop = 3, FriendShop = 4, DeathMatchShop = 5, EventShop_1 = 6, GrandArenaShop = 7,
    EventShop_2 = 8, EventShop_3 = 9, EventShop_4 = 10, FabricShop = 40, CostumeShop = 50, RouletteEvent = 99, DrawingBoardEvent = 100,
    Returning_Gift = 101, BlueMarbleEvent = 102, GuildWarShop = 103
}

public enum BuyCycle
{
    None = 0, Daily = 1, Weekly = 2, Monthly = 3, Account = 4, Limited = 5, Max = 6, Count = 5
}

public enum ExhibitionValue
{
    None = 0, Default = 1, EnergyPackage = 2, HeroDevelopPackage = 3, NewAccount = 4, ReturnAccount = 5, Max = 6, Count = 5
}

public enum PackageType
{
    None = 0, Login_Day = 1, CheckDungeon = 2, CheckUserLevel = 3, PurchaseCheck = 5, EventPopup = 6, BonusCheck = 7
}

public enum PackageRewardType
{
    None = 0, Instant = 1, Mail = 2, Button = 3, Max = 4, Count = 3
}
