using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>The pieces that clothes are sewn from.</summary>
internal static class Tailor
{
    private static readonly Vector3 shade = new(.66f, .60f, .72f);

    public static GeometryBuilder Dye(GeometryBuilder shape, Vector3 colour, float gloss = 0) => shape.Paint(colour, colour * shade, gloss);

    /// <summary>Metal and hems in gold, which shine by themselves on somebody who has awakened.</summary>
    public static GeometryBuilder Gild(UnitDraft draft, Bone bone) =>
        draft.On(bone).Paint(draft.Colours.Trim, draft.Colours.Trim * .8f, .7f, draft.Spec.IsAwakened ? .4f : 0);

    public static void Hips(UnitDraft draft, Vector3 trousers) => Dye(draft.On(Bone.Hips), trousers)
        .Lathe(new LatheShape(1.02f, .9f), 18, 6, new(0, .40f), new(.12f, .42f), new(.15f, .50f), new(.145f, .60f), new(.10f, .62f));

    /// <summary>Hips that nothing hides: they go over into the legs.</summary>
    public static void Trousers(UnitDraft draft, Vector3 colour)
    {
        Vector2[] side = [new(0, .425f), new(.085f, .435f), new(.140f, .475f), new(.150f, .53f), new(.138f, .60f), new(.10f, .62f)];
        Dye(draft.On(Bone.Hips), colour).Surface(18, 6, true, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            Vector2 p = Spline.At(side, v);
            return new(p.X * 1.04f * cos, p.Y, p.X * float.Lerp(.56f, .80f, Curve.Smooth(.44f, .58f, p.Y)) * sin);
        });
    }

    /// <summary>The short end of a jacket or waistcoat, over the hips.</summary>
    public static void Flap(UnitDraft draft, Vector3 colour, Vector3? hem, float low = .445f) => Skirt(draft, colour, hem, low, .163f, 1, 6, .015f, .60f, .148f);

    /// <summary>From the neck to the waist.</summary>
    public static void Trunk(UnitDraft draft, Vector3 colour, float waist = .138f, float chest = .158f, float gloss = 0) =>
        Dye(draft.On(Bone.Chest), colour, gloss)
            .Lathe(new LatheShape(1.03f, .88f), 20, 8, new(0, .57f), new(waist, .58f), new(waist, .67f), new(chest, .79f), new(.126f, .868f), new(.074f, .905f), new(.058f, .925f));

    public static void Belt(UnitDraft draft, Vector3 colour, bool hasBuckle = true, float wide = .155f, float high = .022f)
    {
        Dye(draft.On(Bone.Hips), colour, .2f)
            .Lathe(new LatheShape(1.05f, .93f, Straight: true), 20, 4, new(wide - .013f, .575f - high), new(wide, .58f - high), new(wide, .58f + high), new(wide - .013f, .585f + high));
        if (hasBuckle) Gild(draft, Bone.Hips).Box(new(0, .58f, wide * .93f + .004f), new(.034f, .028f, .012f), .01f);
    }

    /// <summary>All around the legs. One that reaches the ground shortens the step.</summary>
    /// <param name="curve">Above 1 it hangs out like a bell, below 1 it is narrow down to its hem.</param>
    public static void Skirt(UnitDraft draft, Vector3 colour, Vector3? hem, float low, float wide, float curve = 1, int folds = 7, float depth = .05f, float top = .61f, float waist = .152f)
    {
        if (low < .2f) draft.Stride = .45f;
        var cloth = new LatheShape(1.05f, .95f, depth, folds);
        float half = float.Lerp(.15f, wide, .5f) * curve;
        Dye(draft.On(Bone.Hips), colour)
            .Lathe(cloth, 4 * folds, 7, new(0, low + .015f), new(wide, low), new(wide * .98f, low + .03f), new(half, (low + top) / 2), new(waist, top - .05f), new(waist * .86f, top))
            .Rebind(Hanging);
        if (hem is not { } trim) return;
        Vector2[] seam = [new(.97f, -.004f), new(1.03f, .001f), new(1.035f, .028f), new(.97f, .034f)];
        float rim = wide * (1 + MathF.Max(0, curve - 1) * .4f);
        Dye(draft.On(Bone.Hips), trim, .3f).Surface(4 * folds, 3, true, (u, v) =>
        {
            Vector2 p = Spline.Straight(seam, v);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float far = rim * p.X * (1 + depth * MathF.Cos(u * MathF.Tau * folds));
            return new(far * 1.05f * cos, low + p.Y, far * .95f * sin);
        }).Rebind(BeltAndSkirt.Hem);
    }

    /// <summary>
    /// A cloth laid around the body, from one angle to another: 0 is in front, 90 on the right. <paramref name="fall"/> leads from its upper edge down, as
    /// (distance from the middle, height).
    /// </summary>
    /// <param name="points">How far the teeth of its hem hang down.</param>
    public static GeometryBuilder Sheet(UnitDraft draft, float from, float to, Vector2[] fall, int teeth = 0, float points = 0, float folds = 0, int across = 16, int along = 7) =>
        draft.Shape.Surface(across * 2, along, true, (u, v) =>
        {
            // Out along the outside and back along the inside.
            float t = u <= .5f ? u * 2 : 2 - u * 2, thin = u is 0 or .5f || v is 0 or 1 ? 0 : u < .5f ? .009f : -.009f;
            Vector2 p = Spline.At(fall, v);
            float wave = MathF.Cos(t * MathF.Tau * teeth), far = p.X * (1 + folds * v * wave) + thin;
            (float sin, float cos) = MathF.SinCos(float.Lerp(from, to, t) * Curve.Degree);
            return new(sin * far * 1.04f, p.Y + points * v * v * wave, cos * far * .95f);
        });

    /// <summary>Golden cord along the lower edge of a <see cref="Sheet"/> with one tooth, and up both of its ends.</summary>
    public static void Cord(UnitDraft draft, float from, float to, Vector2[] fall, float points, float thick = .011f)
    {
        Gild(draft, Bone.Hips).Surface(6, 28, true, (u, v) =>
        {
            (float round, float across) = MathF.SinCos(u * MathF.Tau);
            float wide = v is 0 or 1 ? 0 : thick;
            (float sin, float cos) = MathF.SinCos(float.Lerp(from, to, v) * Curve.Degree);
            float far = fall[^1].X + across * wide;
            return new(sin * far * 1.04f, fall[^1].Y + points * MathF.Cos(v * MathF.Tau) + round * wide, cos * far * .95f);
        }).Rebind(Hanging);
        foreach (float angle in (ReadOnlySpan<float>)[from, to])
        {
            (float sin, float cos) = MathF.SinCos(angle * Curve.Degree);
            Vector3[] edge = new Vector3[8];
            for (int i = 0; i < edge.Length; i++)
            {
                float down = i / (edge.Length - 1f);
                Vector2 p = Spline.At(fall, down);
                edge[i] = new(sin * p.X * 1.04f, p.Y + points * down * down, cos * p.X * .95f);
            }
            Gild(draft, Bone.Hips).Tube(6, 14, edge, [thick, thick]).Rebind(Hanging);
        }
    }

    /// <summary>Which bone carries cloth that hangs from the shoulders or the belt.</summary>
    public static Bone Hanging(Vector3 p) => p.Y > .60f ? Bone.Chest : p.Y > .43f ? Bone.Hips : BeltAndSkirt.Hem(p);

    /// <summary>Cloth over the shoulders goes along with the arms.</summary>
    public static Bone Shouldered(Vector3 p) => p.X > .17f ? Bone.PadR : p.X < -.17f ? Bone.PadL : Bone.Chest;

    /// <summary>Petals, feathers or plates side by side, hanging from one line.</summary>
    /// <param name="tilt">How far they stand off, in degrees.</param>
    public static void Row(UnitDraft draft, int count, float from, float to, Vector2 at, float tilt, Vector2[] outline, Func<Vector3, Bone> bone, params ReadOnlySpan<Vector3> colours)
    {
        for (int i = 0; i < count; i++)
        {
            float angle = float.Lerp(from, to, (i + .5f) / count);
            (float sin, float cos) = MathF.SinCos(angle * Curve.Degree);
            Vector3 place = new(sin * at.X * 1.04f, at.Y, cos * at.X * .95f);
            Dye(draft.On(bone(place)), colours[i % colours.Length], .1f).Push(place, -tilt, angle, 0).Leaf(outline, .016f).Pop();
        }
    }

    /// <summary>Both arms from the shoulder to the wrist, thicker or thinner on the way.</summary>
    public static void Sleeve(UnitDraft draft, Side side, Vector3 colour, float width, Vector3 cuff)
    {
        Arm(draft, side, colour, width * 1.08f, width, width * .95f);
        Cuff(draft, side, cuff, width);
    }

    public static void Arm(UnitDraft draft, Side side, Vector3 colour, float upper, float elbow, float wrist)
    {
        float s = side.Sign;
        Vector3[] path = [new(s * .13f, .855f, 0), new(s * .19f, .78f, 0), new(s * .235f, .67f, 0), new(s * .28f, .55f, 0)];
        Dye(draft.Shape, colour);
        Limbs.Limb(draft.Shape, 13, path, [upper * .85f, upper, elbow, wrist], side.Arm, side.Fore);
    }

    public static void Cuff(UnitDraft draft, Side side, Vector3 colour, float width, float high = 1) => Dye(draft.On(side.Fore), colour)
        .Lathe(14, 4, new(width * .9f, -.032f * high), new(width * 1.2f, -.026f * high), new(width * 1.22f, .018f * high), new(width * .95f, .024f * high))
        .Move(GeometryBuilder.Turn(0, 0, side.Sign * 17) * Matrix4x4.CreateTranslation(side.Sign * .272f, .572f, 0));

    /// <summary>A wide sleeve whose end hangs down from the wrist.</summary>
    /// <param name="far">How wide it is there.</param>
    public static void Bell(UnitDraft draft, Side side, Vector3 colour, Vector3 lining, float far)
    {
        float s = side.Sign;
        Arm(draft, side, colour, .062f, .058f, .052f);
        Vector3 end = new(s * .276f, .556f, .055f - far);
        Dye(draft.On(side.Fore), colour).Tube(12, 6, [new(s * .222f, .70f, -.01f), new(s * .250f, .63f, -.02f - far * .25f), end], [.045f, .07f + far * .2f, far], .070f / far, 1);
        Dye(draft.Shape, lining, .3f).Ball(default, new Vector3(.076f, .016f, far * 1.04f), 14, 5)
            .Move(GeometryBuilder.Turn(0, 0, s * 18) * Matrix4x4.CreateTranslation(end));
    }

    public static void Hand(UnitDraft draft, Side side, Vector3 glove) => Limbs.Hand(draft, side, glove);

    public static void Leg(UnitDraft draft, Side side, Vector3 trousers, Vector3 boot, float gloss, Vector3 rim, float width)
    {
        float s = side.Sign, x = s * .11f;
        Thigh(draft, side, trousers, .078f, .12f);
        draft.On(side.Shin).Paint(boot, boot * shade, gloss)
            .Lathe(14, 5, new(.060f * width, .05f), new(.066f * width, .12f), new(.076f * width, .18f), new(.084f * width, .225f), new(.07f, .23f))
            .Move(new Vector3(x, 0, 0));
        Dye(draft.Shape, rim)
            .Lathe(14, 4, new(.075f * width, .205f), new(.092f * width, .215f), new(.092f * width, .240f), new(.07f, .245f))
            .Move(new Vector3(x, 0, 0));
        Foot(draft, side, boot, gloss, width);
    }

    /// <param name="low">Where the leg ends in a boot or shoe.</param>
    public static void Thigh(UnitDraft draft, Side side, Vector3 trousers, float width, float low = .07f)
    {
        float s = side.Sign;
        Dye(draft.Shape, trousers);
        Vector3[] path = [new(s * .09f, .50f, 0), new(s * .097f, .38f, .005f), new(s * .105f, .26f, 0), new(s * .11f, low, 0)];
        Limbs.Limb(draft.Shape, 12, path, [width * .9f, width, width * .87f, MathF.Min(width * .75f, .060f)], side.Leg, side.Shin);
    }

    /// <summary>A shoe, for legs that wear no boot.</summary>
    public static void Foot(UnitDraft draft, Side side, Vector3 shoe, float gloss, float width = 1) => Limbs.Shoe(draft, side, shoe, gloss, width);

    /// <summary>A round plate on the shoulder with smaller ones below it.</summary>
    public static void Pauldron(UnitDraft draft, Side side, Vector3 metal, float size, int plates = 2)
    {
        for (int i = 0; i < plates; i++)
        {
            float wide = size * (1 - .16f * i);
            Matrix4x4 at = GeometryBuilder.Turn(0, 0, -side.Sign * (24 + 16 * i)) * Matrix4x4.CreateTranslation(side.Sign * (.20f + .035f * i), .865f - .055f * i, 0);
            draft.On(side.Pad).Paint(metal, metal * new Vector3(.62f, .62f, .74f), .8f)
                .Lathe(14, 5, new(.108f * wide, -.045f), new(.115f * wide, -.025f), new(.098f * wide, .010f), new(.055f * wide, .046f * wide), new(0, .055f * wide)).Move(at);
            Gild(draft, side.Pad).Lathe(14, 3, new(.106f * wide, -.054f), new(.123f * wide, -.040f), new(.10f * wide, -.026f)).Move(at);
        }
    }

    /// <summary>Golden and fringed, as officers wear it.</summary>
    public static void Epaulette(UnitDraft draft, Side side)
    {
        Matrix4x4 at = GeometryBuilder.Turn(0, 0, -side.Sign * 16) * Matrix4x4.CreateTranslation(side.Sign * .192f, .862f, 0);
        Gild(draft, side.Pad)
            .Lathe(new LatheShape(1.02f, .94f, .05f, 11), 33, 4, new(.080f, -.056f), new(.090f, -.052f), new(.088f, -.020f), new(.070f, -.006f))
            .Move(at);
        draft.Shape.Lathe(new LatheShape(1.02f, .94f), 18, 5, new(.084f, -.018f), new(.097f, -.010f), new(.090f, .006f), new(.050f, .019f), new(0, .022f)).Move(at);
        if (!draft.Shape.IsFine) return;
        const int Cords = 17;
        for (int i = 0; i < Cords; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + .5f) * MathF.Tau / Cords);
            draft.Shape.Tube(6, 3, [new(sin * .088f, -.012f, cos * .082f), new(sin * .095f, -.042f, cos * .089f), new(sin * .098f, -.078f, cos * .091f)], [.010f, .0125f, .0135f]).Move(at);
        }
    }

    /// <summary>Two rows down the chest.</summary>
    public static void Buttons(UnitDraft draft, float apart, params ReadOnlySpan<float> heights)
    {
        foreach (float y in heights)
            foreach (Side side in Side.Both) Gild(draft, Bone.Chest).Ball(new(side.Sign * apart, y, .146f), .014f, 7, 5);
    }
}
