using System.Diagnostics;
using System.Runtime;
using Host.Desktop.Graphics;

namespace Host.Desktop;

/// <summary>Times frames from input to picture, with nothing left on the card to do. Without a card the picture before is waited for instead.</summary>
internal static class Measuring
{
    private static readonly List<double> frames = [];
    private static readonly List<long> allocations = [];
    private static long start, allocated, pressed;
    private static TimeSpan processor;

    public static bool On { get; private set; }

    /// <summary>A step that lasts so many frames and then logs what they took.</summary>
    public static ScriptStep Frames(int count, string name)
    {
        return () =>
        {
            if (!On)
            {
                frames.Clear();
                frames.EnsureCapacity(count + 1);
                allocations.Clear();
                allocations.EnsureCapacity(count + 1);
                On = true;
                processor = Environment.CpuUsage.TotalTime;
                return false;
            }
            if (frames.Count < count) return false;
            On = false;
            double busy = (Environment.CpuUsage.TotalTime - processor).TotalMilliseconds / frames.Count;
            frames.Sort();
            int allocating = allocations.Count(static bytes => bytes > 0);
            Log.Information($"{name}: {frames[frames.Count / 2]:0.0} ms a frame (best {frames[0]:0.0}, 99 of 100 within {frames[(frames.Count - 1) * 99 / 100]:0.0}, worst {frames[^1]:0.0}), {busy:0.0} ms of all processors, {allocating} of {count} frames allocated, {allocations.Sum()} bytes in all");
            return true;
        };
    }

    public static void Reached(string place)
    {
        using var process = Process.GetCurrentProcess();
        double seconds = (DateTime.Now - process.StartTime).TotalSeconds;
        Log.Information($"{place}: {seconds:0.0} s after the start, {process.WorkingSet64 >> 20} MB in use, "
            + $"{JitInfo.GetCompiledMethodCount()} methods compiled on the way");
    }

    public static void Pressed() => pressed = Stopwatch.GetTimestamp();

    public static void SincePress(string name) => Log.Information($"{name}: {Stopwatch.GetElapsedTime(pressed).TotalMilliseconds:0} ms after the press");

    public static void Begin() => (start, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());

    public static void End()
    {
        if (!On) return;
        if (!Gl.Software) Gl.Finish();
        frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        allocations.Add(GC.GetAllocatedBytesForCurrentThread() - allocated);
    }
}
