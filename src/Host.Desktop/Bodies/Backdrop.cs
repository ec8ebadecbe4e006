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
    private Target? fine, quick, shown;
    private (PlaceBody? Place, Eye Eye, Light Light) taken, before;

    /// <summary>Takes a new picture if there is need; leaves other framebuffers bound.</summary>
    public void Prepare(PlaceBody place, in Eye eye, in Light light, int width, int height)
    {
        var wanted = (place, eye, light);
        bool resting = wanted == before;
        before = wanted;
        if (shown is not null && wanted == taken && shown.Width >= width && (shown == fine || !resting)) return;
        taken = wanted;
        // A moving camera shows each picture only for a moment.
        int size = resting && width * 2 <= Gl.LargestTexture ? 2 : 1;
        ref var target = ref resting ? ref fine : ref quick;
        if (target is null || target.Width != width * size || target.Height != height * size)
        {
            target?.Dispose();
            target = new Target(width * size, height * size, withDepth: true);
        }
        shown = target;
        places.Draw(place, eye, light, target);
    }

    public void Show()
    {
        if (shown is null) return;
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        shader.Use();
        shader.Set("picture", 0);
        shader.Set("depths", 1);
        FullScreen.Draw(shown.Texture, shown.Depth);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthTest();
    }

    public void Dispose()
    {
        fine?.Dispose();
        quick?.Dispose();
    }
}
