using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>The skill of a keepsake, whose level is that of its first option. It hides for other pieces.</summary>
public class uEquipment_Reforge_PrivateItemInfo : ReforgeBar, ILook
{
    private const int AnyUnit = 1;

    [Ui] private Image skillImg_;
    [Ui] private QelText skillLevel_, skillName_, skillDesc_;

    Box ILook.Look() => Panel(
        Row(Picture(out skillImg_, size: 52), Column(
            Row(Value(out skillName_).Grow(), Value(out skillLevel_).Tint(Theme.Gold)),
            Row(Gauge(out expBar_).Height(18).Grow(),
                Label("uEquipment_Reforge_OptionStatInfo.max").Sized(Letters.Small).Tint(Theme.Gold).As(out maxObj_))).Tight()),
        Paragraph(out skillDesc_)).Pad(12, 6).Tight();

    public void Show(Piece? piece)
    {
        SceneObject.SetActive(piece?.EquipSlotType == ItemSubType.Private);
        if (piece?.EquipSlotType != ItemSubType.Private) return;
        var skill = SkillTable.table_.FindData(piece.EquipItemTable!.SkillIndex) is { Index: > 0 } row ? row : null;
        int level = skill is null ? 0 : Math.Max(1, piece.GetExtraStatusLevel(0));
        SetLevel(0, level, piece.Transcend);
        skillImg_.Enabled = skill is not null;
        (skillLevel_.text, skillName_.text, skillDesc_.text) = skill is null
            ? ("", "", "")
            : (string.Format(Texts.Level.zorSystemString(), level), skill.SkillName.zorLevelString(), Describe(piece, skill, level));
        if (skill is not null) QelIcon?.GetIcon("skill", skill.Picture(), skillImg_);
    }

    private static string Describe(Piece piece, SkillTable skill, int level)
    {
        if (Qel.Logics.Hero.instance.GetHero(piece.HeroId) is { } hero)
            return SkillHelper.GetSkillTooltip(
                hero,
                skill,
                hero.GetSkillOfSkillId(SkillHelper.GetRootSkill(skill.Index))?.Level ?? 1,
                level
            );
        return SkillHelper.GetSkillTooltip(
            null,
            UnitTable.table_.FindData(piece.EquipItemTable!.Only) ?? UnitTable.GetData(AnyUnit),
            skill,
            1,
            level
        );
    }
}
