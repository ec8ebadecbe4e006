using System.Numerics;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>
/// A soft picture of what the window shows so far. Behind it movements are hard to make out, so it is
/// taken anew only in every third frame.
/// </summary>
internal sealed class Blur(QuadBatch batch)
{
    private readonly Target?[] steps = new Target?[4];
    private const int Keeps = 3;
    private int width, height, takenIn, shownIn;
    private long taken = -1;
    private bool keeps;

    /// <summary>Whether the picture was taken for this item of the list a moment ago. A still one lasts as long as it is shown.</summary>
    public bool IsFresh(in DrawItem item)
    {
        if (!Gl.CanBlit || width != Screen.Width || height != Screen.Height) return false;
        // What lies below may have changed its number of items meanwhile, but not its canvas.
        if (item.Fill == 1) return taken >> 32 == item.Key >> 32 && Clock.Frame - shownIn < Keeps;
        return taken == item.Key && Clock.Frame - takenIn < Keeps;
    }

    /// <summary>The picture that there is lasts a frame longer.</summary>
    public void Postpone() => takenIn++;

    /// <summary>The next veil shows the picture that there is.</summary>
    public void KeepOnce() => keeps = true;

    /// <summary>The driver has much to make ready for the first one, so it is taken while no window waits for it.</summary>
    public void TakeAhead()
    {
        if (width == 0) Take(-1);
    }

    public uint Take(long key)
    {
        if (!Gl.CanBlit) return 0;
        shownIn = Clock.Frame;
        if (keeps) { keeps = false; return steps[3]!.Texture; }
        (taken, takenIn) = (key, Clock.Frame);
        if (width != Screen.Width || height != Screen.Height) Resize();
        // Halving averages four pixels at a time, so nothing is skipped.
        uint from = 0;
        int w = width, h = height;
        for (int i = 0; i < 3; i++)
        {
            var to = steps[i]!;
            Gl.Copy(from, w, h, to.Framebuffer, to.Width, to.Height);
            (from, w, h) = (to.Framebuffer, to.Width, to.Height);
        }
        var soft = steps[3]!;
        Gl.Bind(soft.Framebuffer);
        Rlgl.Viewport(0, 0, soft.Width, soft.Height);
        batch.Begin(soft.Width, soft.Height);
        // The first copy fills the edges that the shifted ones leave.
        ReadOnlySpan<Vector2> shifts = [default, new(-.5f, -1.5f), new(1.5f, -.5f), new(.5f, 1.5f), new(-1.5f, .5f)];
        for (int i = 0; i < shifts.Length; i++) batch.AddTarget(steps[2]!.Texture, shifts[i], new(soft.Width, soft.Height), new(1, 1, 1, 1f / (i + 1)));
        batch.Flush();
        Gl.Bind(0);
        Rlgl.Viewport(0, 0, width, height);
        batch.Begin(width, height);
        return soft.Texture;
    }

    private void Resize()
    {
        (width, height) = (Screen.Width, Screen.Height);
        for (int i = 0; i < steps.Length; i++)
        {
            steps[i]?.Free();
            int part = 2 << Math.Min(i, 2);
            steps[i] = new Target(Math.Max(1, width / part), Math.Max(1, height / part));
        }
    }
}
