using System.Runtime.InteropServices;

namespace Host.Desktop;

/// <summary>
/// Asks for a screen before the window library does, since that crashes where there is none. The
/// connection stays open until the window has its own: a virtual screen starts over when nobody looks.
/// </summary>
internal sealed unsafe class LinuxScreen : IDisposable
{
    private readonly nint connection, close;

    public LinuxScreen()
    {
        if (!OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY"))) { Exists = true; return; }
        if (!NativeLibrary.TryLoad("libX11.so.6", out nint x11) || !NativeLibrary.TryGetExport(x11, "XOpenDisplay", out nint open) || !NativeLibrary.TryGetExport(x11, "XCloseDisplay", out close)) return;
        connection = ((delegate* unmanaged<nint, nint>)open)(0);
        Exists = connection != 0;
    }

    public bool Exists { get; }

    public void Dispose()
    {
        if (connection != 0) _ = ((delegate* unmanaged<nint, int>)close)(connection);
    }
}
