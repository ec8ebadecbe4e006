/*
 * Lets lists, records, events and plain objects be fields of a cell. A form that travels puts a
 * count or length in front, then hands the contents to the form of the items or to the writer or
 * reader, which walks the inner cell and may come back here for deeper ones. GetLength has to
 * agree with the bytes that Write produces, since the sizes of outer values build on it.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Halvex;

/// <summary>
/// A count, then the items with nothing between them. Null is written like an empty list, as a
/// zero, and so comes back as an empty list.
/// </summary>
public readonly struct ListForm<T, TForm> : IForm<List<T>?> where TForm : struct, IForm<T>
{
    // Inside a walk the class of the items is known; on their own these two would have to look it up.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static int Write(ref FieldWriter writer, int at, List<T>? value)
    {
        var items = CollectionsMarshal.AsSpan(value);
        at = writer.Variable(at, (uint)items.Length);
        foreach (var item in items)
            at = TForm.Write(ref writer, at, item);
        return at;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static int Read(ref FieldReader reader, int at, out List<T>? value)
    {
        at = reader.Count(at, out int count);
        reader.CountObject();
        // Count has held the number against the bytes that are left, so the list can't be made
        // larger than that.
        var items = new List<T>(count);
        value = items;
        // The full size comes first, so that items are read straight into the list's storage;
        // nothing may resize it during the loop.
        CollectionsMarshal.SetCount(items, count);
        foreach (ref var item in CollectionsMarshal.AsSpan(items))
            at = TForm.Read(ref reader, at, out item);
        return at;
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
    public static int Write(ref FieldWriter writer, int at, T? value) => writer.Nested(at, value);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static int Read(ref FieldReader reader, int at, out T? value)
    {
        at = reader.Count(at, out int length);
        // A present record has at least the byte for its number of bits, so zero can only mean
        // null.
        if (length == 0)
        {
            value = null;
            return at;
        }
        var record = T.Create();
        value = record;
        return reader.Nested(at, at + length, record);
    }

    public static int GetLength(T? value)
    {
        int length = value?.GetLength(T.End) ?? 0;
        // A body of 127 bytes makes 128 in all, one of 128 makes 130.
        return length + Varint.GetLength((uint)length);
    }
}

/// <summary>A whole event inside another one. It keeps its class.</summary>
public readonly struct EventForm<T> : IForm<T?> where T : Event
{
    public static int Write(ref FieldWriter writer, int at, T? value) => writer.NestedEvent(at, value);
    public static int Read(ref FieldReader reader, int at, out T? value) => reader.NestedEvent(at, out value);

    public static int GetLength(T? value)
    {
        // The type id counts as part of the length, so a reader that doesn't know the id can still
        // skip the whole event.
        int length = value is null ? 0 : Int32Form.GetLength(value.GetTypeId()) + value.GetLength();
        return length + Varint.GetLength((uint)length);
    }
}

/// <summary>Any object, for events that stay in the process. Only the same object is equal.</summary>
public readonly struct ObjectForm : IForm<object?>
{
    public static int Write(ref FieldWriter writer, int at, object? value) => throw Stays();
    public static int Read(ref FieldReader reader, int at, out object? value) => throw Stays();
    public static int GetLength(object? value) => throw Stays();
    public static bool Same(object? a, object? b) => ReferenceEquals(a, b);

    static NotSupportedException Stays() => new("The event is not meant to travel.");
}
