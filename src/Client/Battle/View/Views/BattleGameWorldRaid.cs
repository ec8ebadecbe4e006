using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the battle")]
public class BattleGameWorldRaid : PendingBattleView
{
    public BattleGameWorldRaid(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleWorldRaidView)
    {
        renderType = ZoneType.Raid;
    }
}
