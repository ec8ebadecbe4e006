using System.Numerics;
using Host.Desktop.Graphics;

namespace Host.Desktop.Effects;

internal sealed partial class EffectPainter
{
    private const float DegreesOfPiece = 10, Lightened = .85f, QuietEdge = .5f, SlimEdge = .45f, Unheard = .2f, Rim = 2.4f;

    /// <summary>Metres that the front reaches back, behind which the skill has filled its ground, and its bright line.</summary>
    private const float Front = .6f, FrontLine = .12f;

    // An open shape has round corners, which are within its first and its last steps.
    private const int Steps = 12, MostPieces = 36;

    private static readonly Color tornEarth = Color.Hex("3A2A2E");

    private Corner[] row = new Corner[MostPieces + 1], nextRow = new Corner[MostPieces + 1];

    private void DrawMarks(int mask)
    {
        if (GroundMark.Visible.Count == 0) return;
        int warning = 0;
        foreach (var mark in GroundMark.Visible)
            if (Warns(mark)) warning++;
        // What lies over each other is one ground, no redder than a single one.
        float thin = warning > 1 ? 1 / MathF.Sqrt(warning) : 1;
        foreach (var mark in GroundMark.Visible)
        {
            if ((1 << mark.SceneObject.Layer & mask) == 0 || mark.Tint.A <= 0) continue;
            if (mark.IsTorn)
            {
                DrawTorn(mark);
                continue;
            }
            float fill = Math.Clamp(mark.Fill, 0, 1);
            // Whoever stands there is seen well: only the edge and the front that runs towards it are strong.
            float loud = mark.Strength, seen = MathF.Min(1, loud / Unheard);
            if (loud <= 0) continue;
            float body = Warns(mark) ? loud * thin : loud;
            Fill(mark, fill, 1, new(default, default, Shade(mark.Tint, .13f * body, 0), 0, 0));
            Fill(mark, 0, fill, new(default, default, Shade(mark.Tint, .46f * body, 0), 0, 0));
            float front = Front / MathF.Max(mark.Shape.Far - mark.Shape.Near + mark.Body, Front);
            if (fill < 1) Fill(mark, MathF.Max(fill - front, 0), fill, new(default, default, Shade(mark.Tint, .6f * body * thin, .1f * body * thin), 0, 0));
            // How far it has filled is a line that runs to the far edge: when they meet, it strikes.
            float line = FrontLine / MathF.Max(mark.Shape.Far - mark.Shape.Near + mark.Body, FrontLine);
            if (fill is > 0 and < 1 && loud >= 1)
                Fill(mark, MathF.Max(fill - line, 0), fill, new(default, default, Shade(Color.White, .75f, .2f), 0, 0));
            // A broad red rim shows at once how far it reaches, on any floor.
            if (loud >= 1) DrawEdges(mark, new(default, default, Shade(mark.Tint, .8f, .1f), 0, 0), Rim);
            // As clear before the red ground as before any other; while it only warns, it is as red as that.
            var light = Color.Lerp(mark.Tint, Color.White with { A = mark.Tint.A }, Lightened * loud * loud);
            DrawEdges(mark, new(default, default, Shade(light, float.Lerp(QuietEdge, .95f, loud) * seen, .2f * loud), 0, 0));
        }
    }

    private void DrawTorn(GroundMark mark)
    {
        const float Ragged = .09f;
        uint earth = Shade(tornEarth, .62f, 0), glow = Shade(mark.Tint, .6f, .25f), nothing = Shade(mark.Tint, 0, 0);
        Ring(0, .72f, earth, earth);
        Ring(.72f, .86f, earth, glow);
        Ring(.86f, 1, glow, nothing);

        void Ring(float near, float far, uint inner, uint outer)
        {
            for (int i = 0; i < MostPieces; i++) Add(At(i, near, inner), At(i + 1, near, inner), At(i + 1, far, outer), At(i, far, outer));
        }

        Corner At(int piece, float outwards, uint colour)
        {
            float turn = piece * MathF.Tau / MostPieces;
            float edge = 1 + Ragged * (MathF.Sin(5 * turn) + MathF.Sin(11 * turn + 1)) / 2;
            return On(mark, piece / (float)MostPieces, outwards * edge, 0, new(default, default, colour, 0, 0));
        }
    }

