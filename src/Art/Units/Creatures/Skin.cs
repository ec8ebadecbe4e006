using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>Shapes and colours that creatures share.</summary>
internal static class Skin
{
    /// <summary>Brighter above, darker and violet below.</summary>
    public static GeometryBuilder Tint(this GeometryBuilder shape, Vector3 colour, float light = .18f, float gloss = 0, float glow = 0) =>
        shape.Paint(Colour.Lighter(colour, light), colour * new Vector3(.55f, .48f, .66f), gloss, glow);

    /// <summary>Face picture coordinates over a round front of the given size.</summary>
    public static Func<Vector3, Vector2> FaceOver(Vector3 centre, float halfWidth, float halfHeight) => p =>
        new(Math.Clamp((p.X - centre.X) / halfWidth * .5f + .5f, .01f, .99f), Math.Clamp(.5f - (p.Y - centre.Y) / halfHeight * .5f, .01f, .99f));

    /// <summary>A ball that carries the face on its front.</summary>
    /// <param name="faceSize">Size of the face compared with the ball.</param>
    public static GeometryBuilder FaceBall(this GeometryBuilder shape, Vector3 centre, Vector3 radius, float faceSize = 1, float faceDrop = 0) =>
        shape.Surface(28, 18, true, (u, v) =>
            {
                (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                (float height, float ring) = MathF.SinCos((v - .5f) * MathF.PI);
                return centre + radius * new Vector3(ring * cos, height, ring * sin);
            },
            FaceOver(centre - new Vector3(0, faceDrop, 0), radius.X * faceSize, radius.Y * faceSize), p => p.Z > centre.Z + radius.Z * .18f);

    /// <summary>A curved horn, tusk or claw.</summary>
    public static GeometryBuilder Horn(this GeometryBuilder shape, Vector3 from, Vector3 over, Vector3 to, float thickness) =>
        shape.Paint(new(.96f, .90f, .78f), new Vector3(.55f, .42f, .40f), .2f).Tube(10, 8, [from, over, to], [thickness, thickness * .72f, 0]);

    /// <summary>A tube handed to two bones at a joint.</summary>
    public static GeometryBuilder Limb(this GeometryBuilder shape, Vector3[] path, float[] radii, Bone upper, Bone lower)
    {
        float joint = (path[0].Y + path[^1].Y) / 2;
        return shape.Tube(12, 9, path, radii).Rebind(p => p.Y < joint ? lower : upper);
    }
}
