using System.Numerics;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>
/// A camera's picture of its place, taken once in twice the size and shown until the camera moves.
/// With it comes the depth, so that units walk behind what stands there.
/// </summary>
internal sealed class Backdrop(PlacePainter places) : IDisposable
{
    private readonly ShaderProgram shader = new("backdrop.vert", "backdrop.frag");
    private Target? picture;
    private (PlaceBody? Place, Eye Eye, Light Light) taken, before;
    private bool smooth;

    /// <summary>Takes a new picture if there is need; leaves other framebuffers bound.</summary>
    public void Prepare(PlaceBody place, in Eye eye, in Light light, int width, int height)
    {
        var wanted = (place, eye, light);
        // A moving camera shows each picture only for a moment, so it needn't be as fine.
        bool resting = before.Place is null || wanted == before;
        before = wanted;
        bool fits = picture is not null && picture.Width == width && picture.Height == height;
        if (fits && wanted == taken && (smooth || !resting)) return;
        taken = wanted;
        if (!fits)
        {
            picture?.Dispose();
            picture = new Target(width, height, withDepth: true);
        }
        smooth = resting && width * 2 <= Gl.LargestTexture && height * 2 <= Gl.LargestTexture;
        if (!smooth) { places.Draw(place, eye, light, picture!); return; }
        using var large = new Target(width * 2, height * 2, withDepth: true);
        places.Draw(place, eye, light, large);
        Gl.Bind(picture!.Framebuffer);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.ClearScreenBuffers();
        Show(large, 0, default);
    }

    /// <param name="shadows">A picture of the shadows on it, or 0.</param>
    public void Show(uint shadows, Vector4 shade)
    {
        if (picture is not null) Show(picture, shadows, shadows == 0 ? default : shade);
    }

    private void Show(Target from, uint shadows, Vector4 shade)
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        shader.Use();
        shader.Set("picture", 0);
        shader.Set("depths", 1);
        shader.Set("shadows", 2);
        shader.Set("shade", shade);
        FullScreen.Draw(from.Texture, from.Depth, shadows);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthTest();
    }

    public void Dispose() => picture?.Dispose();
}
