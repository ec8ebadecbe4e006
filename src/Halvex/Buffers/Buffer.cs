using System.Buffers;
using System.Text;

namespace Halvex;

/// <summary>
/// A growing byte buffer made of borrowed segments, so that frames go to and from a socket without being copied.
/// Valid bytes lie between front and back; public positions count from the front.
/// </summary>
public sealed class Buffer : IDisposable
{
    static readonly int sizeExponent = Config.Buffer.SizeExponent.Segment;
    static readonly int blockSize = 1 << sizeExponent;
    static readonly int remainderMask = blockSize - 1;
    static readonly int minLevel = Config.Buffer.RoomFactor.MinLevel;
    static readonly int maxLevel = Config.Buffer.RoomFactor.MaxLevel;

    readonly List<Segment> blocks = [];
    int front, back;
    int marker = -1;
    int level;

    // The current block: where in its array the next byte is, where the block ends, and which index would be byte 0.
    byte[] array = [];
    int cursor, blockEnd, origin;
    int currentIndex;

    // A rented copy of what lies in several blocks, while it is read.
    byte[] gathered = [];

    public Buffer()
    {
        ArgumentOutOfRangeException.ThrowIfNegative(sizeExponent);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(sizeExponent, 30);
        Borrow();
        Select(0);
    }

    ~Buffer() => Return();

    public static int BlockSize => blockSize;

    public int Capacity => blocks.Count << sizeExponent;

    public bool IsEmpty => Back == front;

    public long Length => Back - front;

    public int Position
    {
        get => Absolute - front;
        set
        {
            if (value < 0 || value > Length)
                throw new IndexOutOfRangeException();
            MoveTo(front + value);
        }
    }

    public Segment FirstSegment
    {
        get
        {
            if (blocks.Count == 0)
                Borrow();
            return blocks[0];
        }
    }

    public byte this[int index]
    {
        get => At(index);
        set => At(index) = value;
    }

    int Absolute => cursor - origin;

    // Writing moves only the cursor.
    int Back => Math.Max(back, Absolute);

    int Limit => marker >= 0 ? marker : Back;

    /// <summary>Makes room for more bytes at the position; one byte beyond them always stays free.</summary>
    public void EnsureCapacity(int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        int end = checked(Absolute + count);
        while (end >= Capacity)
            Borrow();
        back = Math.Max(back, end);
    }

    /// <summary>Writes at the position, for which <see cref="EnsureCapacity"/> has made room.</summary>
    public void PutByte(byte value)
    {
        if (cursor == blockEnd)
            Select(currentIndex + 1);
        array[cursor++] = value;
    }

    /// <summary>Reads at the position, after <see cref="CheckLengthToRead"/>.</summary>
    public byte GetByte()
    {
        if (cursor == blockEnd)
            Select(currentIndex + 1);
        return array[cursor++];
    }

    public void Write(byte[] bytes, int offset, int count) => Write(bytes.AsSpan(offset, count));

    public void CopyFrom(byte[] bytes, int offset, int count) => Write(bytes.AsSpan(offset, count));

    public void Write(ReadOnlySpan<byte> bytes)
    {
        EnsureCapacity(bytes.Length);
        while (bytes.Length > 0)
        {
            if (cursor == blockEnd)
                Select(currentIndex + 1);
            int piece = Math.Min(bytes.Length, blockEnd - cursor);
            bytes[..piece].CopyTo(array.AsSpan(cursor));
            bytes = bytes[piece..];
            cursor += piece;
        }
    }

    /// <summary>Copies from the position on without moving it.</summary>
    public void CopyTo(byte[] bytes, int offset, int length) => CopyTo(bytes.AsSpan(offset, length));

    public void CopyTo(Span<byte> bytes)
    {
        if (bytes.Length > Capacity - Absolute)
            throw new ArgumentOutOfRangeException(nameof(bytes));
        for (int at = Absolute; bytes.Length > 0;)
        {
            var block = blocks[at >> sizeExponent];
            int skip = at & remainderMask, piece = Math.Min(bytes.Length, blockSize - skip);
            block.Array.AsSpan(block.Offset + skip, piece).CopyTo(bytes);
            bytes = bytes[piece..];
            at += piece;
        }
    }

    public void Read(byte[] bytes, int offset, int count) => Read(bytes.AsSpan(offset, count));

    public void Read(Span<byte> bytes)
    {
        CheckLengthToRead(bytes.Length);
        CopyTo(bytes);
        MoveTo(Absolute + bytes.Length);
    }

    public void CheckLengthToRead(int count)
    {
        if (count <= Limit - Absolute)
            return;
        Trace.Info("front={0} pos={1} back={2} marker={3} numBytes={4}", front, Absolute, Back, marker, count);
        throw new EndOfStreamException();
    }

