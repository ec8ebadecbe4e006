using System.Runtime.InteropServices;

namespace Host.Desktop;

/// <summary>
/// Asks for a screen before the window library does, since that crashes where there is none. The
/// connection stays open until the window has its own: a virtual screen starts over when nobody looks.
/// </summary>
internal sealed unsafe class LinuxScreen : IDisposable
{
    private readonly nint connection, close, flush;

    public LinuxScreen()
    {
        if (!OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY"))) { Exists = true; return; }
        if (!NativeLibrary.TryLoad("libX11.so.6", out nint x11) || !NativeLibrary.TryGetExport(x11, "XOpenDisplay", out nint open) || !NativeLibrary.TryGetExport(x11, "XCloseDisplay", out close)) return;
        connection = ((delegate* unmanaged<nint, nint>)open)(0);
        Exists = connection != 0;
        flush = NativeLibrary.GetExport(x11, "XFlush");
    }

    public bool Exists { get; }

    /// <summary>Holds the screen saver and the monitor's sleep back while the connection is open, where the system has the library for it.</summary>
    public void SuspendSaver(bool suspend)
    {
        if (connection == 0 || !NativeLibrary.TryLoad("libXss.so.1", out nint saver) || !NativeLibrary.TryGetExport(saver, "XScreenSaverSuspend", out nint call)) return;
        ((delegate* unmanaged<nint, int, void>)call)(connection, suspend ? 1 : 0);
        _ = ((delegate* unmanaged<nint, int>)flush)(connection);
    }

    public void Dispose()
    {
        if (connection != 0) _ = ((delegate* unmanaged<nint, int>)close)(connection);
    }
}
