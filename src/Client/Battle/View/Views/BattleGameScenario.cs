using System.Collections;
using BattleSystem;
using BattleSystem.Component;
using Qel.Flags.Logic;

namespace Qel.View.Action;

/// <summary>The battles that introduce the game.</summary>
public class BattleGameScenario(ViewSystem viewSystem) : SoloBattleView(viewSystem, eMainViewType.BattleScenarioView)
{
    public override IEnumerator OnEnter(object? data)
    {
        var batch = Begin();
        yield return QelLogic.CoRequestLogicDatas(eDataType.Mastery);
        ResetTouches();
        AddMonsters(batch, MonsterKind.Max, []);
        yield return Load(batch, data, eUIType.battle_mainUI, eUIType.battle_SkillTooltip);
    }

    public override IEnumerator OnEntered(object? data) => Start<ScenarioBattleGame>(BattleSystem.Actions.Game.IDs.BattleReady);
}
