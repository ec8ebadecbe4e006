using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop;

/// <summary>The native window: reads input, steps the world, draws it.</summary>
public static class Window
{
    /// <summary>Runs until the player closes the window or the game quits.</summary>
    public static void Run(WindowOptions options, Action start)
    {
        Open(options);
        var painter = new Painter { Waits = options.Script is not null };
        var input = new WindowInput();
        var script = options.Script is { } file ? InputScript.Read(file) : null;
        start();
        long last = Stopwatch.GetTimestamp();
        while (!World.Quitting)
        {
            if (Raylib.WindowShouldClose()) World.Quit();
            Screen.Resize(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            Measuring.Begin();
            if (script is null) input.Read();
            else script.Step();
            long now = Stopwatch.GetTimestamp();
            World.Step(script is null ? (float)Stopwatch.GetElapsedTime(last, now).TotalSeconds : 1 / 60f);
            last = now;
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            painter.Draw();
            Measuring.End();
            Screenshot.Take();
            Raylib.EndDrawing();
        }
        Raylib.CloseWindow();
    }

    private static unsafe void Open(WindowOptions options)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint);
        Raylib.InitWindow(options.Width, options.Height, options.Title);
        Raylib.SetExitKey(KeyboardKey.Null);
        Gl.Load();
        Log.Information($"Graphics card: {Gl.Card}");
    }
}
