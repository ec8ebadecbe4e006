/*
 * Writes small lists of forbidden words to the documents folder and checks that SlangManager
 * applies them after Load, and not before.
 */
using Host;

namespace Client.Tests.Data;

public class WordFilterTests : ClientWorld
{
    [Fact]
    public void The_words_of_all_regions_are_forbidden_from_the_first_line_on()
    {
        string folder = GlobalVariable.PathForDocumentsFile();
        Directory.CreateDirectory(folder);
        File.WriteAllText(folder + "StringProhibition_IDN_CHAT.csv", "first\nDarn,fine\n\n,fine\n\"\",fine\n");
        File.WriteAllText(folder + "StringProhibition_KR_NICK.csv", "\"a, b\"\n");
        DesignData.Connect();
        var words = new SceneObject("words").AddComponent<SlangManager>();
        words.Init();
        Assert.True(SlangManager.NameSlang!.IsNotSlang("a, b"));

        words.Load();

        // "first" stands on the first line, so no header is skipped. Only the first column counts,
        // so "fine" stays, and "a, b" is forbidden in names alone.
        Assert.Equal("***** \"fine\" ****, a, b", SlangManager.ChatSlang!.Filter("FIRST \"fine\" darn, a, b"));
        Assert.False(SlangManager.NameSlang.IsNotSlang("Sa, b"));
    }
}
