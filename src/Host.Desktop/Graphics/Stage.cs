using Raylib_cs;

namespace Host.Desktop.Graphics;

/// <summary>
/// Where the world is drawn before the flat things go over it: with several samples a pixel for
/// smooth edges, or straight into the window where the card can't do that.
/// </summary>
internal sealed class Stage
{
    private readonly int samples;
    private uint framebuffer, colour, depth;
    private int width, height;

    /// <summary>1 for no smoothing.</summary>
    public Stage(int samples) => this.samples = Gl.CanMultisample ? samples : 1;

    public uint Framebuffer => framebuffer;

    public void Begin(int width, int height)
    {
        if (samples > 1 && (width != this.width || height != this.height))
        {
            Free();
            framebuffer = Gl.NewMultisampled(width, height, samples, out colour, out depth);
            if (framebuffer == 0) Log.Information("The graphics card doesn't offer smooth edges.");
        }
        (this.width, this.height) = (width, height);
        Rlgl.DrawRenderBatchActive();
        Gl.Bind(framebuffer);
        Rlgl.Viewport(0, 0, width, height);
    }

    public void End()
    {
        if (framebuffer != 0) Gl.Copy(framebuffer, width, height, 0, width, height);
        Gl.Bind(0);
        Rlgl.Viewport(0, 0, width, height);
    }

    private void Free()
    {
        if (framebuffer != 0) Gl.DeleteMultisampled(framebuffer, colour, depth);
        framebuffer = 0;
    }
}
