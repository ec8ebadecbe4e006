using System.Numerics;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>Draws a whole place with its sky, its shadows and the people in the background.</summary>
internal sealed class PlacePainter(BodyPainter bodies)
{
    private readonly ShaderProgram sky = new("sky.vert", "sky.frag");
    private readonly SunShadow shadow = new();
    private (PlaceBody Place, Vector3 ToSun)? shaded;

    public void Draw(PlaceBody place, in Eye eye, in Light light, Target target)
    {
        if (shaded != (place, light.ToSun)) Shade(place, light.ToSun);
        Gl.Bind(target.Framebuffer);
        Rlgl.Viewport(0, 0, target.Width, target.Height);
        Rlgl.ClearScreenBuffers();
        bodies.Begin(eye, light, target.Width, target.Height);
        DrawSky(place, eye);
        bodies.UseShadow(shadow);
        bodies.DrawScenery(place.Near);
        if (place.Far is { } far) bodies.DrawScenery(far);
        foreach (var resident in place.Residents) bodies.DrawUnit(resident, new UnitLook { RimStrength = .6f }, outline: target.Height / 480f);
        bodies.End();
    }

    private void Shade(PlaceBody place, Vector3 toSun)
    {
        shaded = (place, toSun);
        bodies.Begin(default, default, SunShadow.Size, SunShadow.Size);
        shadow.Begin(place.Place.ShadowCentre, place.Place.ShadowReach, toSun);
        bodies.DrawSceneryShape(place.Near, shadow.ToClip);
        foreach (var resident in place.Residents) bodies.DrawShape(resident, shadow.ToClip);
        bodies.End();
    }

    private void DrawSky(PlaceBody place, in Eye eye)
    {
        var look = place.Place.Sky;
        Matrix4x4.Invert(eye.View, out var toWorld);
        var (right, above, ahead) = (new Vector3(toWorld.M11, toWorld.M12, toWorld.M13), new Vector3(toWorld.M21, toWorld.M22, toWorld.M23), new Vector3(toWorld.M31, toWorld.M32, toWorld.M33));
        Rlgl.DisableDepthMask();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        sky.Use();
        sky.Set("ahead", ahead);
        sky.Set("right", right / eye.Projection.M11);
        sky.Set("above", above / eye.Projection.M22);
        sky.Set("toSun", look.SunDirection);
        sky.Set("high", look.Top);
        sky.Set("middle", look.Middle);
        sky.Set("horizon", look.Horizon);
        sky.Set("glow", look.SunGlow);
        sky.Set("band", look.PanoramaPlace);
        sky.Set("panorama", 0);
        FullScreen.Draw(place.Panorama);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
    }
}
