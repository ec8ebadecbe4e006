using System.Numerics;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>
/// A camera's picture of its place, taken once in twice the size and shown until the camera moves.
/// With it comes the depth, so that units walk behind what stands there.
/// </summary>
internal sealed class Backdrop(PlacePainter places)
{
    // In how many frames the fine picture is drawn without a graphics card, strip by strip.
    private const int Strips = 12;

    private Target? picture, next, strip;
    private (PlaceBody? Place, Eye Eye, Light Light) taken, before;
    private int strips, refinedIn;
    private bool smooth;
    private Vector2 shift;

    /// <summary>Takes a new picture if there is need; leaves other framebuffers bound.</summary>
    public void Prepare(PlaceBody place, in Eye eye, in Light light, int width, int height)
    {
        var wanted = (place, eye, light);
        // A moving camera shows each picture only for a moment, so it needn't be as fine.
        bool resting = before.Place is null || wanted == before;
        before = wanted;
        bool fits = picture is not null && picture.Width == width && picture.Height == height;
        shift = default;
        if (fits && wanted == taken && (smooth || !resting)) return;
        // Without a graphics card a shaking camera only moves the picture that there is.
        if (fits && Gl.Software && !resting && taken.Place == place && taken.Light == light && TryShift(eye)) return;
        bool isNew = !fits || wanted != taken;
        taken = wanted;
        if (!fits)
        {
            picture?.Free();
            picture = new Target(width, height, withDepth: true);
        }
        if (isNew) DropNext();
        bool canBeFine = width * 2 <= Gl.LargestTexture && height * 2 <= Gl.LargestTexture, inStrips = Gl.Software && Clock.RunsInFrame;
        if (isNew && (!resting || !canBeFine || inStrips)) places.Draw(place, eye, light, picture!, height);
        // Not while the player waits.
        else if (!inStrips || !Clock.IsLoading) Refine(width, height, inStrips ? Strips : 1);
        smooth |= !canBeFine;
    }

    // Strip by strip in twice the size, each shrunk into the next picture. A whole one in that size would take 30 MB.
    private void Refine(int width, int height, int of)
    {
        refinedIn = Clock.Frame;
        int from = height * strips / of;
        strip ??= new Target(width * 2, (height + of - 1) / of * 2, withDepth: true);
        places.Draw(taken.Place!, taken.Eye, taken.Light, strip, height * 2, from * 2);
        next ??= new Target(width, height, withDepth: true);
        Gl.Bind(next.Framebuffer);
        if (strips == 0) Rlgl.ClearScreenBuffers();
        Rlgl.Viewport(0, from, width, strip.Height / 2);
        Show(strip, 0, default, default);
        if (++strips < of) return;
        (picture, next) = (next, picture);
        DropNext();
        smooth = true;
    }

    /// <summary>A camera that was switched off meanwhile begins anew when it comes back.</summary>
    public void Tidy()
    {
        if (next is not null && Clock.Frame - refinedIn > Strips) DropNext();
    }

    private void DropNext()
    {
        next?.Free();
        strip?.Free();
        (next, strip, strips, smooth) = (null, null, 0, false);
    }

    // Whether the camera has moved so little that the picture need only be shifted, and how far.
    private bool TryShift(in Eye eye)
    {
        if (Vector3.Distance(eye.At, taken.Eye.At) > .3f || eye.Projection != taken.Eye.Projection) return false;
        const float Middle = 11;
        Matrix4x4.Invert(taken.Eye.View, out var toWorld);
        var seen = Vector4.Transform(new Vector4(Vector3.Transform(new(0, 0, Middle), toWorld), 1), eye.ToClip);
        if (seen.W <= 0) return false;
        var moved = new Vector2(seen.X, seen.Y) / seen.W / 2;
        if (MathF.Max(MathF.Abs(moved.X), MathF.Abs(moved.Y)) > .03f) return false;
        shift = moved;
        return true;
    }

    /// <param name="shadows">A picture of the shadows on it, or 0.</param>
    public void Show(uint shadows, Vector4 shade)
    {
        if (picture is not null) Show(picture, shadows, shadows == 0 ? default : shade, shift);
    }

    private void Show(Target from, uint shadows, Vector4 shade, Vector2 shift)
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        var shader = places.Shows;
        shader.Use();
        shader.Set("picture", 0);
        shader.Set("depths", 1);
        shader.Set("shadows", 2);
        shader.Set("shade", shade);
        shader.Set("shift", shift);
        FullScreen.Draw(from.Texture, from.Depth, shadows);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthTest();
    }

    public void Free()
    {
        picture?.Free();
        DropNext();
    }
}
