using System.Numerics;
using Art.Scenery;
using Art.Units;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>Somebody who presents what a shop offers, at a place of its own, in one warm light.</summary>
internal sealed partial class ScenePainter
{
    private const float OfferLens = 22;

    /// <summary>How far the eye is above the middle of the goods, so that one sees into them.</summary>
    private const float OverTable = .78f;

    private readonly Lazy<Target> offer = new(static () => new(3000, 600, withDepth: true)), ware = new(static () => new(920, 440, withDepth: true));
    private readonly Lazy<Target> bundle = new(static () => new(960, 600, withDepth: true));
    private readonly Lazy<Target> pillar = new(static () => new(800, 1240, withDepth: true));
    private readonly Lazy<Target> display = new(static () => new(1200, 1120, withDepth: true));

    /// <param name="named">The goods and a model.</param>
    private static OfferGroup ArrangeOffer(Vector3 mark, string[] named, float aspect, string kind, UnitStore store)
    {
        bool isHeld = Offers.IsHeld(named[0]);
        var unit = store.Get(named[1]);
        // Children and giants are as tall as others here.
        float size = 1 / unit.Model.Spec.Size;
        var (x, turn, clip) = isHeld ? (0f, 176f, "holding") : (-.5f, 160f, "showing");
        var stance = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(turn * Angles.Degree) * Matrix4x4.CreateTranslation(x, 0, Offers.Back + .14f);
        var view = new UnitView();
        view.Stand(unit, stance, clip, .3f, Expression.Shout);

        // The lowest that is seen, where the goods are from the left edge at -1, and how far from them the landmark is.
        var (low, across, beside) = kind switch { "offer" => (.04f, OfferPlace, .95f), "strip" => (.04f, .06f, 1.1f), "ware" => (.1f, .04f, .62f), "bundle" => (.04f, .48f, .8f), "pillar" => (-1.16f, .1f, .3f), _ => (-.06f, 0, .3f) };
        // With his hat, except on a small card, where faces come first.
        float most = kind switch { "ware" => 1.56f, "bundle" => 1.78f, _ => 2 };
        float top = Math.Clamp(view.Reach().Top, 1.5f, most) + (kind is "display" or "pillar" ? .1f : .04f), seen = top - low, middle = (top + low) / 2;
        float side = MathF.Sign(mark.Z), slope = MathF.Tan(OfferLens / 2 * Angles.Degree), distance = seen / 2 / slope;
        float there = 2 * slope * (distance + MathF.Abs(mark.Z));
        var ground = Matrix4x4.CreateRotationY(side > 0 ? 0 : MathF.PI) * Matrix4x4.CreateTranslation(mark.X + beside * there * side, 0, 0);
        var eye = EyeAt(At(0, middle + OverTable, -distance), At(0, middle, 0), aspect, angle: OfferLens);
        var moved = eye.Projection;
        moved.M31 = across;
        eye = new(eye.At, eye.View, moved);

        view.Stand(unit, stance * ground, clip, .3f, Expression.Shout);
        return new(eye, view, ground);

        Vector3 At(float right, float up, float back) => Vector3.Transform(new Vector3(right, up, back), ground);
    }

    private void PaintOffer(PlaceBody place, OfferGroup people, string goodsName, Target picture)
    {
        var (eye, view, ground) = people;
        float side = MathF.Sign(place.Place.Landmark.Z);
        // Late light on the place, so that the goods are the brightest there.
        var light = Light.OfScene(null, place.Place);
        light = light with { Sun = light.Sun * new Vector3(1.02f, .8f, .56f), Sky = light.Sky * new Vector3(.66f, .62f, .86f), Ground = light.Ground * .74f };
        fields.Prepare(place, light.ToSun);
        Begin(picture);
        fields.Draw(place, eye, light, picture.Width, picture.Height);
        if (Gl.CanBlit)
        {
            var halves = new Target[] { new(picture.Width / 2, picture.Height / 2), new(picture.Width / 4, picture.Height / 4), new(picture.Width / 8, picture.Height / 8) };
            Soften(picture, halves);
            foreach (var half in halves) half.Free();
            Gl.Bind(picture.Framebuffer);
            Rlgl.Viewport(0, 0, picture.Width, picture.Height);
        }
        var key = new Light
        {
            ToSun = Vector3.Normalize(new(-.52f * side, .66f, -.6f * side)), Sun = new(1.34f, 1.08f, .74f), Sky = new(.50f, .50f, .74f), Ground = new(.74f, .52f, .42f), Rim = new(1.1f, .84f, .5f),
        };
        bodies.Begin(eye, key, picture.Width, picture.Height);
        bodies.DrawUnit(view, new UnitLook { RimStrength = 1.7f }, outline: 3.4f);
        var goods = new MeshBuffer(Offers.Build(goodsName));
        bodies.DrawProp(goods, Matrix4x4.CreateTranslation(Offers.IsHeld(goodsName) ? 0 : .16f, 0, 0) * ground, new UnitLook { RimStrength = .5f }, outline: 2.6f, apart: .012f);
        bodies.End();
        goods.Free();
    }

    /// <param name="Ground">Where the goods are.</param>
    private sealed record OfferGroup(Eye Eye, UnitView Seller, Matrix4x4 Ground) : Group(Eye, [Seller]);

    /// <summary>In the widest picture the goods lie near its right edge: words have room beside them.</summary>
    private const float OfferPlace = .56f;
}
