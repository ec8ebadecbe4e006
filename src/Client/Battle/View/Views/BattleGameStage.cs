using System.Collections;
using BattleSystem;
using BattleSystem.Component;
using Pool;

namespace Qel.View.Action;

/// <summary>The battle of a stage or dungeon.</summary>
public class BattleGameStage(ViewSystem viewSystem) : SoloBattleView(viewSystem, eMainViewType.BattleStageView)
{
    public override IEnumerator OnEnter(object? data)
    {
        var batch = Begin();
        var dungeon = Logics.Dungeon.instance;
        List<int> heroes = [], spirits = [], summons = [];
        Logics.Party.instance.AddHeroListForLoad(dungeon.GetDungeonPartyIndex(), heroes);
        Logics.Party.instance.AddSpiritForLoad(dungeon.GetDungeonPartyIndex(), spirits);
        foreach (int hero in heroes) AddCharacterAssetToBatch(batch, hero, summons);
        foreach (int spirit in spirits) AddCharacterAssetToBatch(batch, spirit, null);
        AddMonsters(batch, dungeon.IsScenario ? MonsterKind.Max : MonsterKind.Monster_5, summons);
        yield return Load(batch, data);
    }

    public override IEnumerator OnEntered(object? data) => Start<StageBattleGame>(BattleSystem.Actions.Game.IDs.BattleSetUp);

    protected override void OnRestarted()
    {
        BattleGame!.SkillSystem.Refresh_AutoSkill();
        PoolAgent.AllDespawn(PoolItem.Type.Effect);
    }
}
