using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <summary>Currencies and tickets.</summary>
public partial class User
{
    /// <summary>The resource that an item of the design tables stands for.</summary>
    public static eResrouceType GetResourceType(int itemIndex) => ResourceCodes.KindOf(itemIndex);

    /// <summary>Gives or takes an amount, within what may be had. Nothing happens before the player's data has come, for which it would be
    /// too early.</summary>
    public void ChangeResource(eResrouceType resrouceType, long addResource, bool isBroadNoti)
    {
        if (Balance.Of(resrouceType) is not { } resource || Repository.userInfo_ is not { } user) return;
        long total = resource.Get(user) + addResource;
        ChangeResourceTotal(resrouceType, Math.Clamp(total, 0, Balance.Bound(resource.Cap)), addResource, isBroadNoti);
        // What the bought ones don't cover is taken from those that were given.
        if (resrouceType == eResrouceType.BlueDia && total < 0 && addResource < 0)
            ChangeResourceTotal(eResrouceType.FreeBlueDia, Math.Max(0, user.FreeBlueDia + total), 0, isBroadNoti);
    }

    public void ChangeResource(int itemIndex, long addResource) => ChangeResource(GetResourceType(itemIndex), addResource, true);

    /// <summary>Takes over what the server says that there is now.</summary>
    public void ChangeResourceTotal(eResrouceType resrouceType, long total, long addResource, bool isBroadNoti)
    {
        if (Balance.Of(resrouceType) is not { } resource || Repository.userInfo_ is not { } user) return;
        resource.Set(user, total);
        if (!isBroadNoti) return;
        var message = UserInforefresh.TempInstance;
        message.type = resrouceType == eResrouceType.FreeBlueDia ? eResrouceType.BlueDia : resrouceType;
        message.value = addResource;
        message.BroadCast();
    }

    /// <summary>0 for what has no limit.</summary>
    public int GetResourceMaxValue(eResrouceType type) =>
        Balance.Of(type) is { Max: not 0 } resource ? Balance.Bound(resource.Max) : 0;

    public int GetMaxEnergy() => UserLevelTable.table_.FindData((short)Level)?.MaxEnergy ?? 0;

    /// <summary>Whether so much more would be too much.</summary>
    public bool CheckResourceMax(eResrouceType type, long addResource)
    {
        int max = GetResourceMaxValue(type);
        if (max == 0) return false;
        long owned = type is eResrouceType.BlueDia or eResrouceType.FreeBlueDia ? BlueDia : Balance.Of(type)!.Get(Info);
        return max < Math.Max(addResource, 1) + owned;
    }

    /// <summary>Whether so many more of an item, or of anything that can come out of a box, are too many.</summary>
    public bool CheckResourceMax(int itemIndex, long addResource)
    {
        var item = ItemTable.GetData(itemIndex);
        return IsBox(item)
            ? ItemHelper
                .GetRandomBoxRewards(item, TableType.ItemTable)
                .Exists(index => ItemTable.table_.FindData(index) is not null && IsFull(index))
            : IsFull(itemIndex);

        bool IsFull(int index) => CheckResourceMax(GetResourceType(index), addResource);
    }

    /// <summary>Whether a box and so many further ones hold too much of something. Tells of which item; -1 for none.</summary>
    public bool CheckResourceMax(int itemIndex, long addResource, out int maxItemIndex, int itemCount)
    {
        var item = ItemTable.GetData(itemIndex);
        IEnumerable<(int Index, int Count)> gains = IsBox(item)
            ? (ItemHelper.GetRandomBoxItemInfoListInItemTable(item) ?? []).Where(static info => info.ItemTable is not null)
                .DistinctBy(static info => info.ItemTable).Select(info => (info.ItemTable!.Index, info.Count * (itemCount + 1)))
            : [(itemIndex, (int)addResource)];
        maxItemIndex = gains
            .Where(gain => CheckResourceMax(GetResourceType(gain.Index), gain.Count))
            .Select(static gain => gain.Index)
            .FirstOrDefault(-1);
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
    public void ChangeEnterCountOfWeeklyDungeon() =>
        Info.DayOfWeekDungeonTicket = Math.Max(0, Info.DayOfWeekDungeonTicket - 1);

    public void InitGuildDonation() => Info.GuildDonateGold = Info.GuildDonateItem = 0;
}
