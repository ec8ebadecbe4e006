using System.Numerics;
using Art.Units;

namespace Art.Painting;

/// <summary>
/// All faces in one picture: a column for each <see cref="FaceStyle"/>, a row for each <see cref="Expression"/>.
/// It holds weights, not colours: red ink, green white, blue iris, alpha blush; so it is not multiplied with alpha. The shader adds skin and iris colour.
/// </summary>
public static class Faces
{
    private const int Columns = 4;

    /// <summary>Lower left corner and size of a face in picture coordinates.</summary>
    public static Vector4 Region(FaceStyle style, Expression expression) => new((int)style / (float)Columns, (int)expression / (float)Columns, 1f / Columns, 1f / Columns);

    public static ImageData Paint(int cell = 256)
    {
        ImageData all = ImageData.Empty(cell * Columns, cell * Columns);
        Parallel.For(0, Columns * Columns, i =>
        {
            var face = new FacePainter(cell, (FaceStyle)(i % Columns), (Expression)(i / Columns));
            all.Put(face.Paint(), i % Columns * cell, i / Columns * cell);
        });
        return all;
    }
}
