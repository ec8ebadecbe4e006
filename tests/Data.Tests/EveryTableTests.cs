/*
 * Takes each table through a round trip with made-up rows. The columns and their types are read by
 * reflection, Sample makes the values and Quoted writes them as the table itself is expected to.
 * The text must come back unchanged from LoadData and WriteData, and a row read from binary must
 * equal the first row read from text.
 */
using System.Globalization;
using System.Text;

namespace Data.Tests;

public class EveryTableTests
{
    [Fact]
    public void Every_table_writes_the_file_that_it_read_and_reads_the_binary_form_alike()
    {
        foreach (var table in TableList.Registered.Concat(TableList.Others))
        {
            var rowType = typeof(UnitTable).Assembly.GetType(table.GetTableName())!;
            var columns = (IReadOnlyList<string>)rowType.GetProperty(nameof(UnitTable.ColumnNames))!.GetValue(null)!;
            var types = columns.Select(name => rowType.GetProperty(name)!.PropertyType).ToArray();
            var text = new StringBuilder(string.Join(',', columns) + "\n");
            // Rows are made in falling order, 3 to 1, so the comparison also shows that a table
            // keeps the order of its file.
            for (int row = 3; row > 0; row--)
                text.AppendJoin(',', types.Select((type, column) => Quoted(Sample(type, row, column)))).Append('\n');

            table.LoadData(new MemoryStream(Encoding.UTF8.GetBytes(text.ToString())));
            var written = new StringWriter();
            table.WriteData(written);
            Assert.Equal(text.ToString(), written.ToString());

            var bytes = new MemoryStream();
            var writer = new BinaryWriter(bytes);
            // The cast to dynamic picks the overload of Write by the value's actual type; as a
            // plain object it wouldn't compile. Row 3 is used because it is the first one in the
            // text.
            for (int column = 0; column < types.Length; column++) writer.Write((dynamic)Sample(types[column], 3, column));
            bytes.Position = 0;
            var fromBinary = (IDesignTable)Activator.CreateInstance(rowType)!;
            fromBinary.SetData(new BinaryReader(bytes));
            object fromText = ((IEnumerable<object>)((dynamic)table).Values).First();
            Assert.Equal(fromText.ToString(), fromBinary.ToString());
            table.UnLoad();
        }
    }

    /// <summary>
    /// Values depend on row and column, so swapped columns are noticed. Thirds have no exact form
    /// and test the precision of the text, and strings hold commas, quotes and line breaks, with
    /// each third column empty.
    /// </summary>
    static object Sample(Type type, int row, int column) => Type.GetTypeCode(type) switch
    {
        TypeCode.SByte => (sbyte)(row - 2 * column),
        TypeCode.Int16 => (short)(row * 1000 - column),
        TypeCode.Int32 => row * 100_000_000 - column,
        TypeCode.Single => row / 3f - column,
        TypeCode.Double => row / 3d - column,
        TypeCode.Boolean => (row + column) % 2 == 0,
        _ => column % 3 == 0 ? "" : $"글 {row}, \"{column}\"\r\nend"
    };

    /// <summary>
    /// Empty strings stay without quotes, and quotes inside a text are doubled. The invariant
    /// culture keeps a decimal comma from splitting a field.
    /// </summary>
    static string Quoted(object value) => value switch
    {
        string { Length: > 0 } text => $"\"{text.Replace("\"", "\"\"")}\"",
        bool flag => flag ? "true" : "false",
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!
    };
}
