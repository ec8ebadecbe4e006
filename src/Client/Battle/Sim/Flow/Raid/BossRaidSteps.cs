/*
 * Holds what the raids against a single boss share, from loading to the halt at the end. Set-up
 * loads the units and has a subclass spawn the heroes and report readiness; the ready step makes
 * the boss; the start step shows the screen and the boss's health bar; the fight step gives the
 * player the pad; the result step freezes everybody. The ready and start coroutines end by asking
 * the game for the next step. Subclasses decide when a coroutine starts and what surrounds it,
 * while the counts in the shared battle info tell when units have come.
 */
using System.Collections;
using System.Numerics;
using BattleSystem.Tags.Actor;
using Host;
using Qel;
using Qel.Shared;
using QelNotify.Battle;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using GameTag = BattleSystem.Tags.Game.IDs;

namespace BattleSystem.Actions.Game;

// The steps of a fight of several parties against one boss: in the raid, the guild raid and the world raid.

public abstract class BossRaidSetUp : DungeonBattleSetUp
{
    private const float UnitsLoaded = 0.8f, AllLoaded = 0.9f;

    /// <returns>How many heroes were sent to their places.</returns>
    protected abstract int SpawnHeroes();

    protected abstract void ReportReady();

    /// <summary>
    /// The order matters: the level is there before units load, heroes are loaded before monsters,
    /// and the managers start before heroes are spawned. Scripts and the HUD come once the heroes
    /// stand, and readiness is reported last.
    /// </summary>
    protected override IEnumerator CoSetup()
    {
        BattleScreens.ShowInGameUI(true);
        BattlePreloader.InitPreload();
        yield return null;
        yield return LoadLevel();
        BattleScreens.StartCamera();
        Load(static done => BattleHeroManager.instance!.StartUpAsync(done, isRestart: false));
        yield return WaitForUnits();
        Load(BattleMonsterManager.instance!.StartUpAsync);
        yield return WaitForUnits();
        QelNotify.SceneLoading.Onprogress(UnitsLoaded);
        yield return StartManagers();
        int heroes = SpawnHeroes();
        // SpawnHeroes gives the number to wait for; if it sent nobody, the wait is over at once.
        yield return Game.WaitFor("The parties", () => Info.GetHeroSpwanCount() >= heroes);
        if (BattlePositionManager.instance != null) BattlePositionManager.instance.StartUp();
        BattleScreens.ReadyCutscenes();
        yield return StartScripts(Content);
        yield return FillHud();
        QelNotify.SceneLoading.Onprogress(AllLoaded);
        ReportReady();
    }
}

public abstract class BossRaidReady : BattleReady
{
    private const int BossSpawnId = 101;

    /// <summary>
    /// Only the start of the battle may follow, and force does not change that.
    /// </summary>
    public override bool OnTransaction(int id, bool force) => id == IDs.BattleStart;

    /// <summary>
    /// Enemies are cleared first because BattleReady waits for a count of exactly one, which a
    /// leftover enemy would spoil.
    /// </summary>
    public static void SpawnBoss(bool isLocal)
    {
        BattleGame.Instance!.BattleInfo.ClearEnemy();
        BattleMonsterManager.instance!.SpawnMonster(BossSpawnId, 0, (int)Component.MonsterKind.Monster_1, isLocal);
    }

    /// <param name="isLocal">Each member of a room makes the boss himself.</param>
    protected IEnumerator BattleReady(bool isLocal)
    {
        SpawnBoss(isLocal);
        yield return Game.WaitFor("The boss", () => Info.GetEnemySpwanCount() == 1);
        TellStep();
        yield return WaitOutPause();
        UIManager.OpenUI<uBattleMain>(eUIType.battle_mainUI, static hud =>
        {
            if (hud == null) return;
            hud.PlayAnimation(uBattleMain.eUIAnimationType.AllHide);
            hud.ShowWaitingImage(true);
        });
        PlayMusic();
        // This must be set before the fight, since the world raid counts as won as soon as the
        // number is below one.
        Info.groupEnemyCount = 1;
        Game.Sequence_BattleGameStart();
    }
}

public abstract class BossRaidStart : DungeonBattleStart
{
    private const int RaidBossBanner = 2;
    private const float BossScale = 1.8f, BossLeap = 0.25f;

    protected virtual void ShowPanel(uBattleMain hud) => ShowDamageGraph(hud);

    protected override IEnumerator ProcessStartBattle()
    {
        PackEffects();
        bool isOpen = false;
        UIManager.OpenUI(eUIType.battle_mainUI, _ => isOpen = true);
        TellStep();
        yield return null;
        // The callback sets isOpen whatever it is handed, so the wait ends even if no window came;
        // the HUD is therefore checked for null below, and the battle starts without it if need
        // be.
        yield return Game.WaitFor("The battle's screen", () => isOpen && !Info.BattlePause);
        var hud = BattleScreens.Hud;
        if (hud != null)
        {
            hud.PlayAnimation(uBattleMain.eUIAnimationType.AllShow);
            ShowPanel(hud);
            var monsters = Actors.Select(static actor => actor.Agent).OfType<BattleMonster>();
            if (monsters.FirstOrDefault(static monster => monster.MonsterRoleType == eMonsterRoleType.Boss) is { } boss)
                Introduce(boss, hud);
        }
        Game.Sequence_BattleGameGroupStart();
    }

