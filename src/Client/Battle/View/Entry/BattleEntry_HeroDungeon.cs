/*
 * Sets up a pending view under the HeroDungeon entry type, rendered as the Formation zone.
 */
using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view before a battle")]
public class BattleEntry_HeroDungeon : PendingView
{
    public BattleEntry_HeroDungeon(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleEntryView_HeroDungeon)
    {
        renderType = ZoneType.Formation;
    }
}
