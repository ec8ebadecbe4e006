/*
 * Computes anchors that let an element reach past its parent to the edges of the UIManager's
 * canvas. It does so once at the start, and again whenever the SafeAreaController calls back.
 */
using System.Numerics;
using Host;

/// <summary>Stretches an element out of the safe area to the edges of the screen.</summary>
public class FullScreen : QelScenelet
{
    [Flags]
    public enum ApplyDirection { Left = 1, Top = 2, Right = 4, Bottom = 8, Default = Left | Right | Bottom }

    [Set] public ApplyDirection applyDirection_ = ApplyDirection.Default;

    /// <summary>
    /// Kept so that OnDestroyed unsubscribes from the very controller OnStart subscribed to.
    /// </summary>
    private SafeAreaController? listeningTo;

    public UIRect RectTrans => SceneObject.Rect;

    protected override void OnStart()
    {
        SetAnchor();
        var manager = UIManager.instance;
        listeningTo = manager == null ? null : manager.SafeAreaController;
        if (listeningTo != null) listeningTo.callBack_ += SetAnchor;
    }

    protected override void OnDestroyed()
    {
        if (listeningTo != null) listeningTo.callBack_ -= SetAnchor;
    }

    public void SetAnchor()
    {
        var manager = UIManager.instance;
        if (manager == null || Transform.Parent is not UIRect parent) return;
        Area from = parent.CanvasArea, to = ((UIRect)manager.Transform).CanvasArea;
        // Shares of the parent, so they may leave 0 to 1: a parent from 100 to 900 in a canvas
        // from 0 to 1000 gives -0.125 and 1.125.
        Vector2 below = (to.Position - from.Position) / from.Size, above = (new Vector2(to.Right, to.Top) - from.Position) / from.Size;
        RectTrans.AnchorMin = new(Has(ApplyDirection.Left) ? below.X : 0, Has(ApplyDirection.Bottom) ? below.Y : 0);
        RectTrans.AnchorMax = new(Has(ApplyDirection.Right) ? above.X : 1, Has(ApplyDirection.Top) ? above.Y : 1);
    }

    private bool Has(ApplyDirection side) => (applyDirection_ & side) != 0;
}
