using Qel.Shared;
using static Qel.Shared.DungeonType;

/// <summary>What the battle's screen offers in which content.</summary>
internal static class BattleContents
{
    private const int FriendlyRunsByItselfText = 5306, DuelRunsByItselfText = 3786;

    public static DungeonType Current => Qel.Logics.Dungeon.instance.BattleDungeonType;

    /// <summary>Whether a battle has rounds to walk through, and a spirit.</summary>
    public static bool IsStage(DungeonType content) =>
        content is Normal or Weekly or DungeonType.Hero or BreakInTime or Subjugation or Infinity;

    public static bool HasFixedView(DungeonType content) =>
        content is PVP or Raid or DeathMatch or Competition or Guild_Raid or WorldRaid or GrandArena or Friendly or GuildWar;

    public static bool IsAgainstHeroes(DungeonType content) =>
        content is PVP or DeathMatch or Competition or GrandArena or Friendly or GuildWar;

    public static bool IsRankedDuel => Current is PVP or Competition or GrandArena;

    public static bool ShowsTime(DungeonType content) => content == DungeonType.Maze
        ? Qel.Logics.Maze.instance.CurrentSpotType != SpotType.Player
        : content is not (PVP or Competition or DeathMatch or Intro or Intro_Raid or GrandArena or Friendly or GuildWar);

    /// <summary>Where a battle runs by itself, tells the player so.</summary>
    public static bool RefusesInput()
    {
        if (Current is not (Friendly or PVP)) return false;
        Dialog.Note(Current == Friendly ? FriendlyRunsByItselfText : DuelRunsByItselfText);
        return true;
    }
}
