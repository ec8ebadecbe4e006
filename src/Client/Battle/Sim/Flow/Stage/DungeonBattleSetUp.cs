/*
 * Prepares a dungeon battle up to the point where the first monsters can be called. OnEnter starts
 * CoSetup for a new battle or CoResetup for a repeated one; the first preloads and starts the
 * managers, the second resets what is there. Both go through Finish, which places the party,
 * starts the level's scripts, opens the screens and posts the ready step.
 */
using System.Collections;
using BattleSystem.Events;

namespace BattleSystem.Actions.Game;

public class DungeonBattleSetUp : BattleSetUp
{
    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        Qel.Logics.PlayLog.DungeonStart(DungeonIndex);
        BeginAnew();
        // Only data that says isRestart takes the short way; null or anything else gets the full
        // set-up.
        Game.StartTask(data is BattleGameSetUp { isRestart: true } ? CoResetup() : CoSetup());
        return true;
    }

    protected virtual IEnumerator CoSetup()
    {
        BattlePreloader.InitPreload();
        yield return null;
        BattleScreens.ShowInGameUI(true);
        yield return null;
        QelDebug.Log($"DungeonBattleSetUp.CoSetup - LoadLevelEventData (BattleDungeonIndex: {DungeonIndex})");
        yield return LoadLevel();
        QelDebug.Log("DungeonBattleSetUp.CoSetup - GetLevelEventData");
        ResetPlayers();
        QelDebug.Log("DungeonBattleSetUp.CoSetup - Battle*Manager.StartUpAsync");
        // Neither this nor LoadParty is yielded, so monsters and party can load side by side until
        // WaitForUnits brings them together.
        Load(BattleMonsterManager.instance!.StartUpAsync);
        LoadParty(isRestart: false);
        yield return WaitForUnits();
        yield return BattleScreens.StartWeather(isRestart: false);
        yield return StartManagers();
        if (Qel.Logics.Dungeon.instance.IsScenario)
        {
            PreLoadScenarioSound();
            yield return null;
        }
        yield return Finish();
    }

    /// <summary>The same battle again: monsters, effects and sounds are still loaded.</summary>
    protected virtual IEnumerator CoResetup()
    {
        yield return null;
        if (BattleResultCameraController.instance != null) BattleResultCameraController.instance.Initialize();
        BattleScreens.Reset();
        BattleScreens.StartCamera();
        yield return null;
        LoadParty(isRestart: true);
        yield return BattleScreens.StartWeather(isRestart: true);
        yield return StartEventManagers(isRestart: true);
        yield return WaitForUnits();
        yield return LoadLevel();
        yield return Finish();
    }

    /// <summary>The voices of a story stage's cut-scenes, which go by two spellings. The story's last stage has six parts.</summary>
    public static void PreLoadScenarioSound()
    {
        // The last digit is the stage, with 0 read as 10, and the hundreds digit is the chapter.
        // 1203 gives chapter 2, stage 3; 1910 gives chapter 9, stage 10, the one with six parts.
        int stage = DungeonIndex % 10 == 0 ? 10 : DungeonIndex % 10, chapter = DungeonIndex % 1000 / 100;
        if (CantorHelper.instance == null) return;
        foreach (char part in (chapter, stage) == (9, 10) ? "abcdef" : "a")
        {
            // For chapter 2, stage 3, part a, this asks for chapter_02_03a and chapter_2_3a, both
            // in the folder chapter_2.
            foreach (string name in (string[])[$"0{chapter}_{stage:00}", $"{chapter}_{stage}"])
                CantorHelper.LoadSound(
                    $"chapter_{chapter}/chapter_{name}{part}",
                    SoundType.Timeline_Sound,
                    playAfterLoaded: false,
                    volume: 1,
                    pitch: null
                );
        }
    }

    private IEnumerator Finish()
    {
        yield return PlaceParty();
        BattleScreens.ReadyCutscenes();
        yield return StartScripts(DungeonTable.GetData(DungeonIndex).eDungeonType);
        // FillHud comes after this, when the screen that it fills has been opened.
        yield return Open(eUIType.battle_mainUI);
        yield return FillHud();
        // Opened and hidden at once, so the tooltip exists before it is first wanted.
        yield return Open(eUIType.battle_SkillTooltip);
        UIManager.HideUI(eUIType.battle_SkillTooltip);
        Game.Sequence_BattleGameReady();
    }
}
