using Host;
using Qel.Helpers;
using Qel.Shared;
using static Host.Alignment;
using static HudLooks;

/// <summary>What a skill does, beside the finger that holds its button.</summary>
[Template("uis/kor/common/tooltip_skill"), Window(eUIType.battle_SkillTooltip)]
public partial class uBattleSkillTooltip : UIBase, ILook
{
    private const float kFingerSize = 40, ScreenEdge = 10, Width = 500, Rim = 20, Sign = 64, Header = 96, Foot = 20, UnlockLine = 32;
    private const int UltimateGroup = 1;

    [Set] private QelText skillName_ = null!, skillType_ = null!, skillDesc_ = null!, skillColldown_ = null!, unlockText_ = null!;
    [Set] private UIRect selfRectTrans_ = null!;
    [Set] private Image sign_ = null!;

    public void ShowSkillTooltip(ZORBattleObject caster, int skillIndex, int skillLevel)
    {
        var skill = SkillTable.GetData(skillIndex);
        bool isOpen = SkillHelper.GetUnLockSkillOfEvolve(caster, skillIndex);
        Show(
            skill,
            SkillHelper.CalcCoolTime(
                skill.Cooldown,
                (float)caster.Status[StatusType.CooldownRate],
                (float)caster.Status[StatusType.CooldownAmount]
            ),
            SkillHelper.GetSkillTooltip(caster, skill, skillLevel, caster.SkillManager.GetTreasureSkillLevel(), isLight: true),
            isOpen ? "" : string.Format(Texts.SkillOpensAtStars.zorSystemString(), SkillHelper.GetSkillUnlockEvolve(caster, skillIndex))
        );
    }

    public void CalcTooltipSize() =>
        selfRectTrans_.Height = Header + skillDesc_.PreferredHeight + Foot + (unlockText_.text.Length > 0 ? UnlockLine : 0);
    public void CalcTooltipPosition() => BesideTouch.Place(selfRectTrans_, kFingerSize, ScreenEdge);

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        var panel = Plate(all, "panel", "tip").At(MiddleCenter, 0, 0, Width, 180).SceneObject;
        panel.AddComponent<LightTheme>();
        selfRectTrans_ = panel.Rect;
        const float Beside = Rim + Sign + 12;
        sign_ = Looks.Icon(panel, nameof(sign_), null).At(UpperLeft, Rim, 16, Sign, Sign);
        skillName_ = Plain(nameof(skillName_), 26, Theme.Gold, MiddleLeft).At(UpperLeft, Beside, 14, Width - Beside - Rim, 34);
        skillType_ = Plain(nameof(skillType_), 19, Mana, MiddleLeft).At(UpperLeft, Beside, 51, 160, 26);
        skillColldown_ = Plain(nameof(skillColldown_), 19, Theme.Muted, MiddleRight).At(UpperRight, Rim, 51, 190, 26);
        skillDesc_ = Plain(nameof(skillDesc_), 21, Theme.Cream, UpperLeft);
        skillDesc_.Fill(panel, Rim, Header, Rim, 0);
        (skillDesc_.BestFit, skillDesc_.Style) = (false, LetterStyle.Plain);
        unlockText_ = Plain(nameof(unlockText_), 19, Danger, MiddleLeft).At(LowerLeft, Rim, Foot - 4, Width - 2 * Rim, 28);
        return look;

        QelText Plain(string name, float size, Color color, Alignment at) => Looks.Plain(Words(panel, name, size, color, at));
    }

    private void Show(SkillTable skill, float cooldown, string description, string unlock)
    {
        skillName_.SetLevelString(skill.SkillName);
        Icon?.GetIcon(skill.SkillIconFolder, skill.Picture(), sign_);
        skillType_.SetSystemString(
            skill.SkillGroup == UltimateGroup ? Texts.UltimateSkill
            : skill.eSkillDivision == SkillDirection.Active2 ? Texts.SecondActive
            : Texts.FirstActive
        );
        skillColldown_.SetSystemString(Texts.Cooldown, cooldown.ToString("0.0"));
        (skillDesc_.text, unlockText_.text) = (description, unlock);
        CalcTooltipSize();
        CalcTooltipPosition();
    }
}
