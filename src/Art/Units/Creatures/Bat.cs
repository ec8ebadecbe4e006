using System.Numerics;
using Art.Meshes;

namespace Art.Units.Creatures;

/// <summary>A round flyer with skin wings.</summary>
internal static class Bat
{
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.40f;
        draft.Moves = "flyer";
        draft.Crown = (Bone.Chest, new(0, 1.12f, .02f), .15f);
        draft.Hover = .35f;
        Vector3 colour = Colour.Perceptual(.50f, .12f, draft.Colours.Hue), wing = Vector3.Lerp(colour, draft.Colours.Glow, .35f);
        draft.On(Bone.Chest).Tint(colour)
            .FaceBall(new(0, .86f, 0), new(.31f, .29f, .31f));
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            draft.On(side.Ear).Paint(colour, colour * .6f).Tube(10, 7, [new(s * .15f, 1.08f, 0), new(s * .24f, 1.26f, 0), new(s * .27f, 1.42f, -.02f)], [.09f, .07f, 0], 1, .5f);
            Vector2[] skin = [new(0, .10f), new(.22f, .30f), new(.52f, .34f), new(.60f, .10f), new(.47f, -.02f), new(.42f, -.18f), new(.30f, -.08f), new(.20f, -.20f), new(.10f, -.06f), new(0, -.06f)];
            draft.On(side.Wing).Paint(wing, colour * .55f).Push(new Vector3(s * .22f, .90f, -.10f), 0, s * 16, 0)
                .Plate(Array.ConvertAll(skin, p => new Vector2(p.X * s, p.Y)), .012f, .02f).Pop().Rebind(p => MathF.Abs(p.X) > .52f ? side.WingTip : side.Wing);
            draft.On(Bone.Chest).Paint(colour * .7f).Ball(new(s * .10f, .55f, .06f), new Vector3(.05f, .04f, .07f), 8, 6);
        }
    }
}
