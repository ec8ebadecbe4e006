using System.Diagnostics;
using System.Numerics;
using Host;
using Host.Desktop;

namespace Qel.Samples;

/// <summary>Steps a scene as fast as it goes, with clicks from the seeded dice, and says where everything ended up.</summary>
internal static class WithoutWindow
{
    private const int FramesBetweenClicks = 90;

    public static int Run(Action open, int frames)
    {
        World.Reset();
        ArtSource.Register();
        Scenes.Define("sample", open);
        Scenes.Load("sample");
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < frames; i++)
        {
            if (i % FramesBetweenClicks == 0) Click(new(Dice.Range(200f, 1000f), Dice.Range(60f, 300f)));
            World.Step(1 / 60f);
        }
        Console.WriteLine($"{frames / watch.Elapsed.TotalSeconds:0} frames a second");
        Console.WriteLine($"ended at {Digest():x16}");
        return 0;
    }

    private static void Click(Vector2 at)
    {
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Began);
        Controls.InjectPointer(Pointer.Mouse, at, PointerPhase.Ended);
    }

    /// <summary>Every place and every moment of a movement, to the last bit.</summary>
    private static ulong Digest()
    {
        ulong sum = 14695981039346656037;
        foreach (var o in Scenes.Walk())
        {
            var p = o.Transform.Position;
            foreach (float part in (ReadOnlySpan<float>)[p.X, p.Y, p.Z, o.Transform.Rotation.Y, o.GetComponent<Animator>() is { } a ? a.Current().NormalizedTime : 0])
                sum = (sum ^ BitConverter.SingleToUInt32Bits(part)) * 1099511628211;
        }
        return sum;
    }
}
