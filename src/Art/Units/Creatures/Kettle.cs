using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A copper kettle that is always on the boil.</summary>
internal static class Kettle
{
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.35f;
        draft.Moves = "flyer";
        draft.Hover = .30f;
        draft.Face = FaceStyle.Merry;
        Vector3 copper = Colour.Perceptual(.70f, .12f, 48),
            shade = copper * new Vector3(.66f, .50f, .52f),
            steam = Colour.Perceptual(.96f, .012f, 240);
        draft.On(Bone.Chest).Paint(Colour.Lighter(copper, .2f), shade, .55f).FaceBall(new(0, .74f, 0), new(.37f, .31f, .34f), .86f, .01f);
        Copper().Lathe(28, 4, new(.26f, .44f), new(.29f, .45f), new(.28f, .50f), new(.22f, .50f));
        Copper().Lathe(28, 6, new(.235f, .985f), new(.245f, 1.00f), new(.17f, 1.06f), new(.05f, 1.085f), new(0, 1.085f));
        Copper()
            .Tube(
                14,
                9,
                [new(-.28f, .66f, .02f), new(-.44f, .72f, .03f), new(-.50f, .88f, .03f), new(-.62f, .98f, .03f)],
                [.11f, .080f, .058f, .060f]
            );
        draft
            .Shape.Paint(draft.Colours.Dark, draft.Colours.Dark * .7f, .3f)
            .Ball(new(0, 1.115f, 0), .050f, 12, 8)
            .Tube(
                10,
                14,
                [new(.31f, .92f, -.04f), new(.30f, 1.20f, -.05f), new(0, 1.36f, -.06f), new(-.30f, 1.20f, -.05f), new(-.31f, .92f, -.04f)],
                [.020f, .028f, .036f, .028f, .020f]
            );
        foreach (Side side in Side.Both)
            draft.On(side.Arm).Paint(copper, shade, .5f).Ball(new(side.Sign * .42f, .60f, .10f), new Vector3(.065f, .075f, .065f), 10, 7);

        draft.On(Bone.HatTip).Paint(steam, steam * .92f, 0, .25f);
        foreach (
            (float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)
                [(-.68f, 1.07f, .055f), (-.75f, 1.17f, .080f), (-.70f, 1.31f, .105f)]
        )
            draft.Shape.Ball(new(x, y, .03f), size, 11, 7);

        // The fire came along.
        Vector3 flame = Colour.Perceptual(.80f, .16f, 62);
        draft.On(Bone.Tail1).Paint(Colour.Lighter(flame, .4f), Colour.Perceptual(.66f, .19f, 38), 0, .8f);
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 7);
            draft.Shape.Tube(
                9,
                7,
                [new(sin * .07f, .16f + i % 2 * .05f, cos * .07f), new(sin * .19f, .29f, cos * .19f), new(sin * .16f, .46f, cos * .16f)],
                [0, .075f, .05f]
            );
        }

        GeometryBuilder Copper() => draft.On(Bone.Chest).Paint(Colour.Lighter(copper, .2f), shade, .8f);
    }
}
