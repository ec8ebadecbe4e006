/*
 * Adapts the shared boss steps to the world raid, where the game itself asks for the next step
 * after set-up and the boss is not made locally. The fight step enters battle at once but wakes
 * the units only when the server has confirmed the start. From then on its update watches the
 * counts of enemies and heroes and asks for the result.
 */
using System.Collections;
using BattleSystem.Events;
using Qel;

namespace BattleSystem.Actions.Game;

public class WorldRaidBattleSetUp : BossRaidSetUp
{
    protected override int SpawnHeroes() => BattleHeroManager.instance!.SpawnHeroesToWorldRaidTrigger();
    protected override void ReportReady() => Game.Sequence_BattleGameReady();
}

public class WorldRaidBattleReady : BossRaidReady
{
    public override bool OnEnter(object? data)
    {
        Game.StartTask(BattleReady(isLocal: false));
        return true;
    }
}

public class WorldRaidBattleStart : BossRaidStart
{
    protected override IEnumerator ProcessStartBattle()
    {
        // Fifteen heroes would bury the boss under their effects.
        GlintManager.SetEffectCountMode(true, GlintManager.eEffectCountMode.Count_Half);
        EnlargeBoss();
        yield return BattleScreens.Unveil();
        yield return base.ProcessStartBattle();
    }
}

/// <summary>The fight begins once the server has counted the entry, and lasts until the boss or the last hero has fallen.</summary>
public class WorldRaidGroupStart : BossRaidGroupStart
{
    public override bool OnEnter(object? data)
    {
        Game.StartTask(ProcessGroupStart());
        return true;
    }

    /// <summary>
    /// The boss is checked first, so if he and the last hero fall together it is a win.
    /// </summary>
    public override void OnUpdate(float deltaTime)
    {
        if (Info.groupEnemyCount < 1) Game.Sequence_BattleGameResult(true, LoseReason.None);
        else if (Info.GetHeroSpwanCount() < 1) Game.Sequence_BattleGameResult(false, LoseReason.None);
    }

    private IEnumerator ProcessGroupStart()
    {
        EnterFight();
        // A test scene has no entry to report, so it starts at once; otherwise only a positive
        // answer ends the wait.
        bool isNotifiedBattleStart = BattleTestScene.instance != null;
        if (!isNotifiedBattleStart)
            ClientCoroutine.Start(task => ProtocolLobby.RequestWorldRaidStartComplete(task, counted => isNotifiedBattleStart = counted));
        while (!isNotifiedBattleStart) yield return null;
        // The step may have been left during the wait, and the pad and stage time must not start
        // then.
        if (Machine.Current == this) BeginFight();
    }
}

public class WorldRaidBattleResult : BossRaidResult
{
    public override bool OnEnter(object? data)
    {
        StopFight();
        BattleSceneCloser.instance!.WorldRaidBattleClose(((BattleGameResult)data!).eLoseReason_);
        return true;
    }
}
