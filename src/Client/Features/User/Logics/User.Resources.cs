using Qel.Helpers;
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <summary>Currencies and tickets.</summary>
public partial class User
{
    /// <summary>Where a resource stands in the player's record, and the design values that bound it; 0 stands for no bound.</summary>
    private sealed record Resource(Func<Shared.User, long> Get, Action<Shared.User, long> Set, int Cap, int Max)
    {
        public Resource(Func<Shared.User, long> get, Action<Shared.User, long> set, int cap) : this(get, set, cap, cap) { }

        /// <summary>Without the design value nothing is bounded: a cap of nothing would take everything.</summary>
        public static int Bound(int key) => key == 0 ? int.MaxValue : Global.Int(key, int.MaxValue);
    }

    private static readonly Dictionary<eResrouceType, Resource> resources = new()
    {
        [eResrouceType.Gold] = new(static u => u.GameMoney, static (u, n) => u.GameMoney = n, 1042),
        [eResrouceType.Dia] = new(static u => u.Dia, static (u, n) => u.Dia = (int)n, 1043),
        [eResrouceType.Energy] = new(static u => u.Energy, static (u, n) => u.Energy = (int)n, 1431),
        [eResrouceType.HeroCoin] = new(static u => u.HeroCoin, static (u, n) => u.HeroCoin = (int)n, 1478),
        [eResrouceType.WeeklyDungeonTicket] = new(static u => u.DayOfWeekDungeonTicket, static (u, n) => u.DayOfWeekDungeonTicket = (int)n, 0),
        [eResrouceType.OccupyPvPTicket] = new(static u => u.OPvPTicket, static (u, n) => u.OPvPTicket = (int)n, 1473),
        [eResrouceType.PVPCoin] = new(static u => u.KnightMedal, static (u, n) => u.KnightMedal = (int)n, 1479),
        [eResrouceType.GreenDia] = new(static u => u.GreenDia, static (u, n) => u.GreenDia = (int)n, 1475),
        [eResrouceType.FriendCoin] = new(static u => u.FriendCoin, static (u, n) => u.FriendCoin = (int)n, 1757),
        [eResrouceType.DeathMatchTicket] = new(static u => u.DMatchTicket, static (u, n) => u.DMatchTicket = (int)n, 1726),
        [eResrouceType.CompetitionTicket] = new(static u => u.CPvPTicket, static (u, n) => u.CPvPTicket = (int)n, 1639),
        [eResrouceType.GuildCoin] = new(static u => u.GuildCoin, static (u, n) => u.GuildCoin = (int)n, 1481),
        [eResrouceType.DeathMatchCoin] = new(static u => u.DMatchCoin, static (u, n) => u.DMatchCoin = (int)n, 1480),
        [eResrouceType.RaidTicket] = new(static u => u.RaidDungeonTicket, static (u, n) => u.RaidDungeonTicket = (int)n, 0),
        [eResrouceType.GuildDonateGold] = new(static u => u.GuildDonateGold, static (u, n) => u.GuildDonateGold = (int)n, 2117),
        [eResrouceType.GuildDonateItem] = new(static u => u.GuildDonateItem, static (u, n) => u.GuildDonateItem = (int)n, 2118),
        [eResrouceType.BlueDia] = new(static u => u.BlueDia, static (u, n) => u.BlueDia = (int)n, 2119),
        [eResrouceType.FreeBlueDia] = new(static u => u.FreeBlueDia, static (u, n) => u.FreeBlueDia = (int)n, 2119),
        [eResrouceType.HeroMileage] = new(static u => u.HeroMileage, static (u, n) => u.HeroMileage = (int)n, 0, 2010),
        [eResrouceType.GrandArenaTicket] = new(static u => u.GrandArenaTicket, static (u, n) => u.GrandArenaTicket = (int)n, 3031, 3033),
        [eResrouceType.GrandArenaCoin] = new(static u => u.GrandArenaCoin, static (u, n) => u.GrandArenaCoin = (int)n, 3035),
        [eResrouceType.GuildWarCoin] = new(static u => u.GuildWarCoin, static (u, n) => u.GuildWarCoin = (int)n, 3143),
    };

    /// <summary>The resource that an item of the design tables stands for.</summary>
    public static eResrouceType GetResourceType(int itemIndex) => ItemHelper.GetResourceType(itemIndex);

    /// <summary>Gives or takes an amount, within what may be had. Nothing happens before the player's data has come, for which it would be too early.</summary>
    public void ChangeResource(eResrouceType resrouceType, long addResource, bool isBroadNoti)
    {
        if (!resources.TryGetValue(resrouceType, out var resource) || Repository.userInfo_ is not { } user) return;
        long total = resource.Get(user) + addResource;
        ChangeResourceTotal(resrouceType, Math.Clamp(total, 0, Resource.Bound(resource.Cap)), addResource, isBroadNoti);
        // What the bought ones don't cover is taken from those that were given.
        if (resrouceType == eResrouceType.BlueDia && total < 0 && addResource < 0)
            ChangeResourceTotal(eResrouceType.FreeBlueDia, Math.Max(0, user.FreeBlueDia + total), 0, isBroadNoti);
    }

