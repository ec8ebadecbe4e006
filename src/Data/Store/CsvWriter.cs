using System.Globalization;

namespace Qel.Tables;

/// <summary>Takes the columns of a row one after the other.</summary>
public interface ICellWriter
{
    void Write(int value);
    void Write(float value);
    void Write(double value);
    void Write(bool value);
    void Write(string value);
}

/// <summary>Writes records as comma-separated text, with quotes where a cell needs them.</summary>
public sealed class CsvWriter(TextWriter writer) : ICellWriter
{
    static readonly System.Buffers.SearchValues<char> special = System.Buffers.SearchValues.Create(",\"\r\n");
    bool inRecord;

    public void Write(int value) => Plain(value);
    public void Write(float value) => Plain(value);
    public void Write(double value) => Plain(value);
    public void Write(bool value) => Plain(value ? "true" : "false");

    public void Write(string value) =>
        Plain(value.AsSpan().ContainsAny(special) ? $"\"{value.Replace("\"", "\"\"")}\"" : value);

    public void EndRecord()
    {
        writer.Write('\n');
        inRecord = false;
    }

    void Plain<T>(T value)
    {
        if (inRecord) writer.Write(',');
        inRecord = true;
        writer.Write(string.Create(CultureInfo.InvariantCulture, $"{value}"));
    }
}
