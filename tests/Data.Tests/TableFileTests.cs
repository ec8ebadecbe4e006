using System.IO.Compression;
using System.Text;

namespace Data.Tests;

public class TableFileTests : IDisposable
{
    readonly List<string> log = [];
    readonly string folder = Directory.CreateTempSubdirectory().FullName + "/";

    public TableFileTests()
    {
        DataHost.LogError = log.Add;
        DataHost.DocumentsFolder = () => folder;
    }

    public void Dispose()
    {
        TableManager.UnloadAll();
        Directory.Delete(folder, recursive: true);
    }

    static bool Load(string text, string file = "GlobalTable.csv") => TableManager.LoadTable(file, new MemoryStream(Encoding.UTF8.GetBytes(text)));

    [Theory]
    [InlineData("", "")]
    [InlineData("Index,Type,Value", "")]
    [InlineData("\uFEFF\"odd\r\nheader\"\r\n3,c,0.5\r\n\r\n1,\"a, \"\"b\"\"\",2,surplus,5", "3 c 0.5|1 a, \"b\" 2")]
    public void Records_are_read_in_the_order_of_the_file(string text, string rows)
    {
        Load("h\n9,old,9\n");

        Assert.True(Load(text));

        Assert.Equal(rows, string.Join('|', GlobalTable.table_.Values.Select(row => FormattableString.Invariant($"{row.Index} {row.Type} {row.Value}"))));
    }

    [Theory]
    [InlineData("h\n1,a,1\n2,b\n", "GlobalTable, line 3, column Value: the record ends before this column")]
    [InlineData("h\n1,a,1\n\n2x,b,1\n", "GlobalTable, line 4, column Index: \"2x\" is no whole number")]
    [InlineData("h\n1,\"a\nb\",1\n2,b,\n", "GlobalTable, line 4, column Value: \"\" is no number")]
    [InlineData("h\n1,a,1\n2,b,1\n1,c,1\n", "GlobalTable, line 4, column Index: this key is already taken")]
    [InlineData("h\n1,a,1\n2,\"b,1\n3,c,1\n", "GlobalTable, line 3, column Type: a quote is left open")]
    [InlineData("\"h\n1,a,1\n", "GlobalTable, line 1: a quote is left open")]
    [InlineData("h\n99999999999,a,1\n", "GlobalTable, line 2, column Index: \"99999999999\" is no whole number")]
    [InlineData("h\n1,a,1e999\n", "GlobalTable, line 2, column Value: \"1e999\" is no number")]
    public void A_bad_file_is_named_with_line_and_column_and_the_rows_in_use_stay(string text, string problem)
    {
        Load("h\n7,kept,1\n8,too,2\n");

        var error = Assert.Throws<TableException>(() => Load(text));

        Assert.StartsWith(problem, error.Message);
        Assert.Equal([7, 8], GlobalTable.table_.Values.Select(row => row.Index));
        Assert.Equal("kept", GlobalTable.GetData(7).Type);
    }

    [Theory]
    [InlineData("0", 0)]
    [InlineData("-1", -1)]
    [InlineData("12345678", 12345678)]
    [InlineData("-1234567", -1234567)]
    [InlineData("-2147483648", int.MinValue)]
    [InlineData("\"42\"", 42)]
    [InlineData(" +7", 7)]
    [InlineData("2147483648", null)]
    [InlineData("", null)]
    [InlineData("-", null)]
    [InlineData("--1", null)]
    [InlineData("1-1", null)]
    [InlineData("1:", null)]
    [InlineData("1.5", null)]
    [InlineData("1\u0131", null)]
    [InlineData("\uFF11", null)]
    public void A_whole_number_reads_the_same_wherever_it_stands_in_its_line(string cell, int? value)
    {
        foreach (var (line, column) in new[] { (cell + ",", 0), (cell + ",12345678", 0), ("12345678," + cell, 1), ("1234," + cell + ",5678", 1) })
        {
            using var reader = new CsvReader(new MemoryStream(Encoding.UTF8.GetBytes(line)), "Numbers", ["First", "Second"]);
            Assert.True(reader.Read());
            if (value == null) Assert.Throws<TableException>(() => reader.Current.Int32(column));
            else Assert.Equal(value, reader.Current.Int32(column));
        }
    }

