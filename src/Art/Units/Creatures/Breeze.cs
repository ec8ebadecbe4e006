using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A much travelled cloud with its postcards.</summary>
internal static class Breeze
{
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.25f;
        draft.Moves = "flyer";
        draft.Hover = .40f;
        draft.Face = FaceStyle.Merry;
        Vector3 cloud = Colour.Perceptual(.95f, .025f, 175),
            belly = Colour.Perceptual(.74f, .08f, 185),
            wind = Colour.Perceptual(.84f, .08f, 175);
        draft.On(Bone.Chest).Paint(cloud, belly, .1f, .12f).FaceBall(new(0, .80f, .02f), new(.32f, .28f, .29f), .98f);
        ReadOnlySpan<(float X, float Y, float Z, float Size)> puffs =
        [
            (.29f, .74f, -.02f, .19f),
            (-.29f, .74f, -.02f, .19f),
            (.17f, 1.00f, -.06f, .17f),
            (-.16f, .98f, -.06f, .18f),
            (0, 1.07f, -.08f, .16f),
            (.46f, .70f, -.02f, .12f),
            (-.46f, .70f, -.02f, .12f),
            (0, .60f, -.05f, .21f),
        ];
        foreach ((float x, float y, float z, float size) in puffs)
            draft.Shape.Ball(new(x, y, z), new Vector3(size, size * .9f, size * .9f), 13, 8);

        // Gusts that curl up at their ends.
        draft.On(Bone.Tail1).Paint(Colour.Lighter(wind, .4f), wind, .2f, .3f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign, low = s > 0 ? 0 : -.10f;
            draft.Shape.Tube(
                9,
                18,
                [
                    new(s * .05f, .46f + low, -.02f),
                    new(s * .34f, .40f + low, 0),
                    new(s * .62f, .46f + low, 0),
                    new(s * .64f, .62f + low, 0),
                    new(s * .52f, .62f + low, 0),
                    new(s * .53f, .53f + low, 0),
                ],
                [0, .030f, .034f, .030f, .024f, .012f]
            );
        }
        Postcards(draft);
    }

    private static void Postcards(UnitDraft draft)
    {
        ReadOnlySpan<Vector3> pictures =
        [
            Colour.Perceptual(.70f, .14f, 235),
            Colour.Perceptual(.76f, .15f, 60),
            Colour.Perceptual(.70f, .14f, 140),
        ];
        for (int i = 0; i < pictures.Length; i++)
        {
            Vector3 paper = draft.Colours.Pale;
            draft
                .On(Bone.HatTip)
                .Push(new Vector3(-.24f + i * .24f, 1.26f + i % 2 * .05f, -.05f), -8, 0, 18 - i * 18, 1.3f)
                .Paint(paper, paper * .9f);
            draft
                .Shape.Box(default, new(.085f, .060f, .008f), .004f)
                .Paint(pictures[i], pictures[i] * .8f)
                .Box(new(0, 0, .007f), new(.070f, .046f, .004f), .003f);
            draft.Shape.Paint(paper).Ball(new(.035f, .018f, .011f), new Vector3(.014f, .014f, .004f), 8, 5).Pop();
        }
    }
}
