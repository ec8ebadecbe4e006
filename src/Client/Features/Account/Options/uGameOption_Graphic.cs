/*
 * Offers drawing quality, frame rate and weather, and keeps quality and rate within what
 * DeviceManager.graphicLevel_ allows. Possible and PossibleRate do the limiting, both when Init
 * fills the page and when SetGameOption reads it.
 */
using Device;
using Host;
using Quality = GameOption.eGameOptionQulity;
using static Kit;
using static OptionRows;

/// <summary>How fine and how often pictures are drawn, as far as the device allows it.</summary>
[Template("uis/kor/common/gameoption_graphic")]
public class uGameOption_Graphic : uGameOptionMenu, ILook
{
    [Ui] private List<Toggle> graphicsQulity_;

    /// <summary>30 and 60 frames in a second.</summary>
    [Ui] private List<Toggle> fixedFrameRate_;
    [Ui] private List<Toggle> showWeather_;

    private static int Best => (int)DeviceManager.graphicLevel_;

    public override void Init(GameOption gameOption)
    {
        base.Init(gameOption);
        Choose(graphicsQulity_, (int)gameOption.graphicsQulity_);
        gameOption.graphicsQulity_ = Possible((int)gameOption.graphicsQulity_);
        // Limited before Choose, so the toggle shows the rate that is stored.
        gameOption.fixedFrameRate_ = PossibleRate((int)gameOption.fixedFrameRate_);
        Choose(fixedFrameRate_, (int)gameOption.fixedFrameRate_);
        Choose(showWeather_, gameOption.showWeather_);
    }

    public override bool SetGameOption()
    {
        gameOption_.graphicsQulity_ = Possible(FindToggleIsOn(graphicsQulity_));
        gameOption_.fixedFrameRate_ = PossibleRate(FindToggleIsOn(fixedFrameRate_));
        gameOption_.showWeather_ = IsYes(showWeather_);
        return false;
    }

    /// <summary>
    /// A missing choice and one above the device's level both become the best level: with Best at
    /// 1, -1 and 2 give 1, and 0 stays 0.
    /// </summary>
    private static Quality Possible(int chosen) => (Quality)(chosen < 0 || chosen > Best ? Best : chosen);

    /// <summary>
    /// The rate has a second limit, Middle, however high the device's level is.
    /// </summary>
    private static Quality PossibleRate(int chosen) => (Quality)Math.Min((int)Possible(chosen), (int)Quality.Middle);

    Box ILook.Look() =>
        Column(Choice("gem", out graphicsQulity_, 3), Choice("hourglass", out fixedFrameRate_, 2), Pair("water", out showWeather_));
}
