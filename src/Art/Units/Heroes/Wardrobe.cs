using System.Numerics;
using Art.Meshes;
using static Art.Units.Heroes.Tailor;

namespace Art.Units.Heroes;

/// <summary>Clothes for days without a fight, from the collar to the boots.</summary>
internal static class Wardrobe
{
    private static readonly Vector3 oilskin = Colour.Perceptual(.84f, .155f, 90), wellingtons = Colour.Perceptual(.56f, .17f, 28);

    public static void Sculpt(UnitDraft draft, Clothes clothes)
    {
        switch (clothes)
        {
            case Clothes.Jumper: Jumper(draft); break;
            case Clothes.Coat: Coat(draft); break;
            case Clothes.Gown: Gown(draft); break;
            case Clothes.Oilskin: Oilskin(draft); break;
        }
    }

    /// <summary>Knitted with a pattern around the chest, and a long scarf.</summary>
    private static void Jumper(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        var round = new LatheShape(1.06f, .92f);
        Trousers(draft, c.Dark);
        Vector2[] body = [new(0, .55f), new(.155f, .555f), new(.172f, .61f), new(.168f, .70f), new(.176f, .79f), new(.13f, .875f), new(.07f, .90f)];
        Dye(draft.On(Bone.Chest), c.Main).Surface(52, 8, true, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            Vector2 p = Spline.At(body, v);
            float rib = p.X * (1 + .028f * MathF.Cos(u * MathF.Tau * 26));
            return new(rib * round.Width * cos, p.Y, rib * round.Depth * sin);
        });
        Dye(draft.Shape, c.Pale)
            .Lathe(round with { FoldDepth = .035f, Folds = 22 }, 66, 4, new(.150f, .525f), new(.180f, .535f), new(.183f, .585f), new(.160f, .595f));
        // Knitted in, not laid around it.
        int across = draft.Shape.IsFine ? 52 : 24;
        Dye(draft.Shape, c.Pale).Soften()
            .Lathe(round with { Straight = true }, across, 3, new(.160f, .638f), new(.1762f, .640f), new(.1758f, .660f), new(.160f, .662f))
            .Lathe(round with { Straight = true }, across, 3, new(.160f, .748f), new(.1806f, .750f), new(.1818f, .770f), new(.160f, .772f));
        // Stitched in two colours: a zigzag with a diamond in each of its corners.
        const int Stitches = 12;
        Dye(draft.Shape, c.Trim).Soften().Surface(Stitches * 4, 3, true, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float far = v is 0 or 1 ? .160f : .1778f, up = MathF.Abs(u * Stitches % 1 * 2 - 1) * .040f;
            return new(sin * far * 1.06f, .683f + up + (v < .5f ? -.008f : .008f), cos * far * .92f);
        });
        for (int i = 0; i < Stitches; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Stitches);
            Dye(draft.Shape, c.Pale).Soften().Push(new Vector3(sin * .168f * 1.06f, .695f, cos * .168f * .92f), 0, i * 360f / Stitches, 0)
                .Plate([new(0, .016f), new(.013f, 0), new(0, -.016f), new(-.013f, 0)], .012f, .004f).Pop();
        }
        Scarf(draft);
        foreach (Side side in Side.Both)
        {
            Sleeve(draft, side, c.Main, .062f, c.Pale);
            Hand(draft, side, c.Trim);
            Leg(draft, side, c.Dark, c.Leather, .1f, c.Pale, 1.12f);
        }
    }

    private static void Scarf(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Dye(draft.On(Bone.Chest), c.Trim)
            .Lathe(new LatheShape(1.1f, 1, .06f, 5), 20, 5, new(.10f, .83f), new(.180f, .855f), new(.170f, .915f), new(.10f, .94f));
        Vector3[] tail = [new(-.070f, .885f, .150f), new(-.092f, .80f, .205f), new(-.108f, .71f, .196f), new(-.098f, .615f, .212f)];
        Dye(draft.Shape, c.Trim).Tube(12, 12, tail, [.034f, .042f, .047f, .052f], 1, .30f);
        if (!draft.Shape.IsFine) return;
        // The knot, two stripes and a fringe.
        Dye(draft.Shape, c.Trim).Ball(new(-.066f, .880f, .172f), new Vector3(.046f, .040f, .032f), 12, 8);
        foreach (float y in (ReadOnlySpan<float>)[.650f, .690f])
            Dye(draft.Shape, c.Pale).Soften().Tube(12, 4, [new(-.101f, y + .008f, .203f), new(-.103f, y, .203f), new(-.104f, y - .008f, .203f)], [.0515f, .0515f, .0515f], 1, .36f);
        for (int i = -2; i <= 2; i++) Dye(draft.Shape, c.Pale).Ball(new(-.098f + .020f * i, .598f, .212f), new Vector3(.010f, .024f, .010f), 7, 5);
    }

    /// <summary>Long and well cut, with two rows of buttons over a white shirt.</summary>
    private static void Coat(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Hips(draft, c.Pale);
        Dye(draft.On(Bone.Chest), c.Main)
            .Lathe(new LatheShape(1.04f, .90f), 22, 8, new(0, .58f), new(.150f, .59f), new(.148f, .68f), new(.170f, .79f), new(.125f, .875f), new(.07f, .90f));
        var folds = new LatheShape(1.05f, .95f, .04f, 7);
        Dye(draft.On(Bone.Hips), c.Main)
            .Lathe(folds, 28, 8, new(0, .29f), new(.240f, .275f), new(.232f, .31f), new(.185f, .46f), new(.150f, .58f), new(.13f, .61f))
            .Rebind(p => p.Y > .45f ? Bone.Hips : BeltAndSkirt.Hem(p));
        draft.Shape.Paint(c.Trim, c.Trim * .8f, .5f)
            .Lathe(folds with { Width = 1.06f, Depth = .96f }, 28, 3, new(.236f, .278f), new(.247f, .290f), new(.238f, .307f))
            .Rebind(BeltAndSkirt.Hem);
        Dye(draft.Shape, c.Second).Surface(4, 8, true, OpenFront).Rebind(p => p.Y > .45f ? Bone.Hips : BeltAndSkirt.Hem(p));
        Dye(draft.On(Bone.Hips), c.Second)
            .Lathe(new LatheShape(1.06f, .94f, Straight: true), 20, 4, new(.142f, .555f), new(.158f, .56f), new(.158f, .605f), new(.142f, .61f));
        draft.Shape.Paint(c.Trim, c.Trim * .8f, .8f).Ball(new(0, .583f, .150f), new Vector3(.030f, .026f, .014f), 10, 6);

        draft.On(Bone.Chest);
        Dye(draft.Shape, c.Pale).Plate([new(-.062f, .875f), new(0, .715f), new(.062f, .875f)], .010f, .010f).Move(new Vector3(0, 0, .148f));
        Dye(draft.Shape, c.Second)
            .Ball(new(0, .855f, .158f), new Vector3(.040f, .028f, .022f), 10, 6)
            .Ball(new(0, .815f, .166f), new Vector3(.024f, .034f, .014f), 10, 6);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(Bone.Chest).Paint(c.Trim, c.Trim * .8f, .7f)
                .Tube(8, 8, [new(s * .085f, .885f, .115f), new(s * .058f, .81f, .160f), new(0, .70f, .148f)], [.016f, .020f, .012f], 1, .6f);
            foreach (float y in (ReadOnlySpan<float>)[.635f, .690f]) draft.Shape.Ball(new(s * .058f, y, .130f), .014f, 8, 6);
            draft.On(side.Pad).Ball(new(s * .180f, .868f, 0), new Vector3(.078f, .030f, .074f), 14, 7);
            Sleeve(draft, side, c.Main, .056f, c.Second);
            Hand(draft, side, c.Pale);
            Leg(draft, side, c.Pale, c.Dark, .45f, c.Trim, 1);
        }
    }

    private static Vector3 OpenFront(float around, float down)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau + MathF.PI / 4);
        return new(cos * 1.41f * float.Lerp(.020f, .072f, down), float.Lerp(.56f, .285f, down), float.Lerp(.145f, .228f, MathF.Pow(down, .9f)) + sin * .008f);
    }

    /// <summary>A wide skirt in two tiers, puffed sleeves and a frill around the shoulders.</summary>
    private static void Gown(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        var folds = new LatheShape(1.05f, .98f, .06f, 9);
        Dye(draft.On(Bone.Hips), c.Pale)
            .Lathe(folds, 36, 7, new(0, .10f), new(.300f, .080f), new(.312f, .12f), new(.255f, .30f), new(.16f, .50f))
            .Rebind(p => p.Y > .42f ? Bone.Hips : BeltAndSkirt.Hem(p));
        Dye(draft.Shape, c.Main)
            .Lathe(folds with { Width = 1.08f, Depth = 1.01f }, 36, 7, new(.24f, .165f), new(.302f, .160f), new(.292f, .20f), new(.215f, .40f), new(.150f, .56f), new(.13f, .61f))
            .Rebind(p => p.Y > .42f ? Bone.Hips : BeltAndSkirt.Hem(p));
        draft.Shape.Paint(c.Trim, c.Trim * .8f, .6f)
            .Lathe(folds with { Width = 1.09f, Depth = 1.02f }, 36, 3, new(.296f, .160f), new(.308f, .172f), new(.297f, .188f))
            .Rebind(BeltAndSkirt.Hem);
        Dye(draft.On(Bone.Hips), c.Second)
            .Lathe(new LatheShape(1.05f, .93f, Straight: true), 20, 4, new(.135f, .555f), new(.156f, .56f), new(.152f, .615f), new(.135f, .62f));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Dye(draft.On(Bone.Hips), c.Second).Push(new Vector3(s * .050f, .590f, .160f), 0, 0, s * 14).Ball(default, new Vector3(.050f, .032f, .022f), 10, 7).Pop();
            draft.Shape.Tube(8, 6, [new(s * .012f, .58f, .155f), new(s * .034f, .50f, .185f), new(s * .046f, .42f, .215f)], [.014f, .022f, .026f], 1, .4f)
                .Rebind(p => p.Y > .45f ? Bone.Hips : BeltAndSkirt.Hem(p));
        }
        draft.On(Bone.Hips).Paint(c.Trim, c.Trim * .8f, .8f).Ball(new(0, .588f, .176f), .018f, 9, 6);

        Dye(draft.On(Bone.Chest), c.Main)
            .Lathe(new LatheShape(1.02f, .88f), 22, 8, new(0, .58f), new(.140f, .59f), new(.134f, .66f), new(.156f, .78f), new(.12f, .865f), new(.06f, .885f));
        Dye(draft.Shape, c.Pale)
            .Lathe(new LatheShape(1.08f, .96f, .07f, 11), 44, 5, new(.13f, .775f), new(.200f, .770f), new(.195f, .81f), new(.125f, .875f), new(.07f, .89f));
        draft.Shape.Paint(c.Glow, c.Glow * .8f, .6f, .3f).Ball(new(0, .835f, .168f), new Vector3(.022f, .026f, .014f), 9, 6);
        foreach (Side side in Side.Both)
        {
            Sleeve(draft, side, c.Skin, .048f, c.Pale);
            Dye(draft.On(side.Arm), c.Main).Ball(new(side.Sign * .185f, .80f, 0), new Vector3(.078f, .072f, .080f), 14, 9);
            Hand(draft, side, c.Pale);
            Leg(draft, side, c.Pale, c.Second, .4f, c.Trim, .95f);
        }
    }

    /// <summary>For any weather: a yellow coat with toggles, and boots for the deepest puddle.</summary>
    private static void Oilskin(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.On(Bone.Hips).Paint(oilskin, oilskin * new Vector3(.86f, .72f, .66f), .5f)
            .Lathe(new LatheShape(1.06f, .96f, .03f, 6), 28, 8, new(0, .28f), new(.252f, .265f), new(.245f, .30f), new(.195f, .48f), new(.160f, .62f))
            .Rebind(p => p.Y > .45f ? Bone.Hips : BeltAndSkirt.Hem(p));
        draft.On(Bone.Chest)
            .Lathe(new LatheShape(1.06f, .94f), 24, 8, new(0, .57f), new(.168f, .58f), new(.166f, .70f), new(.172f, .79f), new(.13f, .875f), new(.07f, .90f));
        Dye(draft.Shape, c.Pale)
            .Lathe(new LatheShape(1.08f, 1), 22, 5, new(.10f, .83f), new(.178f, .835f), new(.150f, .895f), new(.09f, .915f));
        foreach (float y in (ReadOnlySpan<float>)[.78f, .69f, .60f])
        {
            Dye(draft.Shape, c.Leather).Tube(8, 5, [new(-.045f, y, .166f), new(0, y, .176f), new(.045f, y, .166f)], [.010f, .016f, .010f]);
            Dye(draft.Shape, c.Pale).Ball(new(.05f, y, .163f), .013f, 8, 6);
        }
        foreach (Side side in Side.Both)
        {
            Dye(draft.On(Bone.Hips), oilskin * .9f).Box(new(side.Sign * .105f, .475f, .162f), new(.042f, .014f, .014f), .008f);
            Sleeve(draft, side, oilskin, .066f, c.Pale);
            Hand(draft, side, c.Skin);
            Leg(draft, side, c.Dark, wellingtons, .75f, c.Pale, 1.22f);
        }
    }
}
