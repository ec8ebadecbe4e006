namespace Host;

/// <summary>Something a step-wise task can yield to be resumed later. It is polled exactly once a frame.</summary>
public abstract class WaitObject
{
    public bool Done { get; private set; }

    /// <summary>Looks once; for the task list, and for code that steps a task by itself.</summary>
    public bool Poll() => Done || (Done = !KeepWaiting());

    protected abstract bool KeepWaiting();

    /// <summary>Called when a task yields the object, so that one kept in a field serves many times.</summary>
    internal virtual WaitObject Begin() => this;

    /// <summary>Makes a finished object wait again.</summary>
    protected void Again() => Done = false;
}

/// <summary>Waits in game seconds, which follow the host's time scale.</summary>
public sealed class WaitSeconds(float seconds) : WaitObject
{
    private double due = double.NaN;

    protected override bool KeepWaiting()
    {
        if (double.IsNaN(due)) due = Clock.TimeExact + seconds;
        return Clock.TimeExact < due;
    }

    internal override WaitObject Begin() { due = Clock.TimeExact + seconds; Again(); return this; }
}

/// <summary>Waits in real seconds, whatever the time scale says.</summary>
public sealed class WaitRealSeconds(float seconds) : WaitObject
{
    private double due = double.NaN;

    protected override bool KeepWaiting()
    {
        if (double.IsNaN(due)) due = Clock.RealTimeExact + seconds;
        return Clock.RealTimeExact < due;
    }

    internal override WaitObject Begin() { due = Clock.RealTimeExact + seconds; Again(); return this; }
}

public sealed class WaitUntil(Func<bool> condition) : WaitObject
{
    protected override bool KeepWaiting() => !condition();
}

/// <summary>Resumes after the frame has been drawn.</summary>
public sealed class WaitEndOfFrame : WaitObject
{
    public static readonly WaitEndOfFrame Instance = new();
    protected override bool KeepWaiting() => false;
}

/// <summary>Resumes after the next fixed step.</summary>
public sealed class WaitFixedStep : WaitObject
{
    public static readonly WaitFixedStep Instance = new();
    protected override bool KeepWaiting() => false;
}
