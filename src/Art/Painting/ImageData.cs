namespace Art.Painting;

/// <summary>Pixels from the upper left, four bytes each: red, green and blue already multiplied with alpha, then alpha.</summary>
public sealed record ImageData(int Width, int Height, byte[] Pixels)
{
    public static ImageData Empty(int width, int height) => new(width, height, new byte[width * height * 4]);

    /// <summary>Copies another picture into this one.</summary>
    public void Put(ImageData other, int x, int y)
    {
        for (int row = 0; row < other.Height; row++)
            Buffer.BlockCopy(other.Pixels, row * other.Width * 4, Pixels, ((y + row) * Width + x) * 4, other.Width * 4);
    }
}
