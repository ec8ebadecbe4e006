namespace Host;

public class Button : Selectable, IPointerClick
{
    [Set] private UIEvent onClick = new();

    public UIEvent OnClick => onClick;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (CanReact) onClick.Invoke();
    }

    /// <summary>Does what a click does, for keys and tests.</summary>
    public void Click() => OnPointerClick(new PointerEvent(Pointer.Mouse));
}
