/*
 * Opens and closes a scenario battle around the fight itself. ScenarioBattleReady spawns the first
 * enemies and waits for them, then posts the start; ScenarioBattleStart presents the party and
 * sends it walking, or in a raid opens the screen, announces the boss and goes straight to the
 * fight. ScenarioBattleResult shuts the battle down and posts nothing further. The waiting is done
 * in tasks, so OnEnter returns at once and the task posts the next step at its end.
 */
using System.Collections;
using Qel;
using QelNotify.Battle;
using Rendering;

namespace BattleSystem.Actions.Game;

/// <summary>Brings the first monsters, or the boss of a level without rounds.</summary>
public class ScenarioBattleReady : BattleReady
{
    private const int RaidBossGuid = 101;

    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        Game.StartTask(GetReady());
        return true;
    }

    private IEnumerator GetReady()
    {
        int spawnCount = SpawnFirstStep();
        if (Level.GetRoundTrigger(Info.roundIdx) == null)
        {
            // Without a round trigger the boss is the only enemy, so the count to wait for becomes
            // 1 whatever SpawnFirstStep returned.
            BattleMonsterManager.instance!.SpawnMonster(RaidBossGuid, 0, (int)Component.MonsterKind.Monster_1, false);
            spawnCount = 1;
        }
        // The wait asks for equality, so spawnCount has to be exactly the number of enemies
        // standing.
        yield return Game.WaitFor("The first monsters", () => Info.GetEnemySpwanCount() == spawnCount);
        TellStep();
        yield return WaitOutPause();
        yield return Game.WaitFor("The battle's effects", static () => Dispatcher.BattleLoading.IsEmpty);
        PlayMusic();
        // A stage records again in BeginWaves with the count of the whole round. The raid's fight
        // skips BeginWaves, so there this count is the one that was given.
        Info.Record_Start(spawnCount);
        Game.Sequence_BattleGameStart();
    }
}

/// <summary>In a story the party sets off; against a raid's boss it fights at once.</summary>
public class ScenarioBattleStart : BattleStart
{
    private const int RaidBossBanner = 2;

    public override bool OnTransaction(int id, bool force) => true;

    public override bool OnEnter(object? data)
    {
        // Both paths differ in their end too: the stage posts the round's walk, the raid the
        // fight.
        Game.StartTask(Level.GetRaidTrigger() != null ? StartRaid() : StartStage());
        OcclusionObjectAgent.ClearAll();
        return true;
    }

    private IEnumerator StartStage()
    {
        foreach (var actor in Actors) RenderManager.ApplyFillLight(actor.Agent.ModelData);
        yield return Present(BattleHeroManager.instance!.GetFirstPartyPositionHero(), withDamageGraph: false);
        Game.Sequence_BattleGameRoundMove();
    }

    private IEnumerator StartRaid()
    {
        PackEffects();
        // Set by the callback of OpenUI. The hud is fetched only after the wait for it, when the
        // screen has been reported open.
        bool open = false;
        UIManager.OpenUI(eUIType.battle_mainUI, _ => open = true);
        TellStep();
        yield return null;
        yield return Game.WaitFor("The battle's screen", () => open);
        yield return WaitOutPause();
        var hud = BattleScreens.Hud;
        if (hud != null)
        {
            hud.PlayAnimation(uBattleMain.eUIAnimationType.AllShow);
            hud.OnShowBossHPBar(GlobalVariable.BossSpawnProcess.hpBarFadeTime_, 1);
            hud.BossHPBar.IsInfinityView = true;
            ShowDamageGraph(hud);
        }
        foreach (var actor in Actors)
        {
            if (actor.Agent is not BattleMonster { MonsterRoleType: eMonsterRoleType.Boss } boss) continue;
            // TempInstance is one shared message, so its fields are filled anew for each boss
            // before it is broadcast.
            BossSpawn.TempInstance.bossType = RaidBossBanner;
            BossSpawn.TempInstance.bossName = StringTable.GetData(eZorStringType.Level, boss.GetName());
            BossSpawn.TempInstance.BroadCast();
        }
        Game.Sequence_BattleGameGroupStart();
    }
}

/// <summary>Ends the fight and leaves all that follows to the scripted scenes.</summary>
public class ScenarioBattleResult : Result
{
    public override bool OnEnter(object? data)
    {
        Game.SkillSystem.OnRoundEnd();
        RunStageTime(false);
        // Monsters whose spawn is still delayed would otherwise turn up after the battle has
        // ended.
        BattleMonsterManager.instance!.StopDelaySpawnMonsters();
        Flag.On(eFlag.battle_end);
        UIManager.HideUI(eUIType.battle_mainUI);
        BattleScreens.EndFight();
        BattleHeroManager.instance!.OnBattleEnd(false);
        BattleMonsterManager.instance.OnBattleEnd(false);
        TellStep();
        return true;
    }
}
