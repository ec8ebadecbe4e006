using BenchmarkDotNet.Attributes;
using nietras.SeparatedValues;
using Qel.Tables;

namespace Qel.Bench.Tables;

/// <summary>
/// A full-size set of design tables: loaded by the table manager, and read into nothing by Sep alone. Goals: twice the time of Sep on one thread,
/// less than that time on the worker threads, and at most twice the size of the files in memory.
/// </summary>
public class TableBenchmarks
{
    const int Rows = 200_000;
    readonly string folder = Directory.CreateTempSubdirectory("tables").FullName + "/";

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

    [GlobalCleanup]
    public void DeleteFiles() => Directory.Delete(folder, recursive: true);

    /// <summary>Finds the cells, but looks at none.</summary>
    [Benchmark(Baseline = true)]
    public long SepRows()
    {
        long cells = 0;
        foreach (var table in TableList.Registered)
        {
            using var reader = Sep.New(',').Reader(o => o with { Unescape = true }).FromFile(folder + table.GetTableName() + ".csv");
            foreach (var row in reader) cells += row.ColCount;
        }
        return cells;
    }

    /// <summary>Takes every cell for a number, and drops it.</summary>
    [Benchmark]
    public double SepNumbers()
    {
        double sum = 0;
        foreach (var table in TableList.Registered)
        {
            using var reader = Sep.New(',').Reader(o => o with { Unescape = true }).FromFile(folder + table.GetTableName() + ".csv");
            foreach (var row in reader)
                for (int column = 0; column < row.ColCount; column++)
                    if (row[column].TryParse(out int value)) sum += value;
        }
        return sum;
    }

    [Benchmark]
    public void OneThread()
    {
        foreach (var table in TableList.Registered)
        {
            string file = table.GetTableName() + ".csv";
            TableManager.LoadTable(file, File.OpenRead(folder + file));
        }
    }

    [Benchmark]
    public void WorkerThreads()
    {
        for (var task = TableManager.CoLoadTables(); task.MoveNext();) Thread.Sleep(0);
    }
}
