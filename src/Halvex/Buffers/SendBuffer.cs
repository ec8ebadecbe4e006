/*
 * Keeps the header apart from the body, so that it can be filled in after the body's length is
 * known and still be listed first.
 */
namespace Halvex;

/// <summary>One outgoing frame: a small header and the body behind it.</summary>
public sealed class SendBuffer : IDisposable
{
    public byte[] HeaderBytes { get; } = new byte[5];

    public int HeaderLength { get; set; }

    public Buffer Buffer { get; } = new();

    public long Length => HeaderLength + Buffer.Length;

    public void Reset()
    {
        // The old header bytes stay, but a length of 0 hides them.
        HeaderLength = 0;
        Buffer.Reset();
    }

    public void ListOccupiedSegments(IList<ArraySegment<byte>> list)
    {
        list.Add(new ArraySegment<byte>(HeaderBytes, 0, HeaderLength));
        Buffer.ListOccupiedSegments(list);
    }

    public void Dispose() => Buffer.Dispose();
}
