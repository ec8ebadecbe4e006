using System.Numerics;
using Host;

/// <summary>Base of the panels that stand beside the finger. They are placed once, after they were filled.</summary>
public abstract class TouchPanel : QelUIScenelet
{
    [Set] protected UIRect selfRectTrans_ = null!;

    protected bool isShow_;

    public Vector3 OffSet { get; private set; }

    protected abstract float FingerSize { get; }
    protected abstract float EdgeDistance { get; }

    protected override void OnLateFrame()
    {
        if (!isShow_ || !selfRectTrans_.SceneObject.ActiveInHierarchy) return;
        isShow_ = false;
        var side = Place();
        OffSet = new(side.Offset, 0);
        OnPlaced(side.IsRight);
    }

    private protected virtual BesideTouch.Side Place() => BesideTouch.Place(selfRectTrans_, FingerSize, EdgeDistance, 20);

    protected virtual void OnPlaced(bool isRight) { }
}
