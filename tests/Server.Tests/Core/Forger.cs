using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using Halvex;

namespace Server.Tests.Core;

/// <summary>Fills the fields of requests with what a cheat would try, and with enough that is right to get past the first checks.</summary>
internal sealed partial class Forger(int seed, Func<long[]> ownIds, Func<long[]> foreignIds)
{
    private static readonly long[] extremes = [-1, -2, -1000, int.MinValue, int.MaxValue, 1 << 30, (1L << 32) + 1, long.MinValue, long.MaxValue];
    private static readonly string[] texts = ["", "Juniper", "' OR 1=1 --", "../..", "<b>{0}", new('x', 5000)];

    private static readonly Dictionary<string, long[]> keys = Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "World"), "*.csv").Order().ToDictionary(
        static file => Path.GetFileNameWithoutExtension(file),
        static file => File.ReadLines(file).Select(static line => long.TryParse(line.Split(',')[0], out long key) ? key : -1).Where(static key => key >= 0).ToArray());

    private readonly Random chance = new(seed);

    public T Any<T>(IReadOnlyList<T> choices) => choices[chance.Next(choices.Count)];

    public Event New(Type request) => (Event)Record(request, request.Name, depth: 0);

    /// <summary>The same request with one field made up anew.</summary>
    public Event Vary(Event request)
    {
        var (copy, fields) = ((Event)Activator.CreateInstance(request.GetType())!, FieldsOf(request.GetType()));
        foreach (var field in fields) field.SetValue(copy, field.GetValue(request));
        if (fields.Length > 0 && Any(fields) is { } changed) changed.SetValue(copy, Value(changed.PropertyType, changed.Name, request.GetType().Name, depth: 1));
        return copy;
    }

    private static PropertyInfo[] FieldsOf(Type type) => [.. type.GetProperties().Where(static field => field.CanWrite && field.DeclaringType!.Assembly == typeof(Request).Assembly)];

    private object Record(Type type, string request, int depth)
    {
        object record = Activator.CreateInstance(type)!;
        foreach (var field in FieldsOf(type)) field.SetValue(record, Value(field.PropertyType, field.Name, request, depth + 1));
        return record;
    }

    private object? Value(Type type, string field, string request, int depth)
    {
        if (type == typeof(bool)) return chance.Next(2) == 0;
        if (type == typeof(string)) return Any(texts);
        if (type == typeof(DateTime)) return Any([DateTime.MinValue, DateTime.MaxValue, new DateTime(2027, 1, 6)]);
        if (type == typeof(float)) return Any([0, 1, -1, 1e30f, float.NaN, float.PositiveInfinity]);
        if (type == typeof(double)) return Any([0, 1, -1, 1e300, double.NaN]);
        if (type.IsEnum) return Enum.ToObject(type, chance.Next(-1, 12));
        if (type.IsPrimitive) return Narrow(Number(field, request, type == typeof(long)), type);
        if (depth > 3 || chance.Next(8) == 0 || type.IsAbstract || type.GetConstructor([]) is null) return null;
        if (Activator.CreateInstance(type) is not IList list) return Record(type, request, depth);
        for (int count = Any([0, 1, 1, 1, 2, 3, 5, 9]); count > 0; count--)
            list.Add(list.Count > 0 && chance.Next(3) == 0 ? list[0] : Value(type.GetGenericArguments()[0], field, request, depth));
        return list;
    }

    private long Number(string field, string request, bool mayBeId) => chance.Next(10) switch
    {
        0 or 1 => Any(extremes),
        2 when mayBeId => Any(foreignIds()),
        < 8 when mayBeId => Any(ownIds()),
        < 6 => chance.Next(chance.Next(2) == 0 ? 3 : 30),
        _ => Key(field + (chance.Next(2) == 0 ? request : "")),
    };

    // Of a table that has a word in common with the name.
    private long Key(string name)
    {
        string[] words = [.. Words().Matches(name).Select(static word => word.Value)];
        var near = keys.Where(table => table.Value.Length > 0 && words.Any(word => table.Key.Contains(word, StringComparison.OrdinalIgnoreCase))).ToList();
        return Any(near.Count > 0 ? Any(near).Value : keys[nameof(ItemTable)]);
    }

    private static object Narrow(long number, Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.Byte => (byte)number,
        TypeCode.SByte => (sbyte)number,
        TypeCode.Int16 => (short)Math.Clamp(number, short.MinValue, short.MaxValue),
        TypeCode.Int32 => (int)Math.Clamp(number, int.MinValue, int.MaxValue),
        _ => (object)number,
    };

    [GeneratedRegex("[A-Za-z][a-z]{3,}")]
    private static partial Regex Words();
}
