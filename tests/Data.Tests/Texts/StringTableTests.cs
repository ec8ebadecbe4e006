using System.Text;

namespace Data.Tests.Texts;

public class StringTableTests : IDisposable
{
    readonly List<string> log = [];
    readonly string folder = Directory.CreateTempSubdirectory().FullName + "/";

    public StringTableTests()
    {
        DataHost.LogError = log.Add;
        DataHost.DocumentsFolder = () => folder;
        DataHost.OpenBuiltInText = path => new MemoryStream(Encoding.UTF8.GetBytes($"Index,Text\n1,{path}\n"));
    }

    public void Dispose()
    {
        StringTable.UnloadAll();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(eLocalize.kor, "Table/StringLogin_KOR")]
    [InlineData(eLocalize.chi, "Table/StringLogin_CHI")]
    [InlineData(eLocalize.jpn, "Table/StringLogin_JPN")]
    [InlineData(eLocalize.eng, "Table/StringLogin_ENG")]
    [InlineData(eLocalize.tha, "Table/StringLogin_ENG")]
    public void Login_texts_are_there_before_any_patch(eLocalize language, string text)
    {
        StringTable.Init(language);

        Assert.Equal(text, StringTable.GetData(eZorStringType.Login, 1));
    }

    [Fact]
    public void The_patched_files_replace_all_texts()
    {
        Assert.Equal("StringTable is not Initialized", StringTable.GetData(eZorStringType.System, 1));
        StringTable.Init(eLocalize.eng);
        File.WriteAllText(folder + "StringSystem_ENG.csv", "h,h\n1020026,\"Yes, \"\"now\"\"\"\n");

        StringTable.LoadStringTable();

        Assert.Equal("Yes, \"now\"", StringTable.GetData(eZorStringType.System, 1020026, out bool isExist));
        Assert.True(isExist);
        Assert.Equal("string none", StringTable.GetData(eZorStringType.None, 1));
        Assert.Empty(log);
        Assert.Equal("", StringTable.GetData(eZorStringType.Login, 1));
        Assert.Equal("Index:77|StringSystem_ENG has no String", StringTable.GetData(eZorStringType.System, 77, out isExist));
        Assert.False(isExist);
        Assert.Equal("Index:1|StringLogin_ENG has no String", log[1]);
    }
}
