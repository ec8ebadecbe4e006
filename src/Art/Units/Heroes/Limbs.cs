using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

internal static class Limbs
{
    private static readonly Vector3 bootShade = new(.70f, .66f, .75f);

    public static void Sculpt(UnitDraft draft, Outfit outfit)
    {
        foreach (Side side in Side.Both)
        {
            Leg(draft, outfit, side);
            Arm(draft, outfit, side);
            Shoulder(draft, outfit, side);
        }
    }

    private static void Leg(UnitDraft draft, Outfit outfit, Side side)
    {
        UnitColours c = draft.Colours;
        bool armour = outfit == Outfit.Armour;
        (Vector3 boot, float gloss) = armour ? (c.Metal, .7f) : (c.Leather, .12f);
        float x = side.Sign * .11f;

        draft.Shape.Paint(c.Dark, c.Dark * .8f);
        Limb(draft.Shape, 12, [new(side.Sign * .09f, .50f, 0), new(side.Sign * .097f, .38f, .005f), new(side.Sign * .105f, .26f, 0), new(x, .12f, 0)], [.07f, .078f, .068f, .058f], side.Leg, side.Shin);
        draft.On(side.Shin).Paint(boot, boot * bootShade, gloss)
            .Lathe(14, 5, new(.06f, .05f), new(.066f, .12f), new(.078f, .20f), new(.088f, .245f), new(.07f, .25f)).Move(new Vector3(x, 0, 0));
        if (outfit != Outfit.Robe)
            draft.Shape.Paint(armour ? c.Trim : c.Second, gloss: armour ? .8f : 0)
                .Lathe(14, 3, new(.08f, .225f), new(.094f, .24f), new(.092f, .262f), new(.07f, .265f)).Move(new Vector3(x, 0, 0));
        Shoe(draft, side, boot, gloss);
    }

