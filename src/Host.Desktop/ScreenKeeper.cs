using System.Runtime.InteropServices;

namespace Host.Desktop;

/// <summary>Keeps the screen from going dark by itself, on Windows and under X11. The system forgets the wish with the process.</summary>
internal sealed unsafe class ScreenKeeper : IDisposable
{
    private const uint UntilFurtherNotice = 0x8000_0000, DisplayNeeded = 2;

    private readonly LinuxScreen screen = new();
    private bool keeps;

    public void Keep(bool on)
    {
        if (on == keeps) return;
        keeps = on;
        if (!OperatingSystem.IsWindows()) screen.SuspendSaver(on);
        else if (NativeLibrary.TryGetExport(NativeLibrary.Load("kernel32.dll"), "SetThreadExecutionState", out nint set))
            _ = ((delegate* unmanaged<uint, uint>)set)(UntilFurtherNotice | (on ? DisplayNeeded : 0));
    }

    public void Dispose()
    {
        Keep(false);
        screen.Dispose();
    }
}
