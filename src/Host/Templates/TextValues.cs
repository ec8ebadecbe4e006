using System.Globalization;
using System.Numerics;

namespace Host;

/// <summary>Values as they stand in texts: numbers with a point, vectors as "1,2,3", colours as "#RRGGBB", lists with | between.
/// Any other class reads itself with a static Parse.</summary>
internal static class TextValues
{
    public static object? Read(string text, Type kind)
    {
        if (Nullable.GetUnderlyingType(kind) is { } inner) return text.Length == 0 ? null : Read(text, inner);
        if (kind == typeof(string) || kind == typeof(object)) return text;
        if (kind.IsEnum) return Enum.Parse(kind, text, ignoreCase: true);
        if (kind == typeof(Vector2)) return Numbers(text, 2) is var v ? new Vector2(v[0], v[1]) : default;
        if (kind == typeof(Vector3)) return Numbers(text, 3) is var w ? new Vector3(w[0], w[1], w[2]) : default;
        if (kind == typeof(Vector4)) return Numbers(text, 4) is var u ? new Vector4(u[0], u[1], u[2], u[3]) : default;
        if (kind == typeof(Quaternion)) return Angles.ToRotation((Vector3)Read(text, typeof(Vector3))!);
        if (kind == typeof(Color)) return Color.Hex(text.TrimStart('#'));
        if (kind == typeof(Sprite)) return (Sprite?)text;
        if (kind == typeof(Texture)) return new Texture(text);
        if (kind.IsArray) return Many(text, kind.GetElementType()!);
        if (kind.IsGenericType && kind.GetGenericTypeDefinition() == typeof(List<>))
            return Activator.CreateInstance(kind, Many(text, kind.GetGenericArguments()[0]));
        if (kind.IsClass && kind.GetMethod("Parse", [typeof(string)]) is { IsStatic: true } parse)
            return parse.Invoke(null, System.Reflection.BindingFlags.DoNotWrapExceptions, null, [text], null);
        return Convert.ChangeType(text, kind, CultureInfo.InvariantCulture);
    }

    private static Array Many(string text, Type kind)
    {
        string[] parts = text.Length == 0 ? [] : text.Split('|');
        var values = Array.CreateInstance(kind, parts.Length);
        for (int i = 0; i < parts.Length; i++) values.SetValue(Read(parts[i], kind), i);
        return values;
    }

    // One number stands for all.
    private static float[] Numbers(string text, int count)
    {
        float[] numbers = [.. text.Split(',').Select(static n => float.Parse(n, CultureInfo.InvariantCulture))];
        return numbers.Length == count ? numbers : numbers.Length == 1 ? [.. Enumerable.Repeat(numbers[0], count)] : throw new FormatException($"'{text}' needs {count} numbers.");
    }
}
