/*
 * Builds the flower on a UnitDraft: a stem, ten petals around a ball with the face, five leaves
 * and a mound at the foot. Petals and face are placed from one middle point and hang on the Head
 * bone, as does the top of the stem, so the blossom moves as a whole. Leaf sets its own bone and
 * paint, and what is drawn after it has to set them again.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A flower with teeth.</summary>
internal static class Snapper
{
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.45f;
        draft.Moves = "stubby";
        draft.Crown = (Bone.Head, new(0, 1.30f, .02f), .13f);
        Vector3 petal = Colour.Perceptual(.68f, .17f, draft.Colours.Hue), bud = Colour.Perceptual(.82f, .10f, draft.Colours.Hue + 40), green = Colour.Perceptual(.60f, .13f, 135);
        // One tube bends over three bones, shared out by height at .34 and .74.
        draft.On(Bone.Hips).Paint(green, green * .6f).Tube(12, 12, [new(0, .04f, 0), new(.05f, .25f, -.05f), new(-.04f, .52f, -.02f), new(0, .80f, 0), new(0, .98f, .01f)], [.10f, .075f, .07f, .075f, .09f])
            .Rebind(p => p.Y < .34f ? Bone.Hips : p.Y < .74f ? Bone.Chest : Bone.Head);
        Vector3 middle = new(0, 1.08f, .08f);
        for (int i = 0; i < 10; i++)
        {
            // Angle 0 points up. Odd petals are darker, and reach shortens them to .86 from the
            // middle onward; the roots stay on one ring, hidden inside the face ball.
            float angle = i * MathF.Tau / 10, reach = i % 2 == 0 ? 1 : .86f;
            (float sin, float cos) = MathF.SinCos(angle);
            draft.On(Bone.Head).Tint(i % 2 == 0 ? petal : petal * .9f, .28f)
                .Tube(10, 8, [middle + new Vector3(sin * .18f, cos * .17f, -.05f), middle + new Vector3(sin * .36f, cos * .35f, -.04f) * reach, middle + new Vector3(sin * .50f, cos * .48f, -.13f) * reach], [.07f, .125f, .01f], 1, .28f, Vector3.UnitZ);
        }
        draft.Shape.Tint(bud, .2f).FaceBall(middle, new(.25f, .235f, .20f), 1);
        Leaf(draft, Bone.HairBack, new(0, .20f, -.08f), new(0, .30f, -.34f), new(0, .20f, -.56f), green);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            Leaf(draft, side.Arm, new(s * .06f, .58f, 0), new(s * .30f, .76f, .06f), new(s * .52f, .62f, .14f), green);
            Leaf(draft, side.Leg, new(s * .04f, .14f, .02f), new(s * .28f, .20f, .10f), new(s * .46f, .02f, .16f), green);
        }
        // Covers the lower end of the stem, which starts at .04, inside this mound.
        draft.On(Bone.Root).Paint(green * .8f, green * .45f).Ball(new(0, .05f, 0), new Vector3(.20f, .07f, .19f), 14, 6);
    }

    /// <summary>
    /// The radii make a leaf: narrow at the stem, widest at the middle point and closed to a tip at
    /// the end.
    /// </summary>
    private static void Leaf(UnitDraft draft, Bone bone, Vector3 from, Vector3 over, Vector3 to, Vector3 green) =>
        draft.On(bone).Tint(green, .2f).Tube(10, 8, [from, over, to], [.03f, .13f, 0], 1, .18f, Vector3.UnitY);
}
