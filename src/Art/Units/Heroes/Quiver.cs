using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

internal static class Quiver
{
    // Half an arrow's length.
    private const float Half = .235f;

    public static void Sculpt(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        GeometryBuilder shape = draft.On(Bone.Chest).Push(new Vector3(.05f, .72f, -.20f), 0, 0, 24);
        shape.Paint(c.Leather, c.Leather * .6f, .1f).Lathe(12, 4, new(0, -.20f), new(.055f, -.19f), new(.065f, .12f), new(.05f, .14f));
        shape.Paint(c.Pale, c.Second);
        for (int i = 0; i < 4; i++) shape.Box(new(-.03f + i * .02f, .19f + i % 2 * .02f, -.01f + i % 2 * .025f), new(.012f, .05f, .012f), .004f);
        shape.Pop();
        Arrow(draft);
    }

    /// <summary>The one to be shot next. It has the jaw's bone, which people don't move, and is out of sight in the head until a clip lays it on the bow.</summary>
    private static void Arrow(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        GeometryBuilder shape = draft.On(Bone.Jaw).Push(new Vector3(0, 1.12f, -.02f), 0, 0, -90);
        shape.Paint(c.Pale, c.Pale * .8f).Tube(5, 2, [new(0, -Half, 0), new(0, Half - .1f, 0)], [.019f, .019f]);
        shape.Paint(c.Pale, c.Trim, .85f).Lathe(5, 2, new(0, Half - .115f), new(.052f, Half - .10f), new(0, Half));
        shape.Paint(c.Second, c.Pale).Box(new(0, -Half + .05f, 0), new(.046f, .05f, .006f), .003f).Box(new(0, -Half + .05f, 0), new(.006f, .05f, .046f), .003f);
        shape.Pop();
    }
}
