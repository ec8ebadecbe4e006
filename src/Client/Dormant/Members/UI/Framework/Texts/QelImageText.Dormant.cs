/*
 * Passes colour and pivot on to the text and image; without them, reads give white or zero and
 * writes do nothing.
 */
using System.Numerics;
using Host;

public partial class QelImageText
{
    public Color TextColor
    {
        get => text_ != null ? text_!.Color : Color.White;
        set { if (text_ != null) text_!.Color = value; }
    }

    public Vector2 ImagePivot
    {
        get => image_ != null ? image_!.Rect.Pivot : default;
        set { if (image_ != null) image_!.Rect.Pivot = value; }
    }
}
