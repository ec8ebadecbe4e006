/*
 * Packs channels of floats into 16-bit samples.
 */
namespace Art.Sounds;

/// <summary>Sampled sound, 16 bits each; with two channels left and right take turns.</summary>
public sealed record SoundData(int Rate, int Channels, short[] Samples)
{
    /// <summary>
    /// 88200 samples at rate 44100 in two channels last 1 second.
    /// </summary>
    public float Seconds => Samples.Length / (float)(Rate * Channels);

    internal static SoundData From(int rate, params ReadOnlySpan<float[]> channels)
    {
        var samples = new short[channels[0].Length * channels.Length];
        // Values beyond 1 are cut off first: 1.5 becomes 32767 and doesn't wrap round.
        for (int c = 0; c < channels.Length; c++)
            for (int i = 0; i < channels[c].Length; i++)
                samples[i * channels.Length + c] = (short)(Math.Clamp(channels[c][i], -1, 1) * short.MaxValue);
        return new SoundData(rate, channels.Length, samples);
    }
}
