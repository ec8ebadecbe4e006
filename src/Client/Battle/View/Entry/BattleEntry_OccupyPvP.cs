/*
 * Sets up a pending view under the OccupyPvP entry type, rendered as the Formation zone.
 */
using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view before a battle")]
public class BattleEntry_OccupyPvP : PendingView
{
    public BattleEntry_OccupyPvP(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleEntryView_OccupyPvP)
    {
        renderType = ZoneType.Formation;
    }
}
