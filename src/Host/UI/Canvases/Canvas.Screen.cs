using System.Numerics;

namespace Host;

public sealed partial class Canvas
{
    private static readonly Vector2 design = new(1280, 720);

    /// <summary>Everything flat that the last frame shows, in order; for whoever draws.</summary>
    public static DrawList Picture => Host.Picture.List;

    /// <summary>Pixels of the screen for one unit of the picture.</summary>
    public static float PixelsPerUnit => PixelsPer(ScaleMode.Expand, design, 0);

    /// <summary>The screen's size in units of the picture: 1280 x 720 or more.</summary>
    public static Vector2 PictureSize => Screen.Size / PixelsPerUnit;

    internal float PixelsPerOwnUnit => PixelsPer(scaleMode, referenceSize, match);

    internal Vector2 OwnSize => Screen.Size / PixelsPerOwnUnit;

    private static float PixelsPer(ScaleMode mode, Vector2 reference, float match)
    {
        float x = Screen.Width / reference.X, y = Screen.Height / reference.Y;
        return mode switch
        {
            ScaleMode.Expand => MathF.Min(x, y),
            ScaleMode.Shrink => MathF.Max(x, y),
            // Half way between twice and half the size is the size itself, so the powers are mixed.
            ScaleMode.Match => MathF.Pow(x, 1 - match) * MathF.Pow(y, match),
            _ => 1,
        };
    }

    private void Rescale()
    {
        if (Transform is UIRect rect) rect.Unplace();
    }
}
