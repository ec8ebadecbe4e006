using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>Words that several result screens share.</summary>
internal static class ResultTexts
{
    public const int VictoryText = Texts.Victory, DefeatText = Texts.Defeat, LevelText = Texts.Level;
    private const int OnePoint = 60193200;

    /// <summary>Stands in place of experience at the highest level.</summary>
    public static string Top => Texts.Max.zorSystemString();

    public static string WeeklyTitle => WeeklyDungeonTable.GetData(Dungeon.instance.SelectWeeklyDungeonIndex).DungeonTitle.zorLevelString();

    public static string MazeSpot => MazeSpotTable.GetData(Qel.Logics.Maze.instance.MazeSpotId).SpotName.zorLevelString();

    public static string ClearTime(double seconds) => $"{Texts.ClearTime.zorSystemString()} : {TimeHelper.GetClockText(seconds)}";

    /// <summary>The seconds that the battle took; without one those of a sample.</summary>
    public static int ClearSeconds =>
        BattleSystem.Actions.Game.BattleScreens.Hud is var hud && hud != null ? (int)hud.StageTimer.ClearTime : SampleResults.Seconds;

    public static string Format(int systemText, params object[] values) => string.Format(systemText.zorSystemString(), values);

    /// <summary>Who hasn't taken part has none.</summary>
    public static string Rank(int rank) => rank < 1 ? "-" : Format(Texts.Rank, Utill.GetNumericString(rank));

    public static string Points(long score) =>
        score == 1 ? OnePoint.zorSystemString() : Format(Texts.Points, Utill.GetNumericString(score));

    public static string Exp(long gained) => $"+{Utill.GetNumericString(gained)} {Texts.Exp.zorSystemString()}";

    /// <summary>What buffs and events added to the experience that the stage usually gives.</summary>
    public static string BonusExp(long gained, long usual) => gained > usual ? Exp(gained - usual) : "";

    public static string StageNumber(int stage) =>
        string.Format(
            "{0} : {1}-{2}",
            string.Format(LevelTexts.World.zorLevelString(), Utill.ConvertToRoman(Common.GetDungeonWorld(stage))),
            Common.GetDungeonChapter(stage),
            Common.GetDungeonStage(stage)
        );
}
