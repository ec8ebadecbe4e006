/*
 * Codes for the guild war's phases, its chat lines and the kinds of guild reward. The sets are
 * independent and overlap in value, so a bare 1 has a meaning only together with the field it came
 * from.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>The phases of the guild war.</summary>
[Constants]
public static partial class GuildWarStatusType
{
    public const short None = 0;
    public const short MemberPairing = 1;
    public const short LeaderPairing = 2;
    public const short Battle = 3;
}

/// <summary>What the guild war tells in the chat.</summary>
[Constants]
public static partial class GuildWarSituationType
{
    /// <summary>
    /// In these names Allie marks the player's own side and Enemy the other, so 5 and 6 report the
    /// same event seen from opposite sides.
    /// </summary>
    public const byte BattleUnearned = 1;
    public const byte BattleStart = 2;
    public const byte AllieBattleWin = 3;
    public const byte AllieBattleLose = 4;
    public const byte EnemyCastleDestroy = 5;
    public const byte AllieCastleDestroy = 6;
    public const byte BattleEnd = 7;
    public const byte AuthorityChange = 8;
}

[Constants]
public static partial class GuildRewardType
{
    public const short GuildWarDaily = 1;
    public const short GuildWarWeekly = 2;
    public const short GuildWarSeason = 3;
    public const short GuildWarGuildScore = 4;
}
