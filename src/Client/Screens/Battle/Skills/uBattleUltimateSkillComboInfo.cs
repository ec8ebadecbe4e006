using Host;
using static Host.Alignment;
using static HudLooks;

/// <summary>How many ultimates followed each other, and what the last one gives.</summary>
[Template("uis/kor/battle/ultimateskillcomboinfo")]
public partial class uBattleUltimateSkillComboInfo : QelUIScenelet, ILook
{
    private const int kMaxComboCount = 3;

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
        var look = Kit.Place().As(out SceneObject all).Width(320).Height(76);
        window_ = Plate(all, nameof(window_), "glass").SceneObject.Hidden();
        comboSkillDescIcon_ = Icon(window_, nameof(comboSkillDescIcon_)).At(MiddleLeft, 10, 0, 56, 56);
        comboText_ = Words(window_, nameof(comboText_), 24, Theme.Gold, MiddleLeft).At(UpperLeft, 74, 6, 236, 32);
        comboSkillDescText_ = Words(window_, nameof(comboSkillDescText_), 16, at: MiddleLeft).At(LowerLeft, 74, 6, 236, 32);
        comboBuffIcon_ = Icon(all, nameof(comboBuffIcon_)).At(UpperRight, 6, 6, 28, 28);
        SetBuffIcon(false);
        return look;
    }
}
