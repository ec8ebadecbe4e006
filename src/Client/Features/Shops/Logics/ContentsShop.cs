/*
 * Answers which of these shops runs now, what it sells and how much the player has bought. OnInit
 * groups the static tables by shop type and by shop number. A question about goods goes through
 * the schedule: the row that is current at this moment gives a ShopNum, and type and number
 * together find the goods. The server's replies come in through SetShopProductListInfo, which
 * replaces the purchase counts and the open flags. The open flags and the schedule are kept apart,
 * and neither changes the other.
 */
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The shops whose goods cost what is earned in the game: which are open, and what they have.</summary>
public partial class ContentsShop : BaseLogic<ContentsShop>
{
    private readonly Dictionary<ShopType, bool> shopOpenDic_ = [];
    private Dictionary<ShopType, List<ShopManageTable>> shopManageDic_ = [];
    /// <summary>
    /// One shop type can have several assortments, so the key needs the number too; the current
    /// schedule row says which number counts.
    /// </summary>
    private Dictionary<(ShopType Type, int Number), List<ContentsShopTable>> shopItemDic_ = [];
    private List<ShopProductStat> shopProductStatList_ = [];

    public DateTime HeroShopEndTime { get; private set; }

    public override void OnInit()
    {
        // GroupBy keeps the order of the table within each group, and GetShopManageTableOfLast
        // relies on that to find the last row. Rows with an index below 1 are left out.
        shopManageDic_ = ShopManageTable.table_.Values.Where(static row => row.Index >= 1).GroupBy(static row => row.eShopType)
            .ToDictionary(static rows => rows.Key, static rows => rows.ToList());
        shopItemDic_ = ContentsShopTable
            .table_.Values.Where(static row => row.Index >= 1)
            .GroupBy(static row => (row.eShopType, (int)row.ShopNum))
            .ToDictionary(static rows => rows.Key, static rows => rows.ToList());
    }

    /// <summary>
    /// After this the lookups find nothing until OnInit has run again, and Schedule logs an error
    /// for each type asked.
    /// </summary>
    public override void OnCleanUp() => (shopManageDic_, shopItemDic_, shopProductStatList_) = ([], [], []);

    /// <summary>
    /// Takes the name from the current row, else from the last row of the type, so a shop between
    /// two periods still has a name. A type without rows gives an empty string.
    /// </summary>
    public static string GetShopName(ShopType type) =>
        (instance.GetCurrentShopManageTable(type) ?? instance.GetShopManageTableOfLast(type))?.ShopName.zorSystemString() ?? "";

    /// <summary>The shops of the menu. An event's shop is there only while it is open.</summary>
    public List<ShopType> GetShopTypes() => [.. ShopManageTable.table_.Values.Select(static row => row.eShopType).Distinct()
        .Where(type => !ShopRules.IsUnlisted(type) && (!ShopRules.IsEventShop(type) || GetCurrentShopManageTable(type) is not null))];

    public ShopManageTable? GetCurrentShopManageTable(ShopType type) => ShopRules.Current(Schedule(type), TimeHelper.GetUtcNow());

    /// <summary>
    /// A group made by GroupBy has at least one row, so the index from the end can't fail; an
    /// unknown type gives null.
    /// </summary>
    public ShopManageTable? GetShopManageTableOfLast(ShopType type) => shopManageDic_.GetValueOrDefault(type)?[^1];

    /// <summary>
    /// Null means either that no row is current or that the current row's number has no goods, and
    /// just the second is logged. Otherwise the caller gets a new list sorted by Position, and the
    /// stored list keeps its order.
    /// </summary>
    public List<ContentsShopTable>? GetCurrentShopItemList(ShopType type)
    {
        if (GetCurrentShopManageTable(type) is not { } shop) return null;
        if (shopItemDic_.TryGetValue((type, shop.ShopNum), out var goods)) return [.. goods.OrderBy(static row => row.Position)];
        QelDebug.LogError($"Not Exist ShopNum - [ ShopType : <color=red>{type}</color>, ShopNum : <color=red>{shop.ShopNum}</color> ]");
        return null;
    }

