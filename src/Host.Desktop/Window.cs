using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Art.Painting;
using Host.Desktop.Audio;
using Host.Desktop.Bodies;
using Host.Desktop.Flat;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop;

/// <summary>The native window: reads input, steps the world, draws it.</summary>
public static class Window
{
    private const int FramesBetweenUnseenPictures = 300;
    private const double LongestFrame = 10; // seconds; after more the machine has slept
    private const string NoGraphics = "No window can be opened: the graphics driver doesn't offer what it needs.";

    /// <summary>
    /// Seconds from one picture to the next while the player waits for the game, with a graphics card and without one. There they leave
    /// most of the time to what he waits for.
    /// </summary>
    private const double PictureWhileLoading = .015, DrawnWhileLoading = .05, RestFromDrawing = 2;

    /// <summary>Errors of the window library behind which it would crash: no graphics, too old ones, none of the wanted kind, no known screen.</summary>
    private static readonly string[] unusable = ["65542", "65543", "65545", "65550"];

    private static int unseenFrames;
    private static double nextPicture; // on the machine's clock, in seconds
    private static (int, int) drawnSize;

    public static bool IsOpen { get; private set; }

    private static void OpenPage(Uri address)
    {
        try
        {
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (System.ComponentModel.Win32Exception e)
        {
            Log.Warning($"The system shows no pages: {e.Message}");
        }
    }

    /// <summary>
    /// Opens the window, calls <paramref name="start"/> and runs until the player closes it or the game
    /// quits. The result is 0, or 1 when there is no screen or a script met an error.
    /// </summary>
    public static int Run(WindowOptions options, Action start)
    {
        if (!Open(options)) return 1;
        bool failed = false;
        var script = options.Script is { } file ? InputScript.Read(file) : options.Orders;
        if (script is not null && options.FailsOnErrors) Log.Written += (level, _) => failed |= level == LogLevel.Error;
        using var sound = SoundOutput.Open();
        Sounds.Output = sound;
        var painter = new Painter { Waits = script is not null };
        World.OnReset(Connect);
        Connect();

        bool live = script is null; // time passes as it does for a player
        Clock.RunsInFrame = live;
        InputScript.Define("live", _ => () =>
        {
            live = Clock.RunsInFrame = true;
            painter.Waits = false;
            return true;
        });
        InputScript.Define("samples", words => () => { painter.Samples = (int)InputScript.Number(words[0]); return true; });

        start();
        var input = new WindowInput();
        using var keeper = new ScreenKeeper();
        var gaps = new FrameGap(TimeProvider.System);
        long last = Stopwatch.GetTimestamp();
        bool isShown = true;
        while (true)
        {
            keeper.Keep(Hardware.StaysAwake && !Raylib.IsWindowMinimized());
            var gap = gaps.Measure();
            if (Raylib.IsWindowMinimized() || live && gap.Seconds > LongestFrame)
            {
                StandStill(gaps, gap);
                last = Stopwatch.GetTimestamp();
            }
            FitScreen();
            long now = Stopwatch.GetTimestamp();
            // A script may start a game again that has just ended. Like a player it acts on what it has been shown.
            float scripted = isShown ? script?.Step() ?? 0 : 0;
            if (World.Quitting) break;
            Measuring.Begin();
            World.Step(live ? (float)Stopwatch.GetElapsedTime(last, now).TotalSeconds : scripted);
            last = now;
            sound?.Run();
            isShown = !live || !CanWait();
            if (!isShown)
            {
                Thread.Sleep(1);
                Raylib.PollInputEvents();
                Read(script is null ? input : null);
                continue;
            }
            double begun = SecondsNow;
            Draw(painter, live, now);
            nextPicture = Gl.Software ? Math.Max(begun + DrawnWhileLoading, SecondsNow + RestFromDrawing * (SecondsNow - begun)) : begun + PictureWhileLoading;
            Read(script is null ? input : null);
            if (live && !Clock.IsLoading) Rest(now, script is null ? input : null);
        }
        if (Screenshot.Pending) Draw(painter, live, Stopwatch.GetTimestamp());
        LastPicture.Show();
        if (script?.Failure is { } failure && options.FailsOnErrors) Log.Error(failure);
        Sounds.Output = null;
        Raylib.CloseWindow();
        IsOpen = false;
        return failed || script?.Failure is not null ? 1 : 0;

        void Connect()
        {
            if (!IsOpen) return;
            ArtSource.Register();
            Sprites.Source = painter.Images.Describe;
            FitScreen();
            if (script is not null) return;
            Browser.Opener = OpenPage;
            Clipboard.Keeper = Raylib.SetClipboardText;
        }
    }

    /// <summary>A Mac counts windows and the mouse in points, which have several pixels each on a fine screen.</summary>
    internal static float PixelsPerPoint => OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI().X : 1;

    private static void FitScreen()
    {
        float pixels = PixelsPerPoint;
        Raylib.SetMouseScale(pixels, pixels);
        Screen.Resize((int)(Raylib.GetScreenWidth() * pixels), (int)(Raylib.GetScreenHeight() * pixels));
    }

    private static double SecondsNow => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    // Loading takes many steps that change nothing to be seen. Curtains move smoothly.
    private static bool CanWait() =>
        Clock.IsLoading && SecondsNow < nextPicture && !Screenshot.Pending && !Measuring.On && !PassPainter.WantsThisFrame() && !PassPainter.IsMoving();

    private static void Draw(Painter painter, bool live, long frameStart)
    {
        // The system fits what is drawn on to a new size only once a picture has been shown in it.
        // Measured frames don't wait for pictures that are still being painted, as a player's don't.
        if (Measuring.On && painter.Waits) painter.Waits = false;
        bool isNewSize = drawnSize != (Screen.Width, Screen.Height);
        // Without a graphics card a script would spend nearly all its time on pictures that nobody sees.
        bool isWanted = live || isNewSize || !Gl.Software || Screenshot.Pending || Measuring.On || Bodies.PassPainter.WantsThisFrame();
        bool isHandedOver = Gl.Software && (live || Measuring.On) && !Screenshot.Pending;
        if (!isHandedOver) LastPicture.Show();
        if (!isWanted && ++unseenFrames % FramesBetweenUnseenPictures != 0)
        {
            Raylib.PollInputEvents();
            return;
        }
        drawnSize = (Screen.Width, Screen.Height);
        Raylib.BeginDrawing();
        if (live || Measuring.On) painter.DrawInTime(frameStart);
        else if (Screenshot.Pending) painter.DrawComplete();
        else painter.Draw();
        if (isHandedOver)
        {
            Gl.Flush();
            LastPicture.Leave();
        }
        Measuring.End();
        if (isHandedOver) return;
        Screenshot.Take(painter.Draw);
        Raylib.EndDrawing();
    }

    private static unsafe bool Open(WindowOptions options)
    {
        using var screen = new LinuxScreen();
        if (!screen.Exists)
        {
            Log.Error("No window can be opened: there is no screen.");
            return false;
        }
        BodyPainter.PaintAhead();
        Raylib.SetTraceLogCallback(&HandOn);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(options.Width, options.Height, options.Title);
        if (!Raylib.IsWindowReady())
        {
            Log.Error(NoGraphics);
            return false;
        }
        // Escape is the game's "back".
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(640, 360);
        // Its title and the system's bar need room as well.
        if (options.FullScreen) WholeScreen.Switch();
        else if (Raylib.GetMonitorHeight(Raylib.GetCurrentMonitor()) < options.Height * 6 / 5) Raylib.MaximizeWindow();
        if (options.Icon is { } icon) SetIcon(icon);
        Screen.Dpi = 96 * Raylib.GetWindowScaleDPI().X;
        Gl.Load();
        Log.Information($"Graphics card: {Gl.Card}");
        return IsOpen = true;
    }

    // Minimising pauses the game, and so does a machine that sleeps; losing the focus doesn't. What goes by the real time finds that it has
    // passed.
    private static void StandStill(FrameGap gaps, (double Seconds, bool IsDoubtful) before)
    {
        World.Pause(true);
        while (Raylib.IsWindowMinimized() && !World.Quitting)
        {
            Thread.Sleep(50);
            Raylib.PollInputEvents();
            Read(null);
        }
        var after = gaps.Measure();
        World.Pause(false, before.Seconds + after.Seconds, before.IsDoubtful || after.IsDoubtful);
    }

    // After each look at the system's events, which are forgotten at the next one.
    private static void Read(WindowInput? input)
    {
        if (Raylib.WindowShouldClose()) World.Quit();
        input?.Read();
    }

    // The screen's own rhythm sets the pace where there is one. A tap on a touchpad is so short that it
    // would be lost between two frames.
    private static void Rest(long frameStart, WindowInput? input)
    {
        if (Clock.TargetFrameRate <= 0) return;
        double whole = 1000.0 / Clock.TargetFrameRate;
        while (whole - Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds is > 1.5 and var left)
        {
            Thread.Sleep((int)Math.Min(left - .5, 3));
            Raylib.PollInputEvents();
            Read(input);
        }
    }

    private static unsafe void SetIcon(string name)
    {
        var picture = PaintedPictures.Get($"icons/{name} 64", () => Icons.Paint("", name, 64));
        byte[] pixels = [.. picture.Pixels];
        // Window managers want colours that aren't multiplied with alpha.
        for (int i = 0; i < pixels.Length; i += 4)
            for (int part = 0; part < 3 && pixels[i + 3] > 0; part++) pixels[i + part] = (byte)Math.Min(255, pixels[i + part] * 255 / pixels[i + 3]);
        fixed (byte* data = pixels)
            Raylib.SetWindowIcon(new Raylib_cs.Image { Data = data, Width = picture.Width, Height = picture.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 });
    }

    /// <summary>The window library's remarks; what it calls a warning is often a device that isn't there.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void HandOn(int level, sbyte* text, sbyte* arguments)
    {
        string message = Logging.GetLogMessage((nint)text, (nint)arguments);
        if (level >= (int)TraceLogLevel.Error) Log.Warning(message);
        else Log.Information(message);
        if (IsOpen || !Array.Exists(unusable, message.Contains)) return;
        Log.Error(NoGraphics);
        Environment.Exit(1);
    }
}
