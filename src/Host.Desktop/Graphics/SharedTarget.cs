using Raylib_cs;

namespace Host.Desktop.Graphics;

/// <summary>A target for pictures of many sizes that are drawn one after the other; each uses its lower left part.</summary>
internal sealed class SharedTarget(bool withDepth = false)
{
    private Target? target;

    /// <summary>Bound and cleared as far as the picture goes.</summary>
    public Target Begin(int width, int height)
    {
        if (target is null || target.Width < width || target.Height < height)
        {
            var (oldWidth, oldHeight) = (target?.Width ?? 0, target?.Height ?? 0);
            target?.Free();
            target = new(Math.Max(width, oldWidth), Math.Max(height, oldHeight), withDepth);
        }
        Gl.Bind(target.Framebuffer);
        Rlgl.Viewport(0, 0, width, height);
        Clear(0, 0, width, height);
        return target;
    }

    /// <summary>Empties a part of what is bound.</summary>
    public static void Clear(int x, int y, int width, int height)
    {
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(x, y, width, height);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableScissorTest();
    }
}
