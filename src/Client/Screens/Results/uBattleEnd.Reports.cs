/*
 * Builds the report of a battle's end, sends it and applies the answer. MakeGameEndReq fills the
 * request from the battle's state; Report notes its token in BattleSceneCloser and sends it, and
 * IsReported compares that token to keep a loss from being sent twice. A win goes on through
 * BattleEndWin to CoResultDirection, a hero dungeon to its own window, and a loss to the callback
 * it was given. Rewards have to be set in Battle before a result opens and are cleared once it
 * has.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Logics;
using Qel.Shared;
using Battle = Qel.Logics.Battle;
using User = Qel.Logics.User;

// Telling the server how the battle went.
public partial class uBattleEnd
{
    private const float PausePoll = 1;

    /// <summary>The server has been told of this battle's end, so it can neither go on nor be reported again.</summary>
    public static bool IsReported =>
        BattleSceneCloser.instance != null && BattleSceneCloser.instance.ReportedToken == Battle.instance.GameToken;

    /// <summary>The battle is lost, and it is of a kind whose loss is reported when the player leaves.</summary>
    public static bool NeedGameEndProcess() =>
        BattleSceneCloser.instance != null
        && !IsWin
        && Content
            is DungeonType.Normal
                or DungeonType.Weekly
                or DungeonType.Hero
                or DungeonType.Raid
                or DungeonType.BreakInTime
                or DungeonType.Guild_Raid
                or DungeonType.Subjugation;

    /// <summary>The player leaves: at once, or after the report of a loss that still needs one. A run of battles doesn't wait for
    /// that.</summary>
    public static void AfterLossReport(Action goOn)
    {
        // The run's flag is off before a report is sent, so a lost run is already over while the
        // answer is awaited.
        if (!IsWin) ContinuousBattle.instance.ContinuousBattleFlagOnOff(false);
        if (NeedGameEndProcess()) OnBattleLose(goOn);
        else goOn();
    }

    /// <summary>The callback runs once the server knows of the loss; after a win it never does.</summary>
    public static void OnBattleLose(Action? callback)
    {
        if (IsWin) return;
        // After an earlier report the callback runs at once, within this call; otherwise it waits
        // for the answer, whose content isn't examined.
        if (IsReported) callback?.Invoke();
        else Report(MakeGameEndReq(false), _ => BattleEndLose(callback));
    }

    public static GameEndReq MakeGameEndReq(bool isComplete)
    {
        var battle = Battle.instance;
        // Each dead hero costs a star, but one star is the least: if MostStars were 3, one death
        // would give 2 and five deaths still 1. The number is also stored in the battle, not only
        // sent.
        battle.Stars = Math.Max(1, DungeonRules.MostStars - (Info?.deadHeros ?? 0));
        // The log of spirit skills goes along only for these kinds of content; for the others, or
        // without a spirit manager, it is null.
        bool paysEssence = Content is DungeonType.Normal or DungeonType.Weekly or DungeonType.Hero or DungeonType.BreakInTime
            or DungeonType.Subjugation or DungeonType.Infinity;
        return new()
        {
            UserId = User.MyId,
            GameToken = battle.GameToken,
            Complete = isComplete,
            GiveUp = Reason == BattleSystem.Events.LoseReason.GiveUp,
            Stars = (byte)battle.Stars,
            BossKillCnt = Info?.killMonsterBossCount ?? 0,
            MonsterKillCnt = Info?.killMonsterCount ?? 0,
            Status1 = [],
            SpiritSkillLog = paysEssence && BattleSpiritManager.instance != null ? BattleSpiritManager.instance.GetSkillUseLogList() : null,
        };
    }

    private static void Report(GameEndReq request, Action<GameEndResp> answered)
    {
        // Noted before the request starts, so IsReported is true while the answer is still on its
        // way and a second loss report isn't sent in the meantime.
        if (BattleSceneCloser.instance != null) BattleSceneCloser.instance.ReportedToken = request.GameToken;
        ClientCoroutine.Start(ProtocolLobby.GameEnd, request, answered);
    }

    private static void BattleEndLose(Action? callback)
    {
        PlayLog.DungeonComplete(Dungeon.instance.BattleDungeonIndex, false);
        QelDebug.Log("BattleEndLose");
        // Only now: until the loss is reported, he may revive and win.
        if (BattleSpiritManager.instance != null) BattleSpiritManager.instance.SpritSkillUseCancle();
        callback?.Invoke();
    }

    private void OnBattleWin()
    {
        var request = MakeGameEndReq(true);
        Report(request, answer =>
        {
            // A refusal is handled even if this window is gone by now, since its handler is
            // static. The way to the victory needs the window, because its task runs there.
            if (!answer.Result) OnGameEndRespFail(answer);
            else if (this != null) StartTask(BattleEndWin(answer, request.Stars));
        });
    }

    /// <summary>
    /// Takes the stars from the request rather than from the battle, so the stage is recorded with
    /// the same number the server was told. The rewards must be in place before CoResultDirection
    /// opens the victory window.
    /// </summary>
    private IEnumerator BattleEndWin(GameEndResp answer, int stars)
    {
        while (Info is { BattlePause: true }) yield return new WaitRealSeconds(PausePoll);
        QelDebug.Log("GameEndResp");
        int stage = Dungeon.instance.BattleDungeonIndex;
        PlayLog.DungeonComplete(stage, true);
        Battle.instance.SetRewards(answer.Rewards, answer.CatalogMonsters, 0);
        if (Content == DungeonType.Infinity) User.instance.LastClearInfinity = stage;
        else if (Content == DungeonType.Weekly)
        {
            // An entry is used up only if the rule says so for the time the battle started and the
            // time now, so both moments matter for a battle that runs across a boundary.
            if (EntryRules.CostsEntry(Dungeon.instance.BattleStarted, Qel.Helpers.TimeHelper.GetUtcNow()))
                User.instance.ChangeEnterCountOfWeeklyDungeon();
        }
        else if (Content == DungeonType.BreakInTime) ClearEpisodeStage(stage);
        // True with no record or a clearance of 0, that is for a first clear. The check has to
        // come before CoResultDirection, which calls ClearDungeon for this stage.
        if (Dungeon.instance.GetDungeonRecord(stage) is not { Clearance: >= 1 })
            Notification.instance.CheckOpenTownContentsNotiOfDungeon(stage);
        yield return CoResultDirection(stars);
    }

    private static void ClearEpisodeStage(int stage)
    {
        var dungeon = Dungeon.instance;
        // Compared before the clear is stored: with 12 as the highest cleared stage, 13 is a first
        // time and 12 is not. After SetClearBreakInTime the question could no longer be asked.
        bool isFirstTime = dungeon.ClearBreakInTimeDungeonIndex < stage;
        dungeon.SetClearBreakInTime(dungeon.SelectBreakInTimeEpisodeIndex, stage, true);
        if (stage != LastStageOfEpisode || !dungeon.IsScenario) return;
        // Raised before the window opens, because CoResultDirection holds the victory back while
        // it is on. If the window can't be opened, the callback lowers it again; otherwise that
        // wait would have no end.
        Flag.On(eFlag.BreakInTimeResult);
        UIManager.OpenUI(eUIType.battle_BreakInTimeStoryResult, isFirstTime, static (UIBase? window) =>
        {
            if (window == null) Flag.Off(eFlag.BreakInTimeResult);
        });
    }

    /// <summary>Damage counts here, so the battle is complete whether the boss fell or not.</summary>
    private void OnHeroEnd()
    {
        var request = MakeGameEndReq(true);
        BattleObjectEventManager.instance!.GetHeroDungeonDamage(out int percentage, out _);
        (request.BossDamage, request.Status1) = (percentage / 100f, null);
        Report(request, answer => BattleHeroEnd(request, answer));
    }

    private void BattleHeroEnd(GameEndReq request, GameEndResp answer)
    {
        if (!answer.Result) OnGameEndRespFail(answer);
        if (!answer.Result || this == null) return;
        Battle.instance.SetRewards(answer.Rewards, answer.CatalogMonsters, 0);
        UIManager.OpenUI<uBattleResult_HeroDungeon>(eUIType.battle_Result_HeroDungeon, window =>
        {
            if (window != null) window.Init();
            // Every accepted battle brings rewards and a window, but only one in which a boss was
            // killed counts as a clear and saves the difficulty. This runs without a window too,
            // as does the clearing of the rewards, which waits until Init is through.
            if (request.BossKillCnt > 0)
            {
                Dungeon.instance.SaveHeroDungeonDiff();
                Dungeon.instance.ClearDungeon(Dungeon.instance.BattleDungeonIndex, request.Stars);
            }
            Battle.instance.ClearRewards();
        });
    }
}
