using Host;

public partial class QelTouchComponent
{
    /// <summary>For widgets that hand on a drag which didn't begin here.</summary>
    public void OnDragForce(PointerEvent e)
    {
        touchType_ = TouchType.Drag;
        OnDrag(e);
    }

    public void OnEndDragForce(PointerEvent e) => OnDragEndEvent?.Invoke(e.PressTime, e);

    public VirtualJoystick? Dpad => dpad_;
}
