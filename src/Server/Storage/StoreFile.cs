using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Server.Storage;

/// <summary>One stored record; without a value it is gone.</summary>
internal readonly record struct Row(string Kind, long Key, byte[]? Value);

/// <summary>The SQLite file with all records. A write is on the disk, whole, when it returns, or it throws and nothing has changed.</summary>
internal sealed class StoreFile : IDisposable
{
    private const long Format = 1;
    private const int Corrupt = 11, NotADatabase = 26;

    private readonly SqliteConnection file;

    private StoreFile(string path) =>
        file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());

    /// <summary>Opens or makes the file and reads all of it. Nothing if it is damaged; any other trouble is thrown.</summary>
    public static (StoreFile File, List<Row> Rows)? OpenIfSound(string path)
    {
        var opened = new StoreFile(path);
        try
        {
            opened.Prepare();
            return (opened, opened.ReadAll());
        }
        catch (Exception e)
        {
            opened.Dispose();
            if (e is InvalidDataException or JsonException or InvalidCastException or SqliteException { SqliteErrorCode: Corrupt or NotADatabase }) return null;
            throw;
        }
    }

    /// <summary>Whether a file has a record of that class; not if it can't be read.</summary>
    public static bool Holds<T>(string path)
    {
        if (!File.Exists(path)) return false;
        using var opened = new StoreFile(path);
        try
        {
            opened.file.Open();
            return opened.Run($"SELECT 1 FROM records WHERE kind = '{RecordKind.Of<T>().Name}' LIMIT 1") is not null;
        }
        catch (SqliteException)
        {
            return false;
        }
    }

    public void Dispose() => file.Dispose();

    public void CopyTo(string path)
    {
        using var command = file.CreateCommand();
        command.CommandText = "VACUUM INTO $path";
        command.Parameters.AddWithValue("$path", path);
        command.ExecuteNonQuery();
        using var copy = File.OpenWrite(path);
        copy.Flush(flushToDisk: true);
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

    private void Prepare()
    {
        file.Open();
        if ((string?)Run("PRAGMA quick_check") != "ok") throw new InvalidDataException();
        long format = (long)Run("PRAGMA user_version")!;
        if (format > Format) throw new IOException($"{file.DataSource} was saved by a newer version of the game.");
        // A journal that is lost or cut short takes no more with it than the last write.
        Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA wal_autocheckpoint = 1");
        if (format == Format) return;
        Run($"""
            CREATE TABLE IF NOT EXISTS records (kind TEXT NOT NULL, key INTEGER NOT NULL, value BLOB NOT NULL, PRIMARY KEY (kind, key));
            PRAGMA user_version = {Format};
            """);
    }

    private List<Row> ReadAll()
    {
        using var query = file.CreateCommand();
        query.CommandText = "SELECT kind, key, value FROM records";
        using var reader = query.ExecuteReader();
        List<Row> rows = [];
        while (reader.Read())
        {
            rows.Add(new(reader.GetString(0), reader.GetInt64(1), (byte[])reader.GetValue(2)));
            // SQLite checks its own pages, but not what they hold.
            var json = new Utf8JsonReader(rows[^1].Value);
            while (json.Read()) json.Skip();
        }
        return rows;
    }
}