    /// <summary>What the shop's goods are paid with.</summary>
    public List<int> GetShopMoneyItemList(ShopType type) =>
        [.. (GetCurrentShopItemList(type) ?? []).Select(static row => row.BuyCost).Where(static code => code > 0).Distinct()];

    /// <summary>
    /// The new statistics replace the old ones whole, so goods that the reply doesn't mention count
    /// as not bought.
    /// </summary>
    public void SetShopProductListInfo(ShopProductListResp resp)
    {
        (shopProductStatList_, HeroShopEndTime) = (resp.ShopStats ?? [], resp.HeroShopExpiredTime);
        // The reply has one flag for all event shops, so the four of them open and close together
        // here.
        bool events = resp.EventShopOpened;
        SetShopOpenInfo(
            resp.PvPShopOpened,
            resp.HeroShopOpened,
            resp.GuildShopOpened,
            resp.FriendShopOpened,
            events,
            events,
            events,
            events
        );
        if (resp.HeroCoinResetNoti) Flag.On(eFlag.herocoin_reset_noti);
        User.instance.ChangeResourceTotal(eResrouceType.HeroCoin, resp.HeroCoin, 0, true);
    }

    public void SetShopOpenInfo(bool pvp, bool hero, bool guild, bool friend, bool event1, bool event2, bool event3, bool event4)
    {
        var open = shopOpenDic_;
        open[ShopType.PVPShop] = pvp;
        open[ShopType.HeroShop] = hero;
        open[ShopType.GuildShop] = guild;
        open[ShopType.FriendShop] = friend;
        open[ShopType.EventShop_1] = event1;
        open[ShopType.EventShop_2] = event2;
        open[ShopType.EventShop_3] = event3;
        open[ShopType.EventShop_4] = event4;
    }

    /// <summary>
    /// A type without a flag counts as open, which holds for every type before the first reply and
    /// for types that SetShopOpenInfo doesn't set.
    /// </summary>
    public bool GetShopOpenInfo(ShopType type) => shopOpenDic_.GetValueOrDefault(type, true);

    /// <summary>Whether the server keeps this shop open.</summary>
    public bool CheckShopState(ShopType type) => User.instance.ContentsStatus is not { } status || type switch
    {
        ShopType.PVPShop => status.ContentShopPvP,
        ShopType.HeroShop => status.ContentShopHero,
        ShopType.GuildShop => status.ContentShopGuild,
        ShopType.FriendShop => status.ContentShopFriend,
        ShopType.EventShop_1 or ShopType.EventShop_2 or ShopType.EventShop_3 or ShopType.EventShop_4 => status.ContentsShopEvent,
        _ => true,
    };

    /// <summary>
    /// Type, number and id must all match, since a statistic belongs to one assortment of a shop.
    /// Null means there is no record, which GetBuyCount turns into 0.
    /// </summary>
    public ShopProductStat? GetShopProductStatList(ShopType type, int shopNum, int shopId) =>
        shopProductStatList_.Find(stat => stat.ShopType == (sbyte)type && stat.ShopNum == shopNum && stat.ShopId == shopId);

    /// <summary>How many the player has bought in this cycle.</summary>
    public int GetBuyCount(ContentsShopTable goods) => GetShopProductStatList(goods.eShopType, goods.ShopNum, goods.Index)?.BuyCount ?? 0;

    /// <summary>
    /// Hands out the stored list itself, so callers must only read it. An unknown type gives an
    /// empty list, and with it no current row.
    /// </summary>
    private List<ShopManageTable> Schedule(ShopType type)
    {
        if (shopManageDic_.TryGetValue(type, out var rows)) return rows;
        QelDebug.LogError($"Not Exist ShopType - [ ShopType : <color=red>{type}</color> ]");
        return [];
    }
}
