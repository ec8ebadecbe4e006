using Qel.Shared;

namespace BattleSystem;

/// <summary>What kind of battle runs, as far as units care.</summary>
public static class BattleMode
{
    /// <summary>The colours of the two sides where heroes fight heroes.</summary>
    public static readonly Host.Color OwnColor = Host.Color.Hex("3C9CFF"), FoesColor = Host.Color.Hex("FF2E46");

    public static DungeonType Type => Qel.Logics.Dungeon.instance.BattleDungeonType;

    /// <summary>Several players fight one boss in a room.</summary>
    public static bool IsRoomRaid => Type is DungeonType.Raid or DungeonType.Guild_Raid;

    /// <summary>More than one party crowds around a boss.</summary>
    public static bool IsRaid => IsRoomRaid || Type == DungeonType.WorldRaid;

    /// <summary>Heroes fight heroes, and both sides may have the same.</summary>
    public static bool IsDuel =>
        Type
            is DungeonType.PVP
                or DungeonType.DeathMatch
                or DungeonType.Competition
                or DungeonType.GrandArena
                or DungeonType.Friendly
                or DungeonType.GuildWar;

    /// <summary>The level has a raid trigger in place of rounds.</summary>
    public static bool HasRaidTrigger => IsRaid || Type == DungeonType.Intro_Raid;

    /// <summary>The boss can't fall; only the damage counts.</summary>
    public static bool HasEndlessBoss => Type is DungeonType.Guild_Raid or DungeonType.WorldRaid;
}
