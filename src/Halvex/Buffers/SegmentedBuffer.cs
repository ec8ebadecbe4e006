/*
 * Lends equal pieces of one array, preferring returned offsets on a stack to untouched space
 * behind a rising offset; each of the two sources has its own lock.
 */
namespace Halvex;

/// <summary>One chunk of memory that lends its segments.</summary>
public sealed class SegmentedBuffer
{
    static readonly int chunkSize = Config.Buffer.ChunkSize, segmentSize = Config.Buffer.SegmentSize;

    /// <summary>
    /// Not zeroed, so a fresh segment holds arbitrary bytes; pinned, so the array never moves.
    /// </summary>
    readonly byte[] buffer = GC.AllocateUninitializedArray<byte>(chunkSize, pinned: true);
    readonly Stack<int> available = new();
    readonly Lock syncRoot = new();
    int offset;

    public bool Acquire(out Segment segment)
    {
        segment = default;
        lock (available)
            if (available.TryPop(out int returned))
            {
                segment = new Segment(buffer, returned);
                return true;
            }
        lock (syncRoot)
        {
            // With a chunk of 100 and segments of 32, offsets 0, 32 and 64 are lent, and 96 is
            // refused since 96 > 68.
            if (offset > chunkSize - segmentSize)
                return false;
            segment = new Segment(buffer, offset);
            offset += segmentSize;
            return true;
        }
    }

    /// <summary>Takes a segment back, unless it is another chunk's.</summary>
    public bool Release(Segment segment)
    {
        if (!ReferenceEquals(segment.Array, buffer))
            return false;
        lock (available)
            available.Push(segment.Offset);
        return true;
    }
}
