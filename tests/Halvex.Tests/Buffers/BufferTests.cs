using CsCheck;

namespace Halvex.Tests.Buffers;

public class BufferTests
{
    const int Block = 4096;

    enum Step { Write, Read, Rewind, Shrink, Receive, Frame, Reset }

    /// <summary>Whatever is done to a buffer, it holds the same bytes as a plain list would.</summary>
    [Fact]
    public void KeepsItsBytesThroughAnyUse() =>
        Gen.Select(Gen.Enum<Step>(), Gen.Int[0, 3 * Block]).Array[0, 30].Sample(steps =>
        {
            using var buffer = new Buffer();
            var expected = new List<byte>();
            int position = 0;
            byte next = 0;
            foreach (var (step, size) in steps)
            {
                int some = expected.Count == 0 ? 0 : size % (expected.Count + 1);
                switch (step)
                {
                    case Step.Write:
                        var bytes = Enumerable.Range(0, size).Select(_ => next++).ToArray();
                        buffer.Write(bytes);
                        expected.RemoveRange(position, Math.Min(size, expected.Count - position));
                        expected.InsertRange(position, bytes);
                        position += size;
                        break;
                    case Step.Read:
                        var read = new byte[Math.Min(some, expected.Count - position)];
                        buffer.Read(read);
                        Assert.Equal(expected.GetRange(position, read.Length), read);
                        position += read.Length;
                        break;
                    case Step.Rewind:
                        buffer.Rewind();
                        position = 0;
                        break;
                    case Step.Shrink:
                        buffer.Shrink(some);
                        expected.RemoveRange(0, some);
                        position = Math.Max(0, position - some);
                        break;
                    case Step.Receive:
                        var room = new List<ArraySegment<byte>>();
                        buffer.ListAvailableSegments(room);
                        int received = Math.Min(size, room.Sum(piece => piece.Count));
                        for (int i = 0, left = received; left > 0; i++)
                            for (int k = 0; k < room[i].Count && left > 0; k++, left--)
                                expected.Add(room[i].Array![room[i].Offset + k] = next++);
                        buffer.Stretch(received);
                        break;
                    case Step.Frame:
                        buffer.MarkToRead(some);
                        buffer.Trim();
                        expected.RemoveRange(0, some);
                        position = 0;
                        break;
                    case Step.Reset:
                        buffer.Reset();
                        expected.Clear();
                        position = 0;
                        break;
                }
                Assert.Equal(expected, buffer.ToArray());
                Assert.Equal(position, buffer.Position);
                Assert.True(buffer.Capacity >= buffer.Length);
            }
        });

    [Fact]
    public void OneByteStaysFreeBehindWhatIsWritten()
    {
        using var buffer = new Buffer();
        buffer.Write(new byte[Block]);
        Assert.Equal(2 * Block, buffer.Capacity);
        buffer.Rewind();
        buffer.Read(new byte[Block]);
        buffer.Trim();
        Assert.Equal(Block, buffer.Capacity);
    }

    [Fact]
    public void RoomForReceivingFollowsTheTraffic()
    {
        using var buffer = new Buffer();
        int Offered()
        {
            var room = new List<ArraySegment<byte>>();
            buffer.ListAvailableSegments(room);
            return room.Sum(piece => piece.Count);
        }

        var offers = new List<int>();
        for (int i = 0; i < 5; i++)
        {
            offers.Add(Offered() / Block);
            buffer.Stretch(offers[^1] * Block);
        }
        Assert.Equal([1, 2, 4, 8, 8], offers);
        buffer.Reset();
        buffer.Trim();
        Assert.Equal(4, Offered() / Block);
    }

    [Fact]
    public void ReadingEndsAtTheMark()
    {
        using var log = new TraceLog();
        using var buffer = EncodingTests.Holding("01-02-03");
        buffer.MarkToRead(2);
        buffer.Read(new byte[2]);
        Assert.Throws<EndOfStreamException>(() => buffer.CheckLengthToRead(1));
        Assert.Contains("front=0 pos=2 back=3 marker=2 numBytes=1", log.ToString());
        Assert.Throws<ArgumentOutOfRangeException>(() => buffer.MarkToRead(4));
        Assert.Throws<IndexOutOfRangeException>(() => buffer.Position = 4);
    }

    [Fact]
    public void AFrameHasItsHeaderInFront()
    {
        using var frame = new SendBuffer();
        frame.HeaderLength = Serializer.WriteVariable(frame.HeaderBytes, 600);
        frame.Buffer.Write(new byte[300]);
        var pieces = new List<ArraySegment<byte>>();
        frame.ListOccupiedSegments(pieces);
        Assert.Equal([2, 300], pieces.Select(piece => piece.Count));
        Assert.Equal(302, frame.Length);
        frame.Reset();
        Assert.Equal(0, frame.Length);
    }

    [Fact]
    public void AChunkLendsItsSegmentsInOrderAndReturnedOnesFirst()
    {
        var chunk = new SegmentedBuffer();
        Segment segment = default;
        for (int i = 0; i < 4096; i++)
        {
            Assert.True(chunk.Acquire(out segment));
            Assert.Equal(i * Block, segment.Offset);
        }
        Assert.False(chunk.Acquire(out _));
        Assert.False(chunk.Release(new Segment(new byte[Block], 0)));
        foreach (int offset in (int[])[8192, 4096])
            Assert.True(chunk.Release(new Segment(segment.Array, offset)));
        foreach (int offset in (int[])[4096, 8192])
        {
            Assert.True(chunk.Acquire(out segment));
            Assert.Equal(offset, segment.Offset);
        }
    }
}
