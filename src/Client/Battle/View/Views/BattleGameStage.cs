using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the battle")]
public class BattleGameStage : BattleViewAction
{
    public BattleGameStage(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleStageView)
    {
        renderType = ZoneType.Game;
    }
}
