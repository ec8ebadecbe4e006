/*
 * Runs the world raid as five fixed steps, from set-up to result, and shows the touch dpad from
 * entry to exit. Pausing doesn't stop the battle, so the pause and resume hooks do nothing. Giving
 * up goes straight to a lost result.
 */
using BattleSystem.Actions.Game;
using BattleSystem.Events;

namespace BattleSystem;

/// <summary>The player's three decks against the season's boss. Its time never stands still.</summary>
public class WorldRaidBattleGame : StageBattleGame
{
    public override void OnEnter()
    {
        SetSteps(
            new WorldRaidBattleSetUp(),
            new WorldRaidBattleReady(),
            new WorldRaidBattleStart(),
            new WorldRaidGroupStart(),
            new WorldRaidBattleResult()
        );
        QelTouchComponent.ShowDpad(true);
    }

    public override void OnExit() => QelTouchComponent.ShowDpad(false);
    public override bool GoesOnInPause => true;
    public override void OnPauseGame() { }
    public override void OnResumeGame() { }
    public override void OnGiveUpGame() => Sequence_BattleGameResult(false, LoseReason.GiveUp);

    protected override void OnPaused(bool paused)
    {
        // Does nothing unless this is the current game and IsBattleProcessAction holds.
        if (Instance == this && IsBattleProcessAction) UIManager.OpenUI(eUIType.battle_Pause);
    }
}
