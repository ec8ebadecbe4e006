/*
 * Packs pictures row by row into a square of growing side, then turns the pixel places into
 * fractions of the final size.
 */
using Host;

/// <summary>Finds places for pictures in one large one, in rows of falling height.</summary>
internal static class TexturePacker
{
    /// <summary>The places as parts of the whole. When there are too many pictures, all are made smaller.</summary>
    public static Area[] Pack(IReadOnlyList<Texture> textures, int largestSide, out int width, out int height)
    {
        // With the tallest first, the first picture of a row sets its height.
        int[] order = [.. Enumerable.Range(0, textures.Count).OrderByDescending(i => textures[i].Height)];
        var places = new Area[textures.Count];
        // Sides double from 64 up to the limit before the scale drops by a tenth.
        for (float scale = 1; ; scale *= 0.9f)
            for (int side = 64; side <= largestSide; side *= 2)
                if (TryPack(textures, order, scale, side, places, out float used))
                {
                    width = side;
                    // With no pictures used is 0, and the height still becomes 1.
                    height = Math.Max(1, (int)MathF.Ceiling(used));
                    for (int i = 0; i < places.Length; i++)
                        places[i] = new(places[i].X / width, places[i].Y / height, places[i].Width / width, places[i].Height / height);
                    return places;
                }
    }

    private static bool TryPack(IReadOnlyList<Texture> textures, int[] order, float scale, int side, Area[] places, out float used)
    {
        float x = 0, row = 0;
        used = 0;
        foreach (int i in order)
        {
            float width = MathF.Max(1, textures[i].Width * scale), height = MathF.Max(1, textures[i].Height * scale);
            // At side 64, pictures of 40x30 and 40x20 do not fit side by side: the second goes to
            // (0, 30) and used becomes 50.
            if (x + width > side) (x, row) = (0, used);
            if (width > side || row + height > side) return false;
            places[i] = new(x, row, width, height);
            x += width;
            used = MathF.Max(used, row + height);
        }
        return true;
    }
}
