/*
 * Adapts the shared boss steps to a raid played in a room. Set-up turns on the multiplayer flag
 * and at its end tells the battle server that this member is ready, instead of asking for the next
 * step itself. Each member then makes the boss locally, the boss is enlarged before the screen is
 * unveiled, and the fight begins as soon as its step is entered.
 */
using System.Collections;
using BattleSystem.Servers;
using Qel;
using Qel.Logics;
using Qel.Shared;

namespace BattleSystem.Actions.Game;

// A raid in a room, up to its fight.

public class RaidBattleSetUp : BossRaidSetUp
{
    protected override int SpawnHeroes() => BattleHeroManager.instance!.SpawnHeroesToRaidTrigger();

    protected override IEnumerator CoSetup()
    {
        // This is no iterator, so the flag is on as soon as the method is called, before any
        // loading starts.
        Qel.Flags.MultiplayGame.Instance.On();
        return base.CoSetup();
    }

    protected override void ReportReady()
    {
        QelDebug.Log("[[RaidBattleSetUp]] Start Spawn Raid Boss!!!");
        ((MultiplayBattleServer)GameServer.Instance!).MultiplayGameReady();
    }
}

public class RaidBattleReady : BossRaidReady
{
    private CoroutineSystem.Runner? runner;

    public override bool OnEnter(object? data)
    {
        QelDebug.Log("[레이드 테스트] RaidBattleReady OnEnter");
        // A second entry is refused while the first is still preparing, or the boss would be
        // spawned twice. Prepare clears the field when it is done.
        if (runner != null)
        {
            QelDebug.Log("**false [레이드 테스트] RaidBattleReady runner != null");
            return false;
        }
        runner = CoroutineSystem.Play(Game, Prepare());
        return true;
    }

    public override void OnLeave() => QelDebug.Log("[레이드 테스트] RaidBattleReady OnLeave");

    private IEnumerator Prepare()
    {
        yield return BattleReady(isLocal: true);
        QelDebug.Log("[[RaidBattleReady]] Batle Ready Enemy Spawn Done");
        runner = null;
    }
}

public class RaidBattleStart : BossRaidStart
{
    protected override IEnumerator ProcessStartBattle()
    {
        EnlargeBoss();
        yield return BattleScreens.Unveil();
        // The loading screen has left the picture black.
        Rendering.RenderManager.ScreenFilterOff();
        yield return base.ProcessStartBattle();
    }

    protected override void ShowPanel(uBattleMain hud)
    {
        base.ShowPanel(hud);
        if (Content != DungeonType.Guild_Raid) return;
        hud.BattleWorldRaid.InitGuildRaid();
        // RaidBattleResult takes this binding back when it is entered.
        GuildRaid.instance.BindGuildRaidEvent();
    }
}

public class RaidGroupStart : BossRaidGroupStart
{
    public override bool OnEnter(object? data)
    {
        EnterFight();
        BeginFight();
        return true;
    }
}
