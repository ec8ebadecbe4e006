/*
 * Writes generated tables to a temporary folder and compares three ways to read them: Sep alone,
 * the table manager on one thread, and its workers. Memory is measured first, on a single load,
 * and then the three take turns for several rounds, of which the best time counts. Each timing
 * starts with the tables unloaded, and the folder is deleted even after a failure.
 */
using System.Diagnostics;
using System.Globalization;
using System.Reflection;
using nietras.SeparatedValues;
using Qel.Tables;

/// <summary>A full-size set of design tables, loaded by the table manager and, for comparison, only split into rows by Sep.</summary>
static class TableSuite
{
    const int Rows = 200_000, Rounds = 15;

    public static void Run()
    {
        // The slash is needed because file names are simply appended to the folder.
        string folder = Directory.CreateTempSubdirectory("tables").FullName + "/";
        try
        {
            long size = WriteTables(folder);
            DataHost.DocumentsFolder = () => folder;
            Console.WriteLine($"{TableList.Registered.Count} tables, {Rows:N0} rows, {size / 1e6:N1} MB");

            TableManager.UnloadAll();
            // Both readings force a full collection, so the difference is what the loaded tables
            // keep and not the garbage of loading.
            long before = GC.GetTotalMemory(forceFullCollection: true);
            OneThread(folder);
            long memory = GC.GetTotalMemory(forceFullCollection: true) - before;

            // Starts at the largest value so that the first round always replaces it. The minimum
            // is kept because disturbances only make a round slower.
            double sep = double.MaxValue, one = sep, workers = sep;
            for (int round = 0; round < Rounds; round++)
            {
                sep = Math.Min(sep, Measure(() => SepAlone(folder)));
                one = Math.Min(one, Measure(() => OneThread(folder)));
                workers = Math.Min(workers, Measure(Workers));
            }
            Console.WriteLine($"Sep alone        {sep,6:N1} ms");
            Console.WriteLine($"one thread       {one,6:N1} ms, {one / sep:N2} x Sep (goal: 2)");
            Console.WriteLine($"{DataHost.WorkerThreads()} worker threads {workers,6:N1} ms, {workers / sep:N2} x Sep (goal: 1)");
            Console.WriteLine($"memory           {memory / 1e6,6:N1} MB, {(double)memory / size:N2} x the files (goal: 2)");
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    static double Measure(Action action)
    {
        TableManager.UnloadAll();
        // Collects the last run's leavings before the clock starts, so that they are not charged
        // to this one.
        GC.Collect();
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static void SepAlone(string folder)
    {
        foreach (var table in TableList.Registered)
        {
            using var reader = Sep.New(',').Reader(o => o with { Unescape = true }).FromFile(folder + table.GetTableName() + ".csv");
            // Walks the rows without reading a cell, which makes it the base that the ratios refer
            // to.
            foreach (var _ in reader) { }
        }
    }

    static void OneThread(string folder)
    {
        foreach (var table in TableList.Registered)
        {
            string file = table.GetTableName() + ".csv";
            TableManager.LoadTable(file, File.OpenRead(folder + file));
        }
    }

    static void Workers()
    {
        // Loading advances only as the enumerator is moved, so this drives it to the end and
        // yields the processor between steps.
        for (var task = TableManager.CoLoadTables(); task.MoveNext();) Thread.Sleep(0);
    }

    /// <summary>Fills the tables as designers do: half of the cells hold the default, the others small or large numbers, names and flags.</summary>
    static long WriteTables(string folder)
    {
        // A fixed seed gives the same tables in each run, so that times can be compared.
        var random = new Random(1);
        long size = 0;
        foreach (var (position, table) in TableList.Registered.Index())
        {
            // The row type is found by the table's name, and its defaults and columns by the
            // member names of UnitTable, so each registered table must have the same static
            // members.
            var type = typeof(UnitTable).Assembly.GetType(table.GetTableName())!;
            object defaults = type.GetField(nameof(UnitTable.defaultValue_))!.GetValue(null)!;
            var columns = ((IReadOnlyList<string>)type.GetProperty(nameof(UnitTable.ColumnNames))!.GetValue(null)!).Select(name => type.GetProperty(name)!).ToArray();
            var add = table.GetType().GetMethod("AddData")!;
            // Differences of running totals, so that rounding loses no row: three tables would get
            // 66,666, 66,667 and 66,667.
            int rows = Rows * (position + 1) / TableList.Registered.Count - Rows * position / TableList.Registered.Count;
            for (int row = 0; row < rows; row++)
            {
                object data = Activator.CreateInstance(type)!;
                foreach (var column in columns) column.SetValue(data, random.Next(2) == 0 ? column.GetValue(defaults) : Sample(column, random));
                // Replaces the random value of the first column with a key that is unique in its
                // table, in the column's own type; a type too small for it would throw.
                object key = Convert.ChangeType(10_000 + row, columns[0].PropertyType, CultureInfo.InvariantCulture);
                columns[0].SetValue(data, key);
                add.Invoke(table, [key, data]);
            }
            string file = folder + table.GetTableName() + ".csv";
            // The writer must be closed before the length is read, or text still in its buffer
            // would be missing.
            using (var writer = new StreamWriter(file)) table.WriteData(writer);
            size += new FileInfo(file).Length;
        }
        return size;
    }

    /// <summary>
    /// The casts matter: each value is boxed as exactly the column's type, since setting a short
    /// property to a boxed int by reflection throws. Whole numbers come from three ranges with
    /// equal chance, so short and long ones mix.
    /// </summary>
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
