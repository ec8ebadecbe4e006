using Qel.Shared;

namespace Qel.Logics;

/// <summary>Adds up what several uses of items gave, to be shown at their end.</summary>
public partial class Item
{
    private Rewards? rewards_ = new();
    private readonly HashSet<int> firstUnits = [];
    private int itemRewardsCount;

    public int RewardsCount => itemRewardsCount;

    /// <summary>Nothing after a log-out.</summary>
    public Rewards? GetRewards() => rewards_;

    /// <summary>Whether one of the heroes was the first of his unit that the player ever had.</summary>
    public bool BroughtFirst(int unit) => firstUnits.Contains(unit);

    /// <summary>Experience, mileage, expansions, what remained and the tickets of duels and raids aren't summed. Said before the
    /// player has what is in them.</summary>
    public void SetRewards(Rewards? rewards)
    {
        itemRewardsCount++;
        rewards_ ??= new();
        if (rewards is not { } more) return;
        foreach (var hero in more.HeroRewards ?? [])
            if (!Hero.instance.ExistCatalogHero(hero.Unit)) firstUnits.Add(hero.Unit);
        rewards_.Add(
            new Rewards
            {
                Dia = more.Dia,
                GameMoney = more.GameMoney,
                Engergy = more.Engergy,
                KnightMedal = more.KnightMedal,
                BlueDia = more.BlueDia,
                GreenDia = more.GreenDia,
                HeroCoin = more.HeroCoin,
                FriendCoin = more.FriendCoin,
                DeathMatchCoin = more.DeathMatchCoin,
                GuildCoin = more.GuildCoin,
                OccupyTicket = more.OccupyTicket,
                CompetitionTicket = more.CompetitionTicket,
                GrandArenaTicket = more.GrandArenaTicket,
                GuildWarCoin = more.GuildWarCoin,
                FreeBlueDia = more.FreeBlueDia,
                EquipItems = more.EquipItems,
                SubEquipItems = more.SubEquipItems,
                HeroRewards = more.HeroRewards,
                SpiritRewards = more.SpiritRewards,
                Items = more.Items,
                SubItems = more.SubItems,
            }
        );
        if (more.SkinItemList is { Count: > 0 }) (rewards_.SkinItemList ??= []).AddRange(more.SkinItemList);
    }

    /// <summary>The record stays the same object.</summary>
    public void ClearRewards()
    {
        var sum = rewards_ ??= new();
        sum.Chrome =
            sum.Dia =
            sum.GameMoney =
            sum.Engergy =
            sum.KnightMedal =
            sum.BlueDia =
            sum.GreenDia =
            sum.HeroCoin =
            sum.FriendCoin =
                0;
        sum.DeathMatchCoin =
            sum.GuildCoin =
            sum.OccupyTicket =
            sum.CompetitionTicket =
            sum.GrandArenaTicket =
            sum.GuildWarCoin =
            sum.FreeBlueDia =
                0;
        System.Collections.IList?[] lists =
        [
            sum.EquipItems,
            sum.SubEquipItems,
            sum.Items,
            sum.SubItems,
            sum.HeroRewards,
            sum.SpiritRewards,
            sum.SkinItemList,
        ];
        foreach (var list in lists) list?.Clear();
        firstUnits.Clear();
        itemRewardsCount = 0;
    }
}
