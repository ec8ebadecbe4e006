using System.Collections;
using BattleSystem;
using BattleSystem.Actions.Game;
using BattleSystem.Servers;
using Rendering;

namespace Qel.View.Action;

public class BattleGameWorldRaid : BattleViewAction
{
    public BattleGameWorldRaid(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleWorldRaidView) => renderType = ZoneType.Raid;

    public override IEnumerator OnEnter(object? data)
    {
        Logics.Battle.CleanUp();
        var batch = CreateLevelBatch();
        List<int> heroes = [], summons = [];
        for (int deck = 0; deck < Objects.GroupParty.DeckCount; deck++) Logics.Party.instance.AddHeroListForLoad(deck, heroes);
        foreach (int hero in heroes) AddCharacterAssetToBatch(batch, hero, summons);
        SoloBattleView.AddMonsters(batch, BattleSystem.Component.MonsterKind.Monster_5, summons);
        yield return Load(batch, data, eUIType.battle_mainUI, eUIType.battle_SkillTooltip);
    }

    public override IEnumerator OnEntered(object? data)
    {
        InitBattle<WorldRaidBattleGame, PVPBattleServer>();
        ResetTouches();
        BattleServer!.MasterServer = Logics.Battle.instance.IsLeader;
        yield return WaitForStep(IDs.BattleReady);
    }

    public override void OnExit() => Logics.WorldRaid.instance.IsBattleStarted = false;

    public override void OnDestroy()
    {
        Logics.Battle.instance.ClearPlayerData();
        Logics.Battle.CleanUp();
        if (QelTime.instance != null) QelTime.instance.ResetStageTime();
        base.OnDestroy();
    }
}
