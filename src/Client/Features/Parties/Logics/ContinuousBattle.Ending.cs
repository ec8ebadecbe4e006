using Qel.Shared;

namespace Qel.Logics;

/// <remarks>
/// A run lives in its own battles and on the screens that lead from one to the next. Every other view ends it, however the player gets
/// there, and a battle that he begins himself forgets the last run.
/// </remarks>
public partial class ContinuousBattle
{
    private DungeonType runContent_;

    /// <summary>Each view reports that it is being entered.</summary>
    public void OnEnter(eMainViewType view)
    {
        bool fights =
            view is (>= eMainViewType.BattleStageView and <= eMainViewType.BattleScenarioView) or eMainViewType.BattleWorldRaidView;
        bool entry = view is >= eMainViewType.BattleEntryView and <= eMainViewType.BattleEntryView_GrandArena;
        bool repeats = Flag.IsOn(eFlag.continuousBattle);
        if (repeats && (fights || entry ? Content == runContent_ : view == eMainViewType.MazeView && runContent_ == DungeonType.Maze))
            return;
        if (repeats) ContinuousBattleFlagOnOff(false);
        if (fights) ClearInfo();
    }
}
