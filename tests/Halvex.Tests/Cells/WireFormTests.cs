/*
 * Pins down the wire form of whole messages and of the records inside them. A message is its type
 * id, its fingerprint and then the values of the set properties; a record has its length in place
 * of the type id. Most tests write a cell into a buffer, rewind and read it into a new one, which
 * Copy does in one step. The rest check that unknown parts are skipped and that size, depth and
 * number of records stay within limits.
 */
using Qel.Shared;

namespace Halvex.Tests.Cells;

public class WireFormTests
{
    /// <summary>
    /// In the first row 04 is type id 2 in zigzag form, 05 the number of properties, and 1C = 4 + 8
    /// + 16 marks bits 2 to 4, whose values follow as 0A, 01 and 00. Bits 0 and 1 belong to _Handle
    /// and _WaitHandle; the latter sends its value, as the 0E for 7 shows.
    /// </summary>
    public static TheoryData<string, Event> Messages => new()
    {
        { "04-05-1C-0A-01-00", new Response { UserId = 5, Result = true, ResultCode = 0 } },
        { "04-05-08-00", new Response { Result = false } },
        { "04-05-00", new Response() },
        { "02-03-06-0E-8E-DA-96-01", new Request { UserId = 1234567, _WaitHandle = 7 } },
        { "06-03-04-D8-04", new ProbeReq { Id = 300 } },
        { "01-02-00", new HeartbeatEvent() },
        { "04-05-01", new Response { _Handle = 9 } }, // that a handle is set shows, but not which
    };

    [Theory]
    [MemberData(nameof(Messages))]
    public void MessagesTakeExactlyTheseBytes(string bytes, Event message)
    {
        Assert.Equal(bytes, BitConverter.ToString(Samples.ToBody(message)));
    }

    /// <summary>
    /// The length doesn't count itself: the Box takes four bytes, 03-04 for its fingerprint with
    /// only the third bit set and D8-04 for 300. A length of 0 stands for null, which is
    /// unambiguous because even an empty record has a fingerprint.
    /// </summary>
    [Fact]
    public void RecordsStandBehindTheirLength()
    {
        using var buffer = new Buffer();
        var serializer = new Serializer(buffer);
        serializer.Write<PartyContentsIndex?, RecordForm<PartyContentsIndex>>(new() { PType = 2, PIndex = 1 });
        serializer.Write<PartyContentsIndex?, RecordForm<PartyContentsIndex>>(null);
        serializer.Write<Box?, RecordForm<Box>>(new() { Depth = 300 });
        Assert.Equal("04-02-03-02-01-00-04-03-04-D8-04", buffer.ToHexString());
    }

    [Fact]
    public void EveryMessageComesBackAsItWas()
    {
        using var buffer = new Buffer();
        // One deserializer serves all messages, so nothing that one of them leaves behind may
        // disturb the next.
        var deserializer = new Deserializer(buffer);
        for (int seed = 0; seed < 5; seed++)
            foreach (var message in Samples.All(seed))
            {
                buffer.Reset();
                message.Serialize(new Serializer(buffer));
                Assert.Equal(buffer.Length, message.GetLength());
                buffer.Rewind();
                var read = message.GetFactoryMethod()();
                read.Deserialize(deserializer);
                Assert.Equal(buffer.Length, buffer.Position);
                // Equals ignores which properties are set, so the fingerprints are compared on
                // their own and the values through their text.
                Assert.Equal(message.GetFingerprint(), read.GetFingerprint());
                Assert.Equal(message.ToString(), read.ToString());
            }
    }

    [Fact]
    public void ADerivedRecordTravelsAsItsDeclaredClass()
    {
        var parcel = new Parcel
        {
            Content = new Dog { Name = "Rex", Barks = true },
            Others = [new Dog { Legs = 3 }, null!, new Animal()],
            Letter = new ExpressParcel { Weight = 5 },
        };
        // The letter's type id is looked up in the global factory, as Copy gets no other one here.
        // Without this registration the letter would be read as null.
        EventFactory.Global.Register<ExpressParcel>();
        var read = Copy(parcel, new Parcel());
        // A record carries no type id, so the Dog comes back as an Animal and Barks is lost. A
        // null in the list keeps its place.
        Assert.Equal(new Animal { Name = "Rex" }, read.Content);
        Assert.Equal([new Animal { Legs = 3 }, null!, new Animal()], read.Others!);
        Assert.Equal(new ExpressParcel { Weight = 5 }, read.Letter);
    }

