using System.Numerics;
using Host;

/// <summary>Stretches an element out of the safe area to the edges of the screen.</summary>
public class FullScreen : QelScenelet
{
    [Flags]
    public enum ApplyDirection { Left = 1, Top = 2, Right = 4, Bottom = 8, Default = Left | Right | Bottom }

    [Set] public ApplyDirection applyDirection_ = ApplyDirection.Default;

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
        if (manager == null || manager.SafeAreaController == null) return;
        var area = manager.SafeAreaController;
        var scale = new Vector2(area.safeAreaScale_.X, area.safeAreaScale_.Y);
        var share = new Vector2(UIManager.ScreenWidth, UIManager.ScreenHeight) / RectTrans.Size / scale;
        Vector2 below = -area.safeAreaAnchorMin_ * share, above = (Vector2.One - area.safeAreaAnchorMax_) * share;
        RectTrans.AnchorMin = new(Has(ApplyDirection.Left) ? below.X : 0, Has(ApplyDirection.Bottom) ? below.Y : 0);
        RectTrans.AnchorMax = new(Has(ApplyDirection.Right) ? 1 + above.X : 1, Has(ApplyDirection.Top) ? 1 + above.Y : 1);
    }

    private bool Has(ApplyDirection side) => (applyDirection_ & side) != 0;
}
