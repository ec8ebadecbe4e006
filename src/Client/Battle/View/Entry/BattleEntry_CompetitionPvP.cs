/*
 * Sets up a pending view under the CompetitionPvP entry type, rendered as the Formation zone.
 */
using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view before a battle")]
public class BattleEntry_CompetitionPvP : PendingView
{
    public BattleEntry_CompetitionPvP(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleEntryView_CompetitionPvP)
    {
        renderType = ZoneType.Formation;
    }
}
