using System.Collections;
using BattleSystem.Component;
using Host;
using Qel.Shared;
using GameTag = BattleSystem.Tags.Game.IDs;

namespace BattleSystem.Actions.Game;

/// <summary>
/// A fight against the monsters of a round. They come in waves and each wave in steps: the next when the last is beaten,
/// or when its time has come.
/// </summary>
public abstract class WaveGroup : GroupStart
{
    protected const float Interval = 0.2f;
    private const float WaveArrivalTime = 0.5f, BannerTime = 2;

    protected RoundTrigger? roundTrigger;
    protected RoundTrigger.WaveInfo? currentWaveInfo;

    /// <summary>How many enemies are left when the wave, or the step, is beaten.</summary>
    protected int waveCheckCount, stepCheckCount;
    private float leftWaveDelayTime, leftStepDelayTime;
    private int currentWave = 1, currentStep = 1, maxWave = 1, maxStep = 1;

    /// <summary>Somebody is being revived, or a scene wants the fight as it is.</summary>
    protected bool IsHeld => Machine.Tag.IsOn(GameTag.StopGroupFlow) || Machine.Tag.IsOn(GameTag.WaitForRevival);

    public override bool OnTransaction(int id, bool force) => true;

    public override void OnLeave()
    {
        roundTrigger = null;
        BattleScreens.ShowHPBars(false);
    }

    protected void BeginFight(float interval)
    {
        RunStageTime(true);
        UpdateTime = interval;
        // A fight that goes on after a revival has never given the flag back.
        if (!Machine.Tag.IsOn(GameTag.Battle)) Machine.Tag.On(GameTag.Battle);
        Info.deadMonsterInFrame.Clear();
        roundTrigger = Level.GetRoundTrigger(Info.roundIdx);
    }

    protected void SendIntoBattle(Func<BattleActor, bool> who)
    {
        foreach (var actor in Actors.Where(IsAlive).Where(who))
        {
            actor.Sequence_BattleActorBattleEnter();
            actor.Agent.UpdateHPBar();
        }
    }

    /// <summary>The first step of the first wave stands there already.</summary>
    protected void BeginWaves()
    {
        maxWave = roundTrigger!.GetWaveCount();
        Info.Record_Start(Content == DungeonType.Maze ? Qel.Logics.Maze.instance.SpawnMonsterCount : roundTrigger.GetSpawnCountAll());
        waveCheckCount = Info.groupEnemyCount;
        BeginWave(1);
    }

    public void CheckSpawnMonster(BattleInfo battleInfo)
    {
        float passed = UpdateTime > 0 ? UpdateTime * QelTime.TimeScale : QelTime.DeltaTime;
        if (CheckWave(battleInfo, passed))
        {
            BeginWave(currentWave + 1);
            QelDebug.Log($"waveDelayTime     {leftWaveDelayTime}");
            SpawnMonster(battleInfo.roundIdx, isNextWave: true);
        }
        else if (CheckStep(battleInfo, passed))
        {
            BeginStep(currentStep + 1);
            SpawnMonster(battleInfo.roundIdx, isNextWave: false);
        }
    }

    public bool CheckWave(BattleInfo battleInfo, float deltaTime)
    {
        if (currentWave >= maxWave) return false;
        if (battleInfo.groupEnemyCount == waveCheckCount) return true;
        if (!(RunsOut(ref leftWaveDelayTime, deltaTime) || IsNextWaveCalled(battleInfo))) return false;
        OnEarlyWave(battleInfo);
        return true;
    }

    public bool CheckStep(BattleInfo battleInfo, float deltaTime) =>
        currentStep < maxStep && (battleInfo.groupEnemyCount == stepCheckCount || RunsOut(ref leftStepDelayTime, deltaTime));

    public void SpawnMonster(int roundIndex, bool isNextWave)
    {
        if (isNextWave) Game.StartTask(WaveSpwanMonster(roundIndex));
        else Spawn(Level.GetRoundTrigger(roundIndex)!.GetSpawnList(currentWave, currentStep)!, currentStep);
    }

    public IEnumerator WaveSpwanMonster(int roundIndex)
    {
        // They are counted already, so these must come even if the next are called meanwhile.
        var (round, wave, step) = (Level.GetRoundTrigger(roundIndex)!, currentWave, currentStep);
        if (round.CheckShowWaveUI(wave)) Game.StartTask(ShowWaveUI(0));
        yield return Qel.Util.WaitForSeconds(WaveArrivalTime);
        Spawn(round.GetSpawnList(wave, step)!, step);
    }

    public static IEnumerator ShowWaveUI(float waitTime)
    {
        if (waitTime > 0) yield return new WaitSeconds(waitTime);
        bool shown = false;
        UIManager.OpenUI(eUIType.battle_WaveStart, _ => shown = true);
        while (!shown) yield return null;
        yield return new WaitSeconds(BannerTime);
        UIManager.CloseUI(eUIType.battle_WaveStart);
    }

    /// <summary>Something other than time brings the next wave before this one is beaten.</summary>
    protected virtual bool IsNextWaveCalled(BattleInfo battleInfo) => false;

    /// <summary>The steps that the wave hadn't reached never come, so only those who stand are left of it.</summary>
    private void OnEarlyWave(BattleInfo battleInfo)
    {
        for (int step = currentStep + 1; step <= maxStep; step++)
            battleInfo.groupEnemyCount -= roundTrigger!.GetSpawnCount(currentWave, step);
    }

    private void BeginWave(int wave)
    {
        currentWave = wave;
        currentWaveInfo = roundTrigger!.WaveInfos.ElementAtOrDefault(wave - 1);
        leftWaveDelayTime = currentWaveInfo?.WaveSpawnDelayTime_ ?? 0;
        maxStep = roundTrigger.GetStepCount(wave);
        stepCheckCount = waveCheckCount;
        waveCheckCount -= roundTrigger.GetSpawnCount(wave);
        BeginStep(1);
    }

    private void BeginStep(int step)
    {
        currentStep = step;
        leftStepDelayTime = roundTrigger!.SpawnDelayTime;
        stepCheckCount -= roundTrigger.GetSpawnCount(currentWave, step);
    }

    private static bool RunsOut(ref float left, float passed) => left > 0 && (left -= passed) <= 0;
}
