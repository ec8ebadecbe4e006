namespace Host;

/// <summary>How a widget shows its state on its graphic.</summary>
public enum StateLook { None, Tint, Sprites }

public enum WidgetState { Normal, Hovered, Pressed, Disabled }

/// <summary>Colours laid over the graphic, or images put into it, for each state; an empty image means the normal one.</summary>
public sealed record StateStyle(Color Hovered, Color Pressed, Color Disabled, Sprite? HoveredSprite = null, Sprite? PressedSprite = null, Sprite? DisabledSprite = null)
{
    /// <summary>The colour of texts on the widget while it is disabled; none keeps theirs.</summary>
    public Color? DisabledLetters { get; init; }

    public static readonly StateStyle Default = new(new(1.08f, 1.08f, 1.08f), new(0.82f, 0.8f, 0.85f), new(0.6f, 0.6f, 0.65f, 0.75f));
}

/// <summary>Base of the widgets that react to pointers.</summary>
public abstract class Selectable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    private bool hovered, pressed;
    private WidgetState shown;

    [Set] private bool interactable = true;
    [Set] private Graphic? targetGraphic;
    [Set] private StateLook look = StateLook.Tint;
    [Set] private StateStyle style = StateStyle.Default;

    public UIRect Rect => (UIRect)Transform;

    /// <summary>The widget's own switch; see <see cref="CanReact"/>.</summary>
    public bool Interactable { get => interactable; set { if (interactable != value) { interactable = value; ShowState(); } } }

    /// <summary>Switched on itself, and no group above is locked.</summary>
    public bool CanReact => interactable && CanvasGroup.Allows(Transform);

    /// <summary>The graphic that shows the state; the one on the same object if none is named.</summary>
    public Graphic? TargetGraphic
    {
        get => targetGraphic != null ? targetGraphic : Transform is UIRect r ? r.graphic : null;
        set { targetGraphic = value; ShowState(); }
    }

    public StateLook Look { get => look; set { look = value; ShowState(); } }
    public StateStyle Style { get => style; set { style = value; ShowState(); } }

    public WidgetState State => !CanReact ? WidgetState.Disabled : pressed ? WidgetState.Pressed : hovered ? WidgetState.Hovered : WidgetState.Normal;

    public virtual void OnPointerDown(PointerEvent e) { pressed = true; ShowState(); }
    public virtual void OnPointerUp(PointerEvent e) { pressed = false; ShowState(); }
    public virtual void OnPointerEnter(PointerEvent e) { hovered = true; ShowState(); }
    public virtual void OnPointerExit(PointerEvent e) { hovered = false; ShowState(); }

    /// <summary>The state that is to be seen has changed.</summary>
    protected virtual void OnState(WidgetState state) { }

    internal void ShowState()
    {
        if (!IsActiveAndEnabled) return;
        var state = State;
        if (TargetGraphic is { } graphic && look != StateLook.None) Show(graphic, state);
        if (state == shown) return;
        if (style.DisabledLetters is { } letters && (state == WidgetState.Disabled || shown == WidgetState.Disabled))
            foreach (var text in GetComponentsInChildren<Text>(includeInactive: true)) text.StateColor = state == WidgetState.Disabled ? letters : null;
        shown = state;
        OnState(state);
    }

    private void Show(Graphic graphic, WidgetState state)
    {
        var (tint, sprite) = state switch
        {
            WidgetState.Hovered => (style.Hovered, style.HoveredSprite),
            WidgetState.Pressed => (style.Pressed, style.PressedSprite),
            WidgetState.Disabled => (style.Disabled, style.DisabledSprite),
            _ => (Color.White, null),
        };
        if (look == StateLook.Tint)
        {
            if (graphic.StateTint == tint) return;
            graphic.StateTint = tint;
            Picture.Change();
        }
        else if (graphic is Image image)
        {
            image.StateSprite = sprite;
        }
    }

    private protected override void OnRunning(bool now)
    {
        if (Transform is UIRect rect) rect.control = now ? this : null;
        if (now) ShowState(); else hovered = pressed = false;
    }
}
