/*
 * Prepares the match once and then builds the field anew for each round. GrandArenaBattleSetUp
 * loads the level and the screens, and GrandArenaBattleStart leads into GrandArenaNextRoundSetup,
 * which also serves the first round. That state runs as one coroutine behind the matching board:
 * it releases the old units, sets the round's number, loads and places the new decks, refreshes
 * the screens and asks for the round's move. Its steps depend on their order, since loading reads
 * the number from Info.roundIdx.
 */
using System.Collections;
using Host;
using Pool;
using Qel.Logics;

namespace BattleSystem.Actions.Game;

// A match of the grand arena until the decks of a round stand on the field.

public class GrandArenaBattleSetUp : DungeonBattleSetUp
{
    protected override IEnumerator CoSetup()
    {
        yield return LoadLevel();
        BattleScreens.StartCamera();
        yield return null;
        BattleScreens.ShowInGameUI(true);
        // Once for the whole match, whose statistics it keeps.
        BattleObjectEventManager.instance!.StartUp();
        yield return null;
        BattleScreens.ReadyCutscenes();
        // The battle may be declared ready only once its main screen exists; AllowPause below does
        // nothing without it.
        yield return Game.WaitFor("The battle's screen", static () => BattleScreens.Hud != null);
        Game.Sequence_BattleGameReady();
        BattleScreens.AllowPause(false);
    }
}

public class GrandArenaBattleReady : PVPBattleReady;

public class GrandArenaBattleStart : BattleStart
{
    public override bool OnTransaction(int id, bool force) => id == IDs.NextRoundSetUp;

    public override bool OnEnter(object? data)
    {
        if (BattleScreens.Versus is var versus && versus != null) ShowRepeatPanel(versus);
        // Even the first round goes through the next round's set-up, which is handed over here as
        // the step to take after the look at the round.
        PVPBattleStart.LookAtRound(Info.roundIdx, Game.Sequence_BattleGameNextRoundSetUp);
        return true;
    }
}

/// <summary>Behind the board with both teams, the units of the last round make way for those of the next.</summary>
public class GrandArenaNextRoundSetup : NextRoundSetUp
{
    private const float BoardTime = 2, LastLook = 1;

    private static Arena Arena => Arena.instance;

    public override bool OnTransaction(int id, bool force) => id == IDs.RoundMove;

    public override bool OnEnter(object? data)
    {
        foreach (var actor in Actors.Where(IsFighting).ToArray()) actor.Sequence_BattleActorBattleLeave();
        // The next round is the first without a winner: with only entry 0 decided this gives 1,
        // and with none decided 0. With all decided it would be -1, so this state may be entered
        // only while a round remains.
        Game.StartTask(SetUpNextRound(Arena.PlayersWinList.IndexOf(Arena.Team.None)));
        Game.SkillSystem.OnRoundEnd();
        return true;
    }

    private IEnumerator SetUpNextRound(int nextRound)
    {
        SetMatchingUI(nextRound, isOpen: true);
        yield return new WaitSeconds(BoardTime);
        UIManager.HideUI(eUIType.battle_PVPVersus);
        yield return ReleaseUnits();
        // Set between release and loading: LoadUnits picks the models by Info.roundIdx, and the
        // look at the round below uses it too.
        Info.roundIdx = nextRound;
        Arena.SetUpRound(nextRound);
        yield return LoadUnits();
        yield return PlaceUnits();
        BattleScreens.ReadyCutscenes();
        SetHud();
        SetVersusUI();
        yield return new WaitSeconds(LastLook);
        SetMatchingUI(nextRound, isOpen: false);
        PVPBattleStart.LookAtRound(Info.roundIdx, Game.Sequence_BattleGameRoundMove);
    }

    private static void SetMatchingUI(int nextRound, bool isOpen)
    {
        if (!isOpen) UIManager.CloseUI(eUIType.lobby_ArenaMatching);
        else UIManager.OpenUI<uArena_lobby_Matching>(eUIType.lobby_ArenaMatching, board =>
        {
            // False for the first round, true for the later ones.
            if (board != null) board.Init(nextRound > 0, null);
        });
    }

    private IEnumerator ReleaseUnits()
    {
        // Units are put to sleep a frame before their managers release them, so they no longer act
        // while the field is taken down.
        foreach (var actor in Actors.Where(IsAlive)) SetAwake(actor, false);
        yield return null;
        BattleScreens.EndFight();
        BattleScreens.Reset();
        BattlePreloader.InitPreload();
        yield return null;
        Game.BattleActorAgent.Reset();
        Info.ClearStages();
        BattleHeroManager.instance!.Release();
        BattleSpiritManager.instance!.SpritSkillUseCancle();
        BattleSpiritManager.instance.Release();
        BattlePVPHeroManager.instance!.Release();
        // Clears only the events; StartUp belongs to the match's own set-up, so that the
        // statistics run on across rounds.
        BattleObjectEventManager.instance!.ClearEvents();
        PoolAgent.Clear(PoolItem.Type.Effect);
        PoolAgent.Clear(PoolItem.Type.Projectile);
        yield return null;
    }

    private IEnumerator LoadUnits()
    {
        var view = ((GrandArenaBattleGame)Game).View;
        view.LoadRoundResources(Info.roundIdx);
        yield return Game.WaitFor("The round's models", () => view.IsDoneResourceRound);
        // Counts the loaders still running. The three tasks run side by side and each takes one
        // off when done, in whatever order, so the number must match the tasks started below.
        int loading = 3;
        Game.StartTask(BattleHeroManager.instance!.StartUpAsync(() => loading--, isRestart: false));
        Game.StartTask(BattleSpiritManager.instance!.StartUpAsync(() => loading--, isRestart: true));
        Game.StartTask(BattlePVPHeroManager.instance!.StartUpAsync(() => loading--));
        yield return Game.WaitFor("The round's units", () => loading == 0);
        yield return BattleSetUp.StartSkillShows();
        SkillEventManager.instance!.StartUp(false);
        yield return null;
    }

    private IEnumerator PlaceUnits()
    {
        BattleSpiritManager.instance!.SpawnSpiritsToStartPosition();
        int heroes = BattleHeroManager.instance!.SpawnHeroesToStartPosition(),
            opponents = BattlePVPHeroManager.instance!.SpawnHeroesToStartPosition();
        // The spawn calls return how many units to expect; the round goes on only when both sides'
        // counts equal those numbers, so an empty deck expects 0 and holds nothing up.
        yield return Game.WaitFor("Both decks", () => Info.GetHeroSpwanCount() == heroes && Info.GetEnemySpwanCount() == opponents);
    }

    private static void SetHud()
    {
        if (BattleScreens.Hud is var hud && hud == null) return;
        UIManager.ShowUI(eUIType.battle_mainUI);
        BattleScreens.AllowPause(false);
        hud.SetStageName();
        hud.SetHeroesInfo();
        hud.SetSpiritInfo();
        hud.SetStageProgress();
    }

    private static void SetVersusUI()
    {
        if (BattleScreens.Versus is var versus && versus == null) return;
        // Brings back the panel that was hidden before the old units were released, then fills it
        // with the score and the opponent of the new round.
        UIManager.ShowUI(eUIType.battle_PVPVersus);
        versus.Init();
        versus.SetWinCount();
        PVPBattleStart.Introduce(versus, Arena.GetEnemyPlayer()!.Id, Arena.GetEnemyPlayer()!.NickName);
    }
}
