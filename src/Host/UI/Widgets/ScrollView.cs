using System.Numerics;

namespace Host;

public enum ScrollEdge
{
    /// <summary>The content can be pulled over its end and comes back.</summary>
    Elastic,
    Clamped,
    Unlimited,
}

/// <summary>A window onto content that is larger than it. The content moves by dragging, wheel or scrollbars.</summary>
public class ScrollView : Component, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    private bool dragging, listening;
    private Vector2 grip, gripContent, seenPosition;
    private Area seenContent, seenView;

    [Set] private UIRect? content, viewport;
    [Set] private bool horizontal, vertical = true, inertia = true;
    [Set] private ScrollEdge edge;
    [Set] private float deceleration = 0.135f, elasticity = 0.1f, wheelStep = 60;
    [Set] private Scrollbar? horizontalBar, verticalBar;
    [Set] private UIEvent<Vector2> onValueChanged = new();

    public UIRect Rect => (UIRect)Transform;

    /// <summary>What moves.</summary>
    public UIRect? Content { get => content; set => content = value; }

    /// <summary>Through which it is seen; the view's own rectangle without one.</summary>
    public UIRect Viewport { get => viewport != null ? viewport! : Rect; set => viewport = value; }
    public bool Horizontal { get => horizontal; set => horizontal = value; }
    public bool Vertical { get => vertical; set => vertical = value; }

    /// <summary>The content goes on for a while after it is let go.</summary>
    public bool Inertia { get => inertia; set => inertia = value; }
    public ScrollEdge Edge { get => edge; set => edge = value; }

    /// <summary>Seconds that the way back from over the end takes, about.</summary>
    public float Elasticity { get => elasticity; set => elasticity = value; }
    public float WheelStep { get => wheelStep; set => wheelStep = value; }
    public Scrollbar? HorizontalBar { get => horizontalBar; set { horizontalBar = value; Listen(value, 0); } }
    public Scrollbar? VerticalBar { get => verticalBar; set { verticalBar = value; Listen(value, 1); } }

    /// <summary>The content has moved or changed its size; told once a frame with the position.</summary>
    public UIEvent<Vector2> OnValueChanged => onValueChanged;

    public Vector2 Velocity { get; set; }

    /// <summary>Where the view is on its way over the content: x 0 left to 1 right, y 1 top to 0 bottom.</summary>
    public Vector2 Position
    {
        get => new(PositionOn(0), PositionOn(1));
        set { MoveTo(0, value.X); MoveTo(1, value.Y); }
    }

    public float HorizontalPosition { get => PositionOn(0); set => MoveTo(0, value); }
    public float VerticalPosition { get => PositionOn(1); set => MoveTo(1, value); }

    public void StopMovement() => Velocity = default;

    public virtual void OnPotentialDrag(PointerEvent e) => Velocity = default;

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (content == null || !IsActiveAndEnabled) return;
        dragging = true;
        grip = Viewport.FromScreen(e.Position);
        gripContent = content!.AnchoredPosition;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!dragging || content == null) return;
        var to = gripContent + Viewport.FromScreen(e.Position) - grip;
        var over = Excess(to - content!.AnchoredPosition);
        if (edge != ScrollEdge.Unlimited) to += over;
        if (edge == ScrollEdge.Elastic) to -= new Vector2(Stretch(over.X, Viewport.Width), Stretch(over.Y, Viewport.Height));
        Put(to);
    }

    public virtual void OnEndDrag(PointerEvent e) => dragging = false;

    public virtual void OnScroll(PointerEvent e)
    {
        if (content == null) return;
        var by = vertical ? new Vector2(0, -e.Scroll * wheelStep) : new Vector2(e.Scroll * wheelStep, 0);
        Velocity = default;
        Put(content!.AnchoredPosition + by + (edge == ScrollEdge.Unlimited ? default : Excess(by)));
    }

    protected override void OnLateFrame()
    {
        if (content == null) return;
        float time = Clock.UnscaledDelta;
        if (dragging) Follow(time); else Glide(time);
        Tell();
    }

    protected override void OnDisabled()
    {
        dragging = false;
        Velocity = default;
    }

    // The speed of the hand, smoothed, is what the content keeps when it is let go.
    private void Follow(float time)
    {
        if (!inertia || time <= 0) return;
        Velocity = Vector2.Lerp(Velocity, (content!.AnchoredPosition - seenPosition) / time, Math.Clamp(time * 10, 0, 1));
    }

    private void Glide(float time)
    {
        var over = edge == ScrollEdge.Unlimited ? default : Excess(default);
        if (over == default && Velocity == default) return;
        var at = content!.AnchoredPosition;
        var (x, speedX) = Glide(at.X, Velocity.X, over.X, time);
        var (y, speedY) = Glide(at.Y, Velocity.Y, over.Y, time);
        Velocity = new(speedX, speedY);
        Put(new(x, y));
        if (edge == ScrollEdge.Clamped && Excess(default) is var rest && rest != default) { Put(content.AnchoredPosition + rest); Velocity = default; }
    }

    private (float At, float Speed) Glide(float at, float speed, float over, float time)
    {
        if (over != 0 && edge == ScrollEdge.Elastic)
        {
            float way = over * (1 - MathF.Exp(-time / MathF.Max(0.01f, elasticity)));
            return MathF.Abs(over) < 0.5f ? (at + over, 0) : (at + way, 0);
        }
        speed = inertia ? speed * MathF.Pow(deceleration, time) : 0;
        if (MathF.Abs(speed) < 1) speed = 0;
        return (at + speed * time, speed);
    }

    private void Tell()
    {
        var (shown, whole) = (Viewport.Rect, Content!.AreaIn(Viewport));
        if (content!.AnchoredPosition == seenPosition && whole == seenContent && shown == seenView) return;
        (seenPosition, seenContent, seenView) = (content.AnchoredPosition, whole, shown);
        Show(horizontalBar, shown.Width, whole.Width, PositionOn(0));
        Show(verticalBar, shown.Height, whole.Height, PositionOn(1));
        onValueChanged.Invoke(Position);
    }

    private static void Show(Scrollbar? bar, float shown, float whole, float position)
    {
        if (bar == null) return;
        bar!.Size = whole <= shown ? 1 : shown / whole;
        bar.SetSilently(position);
    }

    private void Listen(Scrollbar? bar, int axis)
    {
        if (listening && bar != null) bar!.OnValueChanged.Add(v => MoveTo(axis, v));
    }

    private protected override void OnRunning(bool now)
    {
        if (!now || listening) return;
        listening = true;
        Listen(horizontalBar, 0);
        Listen(verticalBar, 1);
    }

    private void Put(Vector2 to)
    {
        var at = content!.AnchoredPosition;
        content.AnchoredPosition = new(horizontal ? to.X : at.X, vertical ? to.Y : at.Y);
    }

    private float PositionOn(int axis)
    {
        if (content == null) return axis;
        var (shown, whole) = (Viewport.Rect, content!.AreaIn(Viewport));
        float room = axis == 0 ? whole.Width - shown.Width : whole.Height - shown.Height;
        if (room <= 0.01f) return axis;
        return (axis == 0 ? shown.X - whole.X : shown.Y - whole.Y) / room;
    }

    private void MoveTo(int axis, float position)
    {
        if (content == null) return;
        var (shown, whole) = (Viewport.Rect, content!.AreaIn(Viewport));
        float room = axis == 0 ? whole.Width - shown.Width : whole.Height - shown.Height;
        float by = axis == 0 ? shown.X - whole.X - position * room : shown.Y - whole.Y - position * room;
        if (room <= 0) by = axis == 0 ? shown.X - whole.X : shown.Top - whole.Top;
        content.AnchoredPosition += axis == 0 ? new Vector2(by, 0) : new Vector2(0, by);
    }

    /// <summary>What is missing to bring the content back into the view, after a further movement.</summary>
    private Vector2 Excess(Vector2 further)
    {
        var (shown, whole) = (Viewport.Rect, content!.AreaIn(Viewport));
        float x = horizontal ? Back(whole.X + further.X, whole.Right + further.X, shown.X, shown.Right, false) : 0;
        float y = vertical ? Back(whole.Y + further.Y, whole.Top + further.Y, shown.Y, shown.Top, true) : 0;
        return new(x, y);

        // Content that is shorter than the view stays at the left and at the top.
        static float Back(float low, float high, float from, float to, bool atEnd) =>
            high - low <= to - from ? (atEnd ? to - high : from - low)
            : low > from ? from - low
            : high < to ? to - high : 0;
    }

    private static float Stretch(float over, float length) =>
        MathF.CopySign((1 - 1 / (MathF.Abs(over) * 0.55f / MathF.Max(1, length) + 1)) * length, over);
}
