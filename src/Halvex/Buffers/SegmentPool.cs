namespace Halvex;

/// <summary>Lends segments to the buffers of the whole process. Chunks are added when needed and kept.</summary>
public static class SegmentPool
{
    static readonly Lock growing = new();
    static volatile SegmentedBuffer[] pools = [new()];

    public static Segment Acquire()
    {
        if (TryAcquire(out var segment))
            return segment;
        lock (growing)
        {
            if (TryAcquire(out segment))
                return segment;
            var added = new SegmentedBuffer();
            added.Acquire(out segment);
            pools = [.. pools, added];
            return segment;
        }
    }

    /// <summary>Each segment must come back exactly once.</summary>
    public static void Release(Segment segment)
    {
        foreach (var pool in pools)
            if (pool.Release(segment))
                return;
    }

    static bool TryAcquire(out Segment segment)
    {
        foreach (var pool in pools)
            if (pool.Acquire(out segment))
                return true;
        segment = default;
        return false;
    }
}
