namespace Host;

/// <summary>
/// The running host: one static world, stepped frame by frame, by the window or by a test. Everything
/// here belongs to the main thread.
/// </summary>
public static class World
{
    private static readonly List<Action> resets = [];

    public static bool Paused { get; private set; }

    public static bool Quitting { get; private set; }

    /// <summary>Runs at the start of each frame, before any hook: input, network, finished loads.</summary>
    public static event Action? FrameBegins;

    /// <summary>Empties everything and starts afresh; also called before the first start.</summary>
    public static void Reset(int seed = 1, double startTime = 1)
    {
        Quitting = false;
        Paused = false;
        Scenes.Reset();
        Loop.Clear();
        StepTasks.Clear();
        DestructionQueue.Clear();
        Log.Reset();
        FrameBegins = null;
        Camera.Clear(); Renderer.Clear(); LineRenderer.ClearVisible(); SheetRenderer.ClearVisible(); Sun.Clear();
        Animator.Clear(); Clips.Reset();
        Playback.Clear(); Effect.ClearVisible(); Sounds.Reset();
        Volume.Clear(); WalkGround.Clear();
        Controls.Reset(); Screen.Reset(); Hardware.Reset();
        Layouts.Clear(); SizeWatch.Clear(); Picture.Clear(); Pointers.Reset(); Sprites.Reset(); SpriteAtlas.Reset(); Captions.Reset(); Templates.Reset();
        BuiltIn.Reset(); Preferences.Reset(); Background.Clear();
        Clock.Reset(startTime);
        Dice.Seed(seed);
        foreach (var reset in resets) reset();
    }

    /// <summary>For static state of other rooms of the program: what brings it back to its beginning.</summary>
    public static void OnReset(Action reset) => resets.Add(reset);

    /// <summary>One frame.</summary>
    public static void Step(float seconds)
    {
        Clock.Advance(seconds);
        Controls.BeginFrame();
        Pointers.Run();
        FrameBegins?.Invoke();
        Loop.RunStarts();
        while (Clock.TakeFixedStep())
        {
            Loop.RunFixedSteps();
            StepTasks.Run(TaskPhase.FixedStep);
        }
        Loop.RunFrames();
        StepTasks.Run(TaskPhase.Frame);
        Animator.RunAll();
        Playback.RunAll();
        Sounds.Run();
        Loop.RunLateFrames();
        SizeWatch.Run();
        Picture.Refresh();
        StepTasks.Run(TaskPhase.EndOfFrame);
        DestructionQueue.DestroyDue();
    }

    /// <summary>The window was minimised, or came back after so many seconds without a frame.</summary>
    /// <param name="isDoubtful">Only the machine's date says how many, and that may have been corrected.</param>
    public static void Pause(bool paused, double absence = 0, bool isDoubtful = false)
    {
        if (Paused == paused) return;
        Paused = paused;
        Clock.PassUnseen(absence, isDoubtful);
        Loop.RunPause(paused);
    }

    /// <summary>Asks the program to end; the hooks run once, the window closes after this frame.</summary>
    public static void Quit()
    {
        if (Quitting) return;
        Quitting = true;
        Loop.RunQuit();
    }
}
