using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Uneven ground: a height and a colour for every (x, z).</summary>
internal sealed record Terrain(Func<float, float, float> Height, Func<float, float, Vector3> Colours)
{
    public Vector3 At(float x, float z, float above = 0) => new(x, Height(x, z) + above, z);

    /// <summary>An even grid over a square.</summary>
    /// <param name="seam">How far it reaches under its neighbours: rounding would leave holes in a common edge.</param>
    public void Lay(GeometryBuilder shape, Vector2 corner, int size, int? cells = null, float seam = 0) =>
        Lay(shape, corner.X - seam, corner.Y - seam, corner.X + size + seam, corner.Y + size + seam, cells ?? size, 0);

    /// <summary>A grid over the ground, finer towards the camera.</summary>
    public void Lay(GeometryBuilder shape, float x0, float z0, float x1, float z1, int cells, float finer = .65f)
    {
        int start = shape.VertexCount, width = cells + 1;
        for (int j = 0; j <= cells; j++)
        {
            float t = j / (float)cells, z = float.Lerp(z0, z1, float.Lerp(t, t * t, finer));
            for (int i = 0; i <= cells; i++)
            {
                float x = float.Lerp(x0, x1, i / (float)cells);
                shape.Vertex(At(x, z), Normal(x, z), Colours(x, z));
            }
        }
        for (int j = 0; j < cells; j++)
        {
            for (int i = 0; i < cells; i++)
            {
                int a = start + j * width + i, c = a + width;
                shape.Triangle(a, c, c + 1);
                shape.Triangle(a, c + 1, a + 1);
            }
        }
    }

    private Vector3 Normal(float x, float z)
    {
        const float Step = .3f;
        return Vector3.Normalize(new(Height(x - Step, z) - Height(x + Step, z), 2 * Step, Height(x, z - Step) - Height(x, z + Step)));
    }

    /// <summary>Tufts of three blades that sway in the wind.</summary>
    public void Grass(GeometryBuilder shape, int tufts, float size, int seed, Func<int, Vector2> place)
    {
        Vector3 tip = Colour.Hex("F4F6A0");
        for (int i = 0; i < tufts; i++)
        {
            Vector2 at = place(i);
            Vector3 root = At(at.X, at.Y), colour = Colours(at.X, at.Y);
            float turn = Noise.Hash(i, seed) * MathF.Tau;
            for (int blade = 0; blade < 3; blade++)
            {
                (float sin, float cos) = MathF.SinCos(turn + blade * 2.1f);
                Vector3 side = new Vector3(cos, 0, sin) * (size * .16f), lean = new Vector3(-sin, 0, cos) * (size * .30f);
                shape.Flag = 0;
                int a = shape.Vertex(root + side, Vector3.UnitY, colour * .92f), b = shape.Vertex(root - side, Vector3.UnitY, colour * .92f);
                shape.Flag = 70;
                int c = shape.Vertex(root + lean + new Vector3(0, size * (.6f + .6f * Noise.Hash(i, blade, seed)), 0), Vector3.UnitY, Vector3.Lerp(colour, tip, .5f));
                shape.Triangle(a, b, c);
                shape.Triangle(a, c, b);
            }
        }
        shape.Flag = 0;
    }

    /// <summary>Rings of paving stones.</summary>
    public void Paving(GeometryBuilder shape, Vector2 centre, float from, float to, float size, Vector3 colour, int seed)
    {
        for (float radius = from; radius < to; radius += size * .86f)
        {
            int stones = Math.Max(5, (int)(MathF.Tau * radius / (size * 1.15f)));
            float turn = Noise.Hash((int)(radius * 100), seed) * 6;
            for (int i = 0; i < stones; i++)
            {
                float angle = turn + i * MathF.Tau / stones;
                (float sin, float cos) = MathF.SinCos(angle);
                int stone = (int)(radius * 1000) + i * 7;
                Stone(shape, centre.X + sin * radius, centre.Y + cos * radius, angle / Curve.Degree, MathF.Tau * radius / stones * .46f, size * .39f, colour, stone + seed);
            }
        }
    }

    /// <summary>One flat stone with bevelled edges, its colour a little its own.</summary>
    public void Stone(GeometryBuilder shape, float x, float z, float turn, float halfWidth, float halfDepth, Vector3 colour, int seed, float bevel = .07f)
    {
        int start = shape.VertexCount;
        shape.Push(At(x, z, .012f * Noise.Hash(seed, 3)), 0, turn, 0);
        for (int i = 0; i < 4; i++)
        {
            int sx = i is 0 or 3 ? -1 : 1, sz = i < 2 ? -1 : 1;
            shape.Vertex(new(sx * (halfWidth - bevel), .045f, sz * (halfDepth - bevel)), new(sx * .12f, 1, sz * .12f), colour * 1.04f);
            shape.Vertex(new(sx * halfWidth, -.01f, sz * halfDepth), new(sx * .8f, .7f, sz * .8f), colour * .66f);
        }
        shape.Triangle(start, start + 4, start + 2);
        shape.Triangle(start, start + 6, start + 4);
        for (int i = 0; i < 4; i++)
        {
            int a = start + i * 2, b = start + (i + 1) % 4 * 2;
            shape.Triangle(a, b, b + 1);
            shape.Triangle(a, b + 1, a + 1);
        }
        shape.Pop().Vary(start, .17f, seed);
    }
}
