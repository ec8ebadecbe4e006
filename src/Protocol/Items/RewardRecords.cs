/*
 * Describes what a player receives, in three shapes. Rewards gathers a whole grant, with an int
 * for each currency and lists for units, items and equipment; its RemainingRewards holds the share
 * that stayed outside the balances. Reward is a single tagged entry whose Type says how its Id is
 * read. The RandomBox records tally the prizes of test draws, with RandomBoxRewardResult joining a
 * prize to its counts. The two sets of type constants number their kinds differently and must not
 * be mixed.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Everything that one action grants. Amounts are what was gained, not new totals.</summary>
[Record]
public partial class Rewards : Cell
{
    /// <summary>
    /// Heroes and spirits share the UnitReward record, so only the list that holds a unit tells
    /// which of the two it is.
    /// </summary>
    public partial List<UnitReward>? HeroRewards { get; set; }
    public partial int UserExp { get; set; }
    public partial int HeroExp { get; set; }
    /// <summary>
    /// Gains are added to a balance: a player with 500 who receives 200 ends at 700. The total in a
    /// SyncItem would replace the 500 instead.
    /// </summary>
    public partial int GameMoney { get; set; }
    public partial int Dia { get; set; }
    public partial int Engergy { get; set; }
    public partial List<Item>? Items { get; set; }
    public partial List<Item>? SubItems { get; set; }
    public partial List<EquipItem>? EquipItems { get; set; }
    public partial List<EquipItem>? SubEquipItems { get; set; }
    public partial int Chrome { get; set; }
    public partial int KnightMedal { get; set; }
    public partial int HeroCoin { get; set; }
    public partial List<UnitReward>? SpiritRewards { get; set; }
    public partial int FriendCoin { get; set; }
    public partial int DeathMatchCoin { get; set; }
    public partial int GreenDia { get; set; }
    public partial int BlueDia { get; set; }
    public partial int HeroMileage { get; set; }
    public partial int EquipMileage { get; set; }
    public partial int DeathMatchTicket { get; set; }
    public partial int OccupyTicket { get; set; }
    public partial int CompetitionTicket { get; set; }
    public partial int RaidTicket { get; set; }
    public partial List<Item>? SkinItemList { get; set; }
    public partial int GuildCoin { get; set; }
    /// <summary>
    /// Unlike the amounts around it, this replaces the old value: going from step 3 to step 5 sends
    /// 5, and adding it would give 8.
    /// </summary>
    public partial short InvenStep { get; set; } // the step reached, not the number of steps
    public partial short HeroInvenStep { get; set; }
    public partial int GrandArenaCoin { get; set; }
    public partial int GrandArenaTicket { get; set; }
    public partial int GuildWarCoin { get; set; }
    public partial int FreeBlueDia { get; set; }
    public partial RemainingRewards? RemainingRewards { get; set; }
}

/// <summary>The part of a grant that did not go into the player's balances.</summary>
[Record]
public partial class RemainingRewards : Cell
{
    /// <summary>
    /// UserExp, HeroExp, Chrome, the inventory steps and the lists of Rewards have no counterpart
    /// here, so no remainder can be reported for them.
    /// </summary>
    public partial int GameMoney { get; set; }
    public partial int Dia { get; set; }
    public partial int Engergy { get; set; }
    public partial int KnightMedal { get; set; }
    public partial int HeroCoin { get; set; }
    public partial int GrandArenaCoin { get; set; }
    public partial int GrandArenaTicket { get; set; }
    public partial int GuildWarCoin { get; set; }
    public partial int FreeBlueDia { get; set; }
    public partial int GuildCoin { get; set; }
    public partial int FriendCoin { get; set; }
    public partial int DeathMatchCoin { get; set; }
    public partial int GreenDia { get; set; }
    public partial int BlueDia { get; set; }
    public partial int HeroMileage { get; set; }
    public partial int EquipMileage { get; set; }
    public partial int DeathMatchTicket { get; set; }
    public partial int OccupyTicket { get; set; }
    public partial int CompetitionTicket { get; set; }
    public partial int RaidTicket { get; set; }
}

/// <summary>A hero or spirit that was granted.</summary>
[Record]
public partial class UnitReward : Cell
{
    public partial long Id { get; set; }
    public partial int Unit { get; set; }
    public partial DateTime RegTime { get; set; }
    public partial int Evolve { get; set; }
    public partial bool Seal { get; set; }
    /// <summary>
    /// Starts at 1, so a unit whose level was left unset reads as level 1 and not 0.
    /// </summary>
    [Initial(1)] public partial short Level { get; set; }
    public partial int Exp { get; set; }
}

/// <summary>A single reward: one kind, one id, one count.</summary>
[Record]
public partial class Reward : Cell
{
    public partial byte Type { get; set; } // a RewardType
    /// <summary>
    /// With Type 1 it is a resource kind and with Type 2 an item code, so the same number can mean
    /// two things and Type must be read first.
    /// </summary>
    public partial int Id { get; set; } // a resource kind or an item code, by Type
    public partial int Count { get; set; }
    public partial long InstanceId { get; set; }
    public partial int Evolve { get; set; }
    public partial bool Seal { get; set; }
}

[Record]
public partial class DungeonRewards : Rewards
{
    public partial int FixGold { get; set; }
    public partial int FixGoldNum { get; set; }
    public partial int AddGold { get; set; }
    public partial int AddGoldNum { get; set; }
}

/// <summary>One kind of prize of a random box, in the results of test draws.</summary>
[Record]
public partial class RandomBoxReward : Cell
{
    public partial sbyte RewardType { get; set; } // a RandomBoxRewardType
    public partial int Index { get; set; }
    public partial int Evolve { get; set; }
    public partial bool Seal { get; set; }
}

[Record]
public partial class RandomBoxRewardCount : Cell
{
    /// <summary>
    /// A prize of 5 pieces drawn 3 times gives a PickedCount of 3 and a TotalCount of 15.
    /// </summary>
    public partial int PickedCount { get; set; } // draws that gave the prize
    public partial int TotalCount { get; set; } // how many of it they gave together
}

[Record]
public partial class RandomBoxRewardResult : Cell
{
    public partial RandomBoxReward? Reward { get; set; }
    public partial RandomBoxRewardCount? RewardCount { get; set; }
}

[Constants]
public static partial class RewardType
{
    public const byte None = 0;
    public const byte Resource = 1;
    public const byte Item = 2;
    public const byte Hero = 3;
    public const byte HeroExp = 4;
    public const byte Spirit = 5;
    public const byte UserExp = 6;
}

[Constants]
public static partial class RandomBoxRewardType
{
    /// <summary>
    /// Item is 1 here but 2 in RewardType, and Spirit is 4 here but 5 there; of the shared names
    /// only Hero has the same number, 3. Going from one set to the other takes a translation by
    /// name, not a cast.
    /// </summary>
    public const sbyte Item = 1;
    public const sbyte Equip = 2;
    public const sbyte Hero = 3;
    public const sbyte Spirit = 4;
}
