namespace Qel.Shared;

/// <summary>Why heroes can't stand together as they are placed.</summary>
public enum PartyFault { None, Empty, TooMany, NoFighter, WrongLine, LineFull, SameUnit }

/// <summary>A party has three lines of three slots: 0 to 2 in front, 3 to 5 in the middle, the rest at the back.</summary>
public static class PartyRules
{
    public const int SlotsInLine = 3;
    public const int Slots = 9;
    public const int FreePresets = 2, MaxPresets = 8;

    /// <summary>The party type of contents that use no preset.</summary>
    public const byte NoType = 255;

    private const int FirstLineCapKey = 1761;

    public static IReadOnlyList<BattleArrayLine> Lines { get; } = [BattleArrayLine.Front, BattleArrayLine.Middle, BattleArrayLine.Back];

    public static BattleArrayLine LineOf(int slot) => slot switch
    {
        >= 0 and < SlotsInLine => BattleArrayLine.Front,
        >= 2 * SlotsInLine => BattleArrayLine.Back,
        _ => BattleArrayLine.Middle,
    };

    public static int FirstSlot(BattleArrayLine line) => ((int)line - 1) * SlotsInLine;

    public static int LineCap(BattleArrayLine line) => Global.Int(FirstLineCapKey + (int)line - 1, SlotsInLine);

    public static bool MayStand(BattleType type, BattleArrayLine line) => type switch
    {
        BattleType.Defence or BattleType.Physical => line is BattleArrayLine.Front or BattleArrayLine.Middle,
        BattleType.Magic or BattleType.Support or BattleType.Shooter => line is BattleArrayLine.Middle or BattleArrayLine.Back,
        _ => false,
    };

    /// <summary>Where a class stands best, and where it goes when that line is full.</summary>
    public static (BattleArrayLine Best, BattleArrayLine Other) LinesOf(BattleType type) => type switch
    {
        BattleType.Defence => (BattleArrayLine.Front, BattleArrayLine.Middle),
        BattleType.Physical => (BattleArrayLine.Middle, BattleArrayLine.Front),
        BattleType.Support => (BattleArrayLine.Middle, BattleArrayLine.Back),
        _ => (BattleArrayLine.Back, BattleArrayLine.Middle),
    };

    /// <summary>One person in two forms counts as the same hero.</summary>
    public static bool AreSame(UnitTable a, UnitTable b) => a.Index == b.Index || (a.Group > 0 && a.Group == b.Group);

    /// <summary>The step of the expansion row that prices one more preset.</summary>
    public static int PriceStep(int presets) => Math.Max(presets - FreePresets, 0);

    public static List<long> EmptySlots() => [.. new long[Slots]];

    /// <summary>Puts a hero on the better of its lines that has room. False when both are full.</summary>
    public static bool Place(List<long> slots, long heroId, BattleType type)
    {
        var (best, other) = LinesOf(type);
        return PlaceOn(slots, heroId, best) || PlaceOn(slots, heroId, other);
    }

    public static bool PlaceOn(List<long> slots, long heroId, BattleArrayLine line)
    {
        int free = slots.IndexOf(0, FirstSlot(line), Math.Clamp(LineCap(line), 0, SlotsInLine));
        if (free >= 0) slots[free] = heroId;
        return free >= 0;
    }

    /// <param name="slots">The unit in each slot, null where there is none.</param>
    public static PartyFault Check(IReadOnlyList<UnitTable?> slots)
    {
        var placed = slots.Select(static (unit, slot) => (Unit: unit!, Line: LineOf(slot))).Where(static hero => hero.Unit is not null).ToList();
        if (placed.Count == 0) return PartyFault.Empty;
        if (slots.Count > Slots || placed.Count > GameConsts.MaxPartyMembers) return PartyFault.TooMany;
        if (placed.Exists(static hero => !hero.Unit.eBattleType.IsFighter())) return PartyFault.NoFighter;
        if (placed.Exists(static hero => !MayStand(hero.Unit.eBattleType, hero.Line))) return PartyFault.WrongLine;
        if (placed.CountBy(static hero => hero.Line).Any(static line => line.Value > LineCap(line.Key))) return PartyFault.LineFull;
        return placed.Exists(hero => placed.Count(other => AreSame(hero.Unit, other.Unit)) > 1) ? PartyFault.SameUnit : PartyFault.None;
    }

    /// <summary>Contents of one party type share the choice of a preset.</summary>
    public static byte TypeOf(DungeonType content) => content switch
    {
        DungeonType.Friendly => PartyType.Common,
        DungeonType.Normal => PartyType.Adventure,
        DungeonType.Weekly => PartyType.Weekly,
        DungeonType.Hero => PartyType.Hero,
        DungeonType.Raid or DungeonType.Guild_Raid => PartyType.Raid,
        DungeonType.Maze => PartyType.Maze,
        DungeonType.DeathMatch => PartyType.DeathMatch,
        DungeonType.BreakInTime => PartyType.BreakInTime,
        DungeonType.Competition => PartyType.CompetitionPVP,
        DungeonType.PVP or DungeonType.Occupy => PartyType.OccupyPVP,
        DungeonType.Subjugation => PartyType.Subjugation,
        DungeonType.GrandArena => PartyType.GrandArena,
        DungeonType.WorldRaid => PartyType.WorldRaid,
        DungeonType.GuildWar => PartyType.GuildWar,
        DungeonType.Infinity => PartyType.Infinity,
        _ => NoType,
    };
}
