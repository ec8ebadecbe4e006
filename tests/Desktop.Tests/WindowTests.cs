using System.Diagnostics;
using System.Runtime.InteropServices;
using Host;

namespace Desktop.Tests;

public unsafe partial class WindowTests
{
    private const int Taps = 20;

    [Fact]
    public void A_tap_of_a_millisecond_counts_at_ten_frames_a_second()
    {
        using var screen = new VirtualScreen();
        var phases = new List<PointerPhase>();
        VirtualScreen.Run(() =>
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

    [Fact]
    public void Time_passes_while_the_window_is_minimised()
    {
        using var screen = new VirtualScreen();
        (long Began, float Then) = (0, 0);
        VirtualScreen.Run(() =>
        {
            Task? absence = null;
            World.FrameBegins += () =>
            {
                if (absence is null) (Began, Then, absence) = (Stopwatch.GetTimestamp(), Clock.RealTime, Task.Run(MinimiseForAWhile));
                else if (absence.IsCompleted) World.Quit();
            };
        });
        Assert.InRange(Clock.RealTime - Then, Stopwatch.GetElapsedTime(Began).TotalSeconds - 1.5, double.MaxValue);
    }

    private static void MinimiseForAWhile()
    {
        nint display = VirtualScreen.Open(0);
        nint window = 0;
        SpinWait.SpinUntil(() => VirtualScreen.Locate(display, VirtualScreen.Root(display), out _, out window, out _, out _, out _, out _, out _) != 0 && window != 0);
        SetState(3);
        SpinWait.SpinUntil(static () => World.Paused, TimeSpan.FromMinutes(1));
        Thread.Sleep(4000);
        SetState(1);

        void SetState(nint state)
        {
            nint name = Atom(display, "WM_STATE", 0);
            nint* value = stackalloc nint[] { state, 0 };
            _ = Change(display, window, name, name, 32, 0, value, 2);
            _ = VirtualScreen.Flush(display);
        }
    }

    /// <summary>As a touchpad does it.</summary>
    private static void Tap()
    {
        nint display = VirtualScreen.Open(0);
        for (int tap = 0; tap < Taps; tap++)
        {
            Thread.Sleep(130);
            foreach (int kind in (int[])[4, 5])
            {
                _ = VirtualScreen.Locate(display, VirtualScreen.Root(display), out nint root, out nint window, out int x, out int y, out _, out _, out _);
                var button = new ButtonEvent { Type = kind, Window = window, Root = root, X = x, Y = y, Button = 1, IsSameScreen = 1 };
                _ = Send(display, window, 0, kind == 4 ? 4 : 8, &button);
                _ = VirtualScreen.Flush(display);
                Thread.Sleep(1);
            }
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int Send(nint display, nint window, int spreads, nint mask, ButtonEvent* sent);

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Atom(nint display, string name, int mustExist);

    [LibraryImport("libX11.so.6", EntryPoint = "XChangeProperty")]
    private static partial int Change(nint display, nint window, nint property, nint type, int bits, int mode, nint* value, int count);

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
