using System.Collections;
using BattleSystem;
using BattleSystem.Actions.Game;
using BattleSystem.Servers;
using Qel.Logics;
using Rendering;

namespace Qel.View.Action;

/// <summary>A match of the grand arena. It holds the heroes of one round at a time.</summary>
public class BattleGameGrandArena : BattleViewAction
{
    public BattleGameGrandArena(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleGrandArenaView) => renderType = ZoneType.Game;

    public bool IsDoneResourceRound { get; private set; }

    private static QelResources qelResourceRound => QelResources.At($"ViewAction_{eMainViewType.BattleGrandArenaView}_Round");

    public override IEnumerator OnEnter(object? data)
    {
        yield return Load(CreateLevelBatch(), data, eUIType.battle_mainUI, eUIType.battle_SkillTooltip, eUIType.battle_PVPVersus);
        if (BattleScreens.Hud is var hud && hud != null) hud.OnHideTakeUI();
        if (BattleScreens.Versus is var versus && versus == null) yield break;
        versus.Init();
        versus.SetWinCount();
    }

    public override IEnumerator OnEntered(object? data)
    {
        InitBattle<GrandArenaBattleGame, PVPBattleServer>();
        BattleServer!.MasterServer = true;
        ((GrandArenaBattleGame)BattleGame!).View = this;
        ResetTouches();
        yield return WaitForStep(IDs.RoundMove);
        QelTime.instance!.SetMaximumDeltaTime();
    }

    public override void OnExit() => Arena.instance.SetBattleFlag(Arena.BattleStep.None);

    public override void OnDestroy()
    {
        Arena.CleanUp();
        Logics.Battle.CleanUp();
        if (QelTime.instance != null) QelTime.instance.ResetStageTime();
        base.OnDestroy();
    }

    public void LoadRoundResources(int round)
    {
        IsDoneResourceRound = false;
        ClearRoundResources();
        CoroutineSystem.Play(CoLoadRoundResources(round));
    }

    public void ClearRoundResources() => qelResourceRound.Unload();

    private IEnumerator CoLoadRoundResources(int round)
    {
        List<int> heroes = [], summons = [];
        Arena.instance.AddHeroListForLoad(true, round, heroes);
        Arena.instance.AddHeroListForLoad(false, round, heroes);
        var (batch, loads) = (qelResourceRound.CreateBatch(), QelAsync.Pop(1));
        foreach (int hero in heroes) AddCharacterAssetToBatch(batch, hero, summons);
        foreach (int unit in summons) AddCharacterAssetToBatch(batch, unit, null);
        batch.ExcuteAsync(loads[0]);
        while (!QelAsync.IsCompleteAll(loads)) yield return null;
        QelAsync.PushAll(loads);
        IsDoneResourceRound = true;
    }
}
