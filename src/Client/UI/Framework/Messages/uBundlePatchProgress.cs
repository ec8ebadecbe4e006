/*
 * Shows download progress that arrives as messages. OnCreateUI registers two handlers and
 * OnDestroyUI removes them. OnNotify_PatchProgress only copies a message into patchProgress and
 * raises dirty; OnFrame later turns that copy into texts, bars and the runner's place.
 * OnSetProcessDescription doesn't wait for a frame and writes to the labels at once. The board and
 * the line of rights share the foot of the screen, so whatever shows the board hides the line.
 */
using System.Collections;
using Host;
using QelMessenger;
using QelNotify.Login;
using static Kit;

/// <summary>Tells at the title what is being downloaded and how far it has come.</summary>
[Template("UI/kor/start/bundlepatch_progress"), Window(eUIType.login_BundlePatch)]
public partial class uBundlePatchProgress : UIBase, ILook
{
    /// <summary>The board's height, its great bar's height, the width of its words, and what they leave free at its sides.</summary>
    private const float Foot = 96, BarHeight = 34, Words = 400, Edge = 34;

    // Between two frames only the first message is taken, and the end of what it tells of.
    private bool dirty;
    private Patch_Progress patchProgress = new();

    [Ui] private SceneObject patchArea_;
    [Ui] private SceneObject progress;
    [Ui] private SceneObject rightsText_;
    [Ui] private QelText descript_;
    [Ui] private QelText totalDescript_;
    /// <summary>Walks along with what has come of the whole.</summary>
    [Ui] private Image runner_;
    [Ui] private UIProgressbar totalProgressBar_;
    [Ui] private UIProgressbar unitProgressBar_;

    Box ILook.Look()
    {
        // A board over the meadow, along whose upper edge somebody walks.
        var look = Place(
            Place(
                    Place().On("popup").Inside(),
                    Place(
                            Place(
                                    Gauge(out totalProgressBar_).AtFoot(BarHeight, 0, 0),
                                    Picture(out runner_).At(Alignment.LowerCenter, 0, BarHeight - 15, 76, 110)
                                )
                                .AtFoot(BarHeight, 0, 44),
                            Kit.Label("part").Right().At(Alignment.LowerCenter, -86, 12, 160, 26),
                            Gauge(out unitProgressBar_).At(Alignment.LowerCenter, 96, 14, 180, 20)
                        )
                        .As(out progress)
                        .Inside(Edge, 0, Edge, 0),
                    Value(out descript_).At(Alignment.LowerLeft, Edge, 10, Words, 30),
                    Value(out totalDescript_).Tint(Theme.Gold).Right().At(Alignment.LowerRight, -Edge, 10, Words, 30)
                )
                .As(out patchArea_)
                .At(Alignment.LowerCenter, 0, 10, 1256, Foot),
            // The line of rights stays when there is nothing more to tell, below the call to touch the screen.
            Note("rightsText_").Center().As(out rightsText_).At(Alignment.LowerCenter, 0, 8, 400, 24).Hidden());
        // The out parameters of the tree above fill the fields, so whatever uses them has to come
        // after it.
        unitProgressBar_.SetProgressColor(Color.Hex("5FD9C4"));
        var runner = PictureKinds.Standing.Of("m_knight_water_107");
        // Behind the splash.
        Sprites.Begin(runner);
        Looks.Show(runner_, runner);
        ShowRunner(0);
        return look;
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
        // A message still waiting from an earlier opening must not be drawn now, so the flag is
        // lowered and the copy emptied together.
        dirty = false;
        patchProgress.Reset();
        descript_.Content = totalDescript_.Content = "";
        totalProgressBar_.Value = unitProgressBar_.Value = 0;
        ShowRunner(0);
        yield return null;
    }

    public override void OnDestroyUI()
    {
        Patch_Progress.UnRegist(OnNotify_PatchProgress);
        NotifyProcessDescription.UnRegist(OnSetProcessDescription);
    }

    public void OnNotify_PatchProgress(IMessenger message)
    {
        // While a begin with tag 1 waits, a complete with tag 1 replaces it and OnFrame never sees
        // the begin; a processing with tag 1 or a complete with tag 2 is dropped.
        if (message is not Patch_Progress news || dirty && !(news.process == eProcess.complete && news.tag == patchProgress.tag)) return;
        dirty = true;
        patchProgress.Copy(news);
    }

    public void OnSetProcessDescription(IMessenger message)
    {
        if (message is not NotifyProcessDescription news) return;
        // An empty text swaps the board for the line of rights, any other text does the reverse. A
        // progress message that still waits can change this again in OnFrame.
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
        // Lowered before the switch, so that the early return in its default case also lets the
        // next message in.
        dirty = false;
        bool bundles = patchProgress.tag == 1;
        switch (patchProgress.process)
        {
            case eProcess.begin:
                SetActivePatchArea(true);
                // Both lie at the foot of the screen.
                rightsText_.SetActive(false);
                // Tag 1 gets its text further down, where the counts are filled in.
                if (!bundles) descript_.Content = (patchProgress.tag == 2 ? 6 : 7).zorLoginString();
                break;
            case eProcess.processing:
                break;
            // Has to stand before the plain complete, which hides the board. With tag 1 and a
            // group after StepTwo the board stays and gets a closing text; with another tag it
            // goes, whatever the group.
            case eProcess.complete when bundles && patchProgress.group > eBundleGroup.StepTwo:
                descript_.Content = 5017.zorLoginString();
                break;
            case eProcess.complete:
                SetActivePatchArea(false);
                break;
            default:
                SetActivePatchArea(false);
                // Leaves the bars and the runner where they were.
                return;
        }
        // At complete the text set in the switch has to stay, so counts are written only before
        // that. A total of 0 empties the label instead of showing "0MB / 0MB".
        if (bundles && patchProgress.process != eProcess.complete)
        {
            descript_.Content = string.Format(
                8.zorLoginString(),
                patchProgress.currentCount,
                patchProgress.totalCount,
                Label(patchProgress.group)
            );
            totalDescript_.Content = patchProgress.totalMByte > 0 ? $"{patchProgress.currentMByte}MB / {patchProgress.totalMByte}MB" : "";
        }
        (unitProgressBar_.Value, totalProgressBar_.Value) = (patchProgress.progress1, patchProgress.progress2);
        ShowRunner(patchProgress.progress2);
    }

    private void ShowRunner(float share)
    {
        var place = runner_.Rect;
        // Equal anchors move the runner along its parent's width without stretching it. The limits
        // keep it off the ends: a share of 0 puts it at 4 percent, a share of 1 at 96.
        place.AnchorMin = place.AnchorMax = new(Math.Clamp(share, 0.04f, 0.96f), 0);
    }

    /// <summary>
    /// Takes the name up to its first underscore, or all of it if there is none. StepZero and None
    /// leave the last place in the text empty.
    /// </summary>
    private static string Label(eBundleGroup group) =>
        group is eBundleGroup.StepZero or eBundleGroup.None ? "" : group.ToString().Split('_')[0];
}
