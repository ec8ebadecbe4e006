using System.Collections;
using BattleSystem;
using BattleSystem.Actions.Game;
using BattleSystem.Servers;
using Rendering;

namespace Qel.View.Action;

/// <summary>A duel against a stored party: in occupation, with a friend or in the maze.</summary>
public class BattleGamePvP : BattleViewAction
{
    public BattleGamePvP(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattlePvPView) => renderType = ZoneType.Game;

    public override IEnumerator OnEnter(object? data)
    {
        Logics.Battle.CleanUp();
        var batch = CreateLevelBatch();
        List<int> heroes = [], summons = [];
        Logics.Party.instance.AddHeroListForLoad(Logics.Dungeon.instance.GetDungeonPartyIndex(), heroes);
        Logics.OccupyPvP.instance.AddHeroListForLoad(heroes);
        foreach (int hero in heroes) AddCharacterAssetToBatch(batch, hero, summons);
        foreach (int unit in summons) AddCharacterAssetToBatch(batch, unit, null);
        yield return Load(batch, data, eUIType.battle_mainUI, eUIType.battle_SkillTooltip, eUIType.battle_PVPVersus);
        if (BattleScreens.Hud is var hud && hud != null) hud.OnHideTakeUI();
        if (BattleScreens.Versus is var versus && versus != null) versus.Init();
    }

    public override IEnumerator OnEntered(object? data)
    {
        InitBattle<PVPBattleGame, PVPBattleServer>();
        BattleServer!.MasterServer = true;
        ResetTouches();
        yield return WaitForStep(IDs.RoundMove);
        QelTime.instance!.SetMaximumDeltaTime();
    }

    public override void OnDestroy()
    {
        Logics.Battle.CleanUp();
        if (QelTime.instance != null) QelTime.instance.ResetStageTime();
        base.OnDestroy();
    }
}
