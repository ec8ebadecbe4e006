/*
 * Checks what the patch window shows for the messages sent to it. The constructor opens the
 * window, and each test broadcasts progress or a description and reads texts, bars and visibility
 * by the names of the window's children. Progress sent with SendType1 or SendType2 is looked at
 * after a frame, a description at once.
 */
using Host;
using QelNotify.Login;

namespace Client.Tests.UI;

public class PatchProgressTests : WindowWorld
{
    private readonly uBundlePatchProgress window;

    public PatchProgressTests()
    {
        // The language comes before the window opens, since texts are looked up in this table by
        // number.
        StringTable.Init(eLocalize.eng);
        window = Open<uBundlePatchProgress>(eUIType.login_BundlePatch);
    }

    private string Text(string name) => window.FindNameInChildren(name)!.GetComponent<Text>()!.Content;

    /// <summary>
    /// Looks at the whole hierarchy, so a child of a hidden area counts as hidden.
    /// </summary>
    private bool Shows(string name) => window.FindNameInChildren(name)!.SceneObject.ActiveInHierarchy;

    [Fact]
    public void The_first_message_of_a_frame_is_shown()
    {
        Patch_Progress.TempInstance.SendType1(eProcess.processing, 3, 10, 12, 40, 0.3f, 0.4f, eBundleGroup.Voice_Jpn);
        // Sent in the same frame, so it is dropped: the texts and the bar keep the 3 of 10 and the
        // 0.4 of the first.
        Patch_Progress.TempInstance.SendType1(eProcess.processing, 9, 10, 12, 40, 0.9f, 0.9f, eBundleGroup.Voice_Jpn);
        Step();
        Assert.Equal(string.Format(8.zorLoginString(), 3, 10, "Voice"), Text("descript_"));
        Assert.Equal("12MB / 40MB", Text("totalDescript_"));
        Assert.Equal(0.4f, window.FindNameInChildren("totalProgressBar_")!.GetComponent<UIProgressbar>()!.Value);

        Patch_Progress.TempInstance.SendType1(eProcess.complete, 10, 10, 40, 40, 1, 1, eBundleGroup.StepOne);
        Step();
        Assert.False(Shows("patchArea_"));
        // A message without a step hides the area and doesn't keep the next one away.
        Patch_Progress.TempInstance.SendType2(eProcess.none, 0);
        Step();
        Patch_Progress.TempInstance.SendType2(eProcess.begin, 0.1f);
        Step();
        Assert.Equal(6.zorLoginString(), Text("descript_"));
        Assert.True(Shows("patchArea_"));
    }

    [Fact]
    public void An_empty_description_gives_way_to_the_rights()
    {
        NotifyProcessDescription.Broad("Looking for news");
        Assert.True(Shows("descript_") && !Shows("rightsText_"));
        NotifyProcessDescription.Broad("");
        Assert.True(!Shows("descript_") && Shows("rightsText_"));
    }
}
