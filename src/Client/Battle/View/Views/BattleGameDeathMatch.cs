using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the battle")]
public class BattleGameDeathMatch : PendingBattleView
{
    public BattleGameDeathMatch(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleDeathMatchView)
    {
        renderType = ZoneType.Game;
    }
}
