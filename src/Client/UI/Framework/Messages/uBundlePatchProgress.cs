using System.Collections;
using Host;
using QelMessenger;
using QelNotify.Login;

/// <summary>Tells at the title what is being downloaded and how far it has come.</summary>
[Template("UI/kor/start/bundlepatch_progress", Frame.Bare)]
public class uBundlePatchProgress : UIBase
{
    // Between two frames only the first message is taken.
    private bool dirty;
    private Patch_Progress patchProgress = new();

    [Ui] private SceneObject patchArea_;
    [Ui(In = nameof(patchArea_))] private SceneObject progress;
    [Ui(In = nameof(patchArea_), Shown = Shown.No)] private SceneObject rightsText_;
    [Ui(In = nameof(patchArea_))] private QelText descript_;
    [Ui(In = nameof(patchArea_))] private QelText totalDescript_;
    [Ui(In = nameof(progress))] private UIProgressbar totalProgressBar_;
    [Ui(In = nameof(progress))] private UIProgressbar unitProgressBar_;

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
        if (dirty || message is not Patch_Progress news) return;
        dirty = true;
        patchProgress.Copy(news);
    }

    public void OnSetProcessDescription(IMessenger message)
    {
        if (message is not NotifyProcessDescription news) return;
        SetActivePatchArea(true);
        bool told = news.descript != "";
        descript_.SceneObject.SetActive(told);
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
}