    /// <summary>He towers over the parties. The numbers of his wounds start as low as before, or they would leave the screen.</summary>
    protected void EnlargeBoss()
    {
        foreach (var boss in Actors.Select(static actor => actor.Agent).OfType<BattleMonster>())
        {
            boss.ObjectScaler.SetSpawnScale(BossScale);
            // The spawn scale also stretches local positions, so the height is divided by it: a
            // tag at 3.6 is set to 2, and 2 times 1.8 gives 3.6 again.
            boss.ModelData[eModelBone.Dummy_NameTag_New].LocalPosition = new(0, boss.Height / BossScale, 0);
            foreach (var body in boss.ModelData.usedMeshRenderer_) body.Leap = BossLeap;
        }
    }

    private static void Introduce(BattleMonster boss, uBattleMain hud)
    {
        // In a guild raid the bar opens at the health the boss has left, so 30 of 120 shows as
        // 0.25; elsewhere it opens full. The cast keeps the fraction.
        hud.OnShowBossHPBar(
            GlobalVariable.BossSpawnProcess.hpBarFadeTime_,
            Content == DungeonType.Guild_Raid ? (float)boss.HP / boss.MaxHP : 1
        );
        hud.BossHPBar.IsInfinityView = true;
        hud.BossHPBar.SetHpValue(boss.HP, boss.MaxHP);
        (BossSpawn.TempInstance.bossType, BossSpawn.TempInstance.bossName) = (RaidBossBanner, boss.GetName().zorLevelString());
        BossSpawn.TempInstance.BroadCast();
    }
}

/// <summary>The fight, in which the player walks his party with the pad.</summary>
public abstract class BossRaidGroupStart() : GameAction(IDs.GroupStart)
{
    private const float intervalTime = 0.2f, CheckInterval = 0.1f, PadReach = 5;

    // Until the next move that the other members of a room are told of.
    private float leftTime;

    public override bool OnTransaction(int id, bool force) => true;

    /// <summary>
    /// Takes back what BeginFight has set up, so that the pad no longer moves anybody once the
    /// fight is over.
    /// </summary>
    public override void OnLeave()
    {
        RunStageTime(false);
        BattleScreens.ShowHPBars(false);
        SetPad(null, null);
    }

    /// <summary>
    /// Moves the party on each call but marks only some moves for sending, at least 0.2 seconds
    /// apart. The timer starts at zero, so the very first move is sent at once; after a release it
    /// starts at 0.2, so with frames of 0.06 seconds the fourth call sends.
    /// </summary>
    public void OnMoveDpad(Vector2 axes)
    {
        bool isSend = (leftTime -= QelTime.DeltaTime) <= 0;
        if (isSend) leftTime = intervalTime;
        if (CameraManager.instance is not { MainCamera: { } camera }) return;
        // The stick is read relative to the camera. Dropping the height and normalizing makes the
        // target lie 5 away on the ground, whether the stick is pushed slightly or fully.
        var offset = camera.Transform.Right * axes.X + camera.Transform.Forward * axes.Y;
        Level.OnDirectionMove((offset with { Y = 0 }).Normalized() * PadReach, isSend);
        uBattleGuide_Pad.OnMovePad();
    }

    public void OnStopDpad()
    {
        leftTime = intervalTime;
        Level.OnStopDirectionMove();
    }

    /// <summary>
    /// Kept apart from BeginFight because the world raid waits for the server between the two.
    /// </summary>
    protected void EnterFight()
    {
        Machine.Tag.On(GameTag.Battle);
        UpdateTime = CheckInterval;
        if (BattleScreens.Hud is var hud && hud != null) hud.ShowWaitingImage(false);
    }

    /// <summary>
    /// Wakes only the living, and connects the pad last of all but the health bars, so the party
    /// cannot be walked before it is in battle.
    /// </summary>
    protected void BeginFight()
    {
        foreach (var actor in Actors.Where(IsAlive))
        {
            actor.Sequence_BattleActorBattleEnter();
            actor.Agent.UpdateHPBar();
        }
        RunStageTime(true);
        if (uBattleGuide_Pad.CheckShowGuidePad()) UIManager.OpenUI(eUIType.battle_GuidePad);
        SetPad(OnMoveDpad, OnStopDpad);
        BattleScreens.ShowHPBars(true);
    }

    /// <summary>
    /// Replaces both handlers at once; nulls disconnect the pad.
    /// </summary>
    private static void SetPad(Action<Vector2>? moved, Action? released)
    {
        var touches = QelTouchComponent.instance;
        if (touches != null) (touches.onMoveDpad, touches.onStopDpad) = (moved, released);
    }
}

public abstract class BossRaidResult : DungeonBattleResult
{
    /// <summary>
    /// Ends the fight for every kind of raid before the outcome is shown. The units are walked as a
    /// copy, because the events that Halt sends may change the collection.
    /// </summary>
    protected void StopFight()
    {
        Game.SkillSystem.OnRoundEnd();
        RunStageTime(false);
        BattleMonsterManager.instance!.StopDelaySpawnMonsters();
        UIManager.CloseUI(eUIType.common_Chat);
        UIManager.CloseUI(eUIType.battle_GuidePad);
        QelTouchComponent.ShowDpad(false);
        Flag.On(eFlag.battle_end);
        BattleScreens.EndFight();
        foreach (var actor in Actors.ToArray()) Halt(actor);
    }

    /// <summary>
    /// Allies only stop recovering and running conditions, and can still be given a win or loss
    /// event later; the others are sent to idle.
    /// </summary>
    public static void Halt(BattleActor actor)
    {
        actor.Machine.StopUpdateCondition = true;
        if (actor.IsTeam(BattleActor.Team.Ally)) actor.Machine.Tag.Off(ActorTag.EnableHPRecovery);
        else actor.Sequence_DoAction(Actor.IDs.Idle);
    }
}
