using System.Runtime.InteropServices;
using Host;

/// <summary>Paints an image or a label in two colours, from one edge to the other.</summary>
public partial class GradientGraphic : GraphicEffect
{
    public enum Edge { Left, Right, Top, Bottom }

    [Set] public Edge startEdge_ = Edge.Top;
    [Set] public Color startColor_ = Color.Black;
    [Set] public Color endColor_ = Color.White;

    public void SetColor(Color start, Color end)
    {
        (startColor_, endColor_) = (start, end);
        MarkChanged();
    }

    public override void Change(Graphic graphic, List<DrawItem> items)
    {
        if (items.Count == 0) return;
        var (from, to) = startEdge_ is Edge.Right or Edge.Bottom ? (endColor_, startColor_) : (startColor_, endColor_);
        bool sideways = startEdge_ is Edge.Left or Edge.Right;
        // The colours run over the whole text, not over each piece of it.
        float left = items.Min(static i => i.Area.X), width = items.Max(static i => i.Area.Right) - left;
        foreach (ref var item in CollectionsMarshal.AsSpan(items))
        {
            item.Sideways = sideways;
            (item.Upper, item.Lower) = !sideways || width <= 0 ? (from, to)
                : (Color.Lerp(from, to, (item.Area.X - left) / width), Color.Lerp(from, to, (item.Area.Right - left) / width));
            // A part of a circle has no edges to begin at.
            if (item is { Kind: DrawKind.Filled, Way: FillWay.Radial, Fill: < 1 }) item.Upper = item.Lower = Color.Lerp(from, to, 0.5f);
        }
    }
}
