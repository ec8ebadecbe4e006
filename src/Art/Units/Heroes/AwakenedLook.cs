using System.Numerics;
using Art.Meshes;
using Art.Units.Creatures;

namespace Art.Units.Heroes;

/// <summary>What an awakened hero gains: a crown, and wings of whatever his story is made of.</summary>
internal static class AwakenedLook
{
    private static readonly Vector2[] feather =
    [
        new(-.028f, 0), new(.028f, 0), new(.066f, .16f), new(.086f, .34f), new(.088f, .48f), new(.070f, .60f), new(.036f, .675f),
        new(0, .70f), new(-.036f, .675f), new(-.070f, .60f), new(-.088f, .48f), new(-.086f, .34f), new(-.066f, .16f),
    ];
    private static readonly Vector2[] blade = [new(-.040f, 0), new(.040f, 0), new(.075f, .20f), new(.030f, .46f), new(.045f, .72f), new(-.030f, .50f), new(-.060f, .22f)];
    private static readonly Vector2[] leaf = [new(-.020f, 0), new(.020f, 0), new(.030f, .16f), new(.120f, .34f), new(.105f, .50f), new(0, .70f), new(-.105f, .50f), new(-.120f, .34f), new(-.030f, .16f)];
    private static readonly Vector2[] fin = [new(-.030f, 0), new(.030f, 0), new(.110f, .50f), new(.060f, .56f), new(.050f, .70f), new(0, .60f), new(-.050f, .70f), new(-.060f, .56f), new(-.110f, .50f)];

    public static void Sculpt(UnitDraft draft, Headwear headwear)
    {
        UnitColours c = draft.Colours;
        Vector3 orange = Colour.Perceptual(.74f, .17f, 58), coral = Colour.Perceptual(.74f, .15f, 22), copper = Colour.Perceptual(.70f, .10f, 180);
        switch (draft.Spec.Person?.Wears)
        {
            case Attire.LeafMantle: Wings(draft, leaf, 5, 28, 132, Colour.Perceptual(.62f, .15f, 135)); break;
            case Attire.TornCloak: Wings(draft, blade, 6, 12, 136, c.Main); break;
            case Attire.DragonMail: Wings(draft, blade, 5, 24, 118, c.Main, 1.12f); break;
            case Attire.Shawl: Wings(draft, blade, 7, 22, 132, Colour.Perceptual(.64f, .16f, 325), .86f); break;
            case Attire.Scholar: Wings(draft, fin, 5, 26, 128, Colour.Perceptual(.44f, .13f, 275)); break;
            case Attire.Marigold: Wings(draft, leaf, 6, 24, 138, orange); break;
            case Attire.Mermaid: Wings(draft, fin, 5, 30, 130, coral); break;
            case Attire.Shingles: Wings(draft, feather, 6, 16, 120, copper); break;
            case Attire.Moth: Wings(draft, feather, 4, 8, 60, c.Pale, 1.15f); break;
            default: Wings(draft, feather, 5, 30, 126, c.Pale); break;
        }
        if (headwear is Headwear.Weathercock or Headwear.Tricorn) return;
        float height = draft.Height;
        CreatureHeadwear.Crown(draft, Bone.Hat, new(0, headwear == Headwear.Hood ? 1.51f : 1.47f, 0), headwear == Headwear.Hood ? .165f : .15f);
        draft.Height = height;
    }

    /// <summary>What the most precious costumes have: tongues of fire, or fins that glow in the deep.</summary>
    public static void Wings(UnitDraft draft, bool ofFire, Vector3 colour) => Wings(draft, ofFire ? blade : fin, ofFire ? 6 : 5, ofFire ? 14 : 26, ofFire ? 112 : 122, colour,
        ofFire ? 1.40f : 1.08f, ofFire ? Colour.Perceptual(.80f, .17f, 72) : Colour.Perceptual(.80f, .11f, 190));

    /// <summary>Spread from each shoulder blade, the second one longest. Over the long ones lie shorter ones, and over these the shortest, each row a little lighter.</summary>
    /// <param name="from">Degrees from upright to the first; <paramref name="to"/> likewise to the last.</param>
    /// <param name="tip">What the colour runs into.</param>
    private static void Wings(UnitDraft draft, Vector2[] outline, int count, float from, float to, Vector3 colour, float size = 1, Vector3? tip = null)
    {
        Vector3 gold = draft.Colours.Trim;
        bool isSoft = outline == feather;
        // From afar the first row tells enough.
        int rows = !draft.Shape.IsFine ? 1 : isSoft ? 3 : 2;
        if (isSoft && draft.Shape.IsFine) count += 2;
        foreach (Side side in Side.Both)
        {
            Vector2[] own = side.Sign > 0 ? outline : Array.ConvertAll(outline, static p => new Vector2(-p.X, p.Y));
            if (isSoft && draft.Shape.IsFine) own = Outline.Smooth(own, 30);
            for (int row = 0; row < rows; row++)
            {
                int feathers = count - row;
                float shorter = 1 - .30f * row;
                for (int i = 0; i < feathers; i++)
                {
                    float along = (i + .5f * row) / (count - 1f), large = size * shorter * (1 - .50f * MathF.Pow(MathF.Abs(along - .22f) / .78f, 1.4f));
                    Vector3 at = new(side.Sign * .07f, .82f - .06f * along, -.20f - .014f * i + .030f * row);
                    draft.On(side.Wing).Push(at, 0, 0, -side.Sign * float.Lerp(from, to, along), large);
                    // Each row throws its shade on the one below it.
                    Vector3 light = Colour.Lighter(colour * (row == rows - 1 ? 1 : .90f), .05f + .05f * row);
                    draft.Shape.Paint(tip ?? light, light * (tip is null ? new Vector3(.46f, .42f, .70f) : new Vector3(.62f, .34f, .46f)), .05f).Leaf(own, .022f);
                    if (row == 0 && !isSoft) draft.Shape.Paint(gold, gold, .2f, .6f).Leaf([new(-.012f, .08f), new(.012f, .08f), new(0, outline.Max(static p => p.Y) * .8f)], .026f);
                    draft.Shape.Pop();
                }
            }
        }
    }
}
