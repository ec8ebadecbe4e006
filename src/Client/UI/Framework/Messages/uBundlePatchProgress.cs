using System.Collections;
using Host;
using QelMessenger;
using QelNotify.Login;

/// <summary>Tells at the title what is being downloaded and how far it has come.</summary>
[Template("UI/kor/start/bundlepatch_progress", Frame.Bare)]
public class uBundlePatchProgress : UIBase, IDesigned, ISample
{
    // Between two frames only the first message is taken, and the end of what it tells of.
    private bool dirty;
    private Patch_Progress patchProgress = new();

    [Ui] private SceneObject patchArea_;
    [Ui(In = nameof(patchArea_))] private SceneObject progress;
    [Ui(In = nameof(patchArea_), Shown = Shown.No)] private SceneObject rightsText_;
    [Ui(In = nameof(patchArea_))] private QelText descript_;
    [Ui(In = nameof(patchArea_))] private QelText totalDescript_;
    [Ui(In = nameof(progress))] private UIProgressbar totalProgressBar_;
    [Ui(In = nameof(progress))] private UIProgressbar unitProgressBar_;

    void IDesigned.Design()
    {
        patchArea_.Put(window_, Alignment.LowerCenter, 0, 28, 760, 100);
        Looks.Panel(patchArea_, "glass");
        descript_.Fill(patchArea_, 24, 8, 200, 56);
        Looks.Write(descript_, TextRole.Label, 18, Alignment.MiddleLeft);
        totalDescript_.Put(patchArea_, Alignment.UpperRight, -24, -8, 170, 36);
        Looks.Write(totalDescript_, TextRole.Value, 17, Alignment.MiddleRight, Theme.Muted);
        progress.Fill(patchArea_, 24, 48, 24, 12);
        unitProgressBar_.Band(progress, 0, 20);
        unitProgressBar_.SetProgressColor(Color.Hex("5FD9C4"));
        totalProgressBar_.Band(progress, 20, 20);

        // It stays when there is nothing more to tell, below the call to touch the screen.
        rightsText_.Put(window_, Alignment.LowerCenter, 0, 8, 400, 24);
        DestroyNow(rightsText_.GetComponent<Image>());
        var rights = Theme.Write(rightsText_, "text", TextRole.Note);
        (rights.Caption, rights.Alignment) = ($"{nameof(uBundlePatchProgress)}.{nameof(rightsText_)}", Alignment.MiddleCenter);
    }

    public override IEnumerator OnCreateUI(object? param)
    {
        patchProgress = new();
        Patch_Progress.Regist(OnNotify_PatchProgress);
        NotifyProcessDescription.Regist(OnSetProcessDescription);
        yield break;
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        dirty = false;
        patchProgress.Reset();
        descript_.Content = totalDescript_.Content = "";
        totalProgressBar_.Value = unitProgressBar_.Value = 0;
        yield return null;
    }

    public override void OnDestroyUI()
    {
        Patch_Progress.UnRegist(OnNotify_PatchProgress);
        NotifyProcessDescription.UnRegist(OnSetProcessDescription);
    }

    public void OnNotify_PatchProgress(IMessenger message)
    {
        if (message is not Patch_Progress news || dirty && !(news.process == eProcess.complete && news.tag == patchProgress.tag)) return;
        dirty = true;
        patchProgress.Copy(news);
    }

    public void OnSetProcessDescription(IMessenger message)
    {
        if (message is not NotifyProcessDescription news) return;
        bool told = news.descript != "";
        SetActivePatchArea(told);
        rightsText_.SetActive(!told);
        descript_.Content = news.descript;
    }

    public void SetActivePatchArea(bool active)
    {
        patchArea_.SetActive(active);
        progress.SetActive(active);
    }

    protected override void OnFrame()
    {
        if (!dirty) return;
        dirty = false;
        bool bundles = patchProgress.tag == 1;
        switch (patchProgress.process)
        {
            case eProcess.begin:
                SetActivePatchArea(true);
                if (!bundles) descript_.Content = (patchProgress.tag == 2 ? 6 : 7).zorLoginString();
                break;
            case eProcess.processing:
                break;
            case eProcess.complete when bundles && patchProgress.group > eBundleGroup.StepTwo:
                descript_.Content = 5017.zorLoginString();
                break;
            case eProcess.complete:
                SetActivePatchArea(false);
                break;
            default:
                SetActivePatchArea(false);
                return;
        }
        if (bundles && patchProgress.process != eProcess.complete)
        {
            descript_.Content = string.Format(8.zorLoginString(), patchProgress.currentCount, patchProgress.totalCount, Label(patchProgress.group));
            totalDescript_.Content = $"{patchProgress.currentMByte}MB / {patchProgress.totalMByte}MB";
        }
        (unitProgressBar_.Value, totalProgressBar_.Value) = (patchProgress.progress1, patchProgress.progress2);
    }

    private static string Label(eBundleGroup group) => group is eBundleGroup.StepZero or eBundleGroup.None ? "" : group.ToString().Split('_')[0];

    void ISample.Fill() => QelNotify.Login.Patch_Progress.TempInstance.SendType1(eProcess.begin, 3, 10, 12, 40, 0.7f, 0.3f, eBundleGroup.StepOne);
}
