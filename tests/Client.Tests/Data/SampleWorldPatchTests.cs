/*
 * Patches a client from the test server and compares what arrives with the CSV files the server's
 * world is made of. Rows are checked by writing each table back to text, strings by looking them
 * up and sending them through the chat filter. The last test patches twice, with the archive
 * damaged in between, to show that a failed or partial update leaves the loaded tables alone.
 */
using Client.Tests.Assets;
using Host;
using Qel.Tables;

namespace Client.Tests.Data;

/// <summary>The sample world on its way from the patch server into the game.</summary>
public class SampleWorldPatchTests : PatchWorld
{
    static string Source(string table) => File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "World", table + ".csv"));

    /// <summary>
    /// Insists on exactly one table archive, so a test cannot damage the wrong one.
    /// </summary>
    string TableArchive => Assert.Single(Directory.GetFiles(Path.Combine(Server.Folder, "patch", PatchFiles.Tables, "patch"), "*.zip"));

    [Fact]
    public void Every_row_arrives_and_is_found_by_its_key()
    {
        Assert.True(Patch(packs: false));

        Assert.All(TableList.Registered, static table =>
        {
            var written = new StringWriter();
            table.WriteData(written);
            // Writing the table back and comparing the whole text catches lost rows, changed
            // values and a different row order at once.
            Assert.Equal(Source(table.GetTableName()), written.ToString());
            // The tables have different row types, hence dynamic. UserLevelTable is looked up by
            // its level, the others by their key, and the very same object must come back.
            foreach (object row in ((dynamic)table).Values)
                Assert.Same(row, (object)(row is UserLevelTable level ? UserLevelTable.GetData(level.UserLevel) : ((dynamic)table).GetData(((IDesignTable<int>)row).Key)));
        });
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(eLocalize.eng, "ENG")]
    [InlineData(eLocalize.kor, "KOR")]
    public void Every_text_arrives_and_passes_the_filter_for_chat(eLocalize language, string suffix)
    {
        StringTable.Init(language);
        new SceneObject("words").AddComponent<SlangManager>().Init();
        Assert.True(Patch(packs: false));

        foreach (var kind in Enum.GetValues<eZorStringType>().Except([eZorStringType.None]))
        {
            // The English row type serves to read each kind and both languages, so Text_eng holds
            // Korean text in the second case.
            var source = new TableData<int, StringLevel_ENG>("source", new());
            source.LoadData(new MemoryStream(System.Text.Encoding.UTF8.GetBytes(Source($"String{kind}_{suffix}"))));
            Assert.NotEmpty(source.Values);
            // The filter must return the text unchanged, which shows that no text of the game
            // contains a forbidden word.
            Assert.All(source.Values, row => Assert.Equal(row.Text_eng, SlangManager.ChatSlang!.Filter(StringTable.GetData(kind, row.Index))));
        }
        Assert.All(Words("CHAT"), static word => Assert.False(SlangManager.ChatSlang!.IsNotSlang(word)));
        Assert.All(Words("NICK"), static word => Assert.False(SlangManager.NameSlang!.IsNotSlang(word)));
        StringTable.UnloadAll();

        static string[] Words(string list) =>
            (Source("StringProhibition_EN_" + list) + Source("StringProhibition_KR_" + list)).Split('\n', StringSplitOptions.RemoveEmptyEntries);
    }

    [Theory]
    [InlineData("cut", false, ".zip")]
    [InlineData("gone", false, ".zip")]
    [InlineData("lacking", true, "UnitTable.csv")]
    public void A_bad_archive_is_named_and_the_tables_in_use_stay_whole(string fault, bool goesOn, string named)
    {
        Assert.True(Patch(packs: false));
        int units = UnitTable.table_.Count;
        string archive = TableArchive;
        // "cut" takes off the last 5000 bytes, where a zip keeps its directory; "lacking" is a
        // sound archive that holds GlobalTable alone.
        if (fault == "gone") File.Delete(archive);
        else File.WriteAllBytes(archive, fault == "cut" ? File.ReadAllBytes(archive)[..^5000] : AssetWorld.Zip(("GlobalTable.csv", Source("GlobalTable"))));

        // An unreadable or missing archive stops the patch, while one that lacks tables lets it go
        // on and only reports them.
        Assert.Equal(goesOn, Patch(packs: false));

        // The error must name what is at fault and not GlobalTable, which is present in the
        // lacking archive.
        Assert.Contains(Errors, error => error.Contains(named, StringComparison.Ordinal) && !error.Contains("GlobalTable", StringComparison.Ordinal));
        Assert.Equal(units, UnitTable.table_.Count);
    }
}
