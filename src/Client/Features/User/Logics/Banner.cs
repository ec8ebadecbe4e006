/*
 * Keeps the rows of one banner type that may be shown, and one pending target made of a content
 * and a value. ListUpBannerTables fills the list that GetBannerTables then hands out. SetParams
 * stores the target at a touch, and OnContents takes it out when a screen opens. If the content
 * matches, the value goes to that content's handler, which reads it in its own way: as a treasure
 * row, a shop type, a dungeon, a package's AdminID or an event's index.
 */
using DesignConfig;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>
/// Which banners are shown. A touch on one leads to the screen of its content, which then asks here what the banner wanted there.
/// </summary>
public class Banner : BaseLogic<Banner>
{
    /// <summary>
    /// One list that is refilled in place and handed out as it is, so a caller that keeps it sees
    /// it change with the next ListUpBannerTables.
    /// </summary>
    private readonly List<BannerTable> bannerTables_ = new(4);

    /// <summary>What the touched banner wants, until the next content has opened.</summary>
    private Params params_;

    public readonly record struct Params(TownContents Content, int ContentValue);

    public override void OnInit() => bannerTables_.Clear();
    public override void OnCleanUp() => bannerTables_.Clear();

    public void ListUpBannerTables(BannerType bannerType)
    {
        bannerTables_.Clear();
        bannerTables_.AddRange(
            BannerTable
                .table_.Values.Where(row => row.Index > 0 && row.eBannerType == bannerType && IsShown(row))
                .OrderBy(static row => row.Order)
        );
    }

    /// <summary>
    /// An Order below 1 hides a row whose live check is Test or Live, whatever its times say. With
    /// other live checks only IsLive decides.
    /// </summary>
    private static bool IsShown(BannerTable row) =>
        (row.Order >= 1 || row.eLiveCheck is not (LiveCheck.Test or LiveCheck.Live))
        && TimeHelper.IsLive(row.eLiveCheck, row.StartTime, row.EndTime);

    public List<BannerTable> GetBannerTables() => bannerTables_;

    /// <summary>
    /// A null table resets the target to its default, just as ClearParams does.
    /// </summary>
    public void SetParams(BannerTable? table) => params_ = table is null ? default : new(table.eContents, table.ContentsValue);
    public void SetParams(TownContents type, int treasureTableIndex) => params_ = new(type, treasureTableIndex);
    public Params GetParams() => params_;
    public void ClearParams() => params_ = default;

    /// <summary>The screen of a content has opened.</summary>
    public static void OnContents(TownContents content)
    {
        // The target is cleared before it is compared, so it lasts for one opening only. If a
        // banner wanted Store but Gacha opens first, a later opening of Store finds nothing to do.
        var (wanted, value) = instance.GetParams();
        instance.ClearParams();
        if (wanted != content) return;
        switch (content)
        {
            case TownContents.Gacha: OnGacha(value); break;
            case TownContents.Store: OnContentsShop(value); break;
            case TownContents.Adventure: OnAdventure(value); break;
            case TownContents.Package: OnPackage(value); break;
            case TownContents.Event: OnEvent(value); break;
        }
    }

    public static void OnGacha(int contentValue)
    {
        if (TreasureTable.table_.FindData(contentValue) is not { } row) return;
        var key = row.GetTreasureKey();
        int banner = ContentHelper.GetBannerGroupIndex(key, row.TreasureName);
        if (banner < 0) return;
        GachaNotify.OnRefreshSelect(key, banner);
        GachaNotify.OnSelectBanner(banner);
    }

    /// <summary>
    /// A value below the number of PVPShop is raised to it, so the cast can't yield a lower shop
    /// type.
    /// </summary>
    public static void OnContentsShop(int contentValue) =>
        ContentHelper.OpenContentsShop((ShopType)Math.Max(contentValue, (int)ShopType.PVPShop));

    public static void OnAdventure(int contentValue)
    {
        // The dungeon is preselected only if it may be entered. Otherwise the former selection
        // stays, and the adventure opens all the same.
        if (contentValue > 0 && Dungeon.CheckDungeonEntrance(contentValue, false))
            Dungeon.instance.LastSelectedNormalDungeonIndex = contentValue;
        ContentHelper.OnAdventure();
    }

    public static void OnPackage(int contentValue)
    {
        int at = CashShop.instance.GetAllPackages().FindIndex(group => group.AdminID == contentValue);
        if (at < 0) return;
        // The message is a shared instance, so its fields are filled before it is broadcast.
        SelectPackageMenu.TempInstance.index_ = at;
        SelectPackageMenu.TempInstance.refresh_ = true;
        SelectPackageMenu.TempInstance.BroadCast();
    }

    public static void OnEvent(int contentValue)
    {
        // The list may hold null entries; the null-conditional comparison skips them.
        if (contentValue < 0 || Event.instance.GetEventInfoList(true).Find(info => info?.EventIndex == contentValue) is not { } found)
            return;
        switch ((EventData)found.EventType)
        {
            case EventData.BlueMarbleEvent: ContentHelper.OnBlueMarbleEvent(); break;
            case EventData.RouletteEvent: ContentHelper.OnRouletteEvent(); break;
            default:
                SelectEventMenu.TempInstance.eventInfo_ = found;
                SelectEventMenu.TempInstance.refresh_ = true;
                SelectEventMenu.TempInstance.BroadCast();
                break;
        }
    }
}
