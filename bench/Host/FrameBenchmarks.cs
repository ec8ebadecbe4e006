/*
 * Compares a World step over 10,000 objects with direct calls of the same empty hook, so that the
 * difference is what the World itself costs.
 */
using BenchmarkDotNet.Attributes;
using Host;

namespace Qel.Bench.Host;

/// <summary>What a frame of many objects costs beside plain calls of the same hooks.</summary>
public class FrameBenchmarks
{
    private const int Objects = 10_000;
    private readonly Still[] plain = new Still[Objects];

    [GlobalSetup]
    public void Fill()
    {
        World.Reset();
        Scenes.Define("crowd", static () => { });
        Scenes.Load("crowd");
        for (int i = 0; i < Objects; i++) plain[i] = new SceneObject("still").AddComponent<Still>();
        // One step ahead of the measurement keeps any extra work of the first frame out of it.
        World.Step(0.016f);
    }

    [Benchmark(Baseline = true)]
    public void PlainCalls()
    {
        foreach (var still in plain) still.Call();
    }

    [Benchmark]
    public void Frame() => World.Step(0.016f);

    public sealed class Still : Component
    {
        /// <summary>
        /// The hook is protected, so the baseline needs this public way in.
        /// </summary>
        public void Call() => OnFrame();
        protected override void OnFrame() { }
    }
}
