using Host;

/// <summary>What a battle shows besides the fighting.</summary>
[Template("uis/kor/common/gameoption_production", Frame.Panel, Width = OptionRows.Width, Height = OptionRows.Height)]
public class uGameOption_Production : uGameOptionMenu, IDesigned
{
    [Ui(2)] private List<Toggle> showUltimateSkillEvent_ = [];
    [Ui(2)] private List<Toggle> showSkillDirection_ = [];
    [Ui(2)] private List<Toggle> showSkillDarkEffect_ = [];
    [Ui(2)] private List<Toggle> showCameraShake_ = [];

    public override void Init(GameOption gameOption)
    {
        base.Init(gameOption);
        Choose(showUltimateSkillEvent_, gameOption.showUltimateSkillEvent_);
        Choose(showSkillDirection_, gameOption.showSkillDirection_);
        Choose(showSkillDarkEffect_, gameOption.showSkillDarkEffect_);
        Choose(showCameraShake_, gameOption.showCameraShake_);
    }

    public override bool SetGameOption()
    {
        gameOption_.showUltimateSkillEvent_ = IsYes(showUltimateSkillEvent_);
        gameOption_.showSkillDirection_ = IsYes(showSkillDirection_);
        gameOption_.showSkillDarkEffect_ = IsYes(showSkillDarkEffect_);
        gameOption_.showCameraShake_ = IsYes(showCameraShake_);
        return false;
    }

    void IDesigned.Design()
    {
        var rows = new OptionRows(this, columns: 1);
        rows.Pair(nameof(showUltimateSkillEvent_), "star", showUltimateSkillEvent_);
        rows.Pair(nameof(showSkillDirection_), "wand", showSkillDirection_);
        rows.Pair(nameof(showSkillDarkEffect_), "dark", showSkillDarkEffect_);
        rows.Pair(nameof(showCameraShake_), "bomb", showCameraShake_);
    }
}
