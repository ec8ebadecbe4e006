using Art.Sounds;
using Raylib_cs;

namespace Host.Desktop.Audio;

/// <summary>A sound that goes round without a gap, handed to the device piece by piece.</summary>
internal sealed unsafe class LoopedSound : IDisposable
{
    private const int Piece = 8192;

    private readonly SoundData data;
    private readonly short[] piece;
    private int next;

    public AudioStream Stream { get; }

    public LoopedSound(SoundData data, float from)
    {
        next = (int)(from * data.Rate) * data.Channels % data.Samples.Length;
        this.data = data;
        piece = new short[Piece * data.Channels];
        Raylib.SetAudioStreamBufferSizeDefault(Piece);
        Stream = Raylib.LoadAudioStream((uint)data.Rate, 16, (uint)data.Channels);
        Raylib.PlayAudioStream(Stream);
    }

    public void Feed()
    {
        while (Raylib.IsAudioStreamProcessed(Stream))
        {
            for (int filled = 0; filled < piece.Length;)
            {
                int count = Math.Min(piece.Length - filled, data.Samples.Length - next);
                Array.Copy(data.Samples, next, piece, filled, count);
                filled += count;
                next = (next + count) % data.Samples.Length;
            }
            fixed (short* samples = piece) Raylib.UpdateAudioStream(Stream, samples, Piece);
        }
    }

    public void Dispose()
    {
        Raylib.StopAudioStream(Stream);
        Raylib.UnloadAudioStream(Stream);
    }
}
