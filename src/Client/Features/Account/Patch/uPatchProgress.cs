using System.Collections;
using Host;
using QelMessenger;
using QelNotify.Login;

/// <summary>Shows in the game how far a download in the background has come.</summary>
[Template("UI/kor/start/PatchProgress", Frame.Bare)]
public class uPatchProgress : UIBase, IDesigned, ISample
{
    // Between two frames only the first message is taken, and the end of what it tells of.
    private bool dirty;
    private Patch_Progress patchProgress = new();

    [Ui] private SceneObject patchArea;
    [Ui(In = nameof(patchArea))] private QelText percent_;
    [Ui(In = nameof(patchArea))] private QelText currentMB_;
    [Ui(In = nameof(patchArea))] private QelText totalMB_;
    [Ui(In = nameof(patchArea))] private Image progress_;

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

    void IDesigned.Design()
    {
        foreach (var graphic in patchArea.GetComponents<Graphic>()) DestroyNow(graphic);
        patchArea.Put(window_, Alignment.UpperCenter, 0, -64, 300, 52);
        Looks.Panel(patchArea, "pill");
        Looks.Icon(patchArea, "sign", Theme.Icon("book")).Put(patchArea, Alignment.MiddleLeft, 12, 0, 34, 34);
        currentMB_.Put(patchArea, Alignment.UpperLeft, 54, -7, 56, 22);
        totalMB_.Put(patchArea, Alignment.UpperLeft, 114, -7, 56, 22);
        percent_.Put(patchArea, Alignment.UpperRight, -20, -7, 90, 22);
        Looks.Write(currentMB_, TextRole.Value, 16);
        currentMB_.Alignment = Alignment.MiddleRight;
        Looks.Write(totalMB_, TextRole.Note, 16, Alignment.MiddleLeft);
        Looks.Write(percent_, TextRole.Value, 16, Alignment.MiddleRight);
        var line = Looks.Plate(patchArea, "line", "gauge");
        line.Put(patchArea, Alignment.LowerLeft, 56, 9, 224, 10);
        progress_.Fill(line, 1, 1, 1, 1);
        (progress_.Sprite, progress_.Type, progress_.PreserveAspect, progress_.FillWay) = ("panel/gauge-fill", ImageType.Filled, false, FillWay.Left);
        (progress_.Color, progress_.RaycastTarget) = (Theme.Gold, false);
    }

    void ISample.Fill() => QelNotify.Login.Patch_Progress.TempInstance.SendType1(eProcess.begin, 3, 10, 12, 40, 0.7f, 0.3f, eBundleGroup.StepOne);
}
