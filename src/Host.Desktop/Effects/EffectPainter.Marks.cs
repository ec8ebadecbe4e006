using System.Numerics;
using Host.Desktop.Graphics;

namespace Host.Desktop.Effects;

internal sealed partial class EffectPainter
{
    private const float DegreesOfPiece = 10;

    private void DrawMarks(int mask)
    {
        if (GroundMark.Visible.Count == 0 || images.Get("white") is not { } image) return;
        var solid = Uv(image, .5f, .5f);
        foreach (var mark in GroundMark.Visible)
        {
            if ((1 << mark.SceneObject.Layer & mask) == 0 || mark.Tint.A <= 0) continue;
            var shape = mark.Shape;
            float edge = mark.Border / MathF.Max(shape.Far - shape.Near, mark.Border), fill = Math.Clamp(mark.Fill, 0, 1);
            uint faint = Shade(mark, .24f, 0), strong = Shade(mark, .5f, 0), bright = Shade(mark, .95f, .35f);
            Band(mark, 0, 1, fill, 1, faint, solid);
            Band(mark, 0, 1, 0, fill, strong, solid);
            Band(mark, 0, 1, 1 - edge, 1, bright, solid);
            if (shape.Near > 0 || !shape.IsRound) Band(mark, 0, 1, 0, edge, bright, solid);
            if (shape.IsClosed) continue;
            float side = mark.Border / (shape.IsRound ? shape.Far * shape.Degrees * Angles.Degree : MathF.Max(shape.FarWidth, mark.Border));
            Band(mark, 0, side, 0, 1, bright, solid);
            Band(mark, 1 - side, 1, 0, 1, bright, solid);
        }
    }

    private static uint Shade(GroundMark mark, float opacity, float add) => QuadBatch.Pack(mark.Tint with { A = mark.Tint.A * opacity }, add);

    // A part of the shape, by shares of its width and depth.
    private void Band(GroundMark mark, float left, float right, float near, float far, uint colour, Vector2 solid)
    {
        int pieces = Math.Max(1, (int)MathF.Ceiling(mark.Shape.Degrees * (right - left) / DegreesOfPiece));
        for (int i = 0; i < pieces && far > near; i++)
        {
            float a = float.Lerp(left, right, i / (float)pieces), b = float.Lerp(left, right, (i + 1f) / pieces);
            if (On(a, far, out var p) && On(b, far, out var q) && On(b, near, out var r) && On(a, near, out var s)) batch.Add(atlas.Texture, p, q, r, s);
        }

        bool On(float across, float outwards, out Corner corner)
        {
            var flat = mark.Shape.At(across, outwards);
            var world = mark.Transform.Position + mark.Transform.Direction(new(flat.X, .02f, flat.Y));
            bool seen = Project(world, .25f, out var point, out _, out float depth, out _);
            corner = new(point, solid, colour, 0, depth);
            return seen;
        }
    }
}
