/*
 * Turns a pointer's place on a line into a number between two ends, and shows that number by
 * stretching a fill and moving a handle. A press or drag goes through Tracks.ShareAt to Share,
 * then Value, then Set, which clamps, rounds, draws and tells the listeners, in that order. Tracks
 * does the geometry for the four ways, and Scrollbar uses it too.
 */
using System.Numerics;

namespace Host;

public enum SlideWay { LeftToRight, RightToLeft, BottomToTop, TopToBottom }

/// <summary>A number chosen by dragging a handle along a line.</summary>
public class Slider : Selectable, IDrag, IPotentialDrag
{
    [Set] private UIRect? fill, handle;
    [Set] private SlideWay way;
    [Set] private float min, max = 1, value;
    [Set] private bool wholeNumbers;
    [Set] private UIEvent<float> onValueChanged = new();

    /// <summary>Reaches from the line's beginning to the handle.</summary>
    public UIRect? Fill { get => fill; set { fill = value; ShowValue(); } }
    public UIRect? Handle { get => handle; set { handle = value; ShowValue(); } }
    public SlideWay Way { get => way; set { way = value; ShowValue(); } }
    /// <summary>
    /// Assigning the old value again forces it into the new range and may tell the listeners: 5
    /// becomes 8 when Min rises to 8 and Max is 10. ShowValue follows because the share moves even
    /// when the value stays.
    /// </summary>
    public float Min { get => min; set { min = value; Value = this.value; ShowValue(); } }
    public float Max { get => max; set { max = value; Value = this.value; ShowValue(); } }
    public bool WholeNumbers { get => wholeNumbers; set { wholeNumbers = value; Value = this.value; } }
    public UIEvent<float> OnValueChanged => onValueChanged;

    public float Value { get => value; set => Set(value, tell: true); }

    /// <summary>The value's place between the ends, 0 to 1.</summary>
    public float Share { get => max == min ? 0 : (value - min) / (max - min); set => Value = min + (max - min) * value; }

    public void SetSilently(float value) => Set(value, tell: false);

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        OnDrag(e);
    }

    public virtual void OnPotentialDrag(PointerEvent e) { }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!CanReact) return;
        // The handle's anchors are shares of its parent, so the pointer is measured on that same
        // rectangle; without a handle the slider's own serves.
        var line = handle != null && handle!.Parent is UIRect outer ? outer : Rect;
        Share = Tracks.ShareAt(line, way, e.Position);
    }

    private void Set(float to, bool tell)
    {
        // The ends may be swapped, and Math.Clamp throws when its lower bound exceeds the upper,
        // so they are sorted here.
        to = Math.Clamp(to, MathF.Min(min, max), MathF.Max(min, max));
        if (wholeNumbers) to = MathF.Round(to);
        if (value == to) return;
        value = to;
        ShowValue();
        if (tell) onValueChanged.Invoke(to);
    }

    private void ShowValue()
    {
        if (fill != null) Tracks.Span(fill!, way, 0, Share);
        if (handle != null) Tracks.Span(handle!, way, Share, Share);
    }

    private protected override void OnRunning(bool now)
    {
        base.OnRunning(now);
        if (now) ShowValue();
    }
}

/// <summary>What sliders and scrollbars have in common: places along a line.</summary>
internal static class Tracks
{
    public static int Axis(this SlideWay way) => way is SlideWay.LeftToRight or SlideWay.RightToLeft ? 0 : 1;
    private static bool Backwards(this SlideWay way) => way is SlideWay.RightToLeft or SlideWay.TopToBottom;

    public static float ShareAt(UIRect line, SlideWay way, Vector2 pixels)
    {
        var area = line.Rect;
        var local = line.FromScreen(pixels) - area.Position;
        // The divisor is at least 1, so a collapsed line causes no division by zero. RightToLeft
        // at 50 of 200 gives 0.25, then 0.75.
        float share = way.Axis() == 0 ? local.X / MathF.Max(1, area.Width) : local.Y / MathF.Max(1, area.Height);
        return Math.Clamp(way.Backwards() ? 1 - share : share, 0, 1);
    }

    /// <summary>Stretches a part between two places of the line.</summary>
    public static void Span(UIRect part, SlideWay way, float from, float to)
    {
        // Mirrored ends also change places, so that from stays the smaller: 0 to 0.25 becomes 0.75
        // to 1.
        if (way.Backwards()) (from, to) = (1 - to, 1 - from);
        part.AnchorMin = way.Axis() == 0 ? part.AnchorMin with { X = from } : part.AnchorMin with { Y = from };
        part.AnchorMax = way.Axis() == 0 ? part.AnchorMax with { X = to } : part.AnchorMax with { Y = to };
    }
}