    [Fact]
    public void AnOlderClassSkipsWhatItDoesNotKnow()
    {
        using var buffer = new Buffer();
        var serializer = new Serializer(buffer);
        serializer.Write<Dog?, RecordForm<Dog>>(new Dog { Name = "Rex", Legs = 3, Barks = true, Friend = new Animal() });
        // This number shows that the reader ends up right behind the record: it knows only the
        // first of four properties and has to skip the others by the record's length.
        serializer.Write(77);
        buffer.Rewind();
        var deserializer = new Deserializer(buffer);
        deserializer.Read<OldDog?, RecordForm<OldDog>>(out var old);
        deserializer.Read(out int next);
        Assert.Equal("Rex", old!.Name);
        Assert.Equal(77, next);
    }

    [Fact]
    public void AnUnknownEventInsideAnotherIsLeftOut()
    {
        using var log = new TraceLog();
        // StrayEvent is in no factory, so its id can't be resolved. The letter becomes null with a
        // line in the log, and the parcel around it stays usable.
        var read = Copy(new Parcel { Letter = new StrayEvent(), Weight = 3 }, new Parcel());
        Assert.Null(read.Letter);
        Assert.Equal(3, read.Weight);
        Assert.Contains("error deserializing Event: unknown event type id 7099", log.ToString());
    }

    [Fact]
    public void ARecordCannotReadBeyondItsOwnEnd()
    {
        // The name is said to have 3 bytes, but the record ends after the first of them.
        using var buffer = Buffers.EncodingTests.Holding("04-02-01-03-61-62-63");
        // The other two bytes are in the buffer, so only the record's own limit can cause this
        // exception.
        Assert.Throws<EndOfStreamException>(void () => new Deserializer(buffer).Read<Animal?, RecordForm<Animal>>(out _));
    }

    [Fact]
    public void RecordsMayBeNestedThirtyTwoDeep()
    {
        // Nest(n) puts n letters inside an outermost parcel that isn't counted, so 32 is the last
        // depth that passes.
        Parcel Nest(int depth) => depth == 0 ? new Parcel() : new Parcel { Letter = Nest(depth - 1) };
        var factory = new EventFactory();
        factory.Register<Parcel>();
        Copy(Nest(32), new Parcel(), factory);
        Assert.Throws<InvalidDataException>(void () => Copy(Nest(33), new Parcel(), factory));
    }

    [Fact]
    public void AMessageCannotBringCountlessRecords()
    {
        Parcel With(int records) => new() { Others = [.. Enumerable.Repeat(new Animal(), records)] };
        // The list counts as one as well: 99,999 records and the list make 100,000, which is still
        // allowed.
        Copy(With(99_999), new Parcel());
        Assert.Throws<InvalidDataException>(void () => Copy(With(100_000), new Parcel())); // and their list
    }

    [Fact]
    public void WritingAllocatesNothing()
    {
        // Messages and buffer are made outside the measured action, and Reset lets the buffer be
        // used again. The Serializer is made inside, so creating it mustn't allocate either.
        var messages = Samples.All();
        using var buffer = new Buffer();
        Allocations.AssertNone(() =>
        {
            foreach (var message in messages)
            {
                buffer.Reset();
                message.Serialize(new Serializer(buffer));
            }
        });
    }

    /// <summary>
    /// Fills the given cell and returns it. The caller chooses its class, and without a factory the
    /// deserializer falls back on the global one.
    /// </summary>
    static T Copy<T>(T from, T to, EventFactory? factory = null) where T : Cell
    {
        using var buffer = new Buffer();
        from.Serialize(new Serializer(buffer));
        buffer.Rewind();
        to.Deserialize(new Deserializer(buffer, factory));
        return to;
    }

    sealed class StrayEvent : Event
    {
        /// <summary>
        /// The tag supplies the type id 7099 that is written, which is all the unknown event needs.
        /// </summary>
        static readonly Tag tag = new(Event.ClassTag, typeof(StrayEvent), 0, 7099);

        public override Cell.Tag GetTypeTag() => tag;
    }
}
