/*
 * Prints three reports in turn: the loudness of each piece of music and its parts, what small
 * speakers lose of each blow, and the mix of a scripted journey. The first two render sounds
 * directly, while the last plays the game and records it by the piece of music that is running.
 * Only the journey decides the exit code.
 */
using System.Globalization;
using Art.Sounds;
using Client.Tests.Scripted;
using global::Host;
using Journeys;

namespace Qel.Bench.Sounds;

/// <summary>What a player hears in a minute of town and of a fight, and how the pieces of music and the blows are made.</summary>
internal static class SoundBench
{
    private const string Script = "bench/sound.journey";

    public static int Measure()
    {
        // Keeps the decimal point the same on every machine.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        ShowPieces();
        ShowBlows();
        return ShowMix();
    }

    private static void ShowPieces()
    {
        Console.WriteLine("piece         loop s    LUFS  range LU  snare below the melody, shaker");
        foreach (string name in Music.Names)
        {
            var whole = Heard(Music.Read(name));
            double melody = Part(name, "tune");
            Console.WriteLine($"{name,-12} {Music.LengthOf(name),7:F0} {whole.Integrated,7:F1} {whole.Range,9:F1} " +
                $"{Below(melody, Part(name, "snare")),9} {Below(melody, Part(name, "shaker")),14}");
        }
    }

    /// <summary>
    /// Positive when the part is quieter than the melody: -18 against -26 gives 8. NaN means the
    /// piece has no such part.
    /// </summary>
    private static string Below(double melody, double part) => double.IsNaN(part) ? "-" : $"{melody - part:F0}";

    /// <summary>The loudest of the parts that play this, or on this.</summary>
    private static double Part(string piece, string word)
    {
        // The word may stand anywhere in the part's name, but the second word is what selects the
        // part for reading, so a matching name needs at least two.
        string[] names = [.. Music.PartsOf(piece).Where(part => part.Split(' ').Contains(word)).Select(static part => part.Split(' ')[1])];
        // Renders each part by itself and keeps the loudest; without any, Max would throw, hence
        // the NaN.
        return names.Select(name => Heard(Music.Read(piece, name.Equals)).Integrated).DefaultIfEmpty(double.NaN).Max();
    }

    /// <summary>
    /// Beats and tempo give the length in seconds: 64 beats at a tempo of 120 last 32 s.
    /// </summary>
    private static Loudness Heard(Song song) => Loudness.Of(new Performance(song, 0), song.Beats * 60 / song.Tempo);

    private static void ShowBlows()
    {
        Console.WriteLine("\nblow          lost on small speakers, dB");
        foreach (string name in SoundEffects.Names.Where(static name => name.StartsWith("hit", StringComparison.Ordinal)).Order())
            Console.WriteLine($"{name,-12} {Loudness.LostOnSmallSpeakers(SoundEffects.Make(name)),8:F1}");
    }

    private static int ShowMix()
    {
        var places = new Dictionary<string, MixRecorder>();
        // Registered before the journey is made, so that its frames are heard from the start.
        // Frames without a piece of music are left out, and a piece that returns goes on with its
        // old recorder.
        World.OnReset(() => World.FrameBegins += () =>
        {
            if (BGMClipPlayer.instance is not { Piece.Length: > 0 } player) return;
            if (!places.TryGetValue(player.Piece, out var recorder)) places[player.Piece] = recorder = new();
            recorder.Hear(Clock.UnscaledDelta);
        });
        using var journey = new Journey(File.ReadLines(Script));
        string? failure = journey.Play(check: false);
        foreach (var (piece, recorder) in places)
        {
            var mix = recorder.Measure();
            Console.WriteLine($"\nwhile {piece} plays: {mix.Integrated:F1} LUFS, true peak {mix.Peak:F1} dB, range {mix.Range:F1} LU");
            foreach (string bus in recorder.Buses) Console.WriteLine($"  {bus,-16} {recorder.Measure(bus).Integrated,6:F1} LUFS");
            foreach (string bus in recorder.Buses.Where(static bus => bus.Contains("Voice", StringComparison.Ordinal)))
                Console.WriteLine($"  {bus} is {recorder.AboveMusic(bus):F1} LU above the music as it speaks");
        }
        // Comes after the measurements, so that a failed journey still shows what was heard until
        // then.
        Console.WriteLine(failure);
        return failure is null ? 0 : 1;
    }
}
