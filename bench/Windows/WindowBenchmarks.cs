/*
 * Measures opening, reopening and idling of windows, with both kinds served from the one BigWindow
 * template by the class itself as asset source. Stand must run first: it sets up the world and
 * leaves the Kept window open, which Again closes and Idle draws.
 */
using BenchmarkDotNet.Attributes;
using Host;

namespace Qel.Bench.Windows;

public class WindowBenchmarks : IAssetSource
{
    private const eUIType Kind = eUIType.lobby_RewardPopup, Kept = eUIType.lobby_MailBox;

    [GlobalSetup]
    public void Stand()
    {
        World.Reset();
        GameStart.Define();
        BuiltIn.Add(this);
        WindowStage.Make();
        // A logged error ends the run, so that no time is reported for a window that failed.
        Log.Written += static (level, text) => { if (level == LogLevel.Error) throw new InvalidOperationException(text); };
        Open(Kept);
    }

    [Benchmark(Description = "a new window of 200 widgets, opened, drawn and destroyed")]
    public void New() => UIManager.CloseUI(Open(Kind));

    [Benchmark(Description = "closed and opened again")]
    public void Again()
    {
        UIManager.CloseUI(Kept);
        Open(Kept);
    }

    [Benchmark(Description = "a frame in which nothing happens")]
    public void Idle() => World.Step(1 / 60f);

    private static UIBase Open(eUIType kind)
    {
        // The window arrives through a callback, perhaps frames later, so the world is stepped
        // until it is there, and once more with it open.
        UIBase? window = null;
        UIManager.OpenUI(kind, made => window = made);
        while (window == null) World.Step(1 / 60f);
        World.Step(1 / 60f);
        return window;
    }

    object? IAssetSource.Load(string path, Type kind) =>
        kind == typeof(SceneObject) && (path == UILoadInfo.GetParam(Kind)!.path || path == UILoadInfo.GetParam(Kept)!.path) ? Templates.Get<BigWindow>() : null;
}
