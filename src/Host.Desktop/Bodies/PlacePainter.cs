using System.Numerics;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>Draws a whole place with its sky, its shadows and the people in the background.</summary>
internal sealed class PlacePainter(BodyPainter bodies, SkyPainter sky, FieldPainter fields)
{
    private readonly SunShadow shadow = new();
    private (PlaceBody Place, Vector3 ToSun)? shaded;

    /// <summary>For the pictures of all cameras.</summary>
    public ShaderProgram Shows { get; } = new("backdrop.vert", "backdrop.frag");

    /// <param name="height">Of the whole picture, if the target holds only a strip of it.</param>
    /// <param name="from">The strip's lowest row.</param>
    public void Draw(PlaceBody place, in Eye eye, in Light light, Target target, int height, int from = 0)
    {
        if (place.IsField) fields.PrepareStill(place, light.ToSun, eye);
        else if (shaded != (place, light.ToSun)) Shade(place, light.ToSun);
        Gl.Bind(target.Framebuffer);
        Rlgl.Viewport(0, -from, target.Width, height);
        Rlgl.ClearScreenBuffers();
        if (place.IsField) fields.Draw(place, eye, light, target.Width, height, still: true, framed: true);
        else DrawWhole(place, eye, light, target.Width, height);
    }

    private void DrawWhole(PlaceBody place, in Eye eye, in Light light, int width, int height)
    {
        bodies.Begin(eye, light, width, height);
        bodies.UseShadow(shadow);
        if (place.Near is { } near) bodies.DrawScenery(near);
        if (place.Far is { } far) bodies.DrawScenery(far);
        foreach (var resident in place.Residents) bodies.DrawUnit(resident, new UnitLook { RimStrength = .6f }, outline: height / 480f);
        sky.Draw(place, eye);
        bodies.End();
    }

    private void Shade(PlaceBody place, Vector3 toSun)
    {
        shaded = (place, toSun);
        bodies.Begin(default, default, SunShadow.Size, SunShadow.Size);
        shadow.Begin(place.Place.ShadowCentre, place.Place.ShadowReach, toSun);
        if (place.Near is { } near) bodies.DrawSceneryShape(near, shadow.ToClip);
        foreach (var resident in place.Residents) bodies.DrawShape(resident, shadow.ToClip);
        bodies.End();
    }
}
