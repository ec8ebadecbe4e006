using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the battle")]
public class BattleGameGuildWar : PendingBattleView
{
    public BattleGameGuildWar(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleGuildWarView)
    {
        renderType = ZoneType.Game;
    }
}
