using BenchmarkDotNet.Attributes;
using nietras.SeparatedValues;
using Qel.Tables;

namespace Qel.Bench.Tables;

/// <summary>
/// A full-size set of design tables: loaded by the table manager, and read into nothing by Sep alone. Goals: twice the time of Sep on one thread,
/// less than that time on the worker threads, and at most twice the size of the files in memory. Ratios are to Sep converting each cell; what it takes
/// without converting stands beside it.
/// </summary>
public class TableBenchmarks
{
    const int Rows = 200_000;
    readonly string folder = Directory.CreateTempSubdirectory("tables").FullName + "/";
    readonly (string Name, TypeCode[] Types)[] files = [.. TableList.Registered.Select(table => (table.GetTableName(), SampleTables.TypesOf(table)))];

    [GlobalSetup]
    public void WriteFiles()
    {
        long size = SampleTables.Write(folder, Rows);
        DataHost.DocumentsFolder = () => folder;

        TableManager.UnloadAll();
        long before = GC.GetTotalMemory(forceFullCollection: true);
        OneThread();
        long memory = GC.GetTotalMemory(forceFullCollection: true) - before;
        Console.WriteLine($"// {TableList.Registered.Count} tables, {Rows:N0} rows, {size / 1e6:N1} MB; in memory {memory / 1e6:N1} MB, {(double)memory / size:N2} times the files");
    }

    SepReader Open(string name) => Sep.New(',').Reader(o => o with { Unescape = true }).FromFile(folder + name + ".csv");

    [GlobalCleanup]
    public void DeleteFiles() => Directory.Delete(folder, recursive: true);

    /// <summary>Reads every cell as the type of its column, and drops it.</summary>
    [Benchmark(Baseline = true)]
    public double SepAlone()
    {
        double sum = 0;
        foreach (var (name, types) in files)
        {
            using var reader = Open(name);
            foreach (var row in reader)
            {
                for (int column = 0; column < types.Length; column++)
                {
                    var cell = row[column];
                    sum += types[column] switch
                    {
                        TypeCode.String => cell.Span.Length,
                        TypeCode.Boolean => cell.Span[0],
                        TypeCode.Single or TypeCode.Double => cell.Parse<double>(),
                        _ => cell.Parse<int>()
                    };
                }
            }
        }
        return sum;
    }

    /// <summary>Only finds where the cells are.</summary>
    [Benchmark]
    public long SepRowsOnly()
    {
        long cells = 0;
        foreach (var (name, _) in files)
        {
            using var reader = Open(name);
            foreach (var row in reader) cells += row.ColCount;
        }
        return cells;
    }

    /// <summary>Finds the cells and keeps an empty row object for each record: no load can be faster than this.</summary>
    [Benchmark]
    public object SepAndEmptyRows()
    {
        var rows = new List<object?[]>();
        foreach (var table in TableList.Registered)
        {
            var type = SampleTables.RowOf(table);
            var kept = new object?[Rows / files.Length + 1];
            rows.Add(kept);
            using var reader = Open(table.GetTableName());
            for (int row = 0; reader.MoveNext(); row++) kept[row] = Activator.CreateInstance(type);
        }
        return rows;
    }

    [Benchmark]
    public void OneThread()
    {
        TableManager.UnloadAll();
        foreach (var (name, _) in files) TableManager.LoadTable(name + ".csv", File.OpenRead(folder + name + ".csv"));
    }

    [Benchmark]
    public void WorkerThreads()
    {
        TableManager.UnloadAll();
        for (var task = TableManager.CoLoadTables(); task.MoveNext();) System.Threading.Thread.Sleep(0);
    }
}
