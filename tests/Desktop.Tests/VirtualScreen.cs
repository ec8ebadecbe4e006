using System.Diagnostics;
using System.Runtime.InteropServices;
using Host;
using Host.Desktop;

namespace Desktop.Tests;

/// <summary>A screen for one window alone, on which a test does to it what the system does.</summary>
internal sealed partial class VirtualScreen : IDisposable
{
    private readonly Process server;

    public VirtualScreen()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux() && File.Exists("/usr/bin/Xvfb"), "There is no virtual screen.");
        server = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 640x360x24") { RedirectStandardOutput = true, RedirectStandardError = true })!;
        Assert.Equal(0, SetVariable("DISPLAY", ":" + server.StandardOutput.ReadLine(), 1));
    }

    public void Dispose()
    {
        server.Kill();
        server.Dispose();
    }

    public static void Run(Action start)
    {
        World.Reset();
        Window.Run(new() { Width = 640, Height = 360 }, start);
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int replaces);

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    public static partial nint Open(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    public static partial nint Root(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XFlush")]
    public static partial int Flush(nint display);

    /// <summary>The window is the one under the pointer.</summary>
    [LibraryImport("libX11.so.6", EntryPoint = "XQueryPointer")]
    public static partial int Locate(nint display, nint parent, out nint root, out nint window, out int x, out int y, out int childX, out int childY, out uint keys);
}
