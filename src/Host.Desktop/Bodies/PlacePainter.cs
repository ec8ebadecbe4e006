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

    /// <param name="strip">Which of several strips of the picture is painted, from below.</param>
    public void Draw(PlaceBody place, in Eye eye, in Light light, Target target, int strip = 0, int strips = 1)
    {
        if (place.IsField) fields.Prepare(place, light.ToSun);
        else if (shaded != (place, light.ToSun)) Shade(place, light.ToSun);
        Gl.Bind(target.Framebuffer);
        Rlgl.Viewport(0, 0, target.Width, target.Height);
        int low = target.Height * strip / strips, high = target.Height * (strip + 1) / strips;
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(0, low, target.Width, high - low);
        Rlgl.ClearScreenBuffers();
        if (place.IsField) fields.Draw(place, eye, light, target.Width, target.Height, still: true);
        else DrawWhole(place, eye, light, target);
        Rlgl.DisableScissorTest();
    }

    private void DrawWhole(PlaceBody place, in Eye eye, in Light light, Target target)
    {
        bodies.Begin(eye, light, target.Width, target.Height);
        bodies.UseShadow(shadow);
        if (place.Near is { } near) bodies.DrawScenery(near);
        if (place.Far is { } far) bodies.DrawScenery(far);
        foreach (var resident in place.Residents) bodies.DrawUnit(resident, new UnitLook { RimStrength = .6f }, outline: target.Height / 480f);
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
