/*
 * Checks that EffectTable keeps its records through text and binary files, and that failed reads
 * don't touch them. Each test gets its own temporary file, deleted in Dispose, and its own log,
 * which the constructor hooks into the static DataHost.LogError.
 */
namespace Data.Tests;

public class RecordFileTests : IDisposable
{
    readonly List<string> log = [];
    readonly string file = Path.GetTempFileName();
    readonly EffectTable table = new();

    public RecordFileTests() => DataHost.LogError = log.Add;

    public void Dispose() => File.Delete(file);

    [Fact]
    public void Records_come_back_sorted_from_text_and_binary_files()
    {
        const string header = "Index,Path,Preload,Summary,Produce_time\n";
        // The first line is skipped whatever it says, three kinds of line ends and a blank line
        // are mixed, and key 12 comes twice before and after the smaller 5.
        File.WriteAllText(file, "anything\r12,b,3,last,BATTLE\r\n\r\n5,a,0,,\n12,c,1,twice,\n");

        Assert.True(table.Load(file));

        Assert.Equal("Table records has already same key! (key: 12, data: 12,c,1,twice,)", Assert.Single(log));
        Assert.True(table.Save(file));
        // The first record with key 12 has won, and the rows are sorted by key.
        Assert.Equal(header + "5,a,0,,,\n12,b,3,last,BATTLE,\n", File.ReadAllText(file));
        Assert.True(table.Serialize(file));
        var copy = new EffectTable();
        Assert.True(copy.DeSerialize(file));
        Assert.Equal(table.records.Values.Select(r => r.Encord()), copy.records.Values.Select(r => r.Encord()));
        copy.Clear();
        copy.Save(file);
        Assert.Equal(header, File.ReadAllText(file));
    }

    [Fact]
    public void A_broken_or_missing_file_leaves_the_records_in_use()
    {
        table.LoadText("h\n1,a,1,,\n");

        // The row with key 2 is valid, but the failure in the next one must keep it out as well.
        Assert.Throws<FormatException>(() => table.LoadText("h\n2,b,1,,\n3,c,many,,\n"));
        Assert.Throws<EndOfStreamException>(() => table.DeSerialize([2, 0, 0, 0, 9, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 9]));
        Assert.False(table.Load(file + ".none"));

        Assert.Equal(1, Assert.Single(table.records).Key);
    }
}
