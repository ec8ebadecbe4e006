/*
 * Builds filled message objects for tests that need one of every registered class. All creates
 * them by type id, and Fill and Value call each other to descend into nested cells and lists until
 * the depth runs out. The same seed gives the same values, so a failure can be repeated.
 */
using System.Collections;
using System.Reflection;
using Qel.Shared;

namespace Halvex.Tests;

/// <summary>One object of every message class with all its properties set, records and lists included.</summary>
static class Samples
{
    const int Depth = 3;

    public static List<Event> All(int seed = 1)
    {
        var factory = new EventFactory();
        ProtocolRegistry.RegisterAll(factory);
        var random = new Random(seed);
        // The ids are sorted because the random numbers are used up in this order; another order
        // would give other values for the same seed.
        return [.. factory.TypeIds.Order().Select(id => (Event)Fill(factory.Create(id)!, random, Depth))];
    }

    public static byte[] ToBody(Event e)
    {
        using var buffer = new Buffer();
        var serializer = new Serializer(buffer);
        // The type id goes before the body, since Serialize doesn't write it.
        serializer.Write(e.GetTypeId());
        e.Serialize(serializer);
        return buffer.ToArray();
    }

    static object Fill(Cell cell, Random random, int depth)
    {
        // Properties that are read-only or start with '_' are left out, and so are those for which
        // Value has nothing to offer; they keep their defaults.
        foreach (var property in cell.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance))
            if (property.CanWrite && !property.Name.StartsWith('_') && Value(property.PropertyType, random, depth) is { } value)
                property.SetValue(cell, value);
        return cell;
    }

    static object? Value(Type type, Random random, int depth)
    {
        // The text has nine UTF-16 units, as its last character takes two. A pick can therefore be
        // half a pair, and the length runs from 0 to 8.
        if (type == typeof(string)) return new string([.. Enumerable.Range(0, random.Next(9)).Select(_ => "aZ0 éЖ한𝄞"[random.Next(9)])]);
        if (type == typeof(bool)) return random.Next(2) == 1;
        if (type == typeof(byte)) return (byte)random.Next(256);
        if (type == typeof(sbyte)) return (sbyte)random.Next(-128, 128);
        if (type == typeof(short)) return (short)random.Next(-32768, 32768);
        // The random shift spreads the values over all magnitudes, so small numbers occur as well
        // as huge ones. Negative numbers stay negative.
        if (type == typeof(int)) return random.Next(int.MinValue, int.MaxValue) >> random.Next(32);
        if (type == typeof(long)) return random.NextInt64(long.MinValue, long.MaxValue) >> random.Next(64);
        if (type == typeof(float)) return random.NextSingle();
        if (type == typeof(double)) return random.NextDouble();
        if (type == typeof(DateTime)) return new DateTime(2020, 1, 1).AddMilliseconds(random.Next());
        if (type == typeof(byte[])) return Enumerable.Range(0, random.Next(20)).Select(i => (byte)i).ToArray();
        // A generic type has to be a list with one type argument. At depth 1 the elements get
        // depth 0, so a list of cells then holds nulls.
        if (type.IsGenericType && depth > 0)
        {
            var list = (IList)Activator.CreateInstance(type)!;
            for (int i = random.Next(4); i > 0; i--) list.Add(Value(type.GenericTypeArguments[0], random, depth - 1));
            return list;
        }
        return type.IsAssignableTo(typeof(Cell)) && depth > 0 ? Fill((Cell)Activator.CreateInstance(type)!, random, depth - 1) : null;
    }
}
