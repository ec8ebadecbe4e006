using System.Collections;
using Host;

namespace Qel.View.Action;

/// <summary>Base of the kinds of battle that nobody has built yet.</summary>
public abstract class PendingBattleView(ViewSystem viewSystem, eMainViewType viewType) : BattleViewAction(viewSystem, viewType)
{
    public override bool IsBuilt => false;

    [Pending("the view of the battle")]
    public override IEnumerator OnEnter(object? data)
    {
        Pending.Note();
        yield break;
    }

    public override IEnumerator OnEntered(object? data) { yield break; }
}
