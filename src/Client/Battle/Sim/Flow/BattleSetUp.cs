/*
 * Holds the building blocks that each kind of battle strings together in its own set-up: clearing
 * state, loading the level and managers, placing the party, opening windows and filling the battle
 * screen. Loading is counted instead of awaited piece by piece. Load starts a task and raises
 * loadCount, the manager's callback raises completeAccum, and WaitForUnits holds until both agree.
 * Pieces that return an enumerator do nothing until a coroutine runs them, so a caller has to
 * yield them in the order it needs.
 */
using System.Collections;
using Qel;
using Qel.GameTrigger;
using Qel.Helpers;
using Qel.Shared;

namespace BattleSystem.Actions.Game;

/// <summary>Loads a battle. These are the pieces from which each kind puts its own order together.</summary>
public class BattleSetUp() : GameAction(IDs.BattleSetUp)
{
    /// <summary>
    /// Loads started and loads reported done. They also agree before the first Load, so a wait made
    /// too early passes at once.
    /// </summary>
    private int loadCount, completeAccum;

    /// <summary>
    /// Belongs before the first Load. Called after two loads have started, it would set both counts
    /// to zero, and the wait would pass while the managers are still loading.
    /// </summary>
    protected void BeginAnew()
    {
        loadCount = completeAccum = 0;
        BattleHelper.InitBattleSpeed();
        Flag.Reset(eFlag.battle_complete);
        Flag.Reset(eFlag.battle_end);
    }

    protected IEnumerator LoadLevel()
    {
        // The enumerator ends in the same way after a failure, so the caller gets no result to
        // test.
        if (!Level.LoadLevelEventData(DungeonIndex)) Game.Abandon(StageBattleGame.NotLoadedText);
        yield break;
    }

    protected static void ResetPlayers()
    {
        Level.ClearPlayerData();
        Level.AddMyInfo();
    }

    /// <summary>Starts a manager's loading beside the others'; <see cref="WaitForUnits"/> waits for them all.</summary>
    protected void Load(Func<Action, IEnumerator> startUp)
    {
        // Raised before the task starts, so completeAccum can't run ahead even if a manager calls
        // back at once. The wait tests for equality, so each manager must call back exactly once.
        loadCount++;
        Game.StartTask(startUp(() => completeAccum++));
    }

    protected void LoadParty(bool isRestart)
    {
        Load(done => BattleHeroManager.instance!.StartUpAsync(done, isRestart));
        Load(done => BattleSpiritManager.instance!.StartUpAsync(done, isRestart));
    }

    protected IEnumerator WaitForUnits() => Game.WaitFor("The units' models", () => completeAccum == loadCount);

    /// <summary>What the first battle of a scene needs once its units are there; one piece in each frame.</summary>
    protected static IEnumerator StartManagers()
    {
        yield return StartSkillShows();
        yield return StartEventManagers(isRestart: false);
    }

    internal static IEnumerator StartSkillShows()
    {
        SkillActionDirector.instance!.StartUp();
        yield return null;
        BattlePreloader.PreloadStart();
        yield return null;
        if (BattleSkillDescManager.instance != null) BattleSkillDescManager.instance.StartUp();
        yield return null;
    }

    protected static IEnumerator StartEventManagers(bool isRestart)
    {
        BattleObjectEventManager.instance!.StartUp();
        yield return null;
        SkillEventManager.instance!.StartUp(isRestart);
        yield return null;
    }

    protected IEnumerator PlaceParty()
    {
        BattleSpiritManager.instance!.SpawnSpiritsToStartPosition();
        int total = BattleHeroManager.instance!.SpawnHeroesToStartPosition();
        // The spawn call returns the number of heroes to expect. Only heroes are waited for, not
        // spirits.
        yield return Game.WaitFor("The party", () => Info.GetHeroSpwanCount() == total);
        if (BattlePositionManager.instance != null) BattlePositionManager.instance.StartUp();
    }

    /// <summary>Lets a lesson go first, if one is due, then starts the level's scripted scenes.</summary>
    protected static IEnumerator StartScripts(DungeonType kind)
    {
        bool taught = false;
        // The callback may come before the loop is reached; then taught is already true and no
        // frame is spent waiting.
        if (Qel.Logics.Tutorial.instance.CheckTutorial(() => taught = true))
            while (!taught) yield return null;
        foreach (string name in Level.GetLevelEventData()!.GameTriggerName)
        {
            var triggers = GameTriggerManager.Instance;
            // Empty names are passed over. The others are loaded and started in list order, each
            // one started before the next is loaded.
            if (string.IsNullOrEmpty(name)) continue;
            yield return triggers.LoadGameTrigger(name, kind);
            triggers.StartGameTrigger(name);
        }
    }

    protected IEnumerator Open(eUIType window)
    {
        bool done = false;
        UIManager.OpenUI(window, _ => done = true);
        yield return Game.WaitFor(window.ToString(), () => done);
    }

    /// <summary>Shows the party on the battle's screen, which must be open.</summary>
    protected IEnumerator FillHud()
    {
        var hud = BattleScreens.Hud;
        if (hud != null)
        {
            hud.SetHeroesInfo();
            hud.SetSpiritInfo();
            hud.SetStageProgress();
        }
        else
        {
            QelDebug.LogError("[QEL] : DungeonBattleSetUp : CoSetup : Not found battle main ui");
            Game.Abandon(StageBattleGame.NotLoadedText);
        }
        yield break;
    }
}
