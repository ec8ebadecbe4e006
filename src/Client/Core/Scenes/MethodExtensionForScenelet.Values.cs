using System.Globalization;
using System.Runtime.CompilerServices;
using Host;

public static partial class MethodExtensionForScenelet
{
    public static string SafeGet(this List<string>? list, int i, string defaultValue) =>
        list is null || i >= list.Count ? defaultValue : list[i];

    /// <summary>The number that a text holds, or 0.</summary>
    public static int Atoi(this string? text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.CurrentCulture, out int v) ? v : 0;
    public static long Atol(this string? text) => long.TryParse(text, NumberStyles.Integer, CultureInfo.CurrentCulture, out long v) ? v : 0;
    public static float Atof(this string? text) =>
        float.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.CurrentCulture, out float v) && float.IsFinite(v)
            ? v
            : 0;

    public static int btoi(this bool value) => value ? 1 : 0;
    public static bool itob(this int value) => value != 0;

    /// <summary>The member of that name or number; 0 with a warning when there is none.</summary>
    public static T GetEnumParse<T>(this string? typeName) where T : struct, Enum
    {
        try
        {
            var value = Enum.Parse<T>(typeName!, ignoreCase: true);
            if (Enum.IsDefined(value)) return value;
            QelDebug.LogWarning(typeName + " is not an underlying value of the enumeration.");
        }
        catch (ArgumentException)
        {
            QelDebug.LogWarning(typeName + " is not a member of the enumeration.");
        }
        return default;
    }

    public static bool IsFlag<T>(this T source, T dest) where T : struct, Enum => (Bits(source) & Bits(dest)) != 0;

    public static void AddFlag<T>(this T mask, ref T source) where T : struct, Enum =>
        source = (T)Enum.ToObject(typeof(T), Bits(source) | Bits(mask));

    public static string zorString(this int index, eZorStringType type) => StringTable.GetData(type, index);
    public static string zorLevelString(this int index) => index.zorString(eZorStringType.Level);
    public static string zorMissionString(this int index) => index.zorString(eZorStringType.Mission);
    public static string zorSystemString(this int index) => index.zorString(eZorStringType.System);
    public static string zorLoginString(this int index) => index.zorString(eZorStringType.Login);

    /// <summary>Writes a text of the game into a label.</summary>
    public static string zorString(this QelText uiText, eZorStringType type, int index, string postfix = "")
    {
        uiText.Content = index.zorString(type) + postfix;
        return uiText.Content;
    }

    /// <summary>The tag that begins text in that colour.</summary>
    public static string ToHtmlString(this Color color) => string.Format(Utill.StartFormat, Hex(color));

    /// <summary>Text in that colour, with {0} where the text goes.</summary>
    public static string ToHtmlStringFormat(this Color color) => color.ToHtmlString() + Utill.EndFormat;

    private static string Hex(Color c)
    {
        return $"{Part(c.R):X2}{Part(c.G):X2}{Part(c.B):X2}{Part(c.A):X2}";
        static int Part(float value) => (int)Math.Clamp(MathF.Round(value * 255), 0, 255);
    }

    private static ulong Bits<T>(T value) where T : struct, Enum => Unsafe.SizeOf<T>() switch
    {
        1 => Unsafe.BitCast<T, byte>(value),
        2 => Unsafe.BitCast<T, ushort>(value),
        4 => Unsafe.BitCast<T, uint>(value),
        _ => Unsafe.BitCast<T, ulong>(value),
    };
}
