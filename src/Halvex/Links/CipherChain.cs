using System.Security.Cryptography;

namespace Halvex;

/// <summary>
/// Runs an AES transform over the bodies of one direction, in place. The transform keeps its chain from one body to the
/// next; the padding is put on and taken off here.
/// </summary>
sealed class CipherChain(ICryptoTransform transform) : IDisposable
{
    readonly int blockSize = transform.InputBlockSize;
    readonly byte[] split = new byte[transform.InputBlockSize];
    readonly List<ArraySegment<byte>> pieces = [];

    public int Encipher(Buffer buffer, int length)
    {
        int padding = blockSize - length % blockSize;
        Span<byte> bytes = stackalloc byte[padding];
        bytes.Fill((byte)padding);
        buffer.Position = (int)buffer.Length;
        buffer.Write(bytes);
        pieces.Clear();
        buffer.ListEndingSegments(pieces, length + padding);
        Run();
        return length + padding;
    }

    public int Decipher(Buffer buffer, int length)
    {
        if (length == 0 || length % blockSize != 0) throw new CryptographicException("the body isn't made of whole blocks");
        pieces.Clear();
        buffer.ListStartingSegments(pieces, length);
        Run();
        int padding = buffer[length - 1];
        bool valid = padding >= 1 && padding <= blockSize;
        for (int i = 2; valid && i <= padding; i++) valid = buffer[length - i] == padding;
        return valid ? length - padding : throw new CryptographicException("the body can't be deciphered");
    }

    public void Dispose() => transform.Dispose();

    void Run()
    {
        // The end of the piece before, when a block goes on in the next one.
        ArraySegment<byte> rest = default;
        foreach (var piece in pieces)
        {
            int head = rest.Count == 0 ? 0 : blockSize - rest.Count;
            if (head > 0)
            {
                rest.CopyTo(split);
                piece[..head].CopyTo(split, rest.Count);
                transform.TransformBlock(split, 0, blockSize, split, 0);
                split.AsSpan(0, rest.Count).CopyTo(rest);
                split.AsSpan(rest.Count).CopyTo(piece);
            }
            int whole = (piece.Count - head) / blockSize * blockSize;
            int start = piece.Offset + head;
            if (whole > 0) transform.TransformBlock(piece.Array!, start, whole, piece.Array!, start);
            rest = piece[(head + whole)..];
        }
    }
}
