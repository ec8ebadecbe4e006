using Qel.Shared;
using ItemInfo = Qel.Objects.Item.ItemInfo;

namespace Qel.Helpers;

/// <summary>Rewards and drops as screens list them.</summary>
public static partial class ItemHelper
{
    /// <summary>Without units, experience and the second lists; nothing is merged.</summary>
    public static List<ItemInfo> ConvertToItemInfos(Rewards? rewards) => rewards is not { } r ? [] :
    [
        .. Amounts(
            (ItemCode.Energy, r.Engergy),
            (ItemCode.Dia, r.Dia),
            (ItemCode.Gold, r.GameMoney),
            (ItemCode.GreenDia, r.GreenDia),
            (ItemCode.BlueDia, r.BlueDia),
            (ItemCode.FreeBlueDia, r.FreeBlueDia),
            (ItemCode.FriendCoin, r.FriendCoin),
            (ItemCode.KnightMedal, r.KnightMedal),
            (ItemCode.HeroCoin, r.HeroCoin),
            (ItemCode.GuildCoin, r.GuildCoin),
            (ItemCode.HeroMileage, r.HeroMileage),
            (ItemCode.EquipMileage, r.EquipMileage),
            (ItemCode.GrandArenaCoin, r.GrandArenaCoin),
            (ItemCode.GuildWarCoin, r.GuildWarCoin),
            (ItemCode.OccupyTicket, r.OccupyTicket),
            (ItemCode.CompetitionTicket, r.CompetitionTicket)
        ),
        .. (r.Items ?? []).Select(static stack => new ItemInfo(ItemTable.GetData(stack.Id), stack.Count)),
        .. (r.EquipItems ?? [])
            .Concat<ItemBase>(r.SkinItemList ?? [])
            .Select(static single => new ItemInfo(ItemTable.GetData(single.Id), 1)),
    ];

    public static List<ItemInfo> ConvertToRemainRewardsItemInfos(RemainingRewards? remaining) => remaining is not { } r ? [] : Amounts(
        (ItemCode.Gold, r.GameMoney), (ItemCode.Dia, r.Dia), (ItemCode.Energy, r.Engergy), (ItemCode.KnightMedal, r.KnightMedal),
        (ItemCode.HeroCoin, r.HeroCoin), (ItemCode.GrandArenaCoin, r.GrandArenaCoin), (ItemCode.GrandArenaTicket, r.GrandArenaTicket),
        (ItemCode.GuildWarCoin, r.GuildWarCoin), (ItemCode.FreeBlueDia, r.FreeBlueDia), (ItemCode.GuildCoin, r.GuildCoin),
        (ItemCode.FriendCoin, r.FriendCoin), (ItemCode.DeathMatchCoin, r.DeathMatchCoin), (ItemCode.GreenDia, r.GreenDia),
        (ItemCode.BlueDia, r.BlueDia), (ItemCode.HeroMileage, r.HeroMileage), (ItemCode.EquipMileage, r.EquipMileage),
        (ItemCode.DeathMatchTicket, r.DeathMatchTicket), (ItemCode.OccupyTicket, r.OccupyTicket),
        (ItemCode.CompetitionTicket, r.CompetitionTicket), (ItemCode.RaidTicket, r.RaidTicket));

    /// <summary>Takes the blanks out of the record itself.</summary>
    public static Rewards? GetDeleteDummyItemRewards(Rewards? rewards)
    {
        static bool IsBlank(Item stack) => ItemTable.table_.FindData(stack.Id)?.eItemType == ItemType.Dummy;
        rewards?.Items?.RemoveAll(IsBlank);
        rewards?.SubItems?.RemoveAll(IsBlank);
        return rewards;
    }

    /// <summary>Adds a count to the item's entry, or an entry for it, and tells how long the list is.</summary>
    public static int GetItemInfos(int itemIndex, int count, List<ItemInfo> infos)
    {
        if (itemIndex < 1 || count < 1 || ItemTable.table_.FindData(itemIndex) is not { } row) return infos.Count;
        int at = infos.FindIndex(info => info.ItemTable?.Index == itemIndex);
        if (at < 0) infos.Add(new(row, count));
        else infos[at] = infos[at] with { Count = infos[at].Count + count };
        return infos.Count;
    }

    public static DungeonDropTable? GetDungeonDropTable(DungeonTable dungeon)
    {
        if (dungeon.eDungeonType == DungeonType.Raid)
            return Logics.Raid.GetRaidDungeonDropTable(dungeon);
        var drop = DungeonDropTable.table_.FindData(dungeon.Droplink);
        if (drop is null)
            QelDebug.LogError(
                $"Cannot find DungeonDropTable linked to DungeonTable! (DungeonDropTable.Index: {dungeon.Droplink}, DungeonTable.Index: {dungeon.Index})"
            );
        return drop;
    }

    public static List<ItemInfo> GetDungeonRewardItemList(DungeonTable dungeon) =>
        GetDungeonRewardItemList(dungeon, GetDungeonDropTable(dungeon));

    /// <summary>What a win can bring.</summary>
    public static List<ItemInfo> GetDungeonRewardItemList(DungeonTable dungeon, DungeonDropTable? drop)
    {
        List<ItemInfo> infos = [];
        if (drop is null) return infos;
        void Add(int code, int count, bool isEventItem = false)
        {
            if (code > 0 && ItemTable.table_.FindData(code) is { } row) infos.Add(new(row, count, isEventItem));
        }
        if (Logics.Dungeon.instance.GetDungeonRecord(dungeon.Index) is not { Clearance: >= 1 })
            Add(drop.FirstWinItemIndex, drop.FirstWinItemCount);
        if (Logics.Event.instance.IsOnEventItem()) Add(drop.EventItem, 1, isEventItem: true);
        if (drop.GoldMax > 0) Add(ItemCode.Gold, drop.GoldMax);
        foreach (
            int code in (int[])[drop.WinItemIndex01, drop.WinItemIndex02, drop.WinItemIndex03, drop.WinItemIndex04, drop.WinItemIndex05]
        )
            Add(code, 1);
        return infos;
    }

    private static List<ItemInfo> Amounts(params (int Code, int Count)[] amounts) =>
        [
            .. amounts
                .Where(static amount => amount.Count > 0)
                .Select(static amount => new ItemInfo(ItemTable.GetData(amount.Code), amount.Count)),
        ];
}
