namespace Host;

/// <summary>Shows how much of a long content is seen, and where; its handle moves the content.</summary>
public class Scrollbar : Selectable, IBeginDrag, IDrag
{
    private float grip;

    [Set] private UIRect? handle;
    [Set] private SlideWay way = SlideWay.BottomToTop;
    [Set] private float value = 1, size = 0.2f;
    [Set] private UIEvent<float> onValueChanged = new();

    public UIRect? Handle { get => handle; set { handle = value; ShowValue(); } }
    public SlideWay Way { get => way; set { way = value; ShowValue(); } }

    /// <summary>The handle's length as a share of the bar.</summary>
    public float Size { get => size; set { value = Math.Clamp(value, 0.05f, 1); if (size != value) { size = value; ShowValue(); } } }

    /// <summary>0 at the beginning of the bar's way, 1 at its end.</summary>
    public float Value { get => value; set => Set(value, tell: true); }

    public UIEvent<float> OnValueChanged => onValueChanged;

    public void SetSilently(float value) => Set(value, tell: false);

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        float at = Tracks.ShareAt(Rect, way, e.Position), start = value * (1 - size);
        // Beside the handle the handle jumps below the pointer; on it, it is held where it was touched.
        grip = at >= start && at <= start + size ? at - start : size / 2;
        OnDrag(e);
    }

    public virtual void OnBeginDrag(PointerEvent e) { }

    public virtual void OnDrag(PointerEvent e)
    {
        if (CanReact && size < 1) Value = (Tracks.ShareAt(Rect, way, e.Position) - grip) / (1 - size);
    }

    private void Set(float to, bool tell)
    {
        to = Math.Clamp(to, 0, 1);
        if (value == to) return;
        value = to;
        ShowValue();
        if (tell) onValueChanged.Invoke(to);
    }

    private void ShowValue()
    {
        if (handle != null) Tracks.Span(handle!, way, value * (1 - size), value * (1 - size) + size);
    }

    private protected override void OnRunning(bool now)
    {
        base.OnRunning(now);
        if (now) ShowValue();
    }
}
