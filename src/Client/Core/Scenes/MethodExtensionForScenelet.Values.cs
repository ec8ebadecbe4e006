using System.Globalization;
using Host;

public static partial class MethodExtensionForScenelet
{
    /// <summary>The number that a text holds, or 0.</summary>
    public static int Atoi(this string? text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.CurrentCulture, out int v) ? v : 0;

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
}
