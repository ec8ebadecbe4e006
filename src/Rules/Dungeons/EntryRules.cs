namespace Qel.Shared;

/// <summary>What the dungeons beside the story ask of a party, and in which order their stages come.</summary>
public static class EntryRules
{
    public const int AnyTier = 7;

    private const int FirstClassCountKey = 2129;

    /// <summary>A win uses up an entry of the day on which the battle began, and that of an earlier day is gone anyway.</summary>
    public static bool CostsEntry(DateTime started, DateTime now) => started >= now.GetLastDailyResetTime(-1);

    public static int[] Stages(this WeeklyDungeonTable row) =>
        [row.DungeonIndex01, row.DungeonIndex02, row.DungeonIndex03, row.DungeonIndex04, row.DungeonIndex05, row.DungeonIndex06];

    public static int[] Stages(this BreakInTimeTable row) => [row.Dungeon01, row.Dungeon02, row.Dungeon03, row.Dungeon04, row.Dungeon05];

    public static int[] Stages(this SubjugationTable row) =>
    [
        row.DungeonIndex01, row.DungeonIndex02, row.DungeonIndex03, row.DungeonIndex04, row.DungeonIndex05,
        row.DungeonIndex06, row.DungeonIndex07, row.DungeonIndex08, row.DungeonIndex09, row.DungeonIndex10,
    ];

    public static IEnumerable<BreakInTimeTable> OpenEpisodes => BreakInTimeTable.table_.Values.Where(static row => row.OpenFlag && row.Index > 0);

    /// <summary>The stages of all episodes are one row, and each opens with the one before.</summary>
    public static bool IsEpisodeStageOpen(int stage, int lastCleared)
    {
        var order = OpenEpisodes.OrderBy(static row => row.EpisodeNum).SelectMany(Stages).Where(static index => index > 0).ToList();
        return order.IndexOf(stage) is >= 0 and var place && (place == 0 || order[place - 1] <= lastCleared);
    }

    public static bool IsOpen(this SubjugationTable row, int difficulty, Func<int, bool> isCleared) => difficulty == 0 || isCleared(row.Stages()[difficulty - 1]);

    public static List<BattleType> Classes(this SubjugationTable row, int difficulty) =>
        [.. new int[] { row.Condition1, row.Condition2, row.Condition3, row.Condition4, row.Condition5 }.Take(Global.Int(FirstClassCountKey + difficulty)).Select(static type => (BattleType)type)];

    public static List<BattleType> Classes(this DungeonEntryRegulationTable row) => [.. row.PlayBattleType.Where(static type => type != 0).Select(static type => (BattleType)type)];

    /// <summary>For each class that is asked for, whether a hero is left who has it.</summary>
    public static List<bool> Match(List<BattleType> asked, IEnumerable<UnitTable> party)
    {
        var left = party.Select(static unit => unit.eBattleType).ToList();
        return asked.ConvertAll(left.Remove);
    }

    /// <summary>Whether the party keeps the rules for its three lines, its power, its gender and its rarity, in this order.</summary>
    public static List<bool> Check(this DungeonEntryRegulationTable row, List<int> lineCounts, float power, List<(UnitTable Unit, UnitSkinTable Skin)> heroes) =>
    [
        .. row.LineLimit.Zip(lineCounts, static (asked, count) => asked == count),
        power < row.LimitBattlePoint,
        row.eSexType == SexType.None || heroes.TrueForAll(hero => hero.Skin.eSexType == SexType.None || hero.Skin.eSexType == row.eSexType),
        heroes.TrueForAll(hero => hero.Unit.Tier <= row.TierRestriction),
    ];
}
