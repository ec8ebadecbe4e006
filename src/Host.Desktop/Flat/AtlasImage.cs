using System.Numerics;

namespace Host.Desktop.Flat;

/// <summary>An image in the atlas. The borders keep their size when it is stretched; the margin lies outside its area, as a soft shadow does.</summary>
internal readonly record struct AtlasImage(Cell Cell, int Left, int Top, int Right, int Bottom, int Margin, float PixelsPerUnit = 1)
{
    /// <summary>Corners of what isn't empty, in shares of the picture from its upper left corner.</summary>
    public (Vector2 Low, Vector2 High) Filled { get; init; } = (Vector2.Zero, Vector2.One);

    /// <summary><see cref="Graphics.Corner.Toned"/> for a picture in tones, else 0.</summary>
    public uint Tones { get; init; }

    public bool HasBorders => Left + Top + Right + Bottom > 0;
    public float Width => (Cell.Width - 2 * Margin) / PixelsPerUnit;
    public float Height => (Cell.Height - 2 * Margin) / PixelsPerUnit;
}
