/*
 * Sets up and tears down the data behind the red dots and sends the messages that make listeners
 * refresh them. OnInit creates the unit lists and picks rows from the tables, so it has to run
 * before units are reported as new. A change then ends in Announce, which fills one shared message
 * and broadcasts it; the forced variant carries the answer along instead of letting the listener
 * look. OnCleanUp empties the collected data again.
 */
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <summary>The red dots: what is new, what waits, and for which entry of a menu. Whoever shows one hears of each change.</summary>
public partial class Notification : BaseLogic<Notification>
{
    /// <summary>
    /// One row for a content: TryAdd keeps the first if several name the same one.
    /// </summary>
    private readonly Dictionary<TownContents, TownContentsTable> townContentsDic_ = [];
    private CashShopTable? boostPackageCashShopTable_;

    public override void OnInit()
    {
        // Clearing first lets OnInit run again without keeping units from an earlier start.
        addNewUnitList_.Clear();
        addNewUnitList_[UnitType.Hero] = [];
        addNewUnitList_[UnitType.Spirit] = [];
        townContentsDic_.Clear();
        foreach (var row in TownContentsTable.table_.Values)
            if (row.Index > 0) townContentsDic_.TryAdd(row.eTownContents, row);
        // If several rows match, the last in the table's order wins. A negative Priority takes a
        // row out; 0 still counts.
        boostPackageCashShopTable_ = CashShopTable.table_.Values.LastOrDefault(static row =>
            row is { eCashShopType: CashShopType.Package, ePackageItemType: PackageItemType.Flat_14Day, Priority: >= 0 });
    }

    public override void OnCleanUp()
    {
        // The three clears after this one broadcast, so listeners may look again in the middle of
        // the clean-up. Each list is already empty when its own broadcast goes out.
        ClearAddNewUnitListDictionary();
        ClearAddNewEquipItemList();
        ClearAddNewItemList();
        ClearAddNewHeroCostume();
        townContentsDic_.Clear();
        boostPackageCashShopTable_ = null;
    }

    /// <summary>Whoever shows that kind looks again.</summary>
    public static void BroadNotificationUpdate(eNotificationType kind) => Announce(kind, false, false);

    /// <summary>Whoever shows that kind shows it, or hides it, without looking.</summary>
    public static void BroadNotificationUpdateForce(eNotificationType kind, bool isShow) => Announce(kind, true, isShow);

    private static void Announce(eNotificationType kind, bool isForce, bool isShow)
    {
        // Lets callers pass on what KindOf gives without testing it first.
        if (kind == eNotificationType.None) return;
        // The instance is used again for the next broadcast, so all three fields are set each
        // time; otherwise a forced state would linger. Listeners should not keep it.
        var message = NotificationUpdate.TempInstance;
        (message.notiType, message.isForce, message.isShow) = (kind, isForce, isShow);
        message.BroadCast();
    }

    /// <summary>The content that has to be open for that kind; none for kinds that are always possible.</summary>
    public static TownContents GetTownContentsType(eNotificationType kind) => (int)kind switch
    {
        >= 1 and <= 8 => TownContents.HeroInfo,
        >= 51 and <= 57 => TownContents.Inventory,
        101 or 102 => TownContents.Pub,
        >= 151 and <= 156 => TownContents.Achivement,
        >= 201 and <= 208 => TownContents.Collection,
        >= 251 and <= 256 => TownContents.Knightage,
        301 or 302 => TownContents.Guild,
        >= 351 and <= 353 => TownContents.Market,
        >= 401 and <= 404 => TownContents.Gacha,
        501 or 502 => TownContents.DailyMission,
        >= 601 and <= 603 => TownContents.Occupy,
        651 or 652 => TownContents.Competition,
        701 or 702 => TownContents.DeathMatch,
        751 => TownContents.DailyDungeon,
        801 or 802 => TownContents.HeroDungeon,
        851 => TownContents.Maze,
        901 => TownContents.BreakInTime,
        951 or 952 => TownContents.Raid,
        1001 or 1002 => TownContents.Friend,
        1301 => TownContents.Subjugation,
        1401 or 1402 => TownContents.GrandArena,
        >= 1451 and <= 1453 => TownContents.WorldRaid,
        _ => TownContents.None,
    };
}
