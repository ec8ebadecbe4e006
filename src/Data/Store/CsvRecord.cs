using System.Globalization;
using System.Runtime.CompilerServices;
using nietras.SeparatedValues;

namespace Qel.Tables;

/// <summary>The cells of a record by their position, each as the type of its column.</summary>
public readonly ref struct CsvRecord(CsvReader reader, SepReader.Row row)
{
    readonly SepReader.Row row = row;
    readonly ReadOnlySpan<char> line = row.Span;

    public int Int32(int column) => Whole(column, int.MinValue, int.MaxValue);
    public short Int16(int column) => (short)Whole(column, short.MinValue, short.MaxValue);
    public sbyte SByte(int column) => (sbyte)Whole(column, sbyte.MinValue, sbyte.MaxValue);
    public float Single(int column) => row[column].TryParse(out float value) && float.IsFinite(value) ? value : throw NotA("number", column);
    public double Double(int column) => row[column].TryParse(out double value) && double.IsFinite(value) ? value : throw NotA("number", column);
    public string String(int column) => reader.Texts.Get(row[column].Span);

    public bool Boolean(int column) => row[column].Span switch
    {
        "1" => true,
        "0" => false,
        var cell => bool.TryParse(cell, out bool value) ? value : throw NotA("true, false, 1 or 0", column)
    };

    [MethodImpl(MethodImplOptions.NoInlining)]
    int Whole(int column, int least, int greatest) =>
        ShortNumber.TryRead(line, row[column].Span, out int value) && value >= least && value <= greatest ? value : AnyWhole(column, least, greatest);

    [MethodImpl(MethodImplOptions.NoInlining)]
    int AnyWhole(int column, int least, int greatest) =>
        int.TryParse(row[column].Span, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) && value >= least && value <= greatest
            ? value
            : throw NotA($"whole number from {least} to {greatest}", column);

    TableException NotA(string kind, int column) => reader.Error(column, $"\"{row[column].Span}\" is no {kind}");
}
