using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

internal static class Quiver
{
    public static void Sculpt(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        GeometryBuilder shape = draft.On(Bone.Chest).Push(new Vector3(.05f, .72f, -.20f), 0, 0, 24);
        shape.Paint(c.Leather, c.Leather * .6f, .1f).Lathe(12, 4, new(0, -.20f), new(.055f, -.19f), new(.065f, .12f), new(.05f, .14f));
        shape.Paint(c.Pale, c.Second);
        for (int i = 0; i < 4; i++) shape.Box(new(-.03f + i * .02f, .19f + i % 2 * .02f, -.01f + i % 2 * .025f), new(.012f, .05f, .012f), .004f);
        shape.Pop();
    }
}
