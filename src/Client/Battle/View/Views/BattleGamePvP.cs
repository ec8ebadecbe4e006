using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the battle")]
public class BattleGamePvP : PendingBattleView
{
    public BattleGamePvP(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattlePvPView)
    {
        renderType = ZoneType.Game;
    }
}
