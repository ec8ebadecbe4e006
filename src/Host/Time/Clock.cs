using System.Diagnostics;

namespace Host;

/// <summary>
/// The host's times, in seconds. They move only with <see cref="World.Step"/>, and real time also while the window is
/// minimised.
/// </summary>
public static class Clock
{
    internal static double TimeExact { get; private set; }
    internal static double RealTimeExact { get; private set; }
    private static double fixedRest;
    private static long frameStart;

    /// <summary>Length of the last frame under the time scale.</summary>
    public static float Delta { get; private set; }

    /// <summary>Length of the last frame without scale or limit.</summary>
    public static float UnscaledDelta { get; private set; }

    public static float Time => (float)TimeExact;

    /// <summary>Real time since the start of the program.</summary>
    public static float RealTime => (float)RealTimeExact;

    /// <summary>Real time at this very moment, for work that fills a frame up to a limit.</summary>
    public static double Now => RealTimeExact + (RunsInFrame ? Stopwatch.GetElapsedTime(frameStart).TotalSeconds : 0);

    /// <summary>Lets <see cref="Now"/> go on within a frame. The window does; without it a run can be repeated.</summary>
    public static bool RunsInFrame { get; set; }

    /// <summary>The last stretch without frames is known by the machine's date alone, which may have been corrected meanwhile.</summary>
    public static bool IsDoubtful { get; private set; }

    public static int Frame { get; private set; }

    /// <summary>The player waits for the game, whose steps then wait neither for the screen nor for pictures.</summary>
    public static bool IsLoading { get; set; }

    public static float Scale { get; set; }

    /// <summary>No frame moves the game further than this, however long it took.</summary>
    public static float MaximumDelta { get; set; }

    public static float FixedDelta { get; set; }

    public static int TargetFrameRate { get; set; }

    internal static void Advance(float seconds)
    {
        Frame++;
        frameStart = Stopwatch.GetTimestamp();
        UnscaledDelta = seconds;
        RealTimeExact += seconds;
        Delta = MathF.Min(seconds, MaximumDelta) * Scale;
        TimeExact += Delta;
        fixedRest += Delta;
    }

    /// <summary>Real time that no frame has shown; the game stood still.</summary>
    internal static void PassUnseen(double seconds, bool isDoubtful) =>
        (RealTimeExact, IsDoubtful) = (RealTimeExact + seconds, isDoubtful);

    internal static bool TakeFixedStep()
    {
        if (FixedDelta <= 0 || fixedRest < FixedDelta) return false;
        fixedRest -= FixedDelta;
        return true;
    }

    internal static void Reset(double startTime)
    {
        TimeExact = 0;
        // A clock that starts above 0 lets 0 mean "not set" in code that keeps a time.
        RealTimeExact = startTime;
        fixedRest = 0;
        RunsInFrame = IsDoubtful = IsLoading = false;
        Delta = UnscaledDelta = 0;
        Frame = 0;
        Scale = 1;
        MaximumDelta = 1 / 3f;
        FixedDelta = 0.02f;
        TargetFrameRate = 60;
    }
}
