/*
 * Lets a developer set resolution, update rate, loading priority and two displays. Look builds the
 * toggles, Init fills them from the options, and SetGameOption reads them back into the same
 * GameOption. Init and SetGameOption both ask IsActive, so with useDevGameOption_ off the toggles
 * are not filled and the options keep their values.
 */
using DesignConfig;
using Host;
using Quality = GameOption.eGameOptionQulity;
using static Kit;
using static OptionRows;

/// <summary>For developers, and without effect unless the configuration is theirs.</summary>
[Template("uis/kor/common/gameoption_dev")]
public class uGameOption_Dev : uGameOptionMenu, ILook
{
    [Ui] private List<Toggle> resolutionIndex_;
    [Ui] private List<Toggle> updateRateIndex_;
    [Ui] private List<Toggle> loadThreadPriority_;
    [Ui] private List<Toggle> isShowFPS_;
    [Ui] private List<Toggle> isShowSpeedUI_;
    [Ui] private QelText oriResolution_;
    [Ui] private QelText curResolution_;

    private static bool IsActive => GlobalDataConfig.Config.useDevGameOption_;

    public override void Init(GameOption gameOption)
    {
        // Before the test, so that gameOption_ is set and the page is shown in either case.
        base.Init(gameOption);
        if (!IsActive) return;
        Choose(isShowFPS_, gameOption.isShowFPS_);
        Choose(isShowSpeedUI_, gameOption.isShowSpeedUI_);
        // The number of the option is the index of its toggle: 2 turns on the third of the four,
        // and a number outside 0 to 3 turns the group off.
        Choose(resolutionIndex_, (int)gameOption.resolutionIndex_);
        Choose(updateRateIndex_, (int)gameOption.updateRateIndex_);
        Choose(loadThreadPriority_, (int)gameOption.loadThreadPriority_);
        var screen = ScreenResolution.instance;
        if (screen != null) (oriResolution_.text, curResolution_.text) = (TextOf(screen.Original), TextOf(screen.Current));
    }

    public override bool SetGameOption()
    {
        if (!IsActive) return false;
        gameOption_.isShowFPS_ = IsYes(isShowFPS_);
        gameOption_.isShowSpeedUI_ = IsYes(isShowSpeedUI_);
        // With none on, FindToggleIsOn gives -1, which is stored as it is and leads Choose to none
        // the next time.
        gameOption_.resolutionIndex_ = (Quality)FindToggleIsOn(resolutionIndex_);
        gameOption_.updateRateIndex_ = (Quality)FindToggleIsOn(updateRateIndex_);
        gameOption_.loadThreadPriority_ = (Quality)FindToggleIsOn(loadThreadPriority_);
        return false;
    }

    private static string TextOf(ScreenResolution.Resolution r) => $"{r.Width} x {r.Height} @ {r.RefreshRate}Hz";

    Box ILook.Look() => Scroll(
        Choice("gem", out resolutionIndex_, 4), Choice("hourglass", out updateRateIndex_, 4), Choice("gear", out loadThreadPriority_, 4),
        Pair("search", out isShowFPS_), Pair("boots", out isShowSpeedUI_),
        Row(Note(out oriResolution_), Space(), Note(out curResolution_)));
}
