using Host;
using static Host.Alignment;
using static HudLooks;

/// <summary>How many ultimates followed each other, and what the last one gives.</summary>
[Template("uis/kor/battle/ultimateskillcomboinfo")]
public partial class uBattleUltimateSkillComboInfo : QelUIScenelet, ILook
{
    private const int kMaxComboCount = 3;
    private const float Picture = 70;

    [Set] private QelText comboText_ = null!, comboSkillDescText_ = null!;
    [Set] private Image comboBuffIcon_ = null!, comboSkillDescIcon_ = null!;
    [Set] private SceneObject window_ = null!;

    public void PlayUltimateSkillComboInfo(int comboCount, int descIndex, SkillTable skillTable)
    {
        window_.SetActive(comboCount >= 1);
        SetBuffIcon(comboCount >= 1);
        if (comboCount < 1)
        {
            QelDebug.LogError($"[QEL] : uBattleUltimateSkillComboInfo : PlayUltimateSkillComboInfo : Invalid combo count : {comboCount}");
            return;
        }
        comboText_.text = comboCount == kMaxComboCount ? "MAX COMBO" : $"{comboCount} COMBO";
        comboSkillDescText_.SetLevelString(descIndex);
        foreach (var icon in (Image[])[comboBuffIcon_, comboSkillDescIcon_])
            QelIcon?.At(skillTable.SkillIconFolder).Get(skillTable.Picture(), icon);
    }

    public void SetBuffIcon(bool isShow) => comboBuffIcon_.Show(isShow);
    public void Hide() => window_.SetActive(false);

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(430).Height(124);
        // The icon stays for a while after the rest has gone.
        comboBuffIcon_ = Icon(all, nameof(comboBuffIcon_)).At(MiddleLeft, 27, 0, Picture, Picture);
        window_ = Layer(all, nameof(window_)).Hidden();
        Whole(window_, "ribbon", "herald-gold").At(UpperLeft, 52, 4, 372, 93);
        comboText_ = Words(window_, nameof(comboText_), 40).At(UpperLeft, 128, 14, 220, 54);
        var foot = Plate(window_, "foot", "glass").At(LowerLeft, 118, 6, 240, 32).SceneObject;
        comboSkillDescText_ = Words(foot, nameof(comboSkillDescText_), 18).At(MiddleCenter, 8, 0, 216, 28);
        var medal = Whole(window_, "medal", "medallion").At(MiddleLeft, 0, 0, 124, 124).SceneObject;
        comboSkillDescIcon_ = Icon(medal, nameof(comboSkillDescIcon_)).At(MiddleCenter, 0, 0, Picture, Picture);
        SetBuffIcon(false);
        return look;
    }
}
