using System.Numerics;
using Host;

/// <summary>
/// The touch surface behind the windows. Views of battle, town and models subscribe to what is done with it:
/// tapped, dragged, or pinched with two fingers, for which the wheel stands in.
/// </summary>
public partial class QelTouchComponent
    : QelSingleton<QelTouchComponent>,
        IPointerDown,
        IPointerUp,
        IPointerClick,
        IBeginDrag,
        IDrag,
        IEndDrag,
        IScroll
{
    private const int MostFingers = 2;

    private readonly List<TouchInfo> touchInfos_ = new(MostFingers);
    private TouchType touchType_;
    private bool updateScale_;
    private float zoomScale_;

    public enum TouchType { None, Tap, Drag, Scale }

    /// <summary>The longest press that is a tap, in seconds.</summary>
    [Set] public float TapLimitTime = 0.5f;

    /// <summary>How far a tap may slip, in canvas units. What goes further is a drag.</summary>
    [Set] public float TapLimitDistance = 5;

    public Action<PointerEvent>? OnTapEvent { get; set; }
    public Action<PointerEvent>? OnDragBeginEvent { get; set; }
    public Action<PointerEvent>? OnDragEvent { get; set; }

    /// <summary>Gets the real time at which the finger went down.</summary>
    public Action<float, PointerEvent>? OnDragEndEvent { get; set; }

    /// <summary>At most once a frame: how much wider apart the fingers are than before their last movement.</summary>
    public Action<float>? OnScaleEvent { get; set; }

    /// <summary>Whoever takes the surface over finds it without subscribers. Those of the pad stay.</summary>
    public void Initialize()
    {
        OnTapEvent = OnDragBeginEvent = OnDragEvent = null;
        OnDragEndEvent = null;
        OnScaleEvent = null;
        ClearTouchInfo();
    }

    public void ClearTouchInfo()
    {
        touchType_ = TouchType.None;
        touchInfos_.Clear();
        updateScale_ = false;
    }

    public void OnPointerDown(PointerEvent e)
    {
        // One that is still here was let go over something else.
        Forget(e.Id);
        touchType_ = touchInfos_.Count == 0 ? TouchType.Tap : TouchType.Scale;
        // The first finger stays; the newest one is the second.
        if (touchInfos_.Count == MostFingers) touchInfos_.RemoveAt(MostFingers - 1);
        touchInfos_.Add(new(e.Id, Clock.RealTime, e.Position));
    }

    public void OnPointerUp(PointerEvent e)
    {
        // The click or the end of the drag is still to come.
        if (CheckTap(e) || touchType_ == TouchType.Drag) return;
        Forget(e.Id);
        touchType_ = touchInfos_.Count switch { 0 => TouchType.None, 1 => TouchType.Tap, _ => TouchType.Scale };
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!CheckTap(e)) return;
        OnTapEvent?.Invoke(e);
        ClearTouchInfo();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (CheckDrag(e)) OnDragBeginEvent?.Invoke(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (CheckDrag(e)) OnDragEvent?.Invoke(e);
        else if (touchType_ == TouchType.Scale && OnScaleEvent is not null && touchInfos_.Count == MostFingers) Pinch(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        int at = Find(e.Id);
        if (at < 0) return;
        OnDragEndEvent?.Invoke(touchInfos_[at].PressTime, e);
        Forget(e.Id);
    }

    public void OnScroll(PointerEvent e) => OnScaleEvent?.Invoke(1 + e.Scroll);

    public bool CheckTap(PointerEvent e) =>
        touchType_ == TouchType.Tap && touchInfos_.Count == 1 && touchInfos_[0].Id == e.Id
        && Clock.RealTime - touchInfos_[0].PressTime < TapLimitTime && !HasMoved(e);

    public bool CheckDrag(PointerEvent e)
    {
        if (touchType_ == TouchType.Tap && HasMoved(e)) touchType_ = TouchType.Drag;
        return touchType_ == TouchType.Drag;
    }

    protected override void OnFrame()
    {
        if (instance == this) ShowTouches();
        MovePad();
        if (updateScale_ && touchInfos_.Count == MostFingers) OnScaleEvent?.Invoke(zoomScale_);
        (updateScale_, zoomScale_) = (false, 0);
    }

    private bool HasMoved(PointerEvent e) => Vector2.Distance(e.Position, e.PressPosition) > TapLimitDistance * Canvas.PixelsPerUnit;

    private void Pinch(PointerEvent e)
    {
        int at = Find(e.Id);
        if (at < 0) return;
        float before = Spread();
        touchInfos_[at] = touchInfos_[at] with { Position = touchInfos_[at].Position + e.Delta };
        // Fingers on one point have no ratio yet.
        if (before > 0) (updateScale_, zoomScale_) = (true, Spread() / before);
    }

    private float Spread() => Vector2.Distance(touchInfos_[0].Position, touchInfos_[1].Position);

    private int Find(int id)
    {
        for (int i = 0; i < touchInfos_.Count; i++)
            if (touchInfos_[i].Id == id) return i;
        return -1;
    }

    private void Forget(int id)
    {
        int at = Find(id);
        if (at >= 0) touchInfos_.RemoveAt(at);
    }

    /// <param name="PressTime">Real time.</param>
    /// <param name="Position">Where it went down; in a pinch, where it is.</param>
    private readonly record struct TouchInfo(int Id, float PressTime, Vector2 Position);
}
