/// <summary>Lets a text choose a word by a number: "{0} {0:star|stars}" says "1 star" and "2 stars".</summary>
public sealed class CountedWords : IFormatProvider, ICustomFormatter
{
    private static readonly CountedWords provider = new();

    public static string Fill(string text, params object[] values) => string.Format(provider, text, values);

    object? IFormatProvider.GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    string ICustomFormatter.Format(string? format, object? arg, IFormatProvider? formatProvider) =>
        format?.Split('|') is [var one, var many] ? $"{arg}" == "1" ? one : many
        : arg is IFormattable number ? number.ToString(format, null)
        : $"{arg}";
}
