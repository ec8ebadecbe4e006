using System.Collections;
using BattleSystem;
using BattleSystem.Component;
using Rendering;

namespace Qel.View.Action;

/// <summary>A raid or guild raid.</summary>
public class BattleGameRaid : RoomBattleView
{
    public BattleGameRaid(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleRaidView) => renderType = ZoneType.Raid;

    public override IEnumerator OnEntered(object? data) => Start<RaidBattleGame>(Logics.Battle.instance.IsLeader);

    protected override void AddOthers(QelResources.Batch batch, List<int> summons) =>
        SoloBattleView.AddMonsters(batch, Logics.Dungeon.instance.IsScenario ? MonsterKind.Monster_20 : MonsterKind.Monster_5, summons);
}
