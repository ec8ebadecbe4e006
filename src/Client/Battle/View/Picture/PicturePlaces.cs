using System.Numerics;
using Host;

/// <summary>
/// Finds everybody who fights a place in the picture, as near to his true one as the others allow. All that it knows is rectangles: their
/// lower edges are the feet, and all lengths are metres as far from the eye as fighters usually are.
/// </summary>
internal sealed class PicturePlaces(Transform eye, float tall, float wide)
{
    /// <summary>How far from the eye fighters usually are.</summary>
    public const float UsualDistance = 15;

    // Shares of the picture that panels cover: at the sides, below and above.
    private const float SidePanel = 0.03f, LowerPanel = 0.22f, UpperPanel = 0.1f;

    // Two beside each other need this share of their widths. Of one who stands behind another this share stays visible, and his feet are
    // higher by at least the last share of the smaller one.
    private const float Spacing = 1.15f, VisibleShare = 0.7f, LeastRise = 0.6f;

    // A step up in the picture is this many times as long on the ground, and counts for that much more than one aside.
    private const float DepthCost = 2.5f;

    private const int Rounds = 24;

    public sealed class Place
    {
        /// <summary>The feet: where the fight has them, and where they are put.</summary>
        public Vector2 True, At;

        /// <summary>His size. Nobody makes way for one without a width.</summary>
        public float HalfWidth, Height;

        public bool IsGiant;

        /// <summary>How easily he makes way; 0 for whoever never does.</summary>
        public float Mobility = 1;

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
    public float Scale(Vector3 point) => UsualDistance / MathF.Max(Vector3.Dot(point - eye.Position, eye.Forward), 1);

    /// <summary>The point of the field at that height that is seen there.</summary>
    public Vector3 OnField(Vector2 at, float height)
    {
        var way = eye.Forward * UsualDistance + eye.Right * at.X + eye.Up * at.Y;
        return eye.Position + way * ((height - eye.Position.Y) / way.Y);
    }

    public void Solve(List<Place> places)
    {
        // Giants stand behind the others.
        foreach (var giant in places)
            foreach (var one in places)
                if (giant.IsGiant && !one.IsGiant) giant.True.Y = MathF.Max(giant.True.Y, one.True.Y + LeastRise * one.Height);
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
        float mobility = a.Mobility + b.Mobility;
        if (mobility == 0 || a.HalfWidth * b.HalfWidth == 0 || a.Side != b.Side && (a.KeepsGround || b.KeepsGround)) return;
        var (near, far) = b.True.Y > a.True.Y ? (a, b) : (b, a);
        float rise = MathF.Max(near.Height - (1 - VisibleShare) * far.Height, LeastRise * MathF.Min(near.Height, far.Height));
        float behind = rise - (far.At.Y - near.At.Y);
        float side = a.Side != b.Side ? b.Side : b.True.X < a.True.X ? -1 : 1;
        float beside = Spacing * (a.HalfWidth + b.HalfWidth) - side * (b.At.X - a.At.X);
        if (behind <= 0 || beside <= 0 || beside > 2 * Spacing * (a.HalfWidth + b.HalfWidth)) return;
        if (beside < behind * DepthCost)
        {
            a.At.X -= side * beside * a.Mobility / mobility;
            b.At.X += side * beside * b.Mobility / mobility;
        }
        else
        {
            near.At.Y -= behind * near.Mobility / mobility;
            far.At.Y += behind * far.Mobility / mobility;
        }
    }

    // Keeps him between the panels, unless he is still on his way into the picture.
    private Vector2 Inside(Place one)
    {
        if (MathF.Abs(one.True.X) > wide + one.HalfWidth) return one.At;
        float most = MathF.Max(0, (1 - 2 * SidePanel) * wide - one.HalfWidth), lowest = (2 * LowerPanel - 1) * tall;
        float highest = MathF.Max(lowest, (1 - 2 * UpperPanel) * tall - one.Height);
        return new(Math.Clamp(one.At.X, -most, most), Math.Clamp(one.At.Y, lowest, highest));
    }
}
