using System.Numerics;
using Art.Units;
using Host.Desktop.Bodies;
using Host.Desktop.Graphics;

namespace Host.Desktop.Pictures;

/// <summary>Somebody who stands in the light before a dark place.</summary>
internal sealed partial class ScenePainter
{
    private static readonly Vector3 lamp = new(.95f, .68f, .32f), moon = new(.46f, .86f, 1.25f);

    private readonly Lazy<ShaderProgram> halo = new(static () => new("backdrop.vert", "halo.frag"));

    private void PaintLitAlone(PlaceBody place, Group people, Target picture)
    {
        var (eye, views) = people;
        float side = SideOf(place.Place.Landmark);
        var light = Light.OfScene(null, place.Place);
        // So low an eye sees only what lies right below the feet.
        shadows.Prepare(views, eye, Vector3.Normalize(new(-.12f * side, 1, -.1f * side)));
        PaintPlace(place, eye, picture, light with { Sun = light.Sun * .46f, Sky = light.Sky * .66f, Ground = light.Ground * .44f, Air = light.Air * .66f });
        ShineBehind(picture, new(.42f, .6f), place.Place.Light.Fog);
        for (int i = 0; i < 2; i++) shadows.Lay(picture.Width, picture.Height);
        bool isPerson = views[0].Body.Model.Spec.Species is null;
        // From the side, so that light and shade model him; his face stays bright in any light.
        bodies.Begin(eye, Light.OfUnits(null, place.Place) with { ToSun = Vector3.Normalize(new(-.95f * side, .42f, -.62f * side)) }, picture.Width, picture.Height);
        foreach (var view in views) bodies.DrawUnit(view, new() { RimStrength = isPerson ? 2.2f : 1.6f, Rim = moon }, outline: 3, apart: .05f);
        if (!isPerson) return;
        var drift = new MeshBuffer(Flurry.Build(views[0].Body.Model));
        bodies.DrawProp(drift, Matrix4x4.CreateRotationY(side > 0 ? MathF.PI : 0) * Matrix4x4.CreateTranslation(eye.At.X, 0, 0), new UnitLook { RimStrength = .6f }, outline: 0);
        drift.Free();
    }

    /// <summary>So that he stands out from his place.</summary>
    private void ShineBehind(Target picture, Vector2 centre, Vector3 haze)
    {
        var program = halo.Value;
        if (!program.Works) return;
        BeginLayer(program);
        program.Set("colour", lamp);
        program.Set("haze", haze);
        program.Set("centre", centre);
        program.Set("aspect", picture.Width / (float)picture.Height);
        Lay();
    }
}
