/*
 * Fixes the bytes of messages on the wire and reads them back, so that a change of the format is
 * noticed. Peers have to agree on these bytes.
 */
using Qel.Shared;

namespace Halvex.Tests;

public class WireFormTests
{
    public static TheoryData<string, Event> Samples => new()
    {
        { "04 05 1C 0A 01 00", new Response { UserId = 5, Result = true, ResultCode = 0 } },
        { "04 05 08 00", new Response { Result = false } },
        { "04 05 00", new Response() },
        { "02 03 06 0E 8E DA 96 01", new Request { UserId = 1234567, _WaitHandle = 7 } },
        { "06 03 04 D8 04", new ProbeReq { Id = 300 } },
        { "01 02 00", new HeartbeatEvent() },
    };

    [Theory]
    [MemberData(nameof(Samples))]
    public void MessagesTakeExactlyTheseBytes(string bytes, Event message)
    {
        using var buffer = new Buffer();
        var serializer = new Serializer(buffer);
        serializer.Write(message.GetTypeId());
        message.Serialize(serializer);
        Assert.Equal(bytes.Replace(' ', '-'), buffer.ToHexString());
        // The length is computed without writing, so it has to agree with what was written, type
        // id included.
        Assert.Equal(buffer.Length, Serializer.GetLength(message.GetTypeId()) + message.GetLength());

        // Writing left the position at the end; reading has to begin at the start.
        buffer.Rewind();
        var deserializer = new Deserializer(buffer);
        deserializer.Read(out int typeId);
        var factory = new EventFactory();
        ProtocolRegistry.RegisterAll(factory);
        factory.Register<HeartbeatEvent>();
        var read = factory.Create(typeId)!;
        read.Deserialize(deserializer);
        Assert.Equal(message, read);
        Assert.Equal(message.GetFingerprint(), read.GetFingerprint());
    }
}
