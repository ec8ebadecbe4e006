using Raylib_cs;

namespace Host.Desktop.Graphics;

/// <summary>
/// Where the world is drawn before the flat things go over it: with several samples a pixel for
/// smooth edges, or straight into the window where the card can't do that.
/// </summary>
internal sealed class Stage
{
    private uint framebuffer, colour, depth, target;
    private int width, height, samples;

    /// <summary>What is drawn into between begin and end.</summary>
    public uint Framebuffer => framebuffer != 0 ? framebuffer : target;

    /// <param name="samples">1 for no smoothing.</param>
    /// <param name="target">Where the picture goes in the end; 0 for the window.</param>
    public void Begin(int width, int height, int samples, uint target = 0)
    {
        this.target = target;
        if (width != this.width || height != this.height || samples != this.samples)
        {
            Free();
            if (samples > 1 && Gl.CanMultisample) framebuffer = Gl.NewMultisampled(width, height, samples, out colour, out depth);
            if (samples > 1 && framebuffer == 0) Log.Information("The graphics card doesn't offer smooth edges.");
            (this.width, this.height, this.samples) = (width, height, samples);
        }
        Rlgl.DrawRenderBatchActive();
        Gl.Bind(Framebuffer);
        Rlgl.Viewport(0, 0, width, height);
    }

    public void End()
    {
        if (framebuffer != 0) Gl.Copy(framebuffer, width, height, target, width, height);
        Gl.Bind(0);
    }

    public void Free()
    {
        if (framebuffer != 0) Gl.DeleteMultisampled(framebuffer, colour, depth);
        framebuffer = 0;
    }
}
