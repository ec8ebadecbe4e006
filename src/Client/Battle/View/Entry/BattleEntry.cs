using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view before a battle")]
public class BattleEntry : PendingView
{
    public BattleEntry(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleEntryView)
    {
        renderType = ZoneType.Formation;
    }

    [Pending("what is entered")]
    public static void MakeContent() => Pending.Note();
}
