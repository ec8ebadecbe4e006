using System.Collections;

/// <summary>The registered design tables in their fixed order.</summary>
public sealed class TableManager
{
    /// <summary>The first tables of the list are the heavy ones.</summary>
    const int usedTolvTableCount = 5;

    readonly IReadOnlyList<ITableData> tableList = TableList.Registered;
    readonly Dictionary<string, ITableData> tableDic;

    TableManager() => tableDic = tableList.ToDictionary(table => table.GetTableName() + ".csv");

    public static TableManager Instance => field ??= new();

    /// <summary>Replaces the rows of the table with that file name. False when no table has it.</summary>
    /// <exception cref="TableException">The file can't be used; the table keeps its rows.</exception>
    public static bool LoadTable(string tableName, Stream stream)
    {
        if (!Instance.tableDic.TryGetValue(tableName, out var table)) return false;
        table.LoadData(stream);
        return true;
    }

    public static void UnloadAll()
    {
        foreach (var table in Instance.tableList) table.UnLoad();
    }

    /// <summary>
    /// A step-wise task that loads every table from the documents folder on the worker threads. A table without a file ends up empty;
    /// one with a bad file keeps its rows, and the error is logged.
    /// </summary>
    public static IEnumerator CoLoadTables()
    {
        int threads = DataHost.WorkerThreads();
        var workers = new TableLoadWorker[Math.Max(threads, 1)];
        for (int i = 0; i < workers.Length; i++) workers[i] = new();
        foreach (var (position, table) in Instance.tableList.Index())
            workers[position <= usedTolvTableCount ? 0 : position % workers.Length].tableList.Add(table);
        foreach (var worker in workers)
        {
            if (threads > 0) DataHost.PostWork(worker.OnExcute);
            else worker.OnExcute();
        }
        while (!workers.All(worker => worker.IsComplete)) yield return null;
    }

    sealed class TableLoadWorker
    {
        public readonly List<ITableData> tableList = [];
        volatile bool isComplete;

        public bool IsComplete => isComplete;

        public void OnExcute()
        {
            foreach (var table in tableList)
            {
                try
                {
                    table.LoadOrEmpty();
                }
                catch (Exception e)
                {
                    DataHost.LogError(e.Message);
                }
            }
            isComplete = true;
        }
    }
}
