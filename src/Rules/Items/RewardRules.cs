namespace Qel.Shared;

public static partial class SharedExtensions
{
    /// <summary>
    /// Adds one grant into another and returns the sum. Units, equipment and lists that were missing are taken over as
    /// they are, so both grants own them jointly. What could not be credited is not summed.
    /// </summary>
    public static Rewards Add(this Rewards sum, Rewards more)
    {
        Append(sum.HeroRewards, more.HeroRewards, list => sum.HeroRewards = list);
        Append(sum.SpiritRewards, more.SpiritRewards, list => sum.SpiritRewards = list);
        Append(sum.EquipItems, more.EquipItems, list => sum.EquipItems = list);
        Append(sum.SubEquipItems, more.SubEquipItems, list => sum.SubEquipItems = list);
        Merge(sum.Items, more.Items, list => sum.Items = list);
        Merge(sum.SubItems, more.SubItems, list => sum.SubItems = list);
        Merge(sum.SkinItemList, more.SkinItemList, list => sum.SkinItemList = list);

        if (more.UserExp > 0) sum.UserExp += more.UserExp;
        if (more.HeroExp > 0) sum.HeroExp += more.HeroExp;
        if (more.GameMoney > 0) sum.GameMoney += more.GameMoney;
        if (more.Dia > 0) sum.Dia += more.Dia;
        if (more.Engergy > 0) sum.Engergy += more.Engergy;
        if (more.Chrome > 0) sum.Chrome += more.Chrome;
        if (more.KnightMedal > 0) sum.KnightMedal += more.KnightMedal;
        if (more.HeroCoin > 0) sum.HeroCoin += more.HeroCoin;
        if (more.FriendCoin > 0) sum.FriendCoin += more.FriendCoin;
        if (more.DeathMatchCoin > 0) sum.DeathMatchCoin += more.DeathMatchCoin;
        if (more.GreenDia > 0) sum.GreenDia += more.GreenDia;
        if (more.BlueDia > 0) sum.BlueDia += more.BlueDia;
        if (more.FreeBlueDia > 0) sum.FreeBlueDia += more.FreeBlueDia;
        if (more.HeroMileage > 0) sum.HeroMileage += more.HeroMileage;
        if (more.EquipMileage > 0) sum.EquipMileage += more.EquipMileage;
        if (more.DeathMatchTicket > 0) sum.DeathMatchTicket += more.DeathMatchTicket;
        if (more.OccupyTicket > 0) sum.OccupyTicket += more.OccupyTicket;
        if (more.CompetitionTicket > 0) sum.CompetitionTicket += more.CompetitionTicket;
        if (more.RaidTicket > 0) sum.RaidTicket += more.RaidTicket;
        if (more.GuildCoin > 0) sum.GuildCoin += more.GuildCoin;
        if (more.GrandArenaCoin > 0) sum.GrandArenaCoin += more.GrandArenaCoin;
        if (more.GrandArenaTicket > 0) sum.GrandArenaTicket += more.GrandArenaTicket;
        if (more.GuildWarCoin > 0) sum.GuildWarCoin += more.GuildWarCoin;

        // Expansion steps are levels: the higher one holds.
        if (more.InvenStep > Math.Max(sum.InvenStep, (short)0)) sum.InvenStep = more.InvenStep;
        if (more.HeroInvenStep > Math.Max(sum.HeroInvenStep, (short)0)) sum.HeroInvenStep = more.HeroInvenStep;
        return sum;
    }

    static void Append<T>(List<T>? list, List<T>? more, Action<List<T>> start)
    {
        if (more is not { Count: > 0 })
            return;
        if (list == null)
            start(more.Copy());
        else
            list.AddRange(more);
    }

    /// <summary>Appends item stacks; a stack of an item that is there already only raises its count.</summary>
    static void Merge(List<Item>? list, List<Item>? more, Action<List<Item>> start)
    {
        if (list == null)
        {
            Append(list, more, start);
            return;
        }
        foreach (var item in more ?? [])
        {
            if (list.Find(held => held.Id == item.Id) is { } stack)
                stack.Count += item.Count;
            else
                list.Add(new Item { Id = item.Id, Count = item.Count, Seal = item.Seal, RegTime = item.RegTime });
        }
    }
}