    private static uint Shade(Color tint, float opacity, float add) => QuadBatch.Pack(tint with { A = tint.A * opacity }, add);

    private static int PiecesOf(in GroundShape shape) =>
        shape.IsRound ? Math.Clamp((int)MathF.Ceiling(shape.Degrees / DegreesOfPiece), MostPieces / 3, MostPieces) : 1;

    // The share of the way from the near edge to the far one; short steps at both ends.
    private static float Step(int i) => (1 - MathF.Cos(MathF.PI * i / Steps)) / 2;

    private void Fill(GroundMark mark, float near, float far, Corner pen)
    {
        if (far <= near) return;
        int pieces = PiecesOf(mark.Shape), steps = mark.Shape.IsClosed ? 1 : Steps;
        for (int step = 0; step <= steps; step++)
        {
            float outwards = float.Lerp(near, far, steps == 1 ? step : Step(step));
            for (int i = 0; i <= pieces; i++) nextRow[i] = On(mark, i / (float)pieces, outwards, mark.Body, pen);
            for (int i = 0; i < pieces && step > 0; i++) Add(nextRow[i], nextRow[i + 1], row[i + 1], row[i]);
            (row, nextRow) = (nextRow, row);
        }
    }

    // Around the shape, so that whoever stands on the line is safe already.
    private void DrawEdges(GroundMark mark, Corner pen, float width = 1)
    {
        var shape = mark.Shape;
        int pieces = PiecesOf(shape);
        bool hasNear = !shape.IsRound || shape.Near > mark.Body + mark.Border;
        for (int i = 0; i < pieces; i++)
        {
            float from = i / (float)pieces, to = (i + 1f) / pieces;
            DrawEdge(mark, new(from, 1), new(to, 1), pen, width);
            if (hasNear) DrawEdge(mark, new(from, 0), new(to, 0), pen, width);
        }
        for (int i = 0; i < Steps && !shape.IsClosed; i++)
        {
            DrawEdge(mark, new(0, Step(i)), new(0, Step(i + 1)), pen, width);
            DrawEdge(mark, new(1, Step(i)), new(1, Step(i + 1)), pen, width);
        }
    }

    private static bool Warns(GroundMark mark) => mark is { Body: > 0, Tint.A: > 0, Strength: > 0 };

    // Several that touch have one edge around them all.
    private static bool IsWithinOther(GroundMark mark, Vector2 at)
    {
        if (!Warns(mark)) return false;
        var flat = mark.Shape.At(at.X, at.Y, mark.Body);
        var world = mark.Transform.Position + mark.Transform.Direction(new(flat.X, 0, flat.Y));
        foreach (var other in GroundMark.Visible)
            if (other != mark && Warns(other) && other.Touches(world, other.Body)) return true;
        return false;
    }

    private void DrawEdge(GroundMark mark, Vector2 from, Vector2 to, Corner pen, float width)
    {
        if (IsWithinOther(mark, (from + to) / 2)) return;
        float outside = mark.Body + mark.Border * width * float.Lerp(SlimEdge, 1, mark.Strength);
        Add(
            On(mark, from.X, from.Y, outside, pen),
            On(mark, to.X, to.Y, outside, pen),
            On(mark, to.X, to.Y, mark.Body, pen),
            On(mark, from.X, from.Y, mark.Body, pen)
        );
    }

    private void Add(in Corner a, in Corner b, in Corner c, in Corner d)
    {
        if (!float.IsNaN(a.At.Z + b.At.Z + c.At.Z + d.At.Z)) batch.Add(0, a, b, c, d);
    }

    // Behind the eye there is no depth.
    private Corner On(GroundMark mark, float across, float outwards, float body, Corner pen)
    {
        var flat = mark.Shape.At(across, outwards, body);
        var world = mark.Transform.Position + mark.Transform.Direction(new(flat.X, .02f, flat.Y));
        bool isSeen = Project(world, .25f, out var point, out _, out float depth, out _);
        pen.At = new(point, isSeen ? depth : float.NaN);
        return pen;
    }
}