    [Fact]
    public void A_cut_archive_leaves_the_rows_in_use()
    {
        Load("h\n7,kept,1\n");
        var archive = new MemoryStream();
        using (var zip = new ZipArchive(archive, ZipArchiveMode.Create, leaveOpen: true))
        using (var entry = new StreamWriter(zip.CreateEntry("GlobalTable.csv").Open()))
            for (int row = 0; row < 1000; row++) entry.Write($"{row},{Random.Shared.NextInt64()},1\n");
        byte[] bytes = archive.ToArray();
        bytes.AsSpan(2000, 3000).Clear();

        var cut = new ZipArchive(new MemoryStream(bytes)).GetEntry("GlobalTable.csv")!.Open();

        var error = Assert.Throws<TableException>(() => TableManager.LoadTable("GlobalTable.csv", cut));
        Assert.StartsWith("GlobalTable, line ", error.Message);
        Assert.Equal("kept", GlobalTable.GetData(7).Type);
    }

    [Fact]
    public void The_binary_form_is_rows_back_to_back()
    {
        Directory.CreateDirectory(folder + "database");
        byte[] rows = [7, 0, 0, 0, 0, 0, 128, 63, 8, 0, 0, 0, 0, 0, 0, 64];
        var values = new List<float>();
        bool Read() => new BINDataLoader<StatusTable>().LoadData(folder, "StatusTable", row => { values.Add(row.Value); return true; });

        Assert.False(Read());
        File.WriteAllBytes(folder + "database/StatusTable.bin", rows);
        Assert.True(Read());
        Assert.Equal([1, 2], values);
        File.WriteAllBytes(folder + "database/StatusTable.bin", rows[..^1]);
        Assert.StartsWith("StatusTable, line 2: ", Assert.Throws<TableException>(() => Read()).Message);
    }

    [Theory]
    [InlineData("globaltable.csv")]
    [InlineData("tables/GlobalTable.csv")]
    [InlineData("SkillLevelTable.csv")]
    public void Only_the_exact_names_of_registered_tables_are_taken(string file) => Assert.False(Load("h\n1,a,1\n", file));

    [Fact]
    public void A_missing_key_is_logged_and_gives_the_default_row()
    {
        var row = UnitTable.GetData(77);

        Assert.Same(UnitTable.defaultValue_, row);
        Assert.Equal((1999, 1040, -1, 10f), (row.Name, row.UltimateSkill, row.Group01, row.MarketPrice));
        Assert.Contains("[<color=orange>UnitTable</color>] 데이터 [<color=cyan>77</color>]", Assert.Single(log));
        Assert.Null(UnitTable.table_.FindData(77));
        Assert.Single(log);
    }

    [Fact]
    public void All_tables_load_on_worker_threads_and_only_the_bad_one_keeps_its_rows()
    {
        Load("h\n7,kept,1\n");
        Load("h\n7,1\n", "StatusTable.csv");
        File.WriteAllText(folder + "GlobalTable.csv", "h\n1,a\n");
        File.WriteAllText(folder + "UserLevelTable.csv", "h\n5,100,100,30,0,0,0,0\n");

        for (var task = TableManager.CoLoadTables(); task.MoveNext();) Thread.Sleep(1);

        Assert.Equal(30, UserLevelTable.GetData(5).MaxEnergy);
        Assert.Equal("kept", GlobalTable.GetData(7).Type);
        Assert.Equal(0, StatusTable.table_.Count);
        Assert.StartsWith("GlobalTable, line 2, column Value", Assert.Single(log));
    }
}
