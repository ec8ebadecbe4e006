using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>The head and the places on it that hair and hats are fixed to.</summary>
internal static class Head
{
    public static readonly Vector3 Centre = new(0, 1.19f, .01f), Radius = new(.30f, .275f, .28f);

    /// <summary>A point above the head's surface.</summary>
    /// <param name="down">Degrees from the crown; 90 is the equator.</param>
    /// <param name="around">Degrees from the face towards the right ear.</param>
    /// <param name="distance">1 is the skin.</param>
    public static Vector3 At(float down, float around, float distance)
    {
        (float sinD, float cosD) = MathF.SinCos(down * Curve.Degree);
        (float sinA, float cosA) = MathF.SinCos(around * Curve.Degree);
        return Centre + Radius * distance * new Vector3(sinD * sinA, cosD, sinD * cosA);
    }

    public static void Sculpt(UnitDraft draft, Vector3 skin)
    {
        GeometryBuilder shape = draft.On(Bone.Head).Paint(skin, skin * new Vector3(.93f, .84f, .84f));
        shape.Surface(28, 18, true, Skin,
            p => new((p.X - Centre.X) / Radius.X * .5f + .5f, .5f - (p.Y - Centre.Y) / Radius.Y * .5f),
            p => p.Z > Centre.Z - .02f);
        // A little redder than the cheeks, or ears would be taken for spots of light on them.
        shape.Paint(skin * new Vector3(.98f, .89f, .87f), skin * new Vector3(.90f, .75f, .74f));
        foreach (Side side in Side.Both) shape.Ball(new(side.Sign * .292f, 1.15f, -.01f), new Vector3(.035f, .06f, .045f), 10, 7);
        // In the shade of the chin.
        draft.On(Bone.Chest).Paint(skin * new Vector3(.86f, .74f, .74f), skin * new Vector3(.96f, .90f, .90f))
            .Tube(12, 4, [new(0, .85f, 0), new(0, .90f, 0), new(0, .95f, .005f), new(0, 1.01f, .01f)], [.078f, .064f, .060f, .060f]);
    }

    /// <summary>A ball with round cheeks below the eyes and a small soft chin close below the mouth, a little flat in front.</summary>
    private static Vector3 Skin(float around, float up)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        (float height, float ring) = MathF.SinCos((up - .5f) * MathF.PI);
        float chin = Curve.Smooth(.50f, 1, -height);
        float x = ring * cos * (1 - .17f * chin + .045f * Curve.Bell(height, -.38f, .40f));
        float z = ring * sin * (1 - .04f * chin);
        return Centre + Radius * new Vector3(x, height < 0 ? height * .95f : height, z > 0 ? z * .95f : z);
    }

    /// <summary>A shell over the head with an opening towards the face: hair, hoods and helmets.</summary>
    /// <param name="front">How far down it reaches at the forehead, in degrees from the crown; <paramref name="side"/> and <paramref name="back"/> likewise.</param>
    /// <param name="jag">Depth of the teeth along its rim, in degrees.</param>
    /// <param name="flare">How much further from the skin it is near its rim.</param>
    public static GeometryBuilder Shell(this GeometryBuilder shape, float distance, float front, float side, float back, float jag = 0, int teeth = 1, float thickness = .02f, float flare = 0) =>
        shape.Surface(36, 9, true, (u, v) =>
        {
            float around = u * 360 - 180, turned = MathF.Abs(around);
            float reach = turned < 75 ? float.Lerp(front, side, Curve.Smooth(28, 75, turned)) : float.Lerp(side, back, Curve.Smooth(75, 140, turned));
            reach += jag * MathF.Cos(around * Curve.Degree * teeth);
            // The last rows turn inwards, so that the rim looks thick.
            float inwards = v > .87f ? (v - .87f) / .13f * (thickness + .09f) : 0;
            return At(reach * MathF.Min(v / .86f, 1), around, distance + flare * Curve.Smooth(.4f, .75f, v) - inwards);
        });

    /// <summary>A band around the forehead, whose ends go under the hair behind the ears.</summary>
    public static GeometryBuilder Band(this GeometryBuilder shape, float distance, float width, float flatness = .5f, float low = 62, float high = 48) =>
        shape.Tube(8, 20,
            [
                At(low + 4, -142, distance - .16f), At(low, -100, distance - .03f), At((low + high) / 2 - 2, -45, distance - .01f), At(high, 0, distance),
                At((low + high) / 2 - 2, 45, distance - .01f), At(low, 100, distance - .03f), At(low + 4, 142, distance - .16f),
            ],
            [width * .8f, width * .85f, width * .95f, width, width * .95f, width * .85f, width * .8f], flatness, 1, Vector3.UnitY);
}
