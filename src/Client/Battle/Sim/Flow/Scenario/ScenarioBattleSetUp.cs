/*
 * Prepares an introductory battle by one of two coroutines, chosen by the restart flag in the
 * data, and both end by asking for the ready step. The first run loads everything; a restart
 * resets the screens, loads the party again and starts neither the monster manager nor the full
 * set of managers. Leaving the step may start a download in the background.
 */
using System.Collections;
using BattleSystem.Events;
using Qel;
using Qel.Patch;
using Qel.Shared;

namespace BattleSystem.Actions.Game;

/// <summary>Sets up an introductory battle, whose scripted scenes come before the units, since they choose the party.</summary>
public class ScenarioBattleSetUp : BattleSetUp
{
    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        Qel.Logics.PlayLog.DungeonStart(DungeonIndex);
        BeginAnew();
        Game.StartTask(data is BattleGameSetUp { isRestart: true } ? CoResetup() : CoSetup());
        return true;
    }

    // The rest of the game is fetched while the player watches.
    public override void OnLeave()
    {
        if (NeedDynamicBundlePatch()) CoroutineSystem.Play(PatchSystem.CoBundlePatch(eBundleGroup.StepThree));
    }

    /// <summary>
    /// True only in an introductory battle, with dynamic patching set and no download running;
    /// without a patch system it is false.
    /// </summary>
    public static bool NeedDynamicBundlePatch() => Content is DungeonType.Intro or DungeonType.Intro_Raid
        && PatchSystem.Instance is { setting.IsDynamicBundlePatch: true } patches && !patches.IsBundleDownloading();

    private IEnumerator CoSetup()
    {
        BattlePreloader.InitPreload();
        yield return null;
        BattleScreens.StartCamera();
        BattleScreens.ShowInGameUI(true);
        yield return LoadLevel();
        yield return StartScripts(DungeonType.Intro);
        // The scripts have just chosen the party, so players are reset and loaded only now.
        ResetPlayers();
        Load(BattleMonsterManager.instance!.StartUpAsync);
        LoadParty(isRestart: false);
        yield return WaitForUnits();
        yield return StartManagers();
        yield return PlaceParty();
        BattleScreens.ReadyCutscenes();
        yield return FillHud();
        Game.Sequence_BattleGameReady();
    }

    /// <summary>
    /// Here the scripts start after the party is placed, as the choice was made on the first run.
    /// </summary>
    private IEnumerator CoResetup()
    {
        yield return null;
        BattleScreens.Reset();
        yield return null;
        LoadParty(isRestart: true);
        yield return BattleScreens.StartWeather(isRestart: true);
        BattleScreens.StartCamera();
        yield return null;
        yield return StartEventManagers(isRestart: true);
        // The party has been loading since before the weather, and must be complete before it is
        // placed.
        yield return WaitForUnits();
        yield return LoadLevel();
        yield return PlaceParty();
        yield return StartScripts(DungeonType.Intro);
        // The restart has taken all windows away.
        yield return Open(eUIType.battle_mainUI);
        yield return FillHud();
        Game.Sequence_BattleGameReady();
    }
}
