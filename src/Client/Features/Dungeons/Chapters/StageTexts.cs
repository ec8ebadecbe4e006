using Qel.Logics;
using Qel.Shared;

/// <summary>How screens name worlds and stages.</summary>
internal static class StageTexts
{
    private const int ClearFirstText = 60191750;
    public const int ChapterText = 3767;

    public static string World(int world) => string.Format(LevelTexts.World.zorLevelString(), Utill.ConvertToRoman(world));

    public static string Chapter(int number) => string.Format(ChapterText.zorSystemString(), number);

    public static string Number(int stage) => TownWays.StageOf(stage);

    public static string NumberAndGrade(int stage) =>
        $"{Number(stage)} {Dungeon.GetDifficultyString(Common.GetDungeonGrade(stage), false)}";

    /// <summary>What the player has to do before he may enter a stage; nothing if he may.</summary>
    public static string? Barrier(int stage)
    {
        if (Dungeon.CheckDungeonEntrance(stage, false)) return null;
        int before = Common.GetPrevDungeonIndex(stage);
        if (Dungeon.instance.IsCleared(before))
            return string.Format(Texts.AccountLevelTooLow.zorSystemString(), DungeonTable.GetData(stage).NeedLevel);
        if (Common.GetDungeonWorld(before) != Common.GetDungeonWorld(stage)) return Texts.ClearWayFirst.zorSystemString();
        bool isSameGrade = Common.GetDungeonGrade(before) == Common.GetDungeonGrade(stage);
        return string.Format(ClearFirstText.zorSystemString(), isSameGrade ? Number(before) : NumberAndGrade(before));
    }

    public static string Name(int stage) => DungeonTable.GetData(stage).DungeonName.zorLevelString();
}
