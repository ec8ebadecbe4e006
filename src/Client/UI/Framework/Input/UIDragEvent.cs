using Host;

/// <summary>Tells when a pointer that was down on the element, or was dragged over it, leaves it.</summary>
public class UIDragEvent : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    [Set] public UIEvent dragEvent_ = new();

    private bool isEnter;

    public virtual void OnPointerDown(PointerEvent e) => isEnter |= !e.Dragging;

    public virtual void OnPointerUp(PointerEvent e) => isEnter = false;

    public virtual void OnPointerEnter(PointerEvent e) => isEnter |= e.Dragging;

    public virtual void OnPointerExit(PointerEvent e)
    {
        if (isEnter) InvokeDragEvent();
        isEnter = false;
    }

    public void InvokeDragEvent() => dragEvent_.Invoke();
}
