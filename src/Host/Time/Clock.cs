namespace Host;

/// <summary>The host's times, in seconds. All of them move only with <see cref="World.Step"/>.</summary>
public static class Clock
{
    internal static double TimeExact { get; private set; }
    internal static double RealTimeExact { get; private set; }
    private static double fixedRest;

    /// <summary>Length of the last frame under the time scale.</summary>
    public static float Delta { get; private set; }

    /// <summary>Length of the last frame without scale or limit.</summary>
    public static float UnscaledDelta { get; private set; }

    public static float Time => (float)TimeExact;

    public static float UnscaledTime => (float)RealTimeExact;

    /// <summary>Real time since the start of the program.</summary>
    public static float RealTime => (float)RealTimeExact;

    public static int Frame { get; private set; }

    public static float Scale { get; set; }

    /// <summary>No frame moves the game further than this, however long it took.</summary>
    public static float MaximumDelta { get; set; }

    public static float FixedDelta { get; set; }

    public static int TargetFrameRate { get; set; }

    internal static void Advance(float seconds)
    {
        Frame++;
        UnscaledDelta = seconds;
        RealTimeExact += seconds;
        Delta = MathF.Min(seconds, MaximumDelta) * Scale;
        TimeExact += Delta;
        fixedRest += Delta;
    }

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
        Delta = UnscaledDelta = 0;
        Frame = 0;
        Scale = 1;
        MaximumDelta = 1 / 3f;
        FixedDelta = 0.02f;
        TargetFrameRate = 60;
    }
}
