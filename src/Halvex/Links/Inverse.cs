namespace Halvex;

/// <summary>Inverts every bit.</summary>
public sealed class Inverse : IBufferTransform
{
    public int HandshakeBlockLength => 0;

    public IBufferTransform Clone() => new Inverse();

    public byte[]? InitializeHandshake() => null;

    public byte[]? Handshake(byte[] challenge) => null;

    public bool FinalizeHandshake(byte[]? response) => true;

    public int Transform(Buffer buffer, int length) => Invert(buffer, (int)buffer.Length - length, length);

    public int InverseTransform(Buffer buffer, int length) => Invert(buffer, 0, length);

    public void Dispose() { }

    static int Invert(Buffer buffer, int start, int length)
    {
        for (int i = start; i < start + length; i++) buffer[i] = (byte)~buffer[i];
        return length;
    }
}
