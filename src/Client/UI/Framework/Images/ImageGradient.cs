using System.Runtime.InteropServices;
using Host;

/// <summary>Colours an image from its gradient's first colour, at the top or the left, to the last one.</summary>
public class ImageGradient : GraphicEffect
{
    public enum DirectionType { Horizontal, Vertical }

    [Set] public DirectionType directionType_ = DirectionType.Vertical;
    [Set] public Gradient gradient_ = new();

    public Image? Image => Graphic as Image;
    public DirectionType Direction => directionType_;
    public Gradient gradient => gradient_;

    /// <summary>Seen after the next <see cref="SetMaterial"/>.</summary>
    public void SetGradient(Gradient gradient) => gradient_ = gradient;

    /// <summary>Colours the image anew, after it or the gradient was changed.</summary>
    public void SetMaterial() => MarkChanged();

    public override void Change(Graphic graphic, List<DrawItem> items)
    {
        Color first = gradient_.Evaluate(0), last = gradient_.Evaluate(1);
        foreach (ref var item in CollectionsMarshal.AsSpan(items))
        {
            item.Sideways = directionType_ == DirectionType.Horizontal;
            item.Upper *= first;
            item.Lower *= last;
        }
    }
}
