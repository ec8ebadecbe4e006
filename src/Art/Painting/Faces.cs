using System.Numerics;
using Art.Units;

namespace Art.Painting;

/// <summary>
/// All faces in one picture: a column for each <see cref="FaceStyle"/>, a row for each <see cref="Expression"/>; what finds no column stands below.
/// The picture holds weights, not colours: red ink, green white, blue iris, alpha blush; so it is not multiplied with alpha. The shader adds skin and iris colour.
/// </summary>
public static class Faces
{
    private const int Columns = 8, Moods = 5, Rows = 2 * Moods;

    /// <summary>Lower left corner and size of a face in picture coordinates.</summary>
    public static Vector4 Region(FaceStyle style, Expression expression) => new((int)style % Columns / (float)Columns, RowOf((int)style, (int)expression) / (float)Rows, 1f / Columns, 1f / Rows);

    private static int RowOf(int style, int mood) => style / Columns * Moods + mood;

    public static ImageData Paint(int cell = 256)
    {
        ImageData all = ImageData.Empty(cell * Columns, cell * Rows);
        Parallel.For(0, Enum.GetValues<FaceStyle>().Length * Moods, i =>
        {
            var face = new FacePainter(cell, (FaceStyle)(i / Moods), (Expression)(i % Moods));
            all.Put(face.Paint(), i / Moods % Columns * cell, RowOf(i / Moods, i % Moods) * cell);
        });
        return all;
    }
}
