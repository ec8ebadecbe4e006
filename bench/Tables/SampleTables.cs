/*
 * Fills the registered tables through reflection and lets each write itself to a CSV file. Write
 * walks the list once: Fill loads a share of the rows, WriteData saves them, and the file lengths
 * add up to the result. RowOf and ColumnsOf link a table to its row type and properties, for Fill
 * here and, through TypesOf, for benchmarks that parse the cells themselves.
 */
using System.Globalization;
using System.Reflection;
using Qel.Tables;

namespace Qel.Bench.Tables;

/// <summary>Fills all tables as designers do: half of the cells hold the default, the others small or large numbers, names and flags.</summary>
static class SampleTables
{
    /// <summary>Writes the files, spreads the rows evenly over them, and returns their size.</summary>
    public static long Write(string folder, int rows)
    {
        // One generator with a fixed seed serves all tables, so runs can be compared; a table
        // added in the middle changes the cells of those after it.
        var random = new Random(1);
        long size = 0;
        int tables = TableList.Registered.Count;
        foreach (var (position, table) in TableList.Registered.Index())
        {
            // Differences of rounded-down bounds lose no row: 10 rows over 3 tables give 3, 3 and
            // 4.
            Fill(table, rows * (position + 1) / tables - rows * position / tables, random);
            string file = folder + table.GetTableName() + ".csv";
            // The writer is disposed before the length is read, so that buffered text is counted.
            using (var writer = new StreamWriter(file)) table.WriteData(writer);
            size += new FileInfo(file).Length;
        }
        return size;
    }

    public static TypeCode[] TypesOf(ITableData table) => [.. ColumnsOf(RowOf(table)).Select(column => Type.GetTypeCode(column.PropertyType))];

    /// <summary>
    /// The table name must be the full name of a type in the assembly of UnitTable, or GetType
    /// finds nothing.
    /// </summary>
    public static Type RowOf(ITableData table) => typeof(UnitTable).Assembly.GetType(table.GetTableName())!;

    static PropertyInfo[] ColumnsOf(Type row) =>
        [.. ((IReadOnlyList<string>)row.GetProperty(nameof(UnitTable.ColumnNames))!.GetValue(null)!).Select(name => row.GetProperty(name)!)];

    static void Fill(ITableData table, int rows, Random random)
    {
        var type = RowOf(table);
        object defaults = type.GetField(nameof(UnitTable.defaultValue_))!.GetValue(null)!;
        var columns = ColumnsOf(type);
        var add = table.GetType().GetMethod("AddData")!;
        table.UnLoad();
        for (int row = 0; row < rows; row++)
        {
            object data = Activator.CreateInstance(type)!;
            foreach (var column in columns) column.SetValue(data, random.Next(2) == 0 ? column.GetValue(defaults) : Sample(column, random));
            // Keys count up from 10,000 and replace the value drawn for the first column, so no
            // two rows of a table share one.
            object key = Convert.ChangeType(10_000 + row, columns[0].PropertyType, CultureInfo.InvariantCulture);
            columns[0].SetValue(data, key);
            add.Invoke(table, [key, data]);
        }
    }

    static object Sample(PropertyInfo column, Random random) => Type.GetTypeCode(column.PropertyType) switch
    {
        TypeCode.SByte => (sbyte)random.Next(10),
        TypeCode.Int16 => (short)random.Next(100),
        TypeCode.Int32 => random.Next(3) switch { 0 => random.Next(10), 1 => random.Next(10_000), _ => random.Next(10_000_000) },
        TypeCode.Single => random.Next(1000) / 100f,
        TypeCode.Double => random.Next(1000) / 100d,
        TypeCode.Boolean => random.Next(2) == 0,
        _ => "effect_" + random.Next(1000)
    };
}
