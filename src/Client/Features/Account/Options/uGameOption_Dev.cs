using DesignConfig;
using Host;
using Quality = GameOption.eGameOptionQulity;

/// <summary>For developers, and without effect unless the configuration is theirs.</summary>
[Template("uis/kor/common/gameoption_dev", Frame.Panel, Width = OptionRows.Width, Height = OptionRows.Height)]
public class uGameOption_Dev : uGameOptionMenu, IDesigned
{
    [Ui(4)] private List<Toggle> resolutionIndex_ = [];
    [Ui(4)] private List<Toggle> updateRateIndex_ = [];
    [Ui(4)] private List<Toggle> loadThreadPriority_ = [];
    [Ui(2)] private List<Toggle> isShowFPS_ = [];
    [Ui(2)] private List<Toggle> isShowSpeedUI_ = [];
    [Ui] private QelText oriResolution_;
    [Ui] private QelText curResolution_;

    private static bool IsActive => GlobalDataConfig.Config.useDevGameOption_;

    public override void Init(GameOption gameOption)
    {
        base.Init(gameOption);
        if (!IsActive) return;
        Choose(isShowFPS_, gameOption.isShowFPS_);
        Choose(isShowSpeedUI_, gameOption.isShowSpeedUI_);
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
        gameOption_.resolutionIndex_ = (Quality)FindToggleIsOn(resolutionIndex_);
        gameOption_.updateRateIndex_ = (Quality)FindToggleIsOn(updateRateIndex_);
        gameOption_.loadThreadPriority_ = (Quality)FindToggleIsOn(loadThreadPriority_);
        return false;
    }

    private static string TextOf(ScreenResolution.Resolution r) => $"{r.Width} x {r.Height} @ {r.RefreshRate}Hz";

    void IDesigned.Design()
    {
        var rows = new OptionRows(this, columns: 1);
        rows.Choice(nameof(resolutionIndex_), "gem", resolutionIndex_, 100);
        rows.Choice(nameof(updateRateIndex_), "hourglass", updateRateIndex_, 100);
        rows.Choice(nameof(loadThreadPriority_), "gear", loadThreadPriority_, 100);
        rows.Pair(nameof(isShowFPS_), "search", isShowFPS_);
        rows.Pair(nameof(isShowSpeedUI_), "boots", isShowSpeedUI_);
        oriResolution_.Put(SceneObject, Alignment.LowerLeft, 10, 2, 440, 26);
        curResolution_.Put(SceneObject, Alignment.LowerRight, -10, 2, 440, 26);
        Looks.Write(oriResolution_, TextRole.Note, 15, Alignment.MiddleLeft);
        Looks.Write(curResolution_, TextRole.Note, 15, Alignment.MiddleRight);
    }
}
