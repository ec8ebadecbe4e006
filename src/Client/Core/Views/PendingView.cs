using System.Collections;
using Host;

namespace Qel.View;

/// <summary>Base of the views that nobody has built yet.</summary>
public abstract class PendingView(ViewSystem viewSystem, eMainViewType viewType) : ViewAction(viewSystem, viewType)
{
    /// <summary>For tests of the ways that lead there. Otherwise the player stays where he is and hears why.</summary>
    public static bool CanBeEntered { get; set; }

    static PendingView() => World.OnReset(static () => CanBeEntered = false);

    public override bool IsBuilt => false;

    [Pending("the view")]
    public override IEnumerator OnEnter(object? data)
    {
        Pending.Note();
        yield break;
    }

    public override IEnumerator OnEntered(object? data) { yield break; }
    public override void OnLateUpdate() { }
    public override void OnExit() { }
    public override void OnComplete() { }
    public override void OnDestroy() { }
}
