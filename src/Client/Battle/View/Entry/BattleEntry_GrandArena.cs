/*
 * Sets up a pending view under the GrandArena entry type, rendered as the Formation zone.
 */
using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view before a battle")]
public class BattleEntry_GrandArena : PendingView
{
    public BattleEntry_GrandArena(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleEntryView_GrandArena)
    {
        renderType = ZoneType.Formation;
    }
}
