using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Host.Desktop;

/// <summary>
/// What the graphics driver has let go. On Linux the C library keeps it wherever something in use lies behind it: 90 MB after a few
/// battles.
/// </summary>
internal static unsafe class SpareMemory
{
    private static readonly TimeSpan rest = TimeSpan.FromSeconds(30);

    private static long given;

    /// <summary>
    /// Returns it to the system, unless that was done a moment ago. New blocks are slower to come by then, so it belongs between two views.
    /// </summary>
    public static void GiveBack()
    {
        if (given != 0 && Stopwatch.GetElapsedTime(given) < rest) return;
        given = Stopwatch.GetTimestamp();
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out nint library)) return;
        if (!NativeLibrary.TryGetExport(library, "malloc_trim", out nint trim)) return;
        _ = Task.Run(() => ((delegate* unmanaged<nuint, int>)trim)(0));
    }
}
