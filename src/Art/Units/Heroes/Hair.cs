using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>A cap of hair, a fringe chosen by the seed, and what falls down at the back and the sides.</summary>
internal sealed class Hair
{
    private readonly UnitDraft draft;
    private readonly GeometryBuilder shape;
    private readonly Vector3 light, dark;
    private readonly Headwear headwear;
    private readonly bool covered, banded;
    private int locks;

    private Hair(UnitDraft draft, Headwear headwear)
    {
        (this.draft, shape, this.headwear) = (draft, draft.Shape, headwear);
        (covered, banded) = (Hats.CoverHair(headwear), HairUnderBands.RimOf(headwear, 0) > 0);
        light = Colour.Lighter(draft.Colours.Hair, .16f);
        dark = draft.Colours.Hair * new Vector3(.66f, .58f, .70f);
    }

    /// <summary>Under a helmet or hat the hair stays close to the head and starts lower.</summary>
    public static void Sculpt(UnitDraft draft, HairStyle style, Headwear headwear)
    {
        int start = draft.Shape.VertexCount;
        var hair = new Hair(draft, headwear);
        bool covered = hair.covered;
        if (style is HairStyle.Tonsure or HairStyle.Wild)
        {
            hair.Wreath(style == HairStyle.Wild);
            HairUnderBands.Press(draft, start, headwear);
            return;
        }
        bool isMan = draft.Spec.Person?.IsMan == true;
        hair.On(Bone.Head).Shell(covered ? 1.03f : 1.14f, hair.banded ? 60 : 46, 84, isMan ? 128 : 124, 3, 11, .05f, covered ? .085f : 0);
        start = draft.Shape.VertexCount;
        int fringe = (int)(draft.Chance(3) * 4);
        // Some men brush it up; under a hat that would look bald.
        hair.Fringe(isMan && !covered && !hair.banded && fringe < 2 ? 4 : style == HairStyle.Knot ? 2 : isMan && fringe == 2 ? 3 : fringe);
        foreach (Side side in Side.Both) hair.SideLocks(side.Sign, isMan);
        HairUnderBands.Press(draft, start, headwear);
        start = draft.Shape.VertexCount;
        switch (style)
        {
            case HairStyle.Long: hair.Fall(.46f); break;
            case HairStyle.Flowing: hair.Fall(.70f); break;
            case HairStyle.Ponytail: hair.Ponytail(); break;
            case HairStyle.TwinTails: hair.TwinTails(); break;
            case HairStyle.Bob: hair.Bob(); break;
            case HairStyle.Braids: hair.Braids(); break;
            case HairStyle.SideBraid: hair.SideBraid(); break;
            case HairStyle.Buns: hair.Buns(); break;
            case HairStyle.Spiky: hair.Spikes(); break;
            case HairStyle.Curls: hair.Curls(); break;
            case HairStyle.Knot: hair.Knot(); break;
        }
        HairUnderBands.Press(draft, start, headwear);
    }

    private GeometryBuilder On(Bone bone) => draft.On(bone).Paint(light, dark, .06f).Strands();

