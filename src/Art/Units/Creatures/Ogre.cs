/*
 * Builds the ogre by filling in a UnitDraft: height, movement, crown and joints first, then shapes
 * hung on bones. Sculpt makes the middle of the body itself, calls OneSide for either side, and
 * Trunk for the club. They all work on one draft and lean on the bone, paint and pushed transform
 * left by earlier calls, so the order of the calls matters. Most points are in the coordinates of
 * the whole figure, with the face towards +Z.
 */
using System.Numerics;
using Art.Meshes;
using Art.Units.Heroes;

namespace Art.Units.Creatures;

/// <summary>A heavy brute with tusks, a tiny head and a tree for a club.</summary>
internal static class Ogre
{
    private static readonly Vector3 headCentre = new(0, 1.18f, .13f);

    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.45f;
        draft.Moves = "heavy";
        draft.Crown = (Bone.Head, new(0, 1.40f, .12f), .13f);
        UnitColours c = draft.Colours;
        Vector3 skin = Colour.Perceptual(.64f, .10f, c.Hue), hide = Colour.Perceptual(.42f, .06f, 45);
        // These joints have to agree with the points in OneSide and with the club: the hand joint
        // lies .02 above the middle of the hand ball, and ItemR is the very point to which the
        // club is carried below.
        draft.Skeleton = draft.Skeleton.With(
            (Bone.Head, new(0, .98f, .08f)), (Bone.ArmR, new(.30f, .92f, 0)), (Bone.ArmL, new(-.30f, .92f, 0)), (Bone.ForeR, new(.42f, .66f, 0)), (Bone.ForeL, new(-.42f, .66f, 0)),
            (Bone.HandR, new(.45f, .42f, .02f)), (Bone.HandL, new(-.45f, .42f, .02f)), (Bone.ItemR, new(.45f, .37f, .04f)));

        draft.On(Bone.Chest).Tint(skin).Surface(26, 16, true, Belly).Rebind(p => p.Y > .62f ? Bone.Chest : Bone.Hips);
        draft.On(Bone.Head).Tint(skin).FaceBall(headCentre, new(.25f, .235f, .225f), .98f);
        foreach (Side side in Side.Both) OneSide(draft, side, skin, hide);

        draft.On(Bone.Hips).Paint(hide, hide * .6f, .1f).Lathe(new LatheShape(1.05f, 1, .09f, 6), 24, 5, new(.33f, .24f), new(.34f, .28f), new(.345f, .42f), new(.33f, .45f));
        draft.On(Bone.Chest).Paint(c.Leather, c.Leather * .6f, .2f).Tube(8, 10, [new(.27f, 1.00f, .08f), new(.12f, .84f, .30f), new(-.12f, .62f, .36f), new(-.31f, .46f, .16f)], [.03f, .04f, .04f, .03f], 1.3f, .5f);
        draft.Shape.Paint(c.Trim, c.Trim * .7f, .8f).Push(new Vector3(0, .73f, .355f), -10, 0, 0).Plate(Outline.Spark(.09f), .02f, .012f, .012f).Pop();
        // Trunk draws around its own origin, so the club is turned first and then carried to
        // ItemR; System.Numerics applies the left factor first. Without the Pop after it, later
        // shapes would be moved too.
        draft.On(Bone.ItemR).Push(GeometryBuilder.Turn(90, 0, 0) * Matrix4x4.CreateTranslation(.45f, .37f, .04f));
        Trunk(draft);
        draft.Shape.Pop();
    }

    private static Vector3 Belly(float around, float up)
    {
        (float sin, float cos) = MathF.SinCos(around * MathF.Tau);
        // At up 1 the sine of MathF.PI falls just below zero, and its fractional power would be
        // NaN; the explicit 0 avoids that and closes both ends. The power .85 lowers the widest
        // ring to up .44, at a height of about .65.
        float y = .30f + up * .78f, radius = up is 0 or 1 ? 0 : .33f * MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(up, .85f)), .55f);
        float paunch = sin > 0 ? .05f * Curve.Bell(up, .38f, .25f) : 0;
        return new(cos * radius * 1.08f, y, sin * (radius * .92f + paunch));
    }

    private static void OneSide(UnitDraft draft, Side side, Vector3 skin, Vector3 hide)
    {
        float s = side.Sign;
        GeometryBuilder shape = draft.Shape.Tint(skin, .12f);
        // Limb changes bones halfway between the first and last heights: (.98 + .46) / 2 = .72
        // here, and .26 for the leg, which is just its middle point.
        shape.Limb([new(s * .22f, .98f, 0), new(s * .37f, .88f, 0), new(s * .42f, .66f, 0), new(s * .45f, .46f, .01f)], [.10f, .125f, .10f, .12f], side.Arm, side.Fore);
        draft.On(side.Hand).Ball(new(s * .45f, .40f, .02f), new Vector3(.12f, .11f, .12f), 12, 8);
        shape.Limb([new(s * .15f, .42f, 0), new(s * .17f, .26f, .01f), new(s * .18f, .10f, 0)], [.13f, .125f, .10f], side.Leg, side.Shin);
        draft.On(side.Foot).Ball(new(s * .19f, .065f, .05f), new Vector3(.12f, .065f, .17f), 12, 7);
        draft.On(side.Ear).Tint(skin, .12f).Tube(9, 6, [new(s * .22f, 1.19f, .10f), new(s * .34f, 1.24f, .07f), new(s * .44f, 1.22f, .04f)], [.045f, .05f, 0], 1, .4f);
        draft.On(Bone.Head).Horn(new(s * .11f, 1.03f, .31f), new(s * .145f, 1.06f, .355f), new(s * .15f, 1.12f, .355f), .026f);
        draft.On(side.Fore).Paint(hide, hide * .6f).Lathe(14, 4, new(.115f, -.06f), new(.135f, -.05f), new(.135f, .05f), new(.11f, .06f)).Move(new Vector3(s * .435f, .54f, 0));
        draft.On(side.Pad).Paint(draft.Colours.Metal, draft.Colours.Metal * .6f, .7f).Ball(new(s * .34f, .99f, 0), new Vector3(.15f, .10f, .15f), 14, 8);
        draft.Shape.Horn(new(s * .38f, 1.05f, 0), new(s * .44f, 1.14f, 0), new(s * .46f, 1.24f, 0), .04f);
    }

    private static void Trunk(UnitDraft draft)
    {
        Vector3 wood = Colour.Perceptual(.52f, .07f, 55);
        draft.Shape.Paint(wood, wood * .6f).Tube(12, 9, [new(0, -.14f, 0), new(0, .15f, 0), new(.01f, .45f, 0), new(0, .80f, 0)], [.04f, .055f, .13f, .15f]);
        draft.Shape.Paint(Colour.Lighter(wood, .4f), wood).Lathe(14, 3, new(.11f, .775f), new(.10f, .80f), new(0, .81f));
        // Steps of 2.1 radians, about 120 degrees, spread the three stubs around the trunk, each
        // .09 higher than the last. They start .11 from the axis, inside the wood, so no gap
        // shows.
        foreach (int i in (ReadOnlySpan<int>)[0, 1, 2]) draft.Shape.Horn(new(MathF.Cos(i * 2.1f) * .11f, .48f + i * .09f, MathF.Sin(i * 2.1f) * .11f), new(MathF.Cos(i * 2.1f) * .18f, .51f + i * .09f, MathF.Sin(i * 2.1f) * .18f), new(MathF.Cos(i * 2.1f) * .23f, .56f + i * .09f, MathF.Sin(i * 2.1f) * .23f), .035f);
    }
}
