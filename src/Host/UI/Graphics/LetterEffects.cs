using System.Numerics;
using System.Runtime.InteropServices;

namespace Host;

/// <summary>A line around letters. On images it does nothing: their lines belong to the picture.</summary>
public class Outline : GraphicEffect
{
    [Set] private Color color = new(0, 0, 0, 0.5f);
    [Set] private float width = 1;

    public Color Color { get => color; set { color = value; MarkChanged(); } }
    public float Width { get => width; set { width = value; MarkChanged(); } }

    public override void Change(Graphic graphic, List<DrawItem> items)
    {
        foreach (ref var item in CollectionsMarshal.AsSpan(items))
            if (item.Kind == DrawKind.Text) (item.Outline, item.OutlineWidth) = (color with { A = color.A * item.Upper.A }, width);
    }
}

/// <summary>A copy of the letters or the image behind them.</summary>
public class Shadow : GraphicEffect
{
    [Set] private Color color = new(0, 0, 0, 0.5f);
    [Set] private Vector2 offset = new(1, -1);

    public Color Color { get => color; set { color = value; MarkChanged(); } }
    public Vector2 Offset { get => offset; set { offset = value; MarkChanged(); } }

    public override void Change(Graphic graphic, List<DrawItem> items)
    {
        foreach (ref var item in CollectionsMarshal.AsSpan(items))
            (item.Shadow, item.ShadowOffset) = (color with { A = color.A * item.Upper.A }, offset);
    }
}
