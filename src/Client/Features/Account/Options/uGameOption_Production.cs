/*
 * Fills four yes-or-no pairs, for skill events, skill direction, darkening and camera shake, from
 * the options in Init, and writes them back in SetGameOption.
 */
using Host;
using static Kit;
using static OptionRows;

/// <summary>What a battle shows besides the fighting.</summary>
[Template("uis/kor/common/gameoption_production")]
public class uGameOption_Production : uGameOptionMenu, ILook
{
    [Ui] private List<Toggle> showUltimateSkillEvent_;
    [Ui] private List<Toggle> showSkillDirection_;
    [Ui] private List<Toggle> showSkillDarkEffect_;
    [Ui] private List<Toggle> showCameraShake_;

    public override void Init(GameOption gameOption)
    {
        // Comes first because it keeps the GameOption in gameOption_, into which SetGameOption
        // later writes.
        base.Init(gameOption);
        Choose(showUltimateSkillEvent_, gameOption.showUltimateSkillEvent_);
        Choose(showSkillDirection_, gameOption.showSkillDirection_);
        Choose(showSkillDarkEffect_, gameOption.showSkillDarkEffect_);
        Choose(showCameraShake_, gameOption.showCameraShake_);
    }

    public override bool SetGameOption()
    {
        // IsYes reads the same pair that Choose set, so each option comes back from the toggles
        // that showed it.
        gameOption_.showUltimateSkillEvent_ = IsYes(showUltimateSkillEvent_);
        gameOption_.showSkillDirection_ = IsYes(showSkillDirection_);
        gameOption_.showSkillDarkEffect_ = IsYes(showSkillDarkEffect_);
        gameOption_.showCameraShake_ = IsYes(showCameraShake_);
        return false;
    }

    Box ILook.Look() => Grid(2,
        Explained("star", out showUltimateSkillEvent_), Explained("wand", out showSkillDirection_),
        Explained("dark", out showSkillDarkEffect_), Explained("bomb", out showCameraShake_));
}