    /// <summary>Locks that fall over the forehead to different depths, each to a point.</summary>
    private void Fringe(int kind)
    {
        On(Bone.Head);
        switch (kind)
        {
            case 0: // swept to one side from a parting
                for (int i = 0; i < 5; i++) Lock(-30 + i * 5, -42 + i * 22, 12, 82 - i % 2 * 8 + (i == 4 ? 10 : 0), .096f, lift: .08f + i % 2 * .03f);
                Lock(-32, -64, 14, 92, .080f, lift: .08f);
                break;
            case 1: // straight, with a longer lock between the eyes
                foreach (Side side in Side.Both)
                {
                    Lock(side.Sign * 34, side.Sign * 54, 14, 90, .084f, lift: .08f);
                    Lock(side.Sign * 18, side.Sign * 31, 12, 76, .094f, lift: .09f);
                }
                Lock(4, -4, 10, 85, .092f, lift: .11f);
                break;
            case 2: // parted in the middle
                foreach (Side side in Side.Both)
                {
                    Lock(side.Sign * 4, side.Sign * 58, 10, 94, .092f, lift: .08f);
                    Lock(side.Sign * 3, side.Sign * 38, 12, 82, .092f, lift: .10f);
                    Lock(side.Sign * 2, side.Sign * 18, 14, 70, .078f, lift: .12f);
                }
                break;
            case 4: // brushed up from the forehead
                for (int i = 0; i < 7; i++) Lock(-57 + i * 19, -34 + i * 17, 58 - i % 2 * 4, 6 + i % 3 * 5, .105f, 1.05f, 1.26f, .17f);
                break;
            default: // tousled
                for (int i = 0; i < 6; i++) Lock(-46 + i * 17, -64 + i * 25 + (draft.Chance(40 + i) - .5f) * 14, 10, 74 + i % 2 * 9 + draft.Chance(50 + i) * 5, .094f, 1.10f, 1.20f, .11f);
                break;
        }
    }

    /// <summary>Locks that frame the cheeks: one comes forward to a point at the jaw, one lies behind it.</summary>
    private void SideLocks(int side, bool isMan)
    {
        if (isMan)
        {
            Lock(side * 74, side * 86, 46, 112, .080f, 1.05f, 1.10f, .05f);
            if (shape.IsFine) Lock(side * 60, side * 70, 46, 102, .070f, 1.10f, 1.12f, .08f);
            return;
        }
        // From afar one is as good as two.
        if (shape.IsFine) Lock(side * 74, side * 96, 40, 120, .110f, 1.08f, 1.14f, .08f);
        Lock(side * 66, side * (shape.IsFine ? 78 : 84), 40, 130, shape.IsFine ? .088f : .110f, 1.09f, 1.14f, .09f);
        if (shape.IsFine) Lock(side * 52, side * 64, 40, 112, .066f, 1.10f, 1.13f, .11f);
    }

    /// <summary>One flat lock over the head from one direction and height (in degrees, see <see cref="Head.At"/>) to another.</summary>
    private void Lock(float around0, float around1, float down0, float down1, float width, float distance0 = 1.06f, float distance1 = 1.13f, float lift = .05f)
    {
        // Below a hat's rim it stands off, or he would seem bald from below.
        if (covered) (distance0, distance1, lift) = (1, MathF.Min(distance1, 1.12f), MathF.Max(lift, .07f));
        if (banded) (width, distance0, lift) = (width * .88f, 1.05f, lift * .2f);
        if (banded && draft.Spec.Person?.Age == Age.Old) down1 -= 9;
        // What a hat or a band hides needn't be there.
        float hidden = covered ? 36 : HairUnderBands.RimOf(headwear, around1), from = down0 < hidden && hidden < down1 ? (hidden - down0) / (down1 - down0) : 0;
        var path = new Vector3[5];
        for (int i = 0; i < path.Length; i++)
        {
            float t = i / 4f, way = float.Lerp(from, 1, t), distance = float.Lerp(distance0, distance1, MathF.Sqrt(t)) + lift * MathF.Sin(t * MathF.PI) - (i == 4 ? .04f : 0);
            path[i] = Head.At(float.Lerp(down0, down1, way), float.Lerp(around0, around1, way * way), distance);
        }
        // Each in a shade of its own, so that one sees where it ends.
        float shade = locks++ % 2 == 0 ? 1.05f : .93f;
        shape.Paint(light * shade, dark * shade, .06f).Strands().Tube(8, 8, path, [width * (banded ? 1.05f : .75f), width, width * .88f, width * .52f, 0], 1, banded ? .30f : .42f, Vector3.Normalize(path[2] - Head.Centre));
    }

