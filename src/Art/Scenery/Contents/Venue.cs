using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>
/// Where something else than the story is fought: a floor, what closes it off, and behind each clearing what the name promises.
/// Raids look the other way than stages do, so all of it is built as its fight sees it: x to the right, z away, and facing the fight.
/// </summary>
internal abstract class Venue(Land land) : Vista(land)
{
    /// <summary>Things may stand from here on.</summary>
    protected const float Rear = 8;

    /// <summary>From the middle of a clearing to where the picture has room for a landmark: in raids beside the boss's bar.</summary>
    private float Beside => Land.IsRaid ? 1.2f : 5;

    protected override int ViewSide => Land.IsRaid ? -1 : 1;
    protected override Vector3 Landmark => new(Beside * ViewSide, -Step, Rear + 1);
    protected override Vector2 Lit(int round) => new Vector2(Beside, Rear) * ViewSide;

    /// <summary>Raids are seen nearer to the boss.</summary>
    protected override Vector2 Brightest => Land.IsRaid ? new(2, 0) : default;

    protected override float Drop => 2;
    protected override float Haze => .01f;

    /// <summary>How much the sign stands out from the floor.</summary>
    protected virtual float Inlaid => .34f;

    /// <summary>How far the ground goes on behind the front.</summary>
    protected virtual float Depth => 4;

    /// <summary>What lies below the fight in raids: pale in its middle, so that marked ground is red on it.</summary>
    protected virtual (Vector3 Cloth, Vector3 Border, Vector3 Trim)? Rug => null;

    // Stones hide the ground below them, and nobody looks closely at what is far away.
    protected override int Cells(Vector2 corner)
    {
        float from = Land.IsRaid ? -corner.Y - Square : corner.Y;
        return from >= Square * 2 ? Square / 2 : IsPaved && from is >= Square * -2 and < Square ? 2 : Square;
    }

    /// <summary>Whether the floor is laid without gaps.</summary>
    protected virtual bool IsPaved => true;

    /// <summary>One of the signs of banners, let into the floor.</summary>
    protected virtual int Sign => 0;

    /// <summary>Raids are seen from high above: there only what stands lower has room in the picture.</summary>
    protected float Step => Land.IsRaid ? .8f : 0;

    private float Scale => Land.IsRaid ? 1.15f : .9f;

    private float Turn => Land.IsRaid ? 180 : 0;

    protected override float Past(float x, float z) => z * ViewSide - Rear - Depth;

    protected override float Height(float x, float z) => z * ViewSide <= Rear ? 0 : -Step - (Past(x, z) > 0 ? Drop + Bend(x, z) : 0);

    protected override Vector3 Colours(float x, float z) => Past(x, z) > 0 ? Depths(x, z) : Land.Earth * .86f;

    /// <summary>The round light in which somebody stands on a stage.</summary>
    protected IEnumerable<Patch> Limelight() =>
        Strip.Clearings.ToArray().Select(x => Patch.Round(Brightest + new Vector2(x, 0), 4.6f, new(1.2f, 1.16f, 1.05f), corners: 28));

    // Seen from the middle of a clearing, at the end of its floor.
    private static ReadOnlySpan<float> Lamps => [-13, -8.2f, -3.6f, 6.8f, 11.4f];

    protected override IEnumerable<Patch> Lamplight()
    {
        if (!Land.HasLamps) yield break;
        foreach (float x in Lamps.ToArray())
        {
            var foot = new Vector2(x, Rear - .5f) * ViewSide;
            yield return Patch.Round(foot, 1.4f, new(1.24f, 1.1f, .86f), corners: 20);
            yield return Patch.Round(foot, 2.4f, new(1.12f, 1.05f, .92f), corners: 24);
        }
    }

    /// <summary>What lies on a square of the floor.</summary>
    protected abstract void Floor(GeometryBuilder shape, Vector2 corner, int seed);

    /// <summary>What stands behind the whole floor, for one square's width around the origin.</summary>
    protected abstract void Back(GeometryBuilder shape, int number);

    /// <summary>What the place is known by, at most 3.5 high. It stands behind the middle clearing, where single fights are.</summary>
    protected abstract void Mark(GeometryBuilder shape);

    /// <summary>What else there is, behind the clearings of the first and the last round.</summary>
    protected virtual void First(GeometryBuilder shape) => Mark(shape);

    protected virtual void Last(GeometryBuilder shape) => Mark(shape);

    /// <summary>What one passes between two clearings, about 6 wide.</summary>
    protected virtual void Wayside(GeometryBuilder shape) { }

