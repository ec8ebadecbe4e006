using Host;

namespace Ripple;

/// <summary>Hands on the clicks of the object that it sits on.</summary>
public class uRippleClicktransferor : Component, IPointerClick, IPointerDown
{
    public Action<PointerEvent>? OnClickPointerFunc;
    public Action<PointerEvent>? OnPointerDownFunc;

    public void OnPointerClick(PointerEvent e) => OnClickPointerFunc?.Invoke(e);
    public void OnPointerDown(PointerEvent e) => OnPointerDownFunc?.Invoke(e);
}
