using Qel.Logics;
using Qel.Shared;

/// <summary>How screens name worlds and stages.</summary>
internal static class StageTexts
{
    private const int WorldText = 3159;
    public const int ChapterText = 3767;

    public static string World(int world) => string.Format(WorldText.zorLevelString(), Utill.ConvertToRoman(world));

    public static string Chapter(int number) => string.Format(ChapterText.zorSystemString(), number);

    public static string Number(int stage) => TownWays.StageOf(stage);

    public static string NumberAndGrade(int stage) =>
        $"{Number(stage)} {Dungeon.GetDifficultyString(Common.GetDungeonGrade(stage), false)}";

    public static string Name(int stage) => DungeonTable.GetData(stage).DungeonName.zorLevelString();
}
