using Qel.Shared;
using User = Qel.Logics.User;

namespace Qel.Helpers;

/// <summary>Brings the client's copy of what the player owns in line with what the server has granted or taken.</summary>
public static partial class ItemHelper
{
    /// <summary>Energy and tickets come by pushes, and a battle applies its experience itself.</summary>
    public static void ProcessRewards(Rewards? rewards, bool useAutoLockOption)
    {
        if (rewards is not { } r) return;
        (eResrouceType, int)[] currencies =
        [
            (eResrouceType.Dia, r.Dia),
            (eResrouceType.Gold, r.GameMoney),
            (eResrouceType.GreenDia, r.GreenDia),
            (eResrouceType.BlueDia, r.BlueDia),
            (eResrouceType.FreeBlueDia, r.FreeBlueDia),
            (eResrouceType.FriendCoin, r.FriendCoin),
            (eResrouceType.PVPCoin, r.KnightMedal),
            (eResrouceType.HeroCoin, r.HeroCoin),
            (eResrouceType.DeathMatchCoin, r.DeathMatchCoin),
            (eResrouceType.GuildCoin, r.GuildCoin),
            (eResrouceType.HeroMileage, r.HeroMileage),
            (eResrouceType.EquipMileage, r.EquipMileage),
            (eResrouceType.GrandArenaCoin, r.GrandArenaCoin),
            (eResrouceType.GuildWarCoin, r.GuildWarCoin),
        ];
        foreach (var (kind, amount) in currencies) User.instance.ChangeResource(kind, amount, true);
        ProcessItems(r.Items);
        ProcessItems(r.SubItems);
        foreach (var piece in (r.EquipItems ?? []).Concat(r.SubEquipItems ?? [])) ProcessReward(piece, useAutoLockOption);
        ProcessHeroRewards(r.HeroRewards, useAutoLockOption);
        ProcessSpiritRewards(r.SpiritRewards);
        ProcessItems(r.SkinItemList);
    }

    public static void ProcessItems(List<Item>? items) => items?.ForEach(static stack => ProcessReward(stack.Id, stack.Count));

    public static void ProcessReward(int itemIndex, int count) => ProcessReward(ItemTable.table_.FindData(itemIndex), count);

    public static void ProcessReward(ItemTable? table, int count)
    {
        if (table is null || count == 0) return;
        if (IsResourceItem(table)) ChangeBalance(table, count);
        else Logics.Item.instance.AddItem(table.Index, count, table.Seal, true);
    }

    public static void ProcessReward(EquipItem? equipItem, bool useAutoLockOption) =>
        Logics.Item.instance.AddEquipItem(equipItem, useAutoLockOption, true);

    public static void ProcessHeroRewards(List<UnitReward>? rewards, bool useAutoLockOption) =>
        rewards?.ForEach(reward => ProcessHeroReward(reward, useAutoLockOption));

    public static void ProcessHeroReward(UnitReward reward, bool useAutoLockOption)
    {
        if (UnitTable.table_.FindData(reward.Unit) is { } row)
            Logics.Hero.instance.AddHero(reward.Id, row, reward.Evolve, reward.Seal, useAutoLockOption);
    }

    public static void ProcessSpiritRewards(List<UnitReward>? rewards) => rewards?.ForEach(ProcessSpiritReward);

    public static void ProcessSpiritReward(UnitReward reward)
    {
        if (UnitTable.table_.FindData(reward.Unit) is { } row) Logics.Spirit.instance.AddSpirit(reward.Id, row);
    }

    public static void ProcessPayment(int itemIndex, int count) => ProcessPayment(ItemTable.table_.FindData(itemIndex), count);

    /// <summary>Only for currencies; the item logic takes stacks.</summary>
    public static void ProcessPayment(ItemTable? table, int count)
    {
        if (count != 0 && IsResourceItem(table)) ChangeBalance(table!, -(long)count);
    }

    public static ItemTable? GetRewardItemTable(byte type, int id) => type switch
    {
        RewardType.Item => ItemTable.table_.FindData(id),
        RewardType.Resource => ItemTable.table_.FindData(GetResourceIndex((eResrouceType)id)) ?? ItemTable.table_.FindData(id),
        _ => null,
    };

    private static void ChangeBalance(ItemTable table, long amount)
    {
        if (table.Index is not (ItemCode.Energy or ItemCode.UserExp)) User.instance.ChangeResource(table.Index, amount);
    }
}
