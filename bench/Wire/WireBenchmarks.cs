/*
 * Compares Halvex with MemoryPack on a long and a short message, writing and reading apart, in
 * four categories with MemoryPack as the baseline of each. The constructor serializes every
 * message once, and the read benchmarks go through those bytes again and again. The write
 * benchmarks use buffers of their own, so they never touch the bytes that are read. Both Halvex
 * directions share a frame of type id and body, which Write and Read must keep alike.
 */
using System.Buffers;
using BenchmarkDotNet.Attributes;
using Halvex;
using MemoryPack;
using Qel.Shared;
using Buffer = Halvex.Buffer;

namespace Qel.Bench.Wire;

/// <summary>Answers written into a reused buffer and read back, beside MemoryPack with the same data.</summary>
public class WireBenchmarks
{
    /// <summary>
    /// Made once, before the constructor body uses them, so that building the data is not part of
    /// the measured time.
    /// </summary>
    readonly HeroListResp heroList = Samples.HeroList();
    readonly HeroExpResp heroExp = Samples.HeroExp();
    readonly PlainHeroList plainHeroList = Samples.PlainHeroList();
    readonly PlainHeroExp plainHeroExp = Samples.PlainHeroExp();

    readonly Buffer buffer = new(), heroListBytes = new(), heroExpBytes = new();
    /// <summary>
    /// Starts with a capacity of 1,048,576 bytes, so messages up to that size never make it grow
    /// while time is taken.
    /// </summary>
    readonly ArrayBufferWriter<byte> plainBuffer = new(1 << 20);
    readonly byte[] plainHeroListBytes, plainHeroExpBytes;
    /// <summary>
    /// Each reader is tied to the buffer it was constructed with, and Read must get the two as a
    /// pair.
    /// </summary>
    readonly Deserializer heroListReader, heroExpReader;

    public WireBenchmarks()
    {
        Write(heroList, heroListBytes);
        Write(heroExp, heroExpBytes);
        heroListReader = new Deserializer(heroListBytes);
        heroExpReader = new Deserializer(heroExpBytes);
        plainHeroListBytes = MemoryPackSerializer.Serialize(plainHeroList);
        plainHeroExpBytes = MemoryPackSerializer.Serialize(plainHeroExp);
    }

    [BenchmarkCategory("Hero list, write"), Benchmark(Baseline = true, Description = "MemoryPack")]
    public void WritePlainHeroList() => Write(plainHeroList);

    [BenchmarkCategory("Hero list, write"), Benchmark(Description = "Halvex")]
    public void WriteHeroList() => Write(heroList, buffer);

    [BenchmarkCategory("Hero list, read"), Benchmark(Baseline = true, Description = "MemoryPack")]
    public object? ReadPlainHeroList() => MemoryPackSerializer.Deserialize<PlainHeroList>(plainHeroListBytes);

    /// <summary>
    /// The message is new on each call, as MemoryPack also makes its result anew.
    /// </summary>
    [BenchmarkCategory("Hero list, read"), Benchmark(Description = "Halvex")]
    public object ReadHeroList() => Read(new HeroListResp(), heroListBytes, heroListReader);

    [BenchmarkCategory("Small answer, write"), Benchmark(Baseline = true, Description = "MemoryPack")]
    public void WritePlainHeroExp() => Write(plainHeroExp);

    [BenchmarkCategory("Small answer, write"), Benchmark(Description = "Halvex")]
    public void WriteHeroExp() => Write(heroExp, buffer);

    [BenchmarkCategory("Small answer, read"), Benchmark(Baseline = true, Description = "MemoryPack")]
    public object? ReadPlainHeroExp() => MemoryPackSerializer.Deserialize<PlainHeroExp>(plainHeroExpBytes);

    [BenchmarkCategory("Small answer, read"), Benchmark(Description = "Halvex")]
    public object ReadHeroExp() => Read(new HeroExpResp(), heroExpBytes, heroExpReader);

    void Write<T>(T message)
    {
        // Sets the count back but keeps the memory; without it each call would append to the
        // message before.
        plainBuffer.ResetWrittenCount();
        MemoryPackSerializer.Serialize(plainBuffer, message);
    }

    static void Write(Event message, Buffer buffer)
    {
        // The same buffer serves every call, so it is reset before a new message goes in.
        buffer.Reset();
        var serializer = new Serializer(buffer);
        // The type id comes first, and Read relies on that.
        serializer.Write(message.GetTypeId());
        message.Serialize(serializer);
    }

    static Event Read(Event message, Buffer buffer, Deserializer deserializer)
    {
        // The last read left the buffer at its end, so it goes back to the start first.
        buffer.Rewind();
        // The id is read only to get past it, since the caller has already made a message of the
        // right type.
        deserializer.Read(out int _);
        message.Deserialize(deserializer);
        return message;
    }
}
