/*
 * Builds the owl on a UnitDraft around a single ball that is body and head in one. Face, beak,
 * breast feathers and crown therefore all hang on the Chest bone and move together, while ears,
 * wings, toes and tail have bones of their own. Left and right come from one loop that multiplies
 * X by the sign of the side.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A round little owl.</summary>
internal static class Owl
{
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.30f;
        draft.Moves = "flyer";
        draft.Hover = .35f;
        draft.Face = FaceStyle.Round;
        draft.Crown = (Bone.Chest, new(0, 1.16f, 0), .14f);
        UnitColours c = draft.Colours;
        Vector3 plume = Colour.Perceptual(.62f, .09f, c.Hue), pale = Colour.Lighter(plume, .72f);
        Vector3 middle = new(0, .84f, 0);
        draft.On(Bone.Chest).Tint(plume).Ball(middle, new Vector3(.33f, .36f, .31f), 24, 16);
        draft.Shape.Paint(pale, pale * .86f).FaceBall(new(0, .93f, .075f), new(.275f, .215f, .26f), .95f, .02f);
        draft.Shape.Paint(c.Trim, c.Trim * .6f, .3f).Tube(9, 6, [new(0, .93f, .31f), new(0, .905f, .375f), new(0, .86f, .375f)], [.045f, .035f, 0]);
        // Integer division gives rows of 5, 5 and 3 feathers. The term i * i sets the outer ones
        // back, by .072 at i = 2, so that they follow the round breast.
        for (int row = 0; row < 3; row++)
            for (int i = -2 + row / 2; i <= 2 - row / 2; i++)
                draft.Shape.Paint(pale, pale * .8f).Push(new Vector3(i * .085f, .72f - row * .075f, .285f - row * .035f - i * i * .018f), 14 + row * 12, i * 14, 0).Plate([new(-.035f, .03f), new(.035f, .03f), new(0, -.045f)], .008f, .008f, .006f).Pop();
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(side.Ear).Tint(plume).Tube(8, 6, [new(s * .15f, 1.10f, .04f), new(s * .22f, 1.21f, .04f), new(s * .29f, 1.30f, 0)], [.06f, .05f, 0], 1, .5f);
            draft.On(side.Wing).Tint(plume * .92f);
            // Each feather is shorter and hangs lower than the one before: the tips go from .68
            // out to .44. What lies beyond .46 goes to the wing tip, so the last feather's centre
            // line stays wholly on the inner bone. Abs lets one limit serve both sides.
            for (int i = 0; i < 5; i++)
                draft.Shape.Tube(8, 7, [new(s * .27f, .95f - i * .03f, -.03f), new(s * (.48f - i * .02f), .97f - i * .08f, -.08f), new(s * (.68f - i * .06f), .90f - i * .13f, -.13f)], [.05f, .065f, .02f], 1, .28f, Vector3.UnitZ)
                    .Rebind(p => MathF.Abs(p.X) > .46f ? side.WingTip : side.Wing);
            draft.On(Bone.Hips).Paint(c.Trim, c.Trim * .6f, .2f);
            for (int toe = -1; toe <= 1; toe++) draft.Shape.Ball(new(s * .11f + toe * .04f, .49f, .08f), new Vector3(.022f, .022f, .05f), 7, 5);
        }
        for (int i = -1; i <= 1; i++)
            draft.On(Bone.Tail1).Tint(plume * .85f).Tube(8, 5, [new(i * .05f, .62f, -.24f), new(i * .08f, .52f, -.38f), new(i * .11f, .44f, -.48f)], [.05f, .055f, .01f], 1, .3f, Vector3.UnitY);
    }
}
