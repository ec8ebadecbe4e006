using System.ComponentModel;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Qel.Shared;

/// <summary>
/// Reads comma-separated lines into records by the names in the first line. One reader serves one type of record.
/// The design tables have their own, faster way.
/// </summary>
public sealed partial class QelCSVReader : IDisposable
{
    TextReader? reader;
    Dictionary<string, int> headers;
    List<PropertyInfo>? properties;
    string? line = "";

    public QelCSVReader(TextReader reader)
    {
        this.reader = reader;
        headers = ParseHeader(reader.ReadLine() ?? throw new InvalidDataException("The text has no header line."));
    }

    public bool Read()
    {
        line = reader?.ReadLine();
        return line != null;
    }

    /// <summary>
    /// A record of the current line. Properties are filled in their order up to the first one without a column;
    /// enumerations are passed over.
    /// </summary>
    public T GetRecord<T>() where T : new()
    {
        properties ??= typeof(T).GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Where(property => !property.PropertyType.IsEnum).ToList();
        object record = new T();
        var fields = SplitCsvLine(line ?? "");
        foreach (var property in properties)
        {
            if (!headers.TryGetValue(property.Name, out int column))
                break;
            property.SetValue(record, property.PropertyType == typeof(string)
                ? fields[column]
                : TypeDescriptor.GetConverter(property.PropertyType).ConvertFromInvariantString(fields[column]));
        }
        return (T)record;
    }

    /// <summary>The fields without their outer quotes; doubled quotes inside stay doubled.</summary>
    public static List<string> SplitCsvLine(string line) =>
        Field.Matches(line).Select(match => match.Groups["text"].Value).ToList();

    public static Dictionary<string, int> ParseHeader(string line)
    {
        var columns = new Dictionary<string, int>();
        foreach (var (index, name) in SplitCsvLine(line).Index())
            columns[name.Trim()] = index;
        return columns;
    }

    public void Dispose()
    {
        headers = [];
        properties = null;
        reader = null;
        line = "";
    }

    // Nothing before a comma, a quoted text, or anything up to the next comma.
    [GeneratedRegex("""((?<text>)(?=[,\r\n])|"(?<text>([^"]|"")+)"|(?<text>[^,\r\n]+)),?""", RegexOptions.ExplicitCapture)]
    private static partial Regex Field { get; }
}
