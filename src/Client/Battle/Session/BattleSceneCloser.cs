using System.Collections;
using BattleSystem.Events;
using Qel.Logics;

/// <summary>Ends a battle whose outcome is known, and keeps that outcome for the screens that follow.</summary>
public partial class BattleSceneCloser : QelSingleton<BattleSceneCloser>
{
    public bool IsWin { get; private set; }
    public LoseReason LoseReason { get; set; }

    /// <summary>What the server said to the end of the battle.</summary>
    public Halvex.Event? EndResp { get; private set; }
    public int ResultCode { get; set; }

    /// <summary>The token of the last game in this scene whose end was sent to the server.</summary>
    public string? ReportedToken { get; set; }

    /// <summary>A stage or dungeon; the window that this opens reports to the server.</summary>
    public void BattleClose(bool isWin, LoseReason loseReason)
    {
        (IsWin, LoseReason) = (isWin, loseReason);
        ShowResult(eUIType.battle_End);
        Maze.instance.SaveAllobjectStatus();
    }

    public static IEnumerator ExcuteGameWinProc(eUIType window)
    {
        yield return null;
        TellUnits(heroesWon: true);
        yield return null;
        UIManager.OpenUI(window);
    }

    private void ShowResult(eUIType window)
    {
        if (IsWin)
        {
            StartTask(ExcuteGameWinProc(window));
            return;
        }
        TellUnits(heroesWon: false);
        UIManager.OpenUI(window);
    }

    private static void TellUnits(bool heroesWon)
    {
        BattleHeroManager.instance!.OnBattleEnd(heroesWon);
        BattleMonsterManager.instance!.OnBattleEnd(!heroesWon);
        BattlePVPHeroManager.instance!.OnBattleEnd(!heroesWon);
    }
}
