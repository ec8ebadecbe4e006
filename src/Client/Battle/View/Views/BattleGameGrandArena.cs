using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the battle")]
public class BattleGameGrandArena : PendingBattleView
{
    public BattleGameGrandArena(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleGrandArenaView)
    {
        renderType = ZoneType.Game;
    }
}
