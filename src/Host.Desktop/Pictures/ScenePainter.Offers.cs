using System.Numerics;
using Art.Scenery;
using Host.Desktop.Bodies;
using Host.Desktop.Graphics;

namespace Host.Desktop.Pictures;

/// <summary>Somebody who presents what a shop offers, at a place of its own, in one warm light.</summary>
internal sealed partial class ScenePainter
{
    /// <param name="named">The goods and a model.</param>
    private static OfferGroup Arrange(OfferPicture kind, Vector3 mark, string[] named, UnitStore store)
    {
        // The eye is so far above the middle of the goods that one sees into them.
        const float Lens = 22, OverTable = .78f, LowestTop = 1.5f;
        var unit = store.Get(named[1]);
        var (x, turn, clip) = Offers.IsHeld(named[0]) ? (0f, 176f, "holding") : (-.5f, 160f, "showing");
        var posture = new Posture(clip, .3f, "shout");
        // Children and giants are as tall as others here.
        var stance = Matrix4x4.CreateScale(1 / unit.Model.Spec.Size) * Matrix4x4.CreateRotationY(turn * Angles.Degree) * Matrix4x4.CreateTranslation(x, 0, Offers.Back + .14f);
        var view = new UnitView();
        view.Stand(unit, stance, posture);

        float top = Math.Clamp(view.Reach().Top, LowestTop, kind.Highest) + kind.Above, seen = top - kind.Low, middle = (top + kind.Low) / 2;
        float side = SideOf(mark), slope = MathF.Tan(Lens / 2 * Angles.Degree), distance = seen / 2 / slope;
        float beside = kind.Landmark * 2 * slope * (distance + MathF.Abs(mark.Z));
        var ground = Matrix4x4.CreateRotationY(side > 0 ? 0 : MathF.PI) * Matrix4x4.CreateTranslation(mark.X + beside * side, 0, 0);
        var eye = EyeAt(Vector3.Transform(new(0, middle + OverTable, -distance), ground), Vector3.Transform(new(0, middle, 0), ground), Aspect(kind), angle: Lens);
        view.Stand(unit, stance * ground, posture);
        return new(new(eye.At, eye.View, eye.Projection with { M31 = kind.At }), view, ground);
    }

    private void Paint(PlaceBody place, OfferGroup people, string goodsName, Target picture)
    {
        float side = SideOf(place.Place.Landmark);
        // Late light on the place, so that the goods are the brightest there.
        var light = Light.OfScene(null, place.Place);
        PaintPlace(place, people.Eye, picture, light with { Sun = light.Sun * new Vector3(1.02f, .8f, .56f), Sky = light.Sky * new Vector3(.66f, .62f, .86f), Ground = light.Ground * .74f });
        Soften(picture, 3);
        var key = new Light
        {
            ToSun = Vector3.Normalize(new(-.52f * side, .66f, -.6f * side)), Sun = new(1.34f, 1.08f, .74f), Sky = new(.50f, .50f, .74f), Ground = new(.74f, .52f, .42f), Rim = new(1.1f, .84f, .5f),
        };
        bodies.Begin(people.Eye, key, picture.Width, picture.Height);
        bodies.DrawUnit(people.Seller, new UnitLook { RimStrength = 1.7f }, outline: 3.4f);
        var goods = new MeshBuffer(Offers.Build(goodsName));
        bodies.DrawProp(goods, Matrix4x4.CreateTranslation(Offers.IsHeld(goodsName) ? 0 : .16f, 0, 0) * people.Ground, new UnitLook { RimStrength = .5f }, outline: 2.6f, apart: .012f);
        goods.Free();
    }

    /// <param name="Ground">Where the goods are.</param>
    private sealed record OfferGroup(Eye Eye, UnitView Seller, Matrix4x4 Ground) : Group(Eye, [Seller]);
}
