/*
 * Tests the message that ToastBundlePatcher makes from a failed result: one text with the code,
 * then one on what to do next. The string table has to be loaded first, since both come from it.
 */
using Qel.Patch;

namespace Client.Tests.Assets;

public class DownloadErrorTests : ClientWorld
{
    /// <summary>
    /// The two texts are chosen separately: -297 and -149 share the first, -295 and -149 the
    /// second.
    /// </summary>
    [Theory]
    [InlineData(-295, 3010, 3012)]
    [InlineData(-297, 3009, 3011)]
    [InlineData(-149, 3009, 3012)]
    public void Failures_say_whether_a_new_start_helps(int code, int what, int then)
    {
        DesignData.Connect();
        StringTable.Init(eLocalize.eng);
        var result = QelResult.Pop();
        result.Complete(code, "test");
        Assert.Equal($"{Text(what)} ({code})\n{Text(then)}", ToastBundlePatcher.SetError(result).errorMessage);

        static string Text(int index) => StringTable.GetData(eZorStringType.Login, index);
    }
}
