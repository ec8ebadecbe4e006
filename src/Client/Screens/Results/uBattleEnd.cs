/*
 * Runs the end of a battle from the moment its window is shown. OnShowUI either waits a little and
 * calls OnBattleEnd, or handles a surrender at once; OnBattleEnd then picks the report and the
 * result by content and outcome. Outcome, content and counts are read afresh from
 * BattleSceneCloser, Dungeon and BattleGame each time, so a value needed after a wait has to be
 * kept beforehand. The waits are tasks of this window, and hiding it stops them.
 */
using System.Collections;
using BattleSystem;
using BattleSystem.Events;
using Host;
using Qel;
using Qel.Logics;
using Qel.Shared;
using Battle = Qel.Logics.Battle;
using Maze = Qel.Logics.Maze;

/// <summary>Nothing to look at: opens when a stage or dungeon is decided, has the outcome reported and brings up the result.</summary>
[Template("uis/kor/battle/battleend"), Window(eUIType.battle_End)]
public partial class uBattleEnd : UIBase
{
    private const int RepeatWaitKey = 1764, MazeRepeatWaitKey = 3110;
    private const float EndDelay = 2, MazeBossWait = 1;

    public static float RepeatWait => (float)GlobalTable.GetData(RepeatWaitKey).Value;
    /// <summary>
    /// Both flags are needed; with only one of them on, no next battle is started from here.
    /// </summary>
    public static bool IsRepeating => Flag.IsOn(eFlag.continuousBattle) && Flag.IsOn(eFlag.battle_retry);
    public static LoseReason Reason => BattleSceneCloser.instance == null ? LoseReason.None : BattleSceneCloser.instance.LoseReason;

    private static DungeonType Content => Dungeon.instance.BattleDungeonType;
    /// <summary>
    /// Without a BattleSceneCloser this is false, which alone doesn't mean a loss;
    /// NeedGameEndProcess therefore checks for the closer as well.
    /// </summary>
    private static bool IsWin => BattleSceneCloser.instance != null && BattleSceneCloser.instance.IsWin;
    private static BattleInfo? Info => BattleGame.Instance == null ? null : BattleGame.Instance.BattleInfo;

    /// <summary>
    /// Null also when the window exists but is closed, so callers that come late from an answer
    /// don't start tasks on it.
    /// </summary>
    private static uBattleEnd? Opened =>
        UIManager.GetUI<uBattleEnd>(eUIType.battle_End) is var end && end != null && end.IsOpen ? end : null;

    public override void OnShowUI()
    {
        DoActivate(true);
        if (BattleSceneCloser.instance == null) return;
        // Done before EndSoon starts, so a battle fought at another speed doesn't carry it into
        // its end.
        QelTime.instance!.SetGlobalTimeScale(1);
        UIManager.HideUI(eUIType.battle_mainUI);
        // A maze battle that was given up takes the ordinary way, because OnBattleEnd reports
        // every maze battle itself.
        if (Content == DungeonType.Maze || Reason != LoseReason.GiveUp) StartTask(EndSoon());
        else GivpUpProcess();
    }

    public override void OnHideUI()
    {
        // A revival ends the countdown to the next battle too.
        StopAllTasks();
        uBattleContinuousWait.HideTime();
        base.OnHideUI();
    }

    /// <summary>
    /// On the new network server a raid given up is only logged here, with no report and no change
    /// of scene. Elsewhere the player leaves at once if no loss has to be reported, and otherwise
    /// after the report. Infinity is named separately because NeedGameEndProcess doesn't include
    /// it.
    /// </summary>
    public void GivpUpProcess()
    {
        if (Multiplay.NewNetworkServer && Content is DungeonType.Raid or DungeonType.Guild_Raid)
            PlayLog.DungeonComplete(Dungeon.instance.BattleDungeonIndex, false);
        else if (!NeedGameEndProcess() && Content != DungeonType.Infinity) OnGotoLobbyScene(false);
        else OnBattleLose(static () => OnGotoLobbyScene(false));
    }