    /// <summary>Long hair in one piece, which lies around the back of the head, narrows down the back and ends in points. It bends at two bones.</summary>
    private void Fall(float length) =>
        On(Bone.Head).Surface(22, 10, true, (u, v) =>
        {
            // Out along the outside, back along the inside.
            bool isOutside = u < .5f;
            float across = isOutside ? u * 4 - 1 : 3 - u * 4, wave = MathF.Cos(across * 13);
            float angle = across * float.Lerp(104, 46, Curve.Smooth(.05f, .95f, v)) * Curve.Degree;
            float far = .315f + .055f * MathF.Sin(MathF.Min(v * 1.25f, 1) * MathF.PI) + (isOutside ? .012f * wave : -.045f * (1 - v));
            (float sin, float cos) = MathF.SinCos(angle);
            float y = 1.24f - v * length * (1 - .16f * across * across) + (v > .9f ? .05f * wave : 0);
            return new(sin * far, y, -.01f - cos * far * .94f);
        }).Rebind(p => p.Y > 1.08f ? Bone.Head : p.Y > .90f ? Bone.HairBack : Bone.HairEnd);

    private void Ponytail()
    {
        float height = covered ? 1.16f : 1.30f;
        On(Bone.HairBack).Tube(12, 10,
                [new(0, height, -.24f), new(0, height + .04f, -.38f), new(0, height - .14f, -.47f), new(0, height - .36f, -.43f), new(.02f, height - .54f, -.46f)],
                [.05f, .10f, .12f, .085f, 0])
            .Rebind(p => p.Y > 1.02f ? Bone.HairBack : Bone.HairEnd);
        draft.On(Bone.HairBack).Paint(draft.Colours.Trim, gloss: .4f).Ball(new(0, height + .015f, -.27f), new Vector3(.06f, .06f, .035f), 10, 6);
    }

