using System.Text;

namespace Halvex;

public readonly struct ListForm<T, TForm> : IForm<List<T>?> where TForm : struct, IForm<T>
{
    public static void Write(Serializer serializer, List<T>? value)
    {
        serializer.WriteNonnegative(value?.Count ?? 0);
        if (value != null)
            foreach (var item in value)
                TForm.Write(serializer, item);
    }

    public static List<T>? Read(Deserializer deserializer)
    {
        int count = deserializer.ReadCount();
        var list = new List<T>(count);
        while (count-- > 0)
            list.Add(TForm.Read(deserializer));
        return list;
    }

    public static int GetLength(List<T>? value)
    {
        int length = Serializer.GetLengthNonnegative(value?.Count ?? 0);
        if (value != null)
            foreach (var item in value)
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
    public static void Write(Serializer serializer, T? value) => serializer.Write(value);
    public static T? Read(Deserializer deserializer) { deserializer.Read(out T? value); return value; }
    public static int GetLength(T? value) => Serializer.GetLength(value);
}

/// <summary>A whole event inside another one. It keeps its class.</summary>
public readonly struct EventForm<T> : IForm<T?> where T : Event
{
    public static void Write(Serializer serializer, T? value) => serializer.WriteEvent(value);
    public static T? Read(Deserializer deserializer) { deserializer.ReadEvent(out T? value); return value; }
    public static int GetLength(T? value) => Serializer.GetLengthEvent(value);
}

/// <summary>Any object, for events that stay in the process. Only the same object is equal.</summary>
public readonly struct ObjectForm : IForm<object?>
{
    public static void Write(Serializer serializer, object? value) => throw new NotSupportedException("The event is not meant to travel.");
    public static object? Read(Deserializer deserializer) => throw new NotSupportedException("The event is not meant to travel.");
    public static int GetLength(object? value) => throw new NotSupportedException("The event is not meant to travel.");
    public static bool Same(object? a, object? b) => ReferenceEquals(a, b);
}