    public void OnBattleEnd()
    {
        QelDebug.Log("[[uBattleEnd]] The battle ends.");
        // Both are taken once, so the choice of the report and the counts of failures below rest
        // on the same outcome.
        var (content, won) = (Content, IsWin);
        // The order matters: the first four contents handle victory and defeat themselves and must
        // come before the case for a win. What reaches the last two cases is lost, and the
        // default, Infinity for example, is reported at once with the defeat shown afterwards.
        switch (content)
        {
            case DungeonType.Hero: OnHeroEnd(); break;
            case DungeonType.Raid: OnRaidEnd(); break;
            case DungeonType.Guild_Raid: OnGuildRaidEnd(); break;
            case DungeonType.Maze: ClientCoroutine.Start(ProtocolLobby.OnMazeEndReq, (Action?)OnContinuousBattle); break;
            case var _ when won: OnBattleWin(); break;
            // The player may still revive his party, so the loss is reported only when he leaves.
            case var _ when NeedGameEndProcess(): ShowDefeatUI(); break;
            default: OnBattleLose(ShowDefeatUI); break;
        }
        if (won)
        {
            Promotion.instance.ClearDungeonFailedCount(content);
            return;
        }
        Promotion.instance.IncreaseDungeonFailedCount(content);
        Promotion.instance.CheckDungeonFailedCount(content);
    }

    public static void ShowDefeatUI()
    {
        Battle.instance.ClearRewards();
        UIManager.OpenUI(eUIType.battle_Result_Defeat);
        // After a report the window may have been hidden in the meantime; then the defeat is still
        // shown, but no countdown starts.
        if (Opened is { } end) end.OnContinuousBattle();
    }

    /// <summary>The battle was won but doesn't count, so it costs no essence either: the player hears why and leaves.</summary>
    public static void OnGameEndRespFail(GameEndResp refusal)
    {
        if (BattleSpiritManager.instance != null) BattleSpiritManager.instance.SpritSkillUseCancle();
        Battle.instance.ClearRewards();
        Dialog.Tell(RefusalTexts.Of(refusal), static () => OnGotoLobbyScene(false));
    }

    public void OnContinuousBattle()
    {
        if (!IsRepeating) return;
        var run = ContinuousBattle.instance;
        // The maze has its own wait, shorter or longer by table, but fixed after a boss. With no
        // battle info the comparison with null is false, so no hero counts as dead.
        if (Content != DungeonType.Maze) StartTask(run.CoContinuousBattle(RepeatWait));
        else StartTask(run.CoMazeContinuousBattle(Info?.deadHeros > 0,
            Maze.instance.CurrentSpotType == SpotType.Boss ? MazeBossWait : (float)GlobalTable.GetData(MazeRepeatWaitKey).Value));
    }

    /// <summary>
    /// If the window is hidden within this delay, OnBattleEnd isn't called and nothing is reported.
    /// </summary>
    private IEnumerator EndSoon()
    {
        yield return new WaitSeconds(EndDelay);
        OnBattleEnd();
    }

    private IEnumerator CoResultDirection(int stars)
    {
        // The player closes the story's result when he likes.
        while (Content == DungeonType.BreakInTime && Flag.IsOn(eFlag.BreakInTimeResult)) yield return null;
        BattleResultCameraController.ShowBattleResultEvent(() =>
            UIManager.OpenUI<uBattleResult_Victory>(
                eUIType.battle_Result_Victory,
                window =>
                {
                    // Only the hook for the run depends on the window. The clear is recorded and
                    // the rewards are emptied even if it couldn't be opened, and the rewards only
                    // here, once the window has been made.
                    if (window != null)
                        window.ContinousCheck = OnContinuousBattle;
                    Dungeon.instance.ClearDungeon(Dungeon.instance.BattleDungeonIndex, stars);
                    Battle.instance.ClearRewards();
                }
            )
        );
    }
}
