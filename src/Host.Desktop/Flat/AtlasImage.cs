namespace Host.Desktop.Flat;

/// <summary>An image in the atlas. The borders keep their size when it is stretched; the margin lies outside its area, as a soft shadow does.</summary>
internal readonly record struct AtlasImage(Cell Cell, int Left, int Top, int Right, int Bottom, int Margin, float PixelsPerUnit = 1)
{
    public bool HasBorders => Left + Top + Right + Bottom > 0;
    public float Width => (Cell.Width - 2 * Margin) / PixelsPerUnit;
    public float Height => (Cell.Height - 2 * Margin) / PixelsPerUnit;
}
