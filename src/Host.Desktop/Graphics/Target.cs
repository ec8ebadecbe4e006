using Raylib_cs;

namespace Host.Desktop.Graphics;

/// <summary>A picture that can be drawn into and shown afterwards. Its first row is the lowest.</summary>
internal sealed unsafe class Target
{
    private readonly uint depth;

    public int Width { get; }
    public int Height { get; }
    public uint Framebuffer { get; }
    public uint Texture { get; }

    /// <summary>The depth as a texture; 0 without one.</summary>
    public uint Depth => depth;

    public Target(int width, int height, bool withDepth = false)
    {
        (Width, Height) = (width, height);
        Framebuffer = Rlgl.LoadFramebuffer();
        Texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        SmoothEdges(Texture);
        Rlgl.FramebufferAttach(Framebuffer, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (withDepth)
        {
            depth = Rlgl.LoadTextureDepth(width, height, false);
            Rlgl.FramebufferAttach(Framebuffer, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        }
        if (!Rlgl.FramebufferComplete(Framebuffer)) Log.Warning($"The graphics card doesn't offer a picture of {width}x{height} to draw into.");
        Gl.Bind(0);
    }

    public static void SmoothEdges(uint texture)
    {
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }

    /// <summary>When nothing more is drawn into it.</summary>
    public void FreeDepth()
    {
        // Only what is bound lets go of it.
        Gl.Bind(Framebuffer);
        Rlgl.UnloadTexture(depth);
    }

    public void Free()
    {
        // Takes the attached depth with it.
        Rlgl.UnloadFramebuffer(Framebuffer);
        Rlgl.UnloadTexture(Texture);
    }
}