    /// <summary>From near it has a sole with a heel; a bare foot has none.</summary>
    public static void Shoe(UnitDraft draft, Side side, Vector3 colour, float gloss, float width = 1)
    {
        Vector3 at = new(side.Sign * .11f, .055f, .035f);
        GeometryBuilder shape = draft.On(side.Foot).Paint(colour, colour * new Vector3(.66f, .6f, .7f), gloss).Surface(14, 9, true, (u, v) => at + Foot(u, v) * width);
        if (!shape.IsFine || colour == draft.Colours.Skin) return;
        Vector3 sole = colour * new Vector3(.36f, .30f, .36f) + new Vector3(.04f, .02f, .03f);
        ReadOnlySpan<Vector2> rim = [new(0, 0), new(1.02f, 0), new(1.05f, .012f), new(1.03f, .026f), new(.8f, .028f)];
        Vector2[] rings = rim.ToArray();
        shape.Paint(sole, sole).Surface(18, 8, true, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            Vector2 ring = Spline.Straight(rings, v);
            float heel = sin < -.25f ? 0 : .006f;
            return new Vector3(at.X, 0, at.Z) + new Vector3(cos * Breadth(sin) * ring.X * width, MathF.Max(ring.Y, heel), sin * .118f * ring.X * width);
        });
    }

    /// <summary>Half the width of a foot from the heel, -1, to the toes, 1.</summary>
    private static float Breadth(float ahead) => .060f + .014f * Curve.Smooth(-.3f, .6f, ahead);

    /// <summary>Higher at the ankle than at the toes, and flat below.</summary>
    private static Vector3 Foot(float around, float up)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        (float height, float ring) = MathF.SinCos((up - .5f) * MathF.PI);
        float ahead = ring * sin;
        Vector3 p = new(ring * cos * Breadth(ahead), height * .062f * (height > 0 ? 1 - .22f * Curve.Smooth(0, .9f, ahead) : 1), ahead * .118f);
        if (p.Y < -.035f) p.Y = -.035f - (p.Y + .035f) * .1f;
        return p;
    }

    private static void Arm(UnitDraft draft, Outfit outfit, Side side)
    {
        UnitColours c = draft.Colours;
        GeometryBuilder shape = draft.Shape;
        Vector3 sleeve = outfit switch
        {
            Outfit.Armour => c.Dark,
            Outfit.Tunic when draft.Spec.Class != UnitClass.Bard => c.Second,
            _ => c.Main,
        };
        shape.Paint(sleeve, sleeve * new Vector3(.66f, .6f, .72f));
        Vector3[] path = [new(side.Sign * .13f, .855f, 0), new(side.Sign * .19f, .78f, 0), new(side.Sign * .235f, .67f, 0), new(side.Sign * .28f, .55f, 0)];
        if (outfit == Outfit.Robe)
        {
            path[3] = new(side.Sign * .275f, .545f, 0);
            Limb(shape, 14, path, [.05f, .062f, .075f, .115f], side.Arm, side.Fore);
            draft.On(side.Fore).Paint(c.Trim, gloss: .5f).Lathe(14, 3, new(.112f, -.012f), new(.121f, 0), new(.112f, .014f), new(.10f, .012f))
                .Move(GeometryBuilder.Turn(0, 0, side.Sign * 18) * Matrix4x4.CreateTranslation(side.Sign * .275f, .548f, 0));
        }
        else Limb(shape, 12, path, [.05f, .062f, .055f, .048f], side.Arm, side.Fore);

        Vector3 glove = outfit switch { Outfit.Armour => c.Metal, Outfit.Robe => c.Skin, _ => c.Leather };
        if (outfit != Outfit.Robe)
            draft.On(side.Fore).Paint(glove, glove * bootShade, outfit == Outfit.Armour ? .7f : .12f)
                .Lathe(12, 5, new(.045f, -.055f), new(.054f, -.05f), new(.066f, .02f), new(.072f, .045f), new(.055f, .05f))
                .Move(GeometryBuilder.Turn(0, 0, side.Sign * 17) * Matrix4x4.CreateTranslation(side.Sign * .262f, .60f, 0));
        Hand(draft, side, glove, outfit == Outfit.Armour ? .4f : 0);
    }

    /// <summary>A round mitt, closed around whatever lies in it, which points ahead; one that holds nothing hangs down open.</summary>
    public static void Hand(UnitDraft draft, Side side, Vector3 colour, float gloss = 0)
    {
        float s = side.Sign;
        GeometryBuilder shape = draft.On(side.Hand).Paint(colour, colour * new Vector3(.72f, .62f, .72f), gloss);
        if (!shape.IsFine)
            shape.Ball(new(s * .292f, .492f, .012f), new Vector3(.056f, .062f, .062f), 12, 8).Ball(new(s * .262f, .505f, .06f), new Vector3(.022f, .03f, .026f), 8, 6);
        else if (!ClassLook.HasFreeHand(draft, side)) Fist(draft, side);
        else if (draft.Spec.Carries is not null) Palm(shape, s);
        else Open(shape, s);
    }

    /// <summary>Four fingers bent around the grip, the thumb over their tips, and a wrist that reaches into the cuff.</summary>
    private static void Fist(UnitDraft draft, Side side)
    {
        float s = side.Sign;
        Wrist(draft.Shape, s);
        // However the weapon is turned, the fingers lie around it.
        GeometryBuilder shape = draft.On(side.Item).Push(Matrix4x4.CreateScale(draft.Body[side.Hand], draft.Skeleton[side.Item]));
        Vector3 grip = new(s * .293f, .487f, .018f);
        shape.Ball(grip + new Vector3(s * .010f, .014f, 0), new Vector3(.043f, .044f, .058f), 14, 9);
        for (int finger = 0; finger < 4; finger++)
        {
            float along = -.045f + .030f * finger, far = finger is 1 or 2 ? .037f : .033f;
            var bent = new Vector3[6];
            for (int i = 0; i < bent.Length; i++)
            {
                (float sin, float cos) = MathF.SinCos((28 - 44 * i) * Curve.Degree);
                bent[i] = grip + new Vector3(s * cos * far, sin * far, along);
            }
            shape.Tube(9, 9, bent, [.015f, .0215f, .0205f, .0205f, .019f, .013f], 1, 1, Vector3.UnitZ);
        }
        shape.Tube(9, 7, [grip + new Vector3(s * -.018f, .046f, .034f), grip + new Vector3(s * -.050f, .024f, .040f), grip + new Vector3(s * -.056f, -.012f, .022f), grip + new Vector3(s * -.048f, -.030f, -.004f)], [.020f, .023f, .021f, .013f]).Pop();
    }

    private static void Wrist(GeometryBuilder shape, float s) => shape.Ball(new(s * .286f, .532f, .014f), new Vector3(.043f, .050f, .043f), 12, 8);

    private static void Open(GeometryBuilder shape, float s)
    {
        Vector3 palm = new(s * .294f, .474f, .014f);
        shape.Surface(18, 12, true, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            (float up, float ring) = MathF.SinCos((v - .5f) * MathF.PI);
            ring = Rounded(ring, .8f);
            float low = Curve.Smooth(.25f, -.6f, up), thick = 1 - Grooves(sin * ring) * .22f * low;
            return palm + new Vector3(s * (cos * .034f * ring * thick - .016f * low), up * .070f, sin * .050f * ring);
        });
        shape.Push(palm + new Vector3(s * -.012f, .008f, .046f), -28, 0, 0).Ball(default, new Vector3(.021f, .040f, .021f), 12, 8).Pop();
        Wrist(shape, s);
    }

    /// <summary>The hand of who presents something: flat, with the fingers a little apart, so that it is seen from afar to be open.</summary>
    private static void Palm(GeometryBuilder shape, float s)
    {
        Vector3 palm = new(s * .293f, .474f, .014f);
        Wrist(shape, s);
        shape.Ball(palm, new Vector3(.029f, .050f, .056f), 16, 10);
        for (int finger = 0; finger < 4; finger++)
        {
            float aside = finger - 1.5f, length = finger is 1 or 2 ? .098f : .082f;
            Vector3 root = palm + new Vector3(0, -.022f, aside * .028f), way = Vector3.Normalize(new(0, -1, aside * .2f));
            Vector3 tip = root + way * length + new Vector3(s * -.014f, 0, 0);
            shape.Tube(9, 5, [root, root + way * length * .55f, tip], [.0195f, .0200f, .0165f]).Ball(tip, new Vector3(.0165f), 9, 6);
        }
        Vector3 thumb = palm + new Vector3(s * -.022f, -.014f, .098f);
        shape.Tube(9, 5, [palm + new Vector3(0, .016f, .030f), palm + new Vector3(s * -.012f, .006f, .070f), thumb], [.024f, .0225f, .018f])
            .Ball(thumb, new Vector3(.018f), 9, 6);
    }

    private static float Rounded(float ring, float power) => MathF.Pow(MathF.Max(ring, 0), power);

    /// <summary>How deep it is between the four fingers, from one side of the hand to the other.</summary>
    private static float Grooves(float across)
    {
        float deep = 0;
        foreach (float at in (ReadOnlySpan<float>)[-.5f, 0, .5f]) deep += MathF.Exp(-MathF.Pow((across - at) / .10f, 2));
        return deep;
    }

    private static void Shoulder(UnitDraft draft, Outfit outfit, Side side)
    {
        UnitColours c = draft.Colours;
        if (outfit == Outfit.Armour)
        {
            float size = draft.Spec.Class == UnitClass.Guard ? 1.35f : 1.05f;
            Matrix4x4 onShoulder = GeometryBuilder.Turn(0, 0, -side.Sign * 24) * Matrix4x4.CreateTranslation(side.Sign * .20f, .86f, 0);
            draft.On(side.Pad).Paint(c.Metal, c.Metal * new Vector3(.62f, .62f, .74f), .8f)
                .Lathe(16, 6, new(.105f * size, -.05f), new(.115f * size, -.03f), new(.098f * size, .010f), new(.055f * size, .046f * size), new(0, .055f * size)).Move(onShoulder);
            draft.Shape.Paint(c.Trim, c.Trim * .8f, .8f)
                .Lathe(16, 3, new(.106f * size, -.058f), new(.121f * size, -.045f), new(.116f * size, -.028f), new(.10f * size, -.03f)).Move(onShoulder);
        }
        else if (draft.Spec.Class == UnitClass.Bard)
            draft.On(side.Pad).Paint(c.Leather, c.Leather * .7f, .2f).Ball(new(side.Sign * .178f, .85f, 0), new Vector3(.07f, .055f, .075f), 12, 7);
    }

    /// <summary>Two tubes of four points together, each of its own bone; both are round at the joint, which is the third point, so that it bends without a crease.</summary>
    public static void Limb(GeometryBuilder shape, int around, Vector3[] path, float[] radii, Bone upper, Bone lower)
    {
        if (!shape.IsFine)
        {
            float middle = (path[0].Y + path[^1].Y) / 2;
            shape.Tube(around, 9, path, radii).Rebind(p => p.Y < middle ? lower : upper);
            return;
        }
        const float Joint = 2 / 3f;
        int start = shape.VertexCount;
        byte before = shape.Bone;
        // How far along the limb, and how far around the end of it, in degrees.
        Part(upper, new(0, 0), new(.10f, 0), new(.30f, 0), new(.48f, 0), new(Joint, 0), new(Joint, 45), new(Joint, 90));
        Part(lower, new(Joint, -90), new(Joint, -45), new(Joint, 0), new(.78f, 0), new(.90f, 0), new(1, 0));
        shape.Bone = before;
        shape.Join(start);

        void Part(Bone bone, params Vector2[] rings)
        {
            shape.Bone = (byte)bone;
            shape.Surface(around, rings.Length - 1, true, (u, v) =>
            {
                Vector2 ring = Spline.Straight(rings, v);
                float along = ring.X, wide = along is <= 0 or >= 1 ? 0 : Spline.At(radii, along);
                Vector3 ahead = Vector3.Normalize(Spline.At(path, MathF.Min(along + .02f, 1)) - Spline.At(path, MathF.Max(along - .02f, 0)));
                Vector3 side = Vector3.Normalize(Vector3.Cross(ahead, Vector3.UnitZ));
                (float end, float left) = MathF.SinCos(ring.Y * Curve.Degree);
                (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                return Spline.At(path, along) + wide * (end * ahead + MathF.Max(left, 0) * (cos * side + sin * Vector3.Cross(side, ahead)));
            });
        }
    }
}
