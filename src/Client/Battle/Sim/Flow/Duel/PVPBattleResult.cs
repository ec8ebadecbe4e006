/*
 * Ends a duel: stops the clock, settles the actors and passes the outcome to the continuous run
 * and the scene closer. Close does the passing on, either at once or after the player has answered
 * a popup about the season. Derived kinds can replace Report to deliver the outcome elsewhere.
 */
using BattleSystem.Events;
using Qel;
using Qel.Logics;
using Qel.Shared;

namespace BattleSystem.Actions.Game;

/// <summary>The duel is decided. One that ends after its season's ranks have become final counts as given up.</summary>
public class PVPBattleResult : Result
{
    private const int SeasonOverText = 60140003;

    public override bool OnEnter(object? data)
    {
        var result = (BattleGameResult)data!;
        RunStageTime(false);
        Flag.On(eFlag.battle_end);
        // After giving up, both sides still stand.
        Game.SkillSystem.OnRoundEnd();
        foreach (var actor in Actors.ToArray()) DungeonBattleResult.Settle(actor, result.win);
        BattleScreens.EndFight();
        // Content other than PVP skips the season check. If the check fails, even a win is closed
        // as a defeat by giving up, and only after the popup is answered.
        if (Content != DungeonType.PVP || OccupyPvP.instance.CheckOccupyPvPEnableRankConfirm())
            Close(result.win, result.eLoseReason_);
        else
            uPopupCommon.OpenUI(
                PopupType.Default,
                $"{SeasonOverText.zorSystemString()}\n{OccupyPvP.GetTextInformSeasonTime()}",
                _ => Close(false, LoseReason.GiveUp)
            );
        return true;
    }

    protected virtual void Report(bool win, LoseReason reason) => BattleSceneCloser.instance!.PVPBattleClose(win, reason);

    private void Close(bool win, LoseReason reason)
    {
        var run = ContinuousBattle.instance;
        // Cancelled before the run hears the result, so it is not told of a defeat while still
        // going on.
        if (reason == LoseReason.GiveUp && Flag.IsOn(eFlag.continuousBattle)) run.CancelAutoContinuousBattle(true);
        run.OnBattleResult(win);
        Report(win, reason);
    }
}
