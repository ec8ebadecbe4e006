using System.Runtime.InteropServices;
using Raylib_cs;

namespace Host.Desktop.Graphics;

/// <summary>
/// The few graphics calls that the window library doesn't pass on. Each may be missing; then the
/// feature that needs it is left out.
/// </summary>
internal static unsafe class Gl
{
    private const uint FramebufferTarget = 0x8D40, ReadTarget = 0x8CA8, DrawTarget = 0x8CA9, RenderbufferTarget = 0x8D41;
    private const uint ColourAttachment = 0x8CE0, DepthAttachment = 0x8D00, Complete = 0x8CD5;
    private const uint Rgba8 = 0x8058, Depth24 = 0x81A6;
    private const uint ColourBit = 0x4000, Nearest = 0x2600, Linear = 0x2601;

    private static nint bind, generateFramebuffers, generateRenderbuffers, bindRenderbuffer, storage, attach, check, blit, deleteFramebuffers, deleteRenderbuffers, finish, flush, text, number;

    public static string Card { get; private set; } = "";
    public static bool Software { get; private set; }
    public static int LargestTexture { get; private set; } = 2048;

    public static bool CanBlit => bind != 0 && blit != 0;

    public static bool CanMultisample => CanBlit && generateFramebuffers != 0 && generateRenderbuffers != 0 && bindRenderbuffer != 0 && storage != 0 && attach != 0 && check != 0;

    public static void Load()
    {
        bind = Find("glBindFramebuffer");
        generateFramebuffers = Find("glGenFramebuffers");
        deleteFramebuffers = Find("glDeleteFramebuffers");
        generateRenderbuffers = Find("glGenRenderbuffers");
        deleteRenderbuffers = Find("glDeleteRenderbuffers");
        bindRenderbuffer = Find("glBindRenderbuffer");
        storage = Find("glRenderbufferStorageMultisample");
        attach = Find("glFramebufferRenderbuffer");
        check = Find("glCheckFramebufferStatus");
        blit = Find("glBlitFramebuffer");
        finish = Find("glFinish");
        flush = Find("glFlush");
        text = Find("glGetString");
        number = Find("glGetIntegerv");
        if (text != 0) Card = Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)text)(0x1F01)) ?? "";
        Software = Card.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase) || Card.Contains("softpipe", StringComparison.OrdinalIgnoreCase) || Card.Contains("Software", StringComparison.OrdinalIgnoreCase);
        Hardware.HasGraphicsCard = !Software;
        if (number != 0)
        {
            int most = 0;
            ((delegate* unmanaged<uint, int*, void>)number)(0x0D33, &most);
            if (most > 0) LargestTexture = most;
        }
    }

    public static void Bind(uint framebuffer)
    {
        if (bind != 0) ((delegate* unmanaged<uint, uint, void>)bind)(FramebufferTarget, framebuffer);
        else if (framebuffer == 0) Rlgl.DisableFramebuffer();
        else Rlgl.EnableFramebuffer(framebuffer);
    }

    /// <summary>Says that a framebuffer holds only depth; strict drivers draw nothing into it otherwise.</summary>
    public static void GoWithoutColours(uint framebuffer)
    {
        Bind(framebuffer);
        foreach (nint choose in (ReadOnlySpan<nint>)[Find("glDrawBuffer"), Find("glReadBuffer")])
            if (choose != 0) ((delegate* unmanaged<uint, void>)choose)(0);
        Bind(0);
    }

    /// <summary>Waits until everything is drawn; for measuring.</summary>
    public static void Finish()
    {
        if (finish != 0) ((delegate* unmanaged<void>)finish)();
    }

    /// <summary>Begins to draw all that has been handed over, and doesn't wait for it.</summary>
    public static void Flush()
    {
        Rlgl.DrawRenderBatchActive();
        if (flush != 0) ((delegate* unmanaged<void>)flush)();
    }

    /// <summary>A framebuffer with several samples a pixel, or 0 when the card doesn't offer it.</summary>
    public static uint NewMultisampled(int width, int height, int samples, out uint colour, out uint depth)
    {
        uint made, c, d;
        ((delegate* unmanaged<int, uint*, void>)generateFramebuffers)(1, &made);
        ((delegate* unmanaged<int, uint*, void>)generateRenderbuffers)(1, &c);
        ((delegate* unmanaged<int, uint*, void>)generateRenderbuffers)(1, &d);
        (colour, depth) = (c, d);
        Bind(made);
        Store(c, Rgba8, ColourAttachment);
        Store(d, Depth24, DepthAttachment);
        bool complete = ((delegate* unmanaged<uint, uint>)check)(FramebufferTarget) == Complete;
        Bind(0);
        if (complete) return made;
        DeleteMultisampled(made, c, d);
        return 0;

        void Store(uint buffer, uint format, uint attachment)
        {
            ((delegate* unmanaged<uint, uint, void>)bindRenderbuffer)(RenderbufferTarget, buffer);
            ((delegate* unmanaged<uint, int, uint, int, int, void>)storage)(RenderbufferTarget, samples, format, width, height);
            ((delegate* unmanaged<uint, uint, uint, uint, void>)attach)(FramebufferTarget, attachment, RenderbufferTarget, buffer);
        }
    }

    public static void DeleteMultisampled(uint framebuffer, uint colour, uint depth)
    {
        if (deleteFramebuffers != 0) ((delegate* unmanaged<int, uint*, void>)deleteFramebuffers)(1, &framebuffer);
        if (deleteRenderbuffers == 0) return;
        ((delegate* unmanaged<int, uint*, void>)deleteRenderbuffers)(1, &colour);
        ((delegate* unmanaged<int, uint*, void>)deleteRenderbuffers)(1, &depth);
    }

    /// <summary>Copies the colours of one framebuffer into another, stretched where the sizes differ; leaves the second one bound.</summary>
    public static void Copy(uint from, int width, int height, uint to, int toWidth, int toHeight)
    {
        ((delegate* unmanaged<uint, uint, void>)bind)(ReadTarget, from);
        ((delegate* unmanaged<uint, uint, void>)bind)(DrawTarget, to);
        uint filter = width == toWidth && height == toHeight ? Nearest : Linear;
        ((delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)blit)(0, 0, width, height, 0, 0, toWidth, toHeight, ColourBit, filter);
        Bind(to);
    }

    private static nint Find(string name)
    {
        // The window library keeps the entry points that it loaded in variables; not every build of it shows them.
        if (NativeLibrary.TryLoad("raylib", typeof(Raylib).Assembly, null, out nint library)
            && NativeLibrary.TryGetExport(library, "glad_" + name, out nint variable) && *(nint*)variable != 0) return *(nint*)variable;
        string system = OperatingSystem.IsWindows() ? "opengl32.dll" : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1";
        if (!NativeLibrary.TryLoad(system, out nint driver)) return 0;
        if (NativeLibrary.TryGetExport(driver, name, out nint direct)) return direct;
        string asking = OperatingSystem.IsWindows() ? "wglGetProcAddress" : "glXGetProcAddressARB";
        if (!NativeLibrary.TryGetExport(driver, asking, out nint ask)) return 0;
        nint letters = Marshal.StringToCoTaskMemUTF8(name);
        try { return ((delegate* unmanaged<nint, nint>)ask)(letters); }
        finally { Marshal.FreeCoTaskMem(letters); }
    }
}