    public void ChangeResource(int itemIndex, long addResource) => ChangeResource(GetResourceType(itemIndex), addResource, true);

    /// <summary>Takes over what the server says that there is now.</summary>
    public void ChangeResourceTotal(eResrouceType resrouceType, long total, long addResource, bool isBroadNoti)
    {
        if (!resources.TryGetValue(resrouceType, out var resource) || Repository.userInfo_ is not { } user) return;
        resource.Set(user, total);
        if (!isBroadNoti) return;
        var message = UserInforefresh.TempInstance;
        message.type = resrouceType == eResrouceType.FreeBlueDia ? eResrouceType.BlueDia : resrouceType;
        message.value = addResource;
        message.BroadCast();
    }

    /// <summary>0 for what has no limit.</summary>
    public int GetResourceMaxValue(eResrouceType type) =>
        resources.TryGetValue(type, out var resource) && resource.Max != 0 ? Resource.Bound(resource.Max) : 0;

    public int GetMaxEnergy() => UserLevelTable.table_.FindData((short)Level)?.MaxEnergy ?? 0;

    /// <summary>How much more of it the player may have; -1 for what is no resource.</summary>
    public long GetCountToMaxResource(int itemIndex) =>
        GetResourceType(itemIndex) is not eResrouceType.None and var type ? GetResourceMaxValue(type) - ItemHelper.GetResourceCount(itemIndex) : -1;

    public long GetCountToMaxResource(eResrouceType type) =>
        type == eResrouceType.None ? -1 : GetResourceMaxValue(type) - ItemHelper.GetResourceCount(ItemHelper.GetResourceIndex(type));

    /// <summary>Whether so much more would be too much.</summary>
    public bool CheckResourceMax(eResrouceType type, long addResource)
    {
        int max = GetResourceMaxValue(type);
        if (max == 0) return false;
        long owned = type is eResrouceType.BlueDia or eResrouceType.FreeBlueDia ? BlueDia : resources[type].Get(Info);
        return max < Math.Max(addResource, 1) + owned;
    }

    /// <summary>The same for an item, or for anything that can come out of a box.</summary>
    public bool CheckResourceMax(int itemIndex, long addResource)
    {
        var item = ItemTable.GetData(itemIndex);
        return IsBox(item)
            ? ItemHelper.GetRandomBoxRewards(item, (int)TableType.ItemTable).Exists(index => ItemTable.table_.FindData(index) is not null && IsFull(index))
            : IsFull(itemIndex);

        bool IsFull(int index) => CheckResourceMax(GetResourceType(index), addResource);
    }

    /// <summary>The same with the amounts that so many further boxes hold. Tells which item would be too much; -1 for none.</summary>
    public bool CheckResourceMax(int itemIndex, long addResource, out int maxItemIndex, int itemCount)
    {
        var item = ItemTable.GetData(itemIndex);
        IEnumerable<(int Index, int Count)> gains = IsBox(item)
            ? (ItemHelper.GetRandomBoxItemInfoListInItemTable(item) ?? []).Where(static info => info.ItemTable is not null)
                .DistinctBy(static info => info.ItemTable).Select(info => (info.ItemTable!.Index, info.Count * (itemCount + 1)))
            : [(itemIndex, (int)addResource)];
        maxItemIndex = gains.Where(gain => CheckResourceMax(GetResourceType(gain.Index), gain.Count)).Select(static gain => gain.Index).FirstOrDefault(-1);
        return maxItemIndex > 0;
    }

    private static bool IsBox(ItemTable item) => item.eSubType is ItemSubType.Gacha or ItemSubType.Package or ItemSubType.BlueDiaBox;

    public int GetRemainCountOfWeeklyDungeon() => Info.DayOfWeekDungeonTicket;

    public int GetRemainCountOfWeeklyDungeon(out int limitCount)
    {
        limitCount = Consts.ItemConst.WeekDailyLimit;
        return GetRemainCountOfWeeklyDungeon();
    }

    /// <summary>The player has entered a weekly dungeon.</summary>
    public void ChangeEnterCountOfWeeklyDungeon(int tableIndex) =>
        Info.DayOfWeekDungeonTicket = Math.Max(0, Info.DayOfWeekDungeonTicket - 1);

    public void InitGuildDonation() => Info.GuildDonateGold = Info.GuildDonateItem = 0;
}
