using System.Numerics;
using Host;

/// <summary>
/// Finds everybody who fights a place in the picture, as near to his true one as the others allow. All that it knows is rectangles: their
/// lower edges are the feet, and all lengths are metres as far from the eye as fighters usually are.
/// </summary>
internal sealed class PicturePlaces(Transform eye, float tall, float wide)
{
    /// <summary>How far from the eye fighters usually are.</summary>
    public const float Usual = 15;

    // Shares of the picture that panels cover: at the sides, below and above.
    private const float Beside = 0.03f, Below = 0.22f, Above = 0.1f;

    // Two beside each other need this share of their widths. Of whoever is behind another one this share is seen, and his feet are higher
    // by at least that share of the smaller one.
    private const float Touch = 1.15f, Seen = 0.7f, Higher = 0.6f;

    // Whoever goes back in the picture goes so much further on the ground.
    private const float Deeper = 2.5f;

    private const int Rounds = 24;

    public sealed class Place
    {
        /// <summary>The feet: where the fight has them, and where they are put.</summary>
        public Vector2 True, At;

        /// <summary>Nobody makes way for whoever has none.</summary>
        public float Half, Tall;

        public bool IsGiant;

        /// <summary>How easily he makes way; 0 for whoever never does.</summary>
        public float Yields = 1;

        /// <summary>He makes way for friends only.</summary>
        public bool KeepsGround;

        /// <summary>To the right of his opponents 1, to the left -1.</summary>
        public int Side;
    }

    public Vector2 InPicture(Vector3 point)
    {
        var way = point - eye.Position;
        return new Vector2(Vector3.Dot(way, eye.Right), Vector3.Dot(way, eye.Up)) * Scale(point);
    }

    /// <summary>How large a metre is there.</summary>
    public float Scale(Vector3 point) => Usual / MathF.Max(Vector3.Dot(point - eye.Position, eye.Forward), 1);

    /// <summary>The point of the field at that height that is seen there.</summary>
    public Vector3 OnField(Vector2 at, float height)
    {
        var way = eye.Forward * Usual + eye.Right * at.X + eye.Up * at.Y;
        return eye.Position + way * ((height - eye.Position.Y) / way.Y);
    }

    public void Solve(List<Place> places)
    {
        // Giants stand behind the others.
        foreach (var giant in places)
            foreach (var one in places)
                if (giant.IsGiant && !one.IsGiant) giant.True.Y = MathF.Max(giant.True.Y, one.True.Y + Higher * one.Tall);
        foreach (var one in places) one.At = one.True;
        for (int round = 0; round < Rounds; round++)
        {
            for (int i = 0; i < places.Count; i++)
                for (int j = i + 1; j < places.Count; j++) Part(places[i], places[j]);
            foreach (var one in places) one.At = Inside(one);
        }
    }

    // Opponents part to the sides of their parties, friends wherever it is nearer: beside each other, or one behind the other.
    private static void Part(Place a, Place b)
    {
        float yields = a.Yields + b.Yields;
        if (yields == 0 || a.Half * b.Half == 0 || a.Side != b.Side && (a.KeepsGround || b.KeepsGround)) return;
        var (near, far) = b.True.Y > a.True.Y ? (a, b) : (b, a);
        float behind = MathF.Max(near.Tall - (1 - Seen) * far.Tall, Higher * MathF.Min(near.Tall, far.Tall)) - (far.At.Y - near.At.Y);
        float side = a.Side != b.Side ? b.Side : b.True.X < a.True.X ? -1 : 1;
        float beside = Touch * (a.Half + b.Half) - side * (b.At.X - a.At.X);
        if (behind <= 0 || beside <= 0 || beside > 2 * Touch * (a.Half + b.Half)) return;
        if (beside < behind * Deeper)
        {
            a.At.X -= side * beside * a.Yields / yields;
            b.At.X += side * beside * b.Yields / yields;
        }
        else
        {
            near.At.Y -= behind * near.Yields / yields;
            far.At.Y += behind * far.Yields / yields;
        }
    }

    // Whoever is still on his way there comes by himself.
    private Vector2 Inside(Place one)
    {
        if (MathF.Abs(one.True.X) > wide + one.Half) return one.At;
        float most = MathF.Max(0, (1 - 2 * Beside) * wide - one.Half), lowest = (2 * Below - 1) * tall;
        return new(Math.Clamp(one.At.X, -most, most), Math.Clamp(one.At.Y, lowest, MathF.Max(lowest, (1 - 2 * Above) * tall - one.Tall)));
    }
}
