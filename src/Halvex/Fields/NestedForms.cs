using System.Runtime.InteropServices;
using System.Text;

namespace Halvex;

public readonly struct ListForm<T, TForm> : IForm<List<T>?> where TForm : struct, IForm<T>
{
    public static void Write(ref FieldWriter writer, List<T>? value)
    {
        var items = CollectionsMarshal.AsSpan(value);
        writer.Nonnegative(items.Length);
        foreach (ref readonly var item in items)
            TForm.Write(ref writer, item);
    }

    public static List<T>? Read(ref FieldReader reader)
    {
        int count = reader.Count();
        var list = new List<T>(count);
        CollectionsMarshal.SetCount(list, count);
        foreach (ref var item in CollectionsMarshal.AsSpan(list))
            item = TForm.Read(ref reader);
        return list;
    }

    public static int GetLength(List<T>? value)
    {
        int length = Varint.GetLength((uint)(value?.Count ?? 0));
        foreach (var item in CollectionsMarshal.AsSpan(value))
            length += TForm.GetLength(item);
        return length;
    }

    public static bool Same(List<T>? a, List<T>? b) => a.EqualsEx(b);

    public static int Mix(int hash, List<T>? value) => Hash.Update(hash, value);

    public static void Describe(StringBuilder text, List<T>? value) => text.Append(value.ToStringEx());
}

/// <summary>A record, written as far as its declared class goes, and read as that class.</summary>
public readonly struct RecordForm<T> : IForm<T?> where T : Cell, IRecord<T>
{
    public static void Write(ref FieldWriter writer, T? value) => writer.Nested(value, TargetOf(value));
    public static T? Read(ref FieldReader reader) => reader.Nested<T>();

    public static int GetLength(T? value)
    {
        int length = value?.GetLength(TargetOf(value)) ?? 0;
        return length + Varint.GetLength((uint)length);
    }

    static Cell.Tag? TargetOf(T? value) => value is null || value.GetType() == typeof(T) ? null : T.Tag;
}

/// <summary>A whole event inside another one. It keeps its class.</summary>
public readonly struct EventForm<T> : IForm<T?> where T : Event
{
    public static void Write(ref FieldWriter writer, T? value) => writer.Nested(value);
    public static T? Read(ref FieldReader reader) => reader.NestedEvent<T>();

    public static int GetLength(T? value)
    {
        int length = value is null ? 0 : Int32Form.GetLength(value.GetTypeId()) + value.GetLength();
        return length + Varint.GetLength((uint)length);
    }
}

/// <summary>Any object, for events that stay in the process. Only the same object is equal.</summary>
public readonly struct ObjectForm : IForm<object?>
{
    public static void Write(ref FieldWriter writer, object? value) => throw Stays();
    public static object? Read(ref FieldReader reader) => throw Stays();
    public static int GetLength(object? value) => throw Stays();
    public static bool Same(object? a, object? b) => ReferenceEquals(a, b);

    static NotSupportedException Stays() => new("The event is not meant to travel.");
}
