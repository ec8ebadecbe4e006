using Halvex;

namespace Qel.Shared;

/// <summary>The battles that are fought by several players.</summary>
[Constants]
public static partial class PartyBattleType
{
    public const sbyte Raid = 1;
    public const sbyte DeathMatch = 2;
    public const sbyte CompetitionPVP = 3;
    public const sbyte OccupyPVP = 4;
    public const sbyte GuildRaid = 5;
    public const sbyte GuildBattle = 6;
    public const sbyte GrandArena = 7;
    public const sbyte AsyncFriendlyPvP = 8;
    public const sbyte WorldRaid = 9;
}

/// <summary>How a room or party came about.</summary>
[Constants]
public static partial class PartyMatchingType
{
    public const sbyte AutoMatch = 1;
    public const sbyte CreateRoom = 2;
}
