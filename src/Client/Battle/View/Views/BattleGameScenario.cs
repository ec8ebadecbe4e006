using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the battle")]
public class BattleGameScenario : BattleViewAction
{
    public BattleGameScenario(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleScenarioView)
    {
        renderType = ZoneType.Game;
    }
}
