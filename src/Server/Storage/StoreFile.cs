using Microsoft.Data.Sqlite;

namespace Server.Storage;

/// <summary>One stored record; without a value it is gone.</summary>
internal readonly record struct Row(string Kind, long Key, byte[]? Value);

/// <summary>The SQLite file with all records. A write is on the disk, whole, when it returns, or it throws and nothing has changed.</summary>
internal sealed class StoreFile : IDisposable
{
    private const long Format = 1;

    private readonly SqliteConnection file;

    public StoreFile(string path)
    {
        file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            file.Open();
            if ((long)Run("PRAGMA user_version")! > Format) throw new IOException($"{path} was saved by a newer version of the game.");
            Run($"""
                PRAGMA journal_mode = WAL;
                PRAGMA synchronous = FULL;
                CREATE TABLE IF NOT EXISTS records (kind TEXT NOT NULL, key INTEGER NOT NULL, value BLOB NOT NULL, PRIMARY KEY (kind, key));
                PRAGMA user_version = {Format};
                """);
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    public void Dispose() => file.Dispose();

    public List<Row> ReadAll()
    {
        using var query = file.CreateCommand();
        query.CommandText = "SELECT kind, key, value FROM records";
        using var reader = query.ExecuteReader();
        List<Row> rows = [];
        while (reader.Read()) rows.Add(new(reader.GetString(0), reader.GetInt64(1), (byte[])reader.GetValue(2)));
        return rows;
    }

    public void Write(IEnumerable<Row> rows)
    {
        using var transaction = file.BeginTransaction();
        foreach (var row in rows)
        {
            using var command = file.CreateCommand();
            command.CommandText = row.Value is null
                ? "DELETE FROM records WHERE kind = $kind AND key = $key"
                : "INSERT OR REPLACE INTO records VALUES ($kind, $key, $value)";
            command.Parameters.AddWithValue("$kind", row.Kind);
            command.Parameters.AddWithValue("$key", row.Key);
            if (row.Value is not null) command.Parameters.AddWithValue("$value", row.Value);
            command.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    internal object? Run(string statements)
    {
        using var command = file.CreateCommand();
        command.CommandText = statements;
        return command.ExecuteScalar();
    }
}
