using Art.Sounds;
using Raylib_cs;

namespace Host.Desktop.Audio;

/// <summary>
/// A sound without an end, handed to the device piece by piece. The next piece is made on another thread while one is heard.
/// </summary>
internal sealed unsafe class LoopedSound : IDisposable
{
    // Three seconds of music, of which the device holds two: no frame takes so long that it stops.
    private const int Piece = 3 * 32768;

    private static readonly Task silence = new TaskCompletionSource().Task;

    private readonly Action<short[]> make;
    private readonly short[] piece;
    private Task made;

    private LoopedSound(int rate, int channels, Action<short[]> make)
    {
        this.make = make;
        piece = new short[Piece * channels];
        made = Task.Run(() => make(piece));
        Raylib.SetAudioStreamBufferSizeDefault(Piece);
        Stream = Raylib.LoadAudioStream((uint)rate, 16, (uint)channels);
        Raylib.PlayAudioStream(Stream);
    }

    public AudioStream Stream { get; }

    public static LoopedSound Music(string name, float from)
    {
        Performance? played = null;
        return new(Art.Sounds.Music.Rate, 2, piece => (played ??= Art.Sounds.Music.Play(name, from)).Play(piece));
    }

    public static LoopedSound Round(SoundData data, float from)
    {
        int next = (int)(from * data.Rate) * data.Channels % data.Samples.Length;
        return new(data.Rate, data.Channels, piece =>
        {
            for (int filled = 0; filled < piece.Length;)
            {
                int count = Math.Min(piece.Length - filled, data.Samples.Length - next);
                Array.Copy(data.Samples, next, piece, filled, count);
                filled += count;
                next = (next + count) % data.Samples.Length;
            }
        });
    }

    public void Feed()
    {
        if (made.Exception is { } error)
        {
            Log.Exception(error);
            made = silence;
        }
        while (made.IsCompleted && Raylib.IsAudioStreamProcessed(Stream))
        {
            fixed (short* samples = piece) Raylib.UpdateAudioStream(Stream, samples, Piece);
            made = Task.Run(() => make(piece));
        }
    }

    public void Dispose()
    {
        Raylib.StopAudioStream(Stream);
        Raylib.UnloadAudioStream(Stream);
    }
}