    private void TwinTails()
    {
        float height = covered ? 1.14f : 1.30f;
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            On(side.Hair).Tube(11, 10,
                [new(s * .27f, height, -.08f), new(s * .42f, height, -.10f), new(s * .49f, height - .22f, -.10f), new(s * .44f, height - .44f, -.08f), new(s * .50f, height - .58f, -.06f)],
                [.045f, .085f, .10f, .07f, 0]);
            shape.Paint(draft.Colours.Main).Ball(new(s * .295f, height, -.085f), new Vector3(.035f, .06f, .06f), 10, 6);
        }
    }

    /// <summary>Chin-long all around, turned in at the ends.</summary>
    private void Bob()
    {
        On(Bone.Head);
        for (int i = 0; i < 11; i++)
        {
            float around = 72 + i * 21.6f;
            Lock(around, around, 60, 128 - 6 * MathF.Abs(i - 5) / 5f, .082f, 1.06f, 1.10f, .10f);
        }
    }

    private void Braids()
    {
        foreach (Side side in Side.Both)
        {
            On(side.Hair);
            Plait(i => new(side.Sign * (.27f + .02f * MathF.Sin(i * .6f)), 1.06f - i * .062f, .07f - i * .008f), 7, .058f);
            shape.Paint(draft.Colours.Main, gloss: .2f).Ball(new(side.Sign * .285f, .64f, .02f), new Vector3(.04f, .022f, .04f), 9, 5);
            On(side.Hair).Ball(new(side.Sign * .285f, .60f, .018f), new Vector3(.034f, .045f, .034f), 8, 6);
        }
    }

    private void SideBraid()
    {
        On(Bone.HairR);
        Plait(i => new(.25f - i * .012f, 1.04f - i * .066f, .06f + .10f * MathF.Sin(i * .42f)), 8, .072f);
        shape.Paint(draft.Colours.Trim, gloss: .5f).Ball(new(.155f, .54f, .10f), new Vector3(.042f, .022f, .042f), 9, 5);
        On(Bone.HairR).Ball(new(.15f, .49f, .10f), new Vector3(.038f, .055f, .038f), 8, 6);
    }

    private void Plait(Func<int, Vector3> bead, int beads, float size)
    {
        for (int i = 0; i < beads; i++)
        {
            Vector3 at = bead(i);
            float s = size * (1 - .045f * i);
            shape.Push(at, 0, 0, i % 2 == 0 ? 24 : -24).Ball(default, new Vector3(s, s * .78f, s * .86f), 9, 6).Pop();
        }
    }

    private void Buns()
    {
        foreach (Side side in Side.Both)
        {
            Vector3 at = covered ? new(side.Sign * .27f, 1.02f, -.16f) : new(side.Sign * .19f, 1.47f, -.08f);
            On(Bone.Head).Ball(at, new Vector3(.105f, .10f, .105f), 12, 9);
            shape.Push(at, 20, 0, side.Sign * -35).Surface(14, 5, true, (u, v) => Ring(u, v, .088f, .024f)).Pop();
            shape.Paint(draft.Colours.Main, gloss: .2f).Push(at - new Vector3(side.Sign * .03f, .07f, 0), 0, 0, side.Sign * -32).Surface(14, 6, true, (u, v) => Ring(u, v, .075f, .02f)).Pop();
        }
    }

    /// <summary>A ring lying flat around the middle.</summary>
    internal static Vector3 Ring(float around, float across, float radius, float thickness)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        (float sinB, float cosB) = MathF.SinCos(across * MathF.Tau);
        float r = radius + thickness * cosB;
        return new(cos * r, thickness * sinB, sin * r);
    }

    private void Spikes()
    {
        On(Bone.Head);
        for (int i = 0; i < 7; i++) Lock(75 + i * 35, 85 + i * 35, covered ? 70 : 15, 72 + i % 2 * 24, .10f, 1.06f, 1.38f, .08f);
        if (covered) return;
        for (int i = 0; i < 5; i++) Lock(i * 72 + 20, i * 72 + 36, 4, 34 + i % 2 * 8, .085f, 1.06f, 1.30f, .08f);
    }

    /// <summary>Only around a bald head, either cut short or standing off in tufts.</summary>
    private void Wreath(bool wild)
    {
        for (int i = 0; i < 15; i++)
        {
            float around = 68 + i * 16;
            On(Bone.Head).Ball(Head.At(88, around, 1.02f), new Vector3(.070f, .085f, .070f), 9, 7);
            shape.Ball(Head.At(106, around, 1.00f), new Vector3(.062f, .07f, .062f), 9, 7);
            if (!wild || covered) continue;
            shape.Ball(Head.At(78 - i % 2 * 10, around, 1.24f), new Vector3(.088f, .080f, .088f), 9, 7);
            if (i % 2 == 0) shape.Ball(Head.At(64, around, 1.42f), .058f, 8, 6);
        }
    }

    /// <summary>Put up, with two needles through it.</summary>
    private void Knot()
    {
        if (covered) return;
        Vector3 at = new(0, 1.50f, -.10f);
        On(Bone.Head).Ball(at, new Vector3(.135f, .115f, .13f), 14, 10);
        shape.Push(at, 18, 0, 0).Surface(18, 6, true, (u, v) => Ring(u, v, .115f, .032f) - new Vector3(0, .055f, 0)).Pop();
        foreach (Side side in Side.Both)
        {
            shape.Paint(draft.Colours.Trim, gloss: .6f).Push(at, 0, 0, side.Sign * 52).Tube(6, 2, [new(0, -.20f, .03f), new(0, .24f, .03f)], [.010f, .010f]).Ball(new(0, .24f, .03f), .024f, 8, 6).Pop();
        }
    }

    private void Curls()
    {
        On(Bone.Head);
        for (int ring = covered ? 2 : 0; ring < 5; ring++)
        {
            float down = 30 + ring * 24;
            int count = 5 + ring * 2;
            for (int i = 0; i < count; i++)
            {
                float around = 360f * i / count + ring * 27;
                if (down > 52 && MathF.Cos(around * Curve.Degree) > .28f) continue;
                shape.Ball(Head.At(down, around, covered ? 1.03f : 1.10f), .085f + .018f * draft.Chance(60 + ring * 12 + i), 9, 7);
            }
        }
    }
}
