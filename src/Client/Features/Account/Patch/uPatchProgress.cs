using System.Collections;
using Host;
using QelMessenger;
using QelNotify.Login;
using static Kit;

/// <summary>Shows in the game how far a download in the background has come.</summary>
[Template("UI/kor/start/PatchProgress"), Window(eUIType.common_PatchProgress)]
public partial class uPatchProgress : UIBase, ILook
{
    // Between two frames only the first message is taken, and the end of what it tells of.
    private bool dirty;
    private Patch_Progress patchProgress = new();

    [Ui] private SceneObject patchArea;
    [Ui] private QelText percent_;
    [Ui] private QelText currentMB_;
    [Ui] private QelText totalMB_;
    [Ui] private Image progress_;

    public override IEnumerator OnCreateUI(object? param)
    {
        patchProgress = new();
        Patch_Progress.Regist(OnNotify_PatchProgress);
        yield return null;
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        patchProgress.Reset();
        dirty = false;
        percent_.text = currentMB_.text = totalMB_.text = "";
        progress_.Fill = 0;
        yield return null;
    }

    public override void OnDestroyUI() => Patch_Progress.UnRegist(OnNotify_PatchProgress);

    public void SetActivePatchArea(bool active) => patchArea.SetActive(active);

    public void OnNotify_PatchProgress(IMessenger message)
    {
        if (message is not Patch_Progress news || dirty && !(news.process == eProcess.complete && news.tag == patchProgress.tag)) return;
        dirty = true;
        patchProgress.Copy(news);
    }

    protected override void OnFrame()
    {
        // After the end, or a message of other patches, nothing is taken any more until the window opens again.
        if (!dirty || patchProgress.tag != 1) return;
        if (patchProgress.process == eProcess.complete)
        {
            SetActivePatchArea(false);
            return;
        }
        if (patchProgress.process == eProcess.begin) SetActivePatchArea(true);
        currentMB_.text = $"{patchProgress.currentCount} /";
        totalMB_.text = $"{patchProgress.totalCount}";
        percent_.text = string.Format(System.Globalization.CultureInfo.InvariantCulture, "{0:F1}%", patchProgress.progress2 * 100);
        progress_.Fill = patchProgress.progress2;
        dirty = false;
    }

    Box ILook.Look() => Place(Row(
        Picture("book", 46),
        Column(
                Row(Label("pages"), Value(out currentMB_), Label(out totalMB_).Grow(), Heading(out percent_)).Tight(),
                Filling(out progress_, Theme.Gold).Height(18)
            )
            .Tight()).Gap(16).OnNote().Pad(20, 8).As(out patchArea).At(Alignment.UpperCenter, 0, -64, 440, 70));
}