    // In raids red on the ground means danger.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        if (Land.IsRaid)
        {
            if (Rug is { } rug) Carpet(shape, rug.Cloth, rug.Border, rug.Trim);
            return;
        }
        // What is darker than the floor would look like a hole.
        var inlaid = Vector3.Lerp(Land.Earth, Land.Accent, Inlaid);
        shape.Paint(inlaid * MathF.Max(1, 1.06f * Brightness(Land.Earth) / Brightness(inlaid)));
        foreach (float radius in (ReadOnlySpan<float>)[3.1f, 3.5f]) Ring(shape, radius, radius + .12f, .055f);
        Middle(shape.Push(new Vector3(0, .062f, 0), 0, Turn, 0));
        shape.Pop();
    }

    private static float Brightness(Vector3 colour) => Vector3.Dot(colour, new(.3f, .6f, .1f));

    /// <summary>What lies in the middle of a clearing, in the emblem's colour unless it has its own.</summary>
    protected virtual void Middle(GeometryBuilder shape)
    {
        foreach (var outline in Flags.Sign(Sign)) Inlay(shape, Outline.Scaled(outline, 5));
    }

    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        float from = Land.IsRaid ? -corner.Y - Square : corner.Y;
        if (from is > -17 and < Rear) Floor(shape, corner, seed);
        else if (from == Rear && Step == 0) Floor(shape, corner, seed);
    }

    /// <summary>Flat stones or boards in rows, so many over the width and the depth of a square.</summary>
    protected void Lay(GeometryBuilder shape, Vector2 corner, int across, int deep, int seed, float shift = 0, Func<int, int,
        Vector3>? colour = null)
    {
        Vector2 size = new((float)Square / across, (float)Square / deep);
        for (int i = 0; i < across * deep; i++)
        {
            int column = i % across, row = i / across;
            var at = corner + new Vector2(column + .5f + (row % 2 - .5f) * shift, row + .5f) * size;
            if (at.Y * ViewSide > Rear + Depth) continue;
            Terrain.Stone(shape, at.X, at.Y, 0, size.X / 2, size.Y / 2, colour?.Invoke(column, row) ?? Land.Earth, seed + i, Joint);
        }
    }

    /// <summary>A long carpet with a row of diamonds in its border, and a star in its middle.</summary>
    protected static void Carpet(GeometryBuilder shape, Vector3 cloth, Vector3 border, Vector3 trim)
    {
        var field = Vector3.Lerp(cloth, border, .3f);
        foreach (var (x, z, height, colour) in (ReadOnlySpan<(float, float, float, Vector3)>)
            [(7.5f, 5, .030f, trim), (7.38f, 4.88f, .034f, border), (6.7f, 4.2f, .038f, trim), (6.6f, 4.1f, .042f, field), (5.9f, 3.4f, .046f, cloth)])
            shape.Paint(colour).Box(new(0, height, 0), new(x, .03f, z), .005f);
        shape.Push(new Vector3(0, .068f, 0)).Paint(trim);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (int i = 0; i < 14; i++) Diamond(new(i * .96f - 6.24f, side * 4.54f));
            for (int i = 0; i < 8; i++) Diamond(new(side * 7.04f, i * .96f - 3.36f));
        }
        shape.Push(new Vector3(0, .012f, 0)).Paint(field);
        Ring(shape, 2.4f, 2.8f, .005f);
        shape.Paint(trim);
        Ring(shape, 2.86f, 2.94f, .006f);
        Ring(shape, 1.9f, 1.98f, .006f);
        shape.Paint(border);
        Inlay(shape, Outline.Star(8, 1.75f, .8f));
        shape.Paint(cloth).Push(new Vector3(0, .01f, 0));
        Inlay(shape, Outline.Spark(1.2f));
        shape.Pop().Pop().Pop();

        void Diamond(Vector2 at)
        {
            int first = shape.Vertex(new(at.X, 0, at.Y - .2f), Vector3.UnitY, trim);
            foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-.26f, 0), (0, .2f), (.26f, 0)]) shape.Vertex(new(at.X + x, 0, at.Y + z), Vector3.UnitY, trim);
            shape.Triangle(first, first + 1, first + 2);
            shape.Triangle(first, first + 2, first + 3);
        }
    }

    /// <summary>Where many have fought the floor is broken.</summary>
    protected void Crack(GeometryBuilder shape, Vector2 corner, int seed)
    {
        for (int i = 0; i < 4; i++)
        {
            Vector2 at = corner + new Vector2(Noise.Hash(i, seed, 61), Noise.Hash(i, seed, 62)) * Square;
            if (at.Y * ViewSide > Rear - 1) continue;
            float way = MathF.Tau * Noise.Hash(i, seed, 63), half = .014f + .014f * Noise.Hash(i, seed, 64);
            for (int part = 0; part < 5; part++, half *= .8f)
            {
                way += 1.7f * (Noise.Hash(i, part, seed) - .5f);
                Vector2 next = at + new Vector2(MathF.Cos(way), MathF.Sin(way)) * (.22f + .3f * Noise.Hash(i, part, seed + 1));
                Stripe(shape, at, next, half, Land.Earth * new Vector3(.56f, .52f, .56f), .066f);
                at = next;
            }
        }
    }

    protected override void Stand(Builders shapes, Vector2 corner, int seed)
    {
        if (!Holds(corner, new(corner.X, (Rear - 1) * ViewSide))) return;
        var shape = shapes.Near;
        for (int round = 0; round < Strip.Clearings.Length; round++)
        {
            float x = Strip.Clearings[round] + Beside * ViewSide;
            if (!Holds(corner, new(x, corner.Y))) continue;
            shape.Push(new Vector3(x, -Step, Rear * ViewSide), 0, Turn, 0, Scale);
            if (round == 0) First(shape);
            else if (round == 1) Mark(shape);
            else Last(shape);
            shape.Pop();
        }
        foreach (float x in Strip.Clearings[..2])
        {
            var at = new Vector3(x + Beside + Strip.Spacing / 2, 0, Rear);
            if (Land.IsRaid || !Holds(corner, new(at.X, corner.Y))) continue;
            Wayside(shape.Push(at, 0, 0, 0, 1.3f));
            shape.Pop();
        }
        foreach (float x in Lamps)
        {
            var at = new Vector3(x, 0, Rear - .5f) * ViewSide;
            if (Land.HasLamps && Holds(corner, new(at.X, corner.Y))) Props.Lamp(shape.Push(at, 0, 0, 0, 1.25f), default);
            else continue;
            shape.Pop();
        }
        Back(shape.Push(new Vector3(corner.X + Square / 2f, -Step, Rear * ViewSide), 0, Turn, 0), (int)corner.X / Square + 100);
        shape.Pop();
    }
}
