/*
 * Rebuilds the stereo mix in memory from the voices that Sounds lists as playing, so that its
 * loudness can be measured. Hear is called once for each frame: it turns the time into a count of
 * samples and lets Add write every sounding voice into the track of its bus. The tracks share one
 * time line that ends at length, and a bus that has fallen silent may have a shorter track.
 * Measure then hands one bus, or the sum of them, to Loudness.
 */
using Art.Sounds;
using Host;
using Host.Desktop;

namespace Client.Tests.Scripted;

/// <summary>Writes down what a player hears, as the device mixes it, frame by frame and for each bus.</summary>
public sealed class MixRecorder
{
    public const int Rate = Music.Rate;

    private readonly Dictionary<string, Track> buses = [];
    private readonly Dictionary<Host.SoundVoice, Performance> music = [];
    /// <summary>
    /// The part of a sample left over from earlier frames. If a frame is worth 735.6 samples, the
    /// first gives 735 and keeps 0.6, the second gives 736, and so the recording does not drift
    /// from the time played.
    /// </summary>
    private double due;
    private int length;

    public IEnumerable<string> Buses => buses.Keys;

    /// <summary>
    /// Only a bus that some voice has used has a track; the lookup throws for others.
    /// </summary>
    public Loudness Measure(string bus) => new(buses[bus].Left.ToArray(), buses[bus].Right.ToArray(), Rate);

    public Loudness Measure()
    {
        var (left, right) = (new float[length], new float[length]);
        foreach (var track in buses.Values)
        {
            for (int i = 0; i < track.Left.Count; i++)
            {
                left[i] += track.Left[i];
                right[i] += track.Right[i];
            }
        }
        return new(left, right, Rate);
    }

    /// <summary>How far the voices of a bus lie above the music while they speak, in LU; no number without voices.</summary>
    public double AboveMusic(string bus)
    {
        const double Speaks = -50;
        double[] music = Measure("Music").Moments;
        // Zip pairs the moments by their index, which fits because both tracks begin at the first
        // frame heard.
        return Measure(bus).Moments.Zip(music).Where(static moment => moment.First > Speaks)
            .Select(static moment => moment.First - moment.Second).DefaultIfEmpty(double.NaN).Average();
    }

    /// <summary>For each frame, of which it lasts so long.</summary>
    public void Hear(float seconds)
    {
        due += seconds * Rate;
        int count = (int)due;
        due -= count;
        foreach (var voice in Sounds.Playing)
        {
            if (voice.Playing && !voice.Paused) Add(voice, count);
        }
        // Moves on only after all voices are in, since Add writes them from the old length
        // onwards.
        length += count;
    }

    private void Add(Host.SoundVoice voice, int count)
    {
        string name = voice.Bus?.Name ?? "";
        if (!buses.TryGetValue(name, out var track)) buses[name] = track = new([], []);
        // Fills the time in which the bus was silent, so that an index means the same moment in
        // each track.
        track.Reach(length + count);
        var (volume, side) = Sounds.Heard(voice);
        // In the middle both sides get Share(0.5) = 0.6875; with side at 1 the left gets 0 and the
        // right 1.
        float toLeft = volume * Share(.5f - side / 2), toRight = volume * Share(.5f + side / 2);
        if (ArtSource.IsMusic(voice.Clip.Name))
        {
            // The performance starts at the voice's time once and is kept, so later frames go on
            // from where the last one ended.
            if (!music.TryGetValue(voice, out var player)) music[voice] = player = Music.Play(ArtSource.Last(voice.Clip.Name), voice.Time);
            var played = new short[2 * count];
            player.Play(played);
            for (int i = 0; i < count; i++) track.Add(length + i, played[2 * i] * toLeft, played[2 * i + 1] * toRight);
            return;
        }
        var data = ArtSource.Samples(voice.Clip.Name).GetAwaiter().GetResult();
        for (int i = 0; i < count; i++)
        {
            float at = (voice.Time + i * voice.Pitch / Rate) * data.Rate;
            if (voice.Loop) at %= data.Samples.Length;
            int before = (int)at;
            if (before + 1 >= data.Samples.Length) break;
            // Interpolates between neighbours: at 10.25 it takes three quarters of sample 10 and
            // one quarter of sample 11.
            float sample = data.Samples[before] + (data.Samples[before + 1] - data.Samples[before]) * (at - before);
            track.Add(length + i, sample * toLeft, sample * toRight);
        }
    }

    /// <summary>What the device gives one side of a sound that lies there by such a part.</summary>
    private static float Share(float part) => .5f * part * (3 - part * part);

    private sealed record Track(List<float> Left, List<float> Right)
    {
        public void Reach(int length)
        {
            if (Left.Count >= length) return;
            Left.AddRange(new float[length - Left.Count]);
            Right.AddRange(new float[length - Right.Count]);
        }

        public void Add(int at, float left, float right)
        {
            // Adds instead of setting, because voices of one bus overlap; the sum is not clipped.
            Left[at] += left / short.MaxValue;
            Right[at] += right / short.MaxValue;
        }
    }
}
