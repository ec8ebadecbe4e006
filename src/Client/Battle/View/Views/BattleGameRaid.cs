using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the battle")]
public class BattleGameRaid : PendingBattleView
{
    public BattleGameRaid(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleRaidView)
    {
        renderType = ZoneType.Raid;
    }
}
