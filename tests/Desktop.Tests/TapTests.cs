using System.Diagnostics;
using System.Runtime.InteropServices;
using Host;
using Host.Desktop;

namespace Desktop.Tests;

public unsafe partial class TapTests
{
    private const int Taps = 20;

    [Fact]
    public void A_tap_of_a_millisecond_counts_at_ten_frames_a_second()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux() && File.Exists("/usr/bin/Xvfb"), "There is no virtual screen.");
        using var screen = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 640x360x24") { RedirectStandardOutput = true, RedirectStandardError = true })!;
        try
        {
            Assert.Equal(0, SetVariable("DISPLAY", ":" + screen.StandardOutput.ReadLine(), 1));
            var phases = new List<PointerPhase>();
            World.Reset();
            Window.Run(new() { Width = 640, Height = 360 }, () =>
            {
                long began = Stopwatch.GetTimestamp();
                var tapping = Task.Run(Tap);
                World.FrameBegins += () =>
                {
                    phases.AddRange(Controls.Pointers.Select(static pointer => pointer.Phase));
                    if (tapping.IsCompleted && phases.Count >= 2 * Taps || Stopwatch.GetElapsedTime(began).TotalSeconds > 120) World.Quit();
                    Thread.Sleep(100);
                };
            });
            Assert.Equal(Enumerable.Range(0, 2 * Taps).Select(static at => at % 2 == 0 ? PointerPhase.Began : PointerPhase.Ended), phases);
        }
        finally
        {
            screen.Kill();
        }
    }

    /// <summary>As a touchpad does it.</summary>
    private static void Tap()
    {
        nint display = Open(0);
        for (int tap = 0; tap < Taps; tap++)
        {
            Thread.Sleep(130);
            foreach (int kind in (int[])[4, 5])
            {
                _ = Locate(display, Root(display), out nint root, out nint window, out int x, out int y, out _, out _, out _);
                var button = new ButtonEvent { Type = kind, Window = window, Root = root, X = x, Y = y, Button = 1, IsSameScreen = 1 };
                _ = Send(display, window, 0, kind == 4 ? 4 : 8, &button);
                _ = Flush(display);
                Thread.Sleep(1);
            }
        }
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int replaces);

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint Open(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint Root(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XFlush")]
    private static partial int Flush(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryPointer")]
    private static partial int Locate(nint display, nint window, out nint root, out nint child, out int x, out int y, out int childX, out int childY, out uint keys);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int Send(nint display, nint window, int spreads, nint mask, ButtonEvent* sent);

    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct ButtonEvent
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display, Window, Root, Child, Time;
        public int X, Y, RootX, RootY;
        public uint State, Button;
        public int IsSameScreen;
    }
}
