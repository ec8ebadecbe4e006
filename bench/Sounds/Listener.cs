/*
 * Reads raw stereo float samples from standard input in blocks of 10 ms, at the pace of real
 * playback, and reports each silence of 50 ms or more once sound returns.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Qel.Bench.Sounds;

/// <summary>Stands in for a loudspeaker: takes what the game plays as fast as one would, and tells where it fell silent.</summary>
internal static class Listener
{
    private const int Rate = 48000, Channels = 2, Block = Rate / 100;
    private const float Silent = .0001f, Shortest = .05f;

    public static int Listen()
    {
        using var played = Console.OpenStandardInput();
        var samples = new float[Block * Channels];
        var clock = Stopwatch.StartNew();
        int heard = 0, silent = 0, gaps = 0;
        for (int block = 1; Fill(played, MemoryMarshal.AsBytes(samples.AsSpan())); block++)
        {
            // Measured from the start and not from the last block, so that errors of single sleeps
            // do not add up. Block 100 is due at 1.00 s; a late one is taken at once.
            double early = block * Block / (double)Rate - clock.Elapsed.TotalSeconds;
            if (early > 0) System.Threading.Thread.Sleep(TimeSpan.FromSeconds(early));
            if (samples.All(static sample => Math.Abs(sample) < Silent))
            {
                silent++;
                continue;
            }
            float lasted = silent * Block / (float)Rate;
            // Silence before the first sound is no gap, and silence at the end is not reported, as
            // no sound closes it.
            if (heard++ > 0 && lasted >= Shortest)
            {
                gaps++;
                Console.WriteLine($"silent for {lasted:F2} s, {(block - silent) * Block / Rate} s after the start");
            }
            silent = 0;
        }
        Console.WriteLine($"listened for {heard * Block / Rate} s, with {gaps} silences");
        return 0;
    }

    /// <summary>
    /// A pipe may hand over less than asked, so this reads on until the block is full; an
    /// incomplete last block ends the listening.
    /// </summary>
    private static bool Fill(Stream played, Span<byte> samples) =>
        played.ReadAtLeast(samples, samples.Length, throwOnEndOfStream: false) == samples.Length;
}