    /// <summary>Limits reading to the first bytes of the buffer, until it is trimmed.</summary>
    public void MarkToRead(int length)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(length);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(length, Length);
        marker = front + length;
    }

    public void Rewind() => Position = 0;

    /// <summary>Empties the buffer but keeps what it borrowed.</summary>
    public void Reset()
    {
        MoveTo(0);
        front = back = 0;
        marker = -1;
    }

    /// <summary>Drops bytes at the start.</summary>
    public void Shrink(int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(count, Length);
        back = Back;
        front += count;
        if (Absolute < front)
            MoveTo(front);
    }

    /// <summary>Takes in bytes that a receive wrote behind the end.</summary>
    public void Stretch(int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(count, Capacity - Back);
        back = Back + count;
    }

    /// <summary>Ends the reading of one frame, however much of it was read, and returns the blocks that are done with.</summary>
    public void Trim()
    {
        Forget();
        int position = marker >= 0 ? marker : Absolute;
        back = Back;
        marker = -1;
        if (position == back)
        {
            GiveBack(1, blocks.Count - 1);
            front = back = 0;
        }
        else
        {
            int done = Math.Min(position >> sizeExponent, blocks.Count - 1);
            GiveBack(0, done);
            front = position & remainderMask;
            back -= done << sizeExponent;
        }
        Select(0);
        cursor = origin + front;
    }

    /// <summary>Appends the pieces that cover the given range, which counts from the start of the first block.</summary>
    public void ListSegments(IList<ArraySegment<byte>> list, int begin, int end)
    {
        while (begin < end)
        {
            var block = blocks[begin >> sizeExponent];
            int skip = begin & remainderMask, piece = Math.Min(end - begin, blockSize - skip);
            list.Add(new ArraySegment<byte>(block.Array, block.Offset + skip, piece));
            begin += piece;
        }
    }

    public void ListOccupiedSegments(IList<ArraySegment<byte>> list) => ListSegments(list, front, Back);

    public void ListStartingSegments(IList<ArraySegment<byte>> list, int length) => ListSegments(list, front, front + length);

    public void ListEndingSegments(IList<ArraySegment<byte>> list, int length) => ListSegments(list, Back - length, Back);

    /// <summary>
    /// Appends the free room behind the end for the next receive. There is more of it each time that a receive filled
    /// everything, and less each time that it didn't.
    /// </summary>
    public void ListAvailableSegments(IList<ArraySegment<byte>> list)
    {
        back = Back;
        if (back < Capacity && level > minLevel)
            level--;
        else if (back >= Capacity && level < maxLevel)
            level++;
        while ((Capacity - back) >> sizeExponent < 1 << level)
            Borrow();
        ListSegments(list, back, Capacity);
    }

    public byte[] ToArray()
    {
        var bytes = new byte[Length];
        int at = 0;
        foreach (var piece in Pieces())
        {
            piece.CopyTo(bytes, at);
            at += piece.Count;
        }
        return bytes;
    }

    public string ToHexString()
    {
        var text = new StringBuilder();
        foreach (var piece in Pieces())
            text.Append(text.Length > 0 ? " " : "").Append(BitConverter.ToString(piece.Array!, piece.Offset, piece.Count));
        return text.ToString();
    }

    public void Dispose()
    {
        Return();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// The free rest of the current block, less the byte that always stays free. <see cref="Advance"/> takes it. There is
    /// none in front of valid bytes, since a writer may scribble on more than it takes.
    /// </summary>
    internal Span<byte> Room => Absolute < back ? [] : array.AsSpan(cursor, Math.Max(0, blockEnd - cursor - 1));

    internal void Advance(int count) => cursor += count;

    /// <summary>
    /// The bytes from the position to the read limit, but not more than asked for, in one piece. They are copied only
    /// when they lie in several blocks; the copy is good until the next call or <see cref="Trim"/>.
    /// </summary>
    internal ReadOnlySpan<byte> Gather(int atMost)
    {
        int count = Math.Clamp(Limit - Absolute, 0, atMost);
        if (count <= blockEnd - cursor)
            return array.AsSpan(cursor, count);
        if (gathered.Length < count)
        {
            Forget();
            gathered = ArrayPool<byte>.Shared.Rent(count);
        }
        CopyTo(gathered.AsSpan(0, count));
        return gathered.AsSpan(0, count);
    }

    /// <summary>Moves the position on behind what was read.</summary>
    internal void Skip(int count)
    {
        if (count <= blockEnd - cursor)
            cursor += count;
        else
            MoveTo(Absolute + count);
    }

    void Forget()
    {
        if (gathered.Length > 0)
            ArrayPool<byte>.Shared.Return(gathered);
        gathered = [];
    }

    ref byte At(int index)
    {
        if (index < 0 || index >= Length)
            throw new IndexOutOfRangeException();
        index += front;
        var block = blocks[index >> sizeExponent];
        return ref block.Array[block.Offset + (index & remainderMask)];
    }

    List<ArraySegment<byte>> Pieces()
    {
        var pieces = new List<ArraySegment<byte>>();
        ListOccupiedSegments(pieces);
        return pieces;
    }

    void Borrow() => blocks.Add(SegmentPool.Acquire());

    void MoveTo(int absolute)
    {
        back = Back;
        // A position on a boundary stays with the block before it until a byte is read or written.
        int index = absolute > 0 && (absolute & remainderMask) == 0 ? (absolute >> sizeExponent) - 1 : absolute >> sizeExponent;
        Select(index);
        cursor = origin + absolute;
    }

    void Select(int index)
    {
        var block = blocks[index];
        currentIndex = index;
        array = block.Array;
        cursor = block.Offset;
        blockEnd = block.Offset + blockSize;
        origin = block.Offset - (index << sizeExponent);
    }

    void GiveBack(int first, int count)
    {
        for (int i = first; i < first + count; i++)
            SegmentPool.Release(blocks[i]);
        blocks.RemoveRange(first, count);
    }

    void Return()
    {
        Forget();
        GiveBack(0, blocks.Count);
        array = [];
        front = back = cursor = blockEnd = origin = currentIndex = 0;
    }
}
