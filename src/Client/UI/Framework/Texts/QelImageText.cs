using Host;

/// <summary>A label with an image, as a price with its coin, that stays at the first or last letter.</summary>
public partial class QelImageText : Component
{
    public enum AttachType { None, Front, Back }

    [Set] public Image? image_;
    [Set] public QelText? text_;
    [Set] public AttachType attachType_;

    public Image? Image { get => image_; set => image_ = value; }

    public string Text
    {
        get => text_ != null ? text_!.text : "QelText null";
        set
        {
            if (text_ == null) return;
            text_!.text = value;
            AttachImageText();
        }
    }

    /// <summary>Image and label hold on to the same place of their parent, so their positions can be compared.</summary>
    public void AttachImageText()
    {
        if (image_ == null || text_ == null) return;
        if (attachType_ == AttachType.Front) AttachFrontImageText();
        else if (attachType_ == AttachType.Back) AttachBackImageText();
    }

    private void AttachFrontImageText()
    {
        var seen = SeenText();
        image_!.Rect.AnchoredPosition = new(seen.X, seen.Top);
    }

    private void AttachBackImageText()
    {
        var (seen, image) = (SeenText(), image_!.Rect);
        float away = text_!.Alignment.Share(0) == 1 ? 1.5f : 2;
        image.AnchoredPosition = new(seen.Right + away * image.Width * image.Pivot.X, seen.Top);
    }

    // What the letters take of the label, which may be larger or smaller than the label itself.
    private Area SeenText()
    {
        var label = text_!;
        var (box, center, alignment) = (label.Rect.Size, label.Rect.AnchoredPosition, label.Alignment);
        float width = label.Wraps ? MathF.Min(label.PreferredWidth, box.X) : label.PreferredWidth;
        float height = label.Wraps && label.CutsLines ? MathF.Min(label.PreferredHeight, label.FontSize) : label.PreferredHeight;
        float left = center.X - box.X / 2 + (box.X - width) * alignment.Share(0),
            top = center.Y + box.Y / 2 - (box.Y - height) * alignment.Share(1);
        return Area.Corners(left, top - height, left + width, top);
    }
}
