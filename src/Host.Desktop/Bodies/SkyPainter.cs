using System.Numerics;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>Fills what the scenery has left empty.</summary>
internal sealed class SkyPainter
{
    private readonly ShaderProgram whole = new("sky.vert", "sky.frag", "GLOWS", "PICTURE");

    // Over battlefields no sun glows, which saves each pixel much without a graphics card.
    private readonly Lazy<ShaderProgram> pictured = new(static () => new("sky.vert", "sky.frag", "PICTURE")), plain = new(static () => new("sky.vert", "sky.frag"));

    public void Draw(PlaceBody place, in Eye eye)
    {
        var look = place.Place.Sky;
        Matrix4x4.Invert(eye.View, out var toWorld);
        var (right, above, ahead) = (new Vector3(toWorld.M11, toWorld.M12, toWorld.M13), new Vector3(toWorld.M21, toWorld.M22, toWorld.M23), new Vector3(toWorld.M31, toWorld.M32, toWorld.M33));
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        var sky = look.SunGlow != default ? whole : look.Panorama is not null ? pictured.Value : plain.Value;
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
        Rlgl.EnableDepthMask();
    }
}
