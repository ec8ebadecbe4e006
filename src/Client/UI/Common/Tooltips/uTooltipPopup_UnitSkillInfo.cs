using Host;
using Qel.Shared;
using static Kit;

/// <summary>The skills of a unit, those too that it has yet to earn.</summary>
public class uTooltipPopup_UnitSkillInfo : QelUIScenelet, ILook
{
    private const float SlotWidth = 358, SlotHeight = 132;

    [Ui] private SceneObject grid_;
    [Ui] private uTooltipPopup_SkillSlot skillSlot_;
    [Ui] private SceneObject emptyText_;

    private readonly List<uTooltipPopup_SkillSlot> skillSlotList_ = [];
    private bool isMonster_;

    public void Init(Qel.Objects.Hero? hero, bool isMonster)
    {
        skillSlot_.SceneObject.SetActive(false);
        if (hero?.UnitTable is not { } unit) return;
        isMonster_ = isMonster;
        int[] keys = [.. ((int[])[unit.UltimateSkill, unit.ActSkill, unit.ActSkill2, unit.RankSkill]).Where(static key => key != -1)];
        emptyText_.SetActive(keys.Length == 0);
        for (int i = 0; i < keys.Length; i++)
        {
            if (skillSlotList_.Count <= i)
                skillSlotList_.Add(
                    i == 0 ? skillSlot_ : skillSlot_.SceneObject.Copy(grid_).GetComponent<uTooltipPopup_SkillSlot>()!
                );
            skillSlotList_[i].SceneObject.SetActive(true);
            skillSlotList_[i].Init(hero, hero.GetSkillOfSkillId(keys[i]) ?? new Skill { Id = keys[i], Level = 0 }, isMonster_);
        }
        for (int i = keys.Length; i < skillSlotList_.Count; i++) skillSlotList_[i].SceneObject.SetActive(false);
    }

    protected override void OnDestroyed() => skillSlotList_.Clear();

    Box ILook.Look() => Tiles(SlotWidth, SlotHeight, Widget(out skillSlot_)).As(out grid_).OrEmpty(out emptyText_, "emptyText_", "none");
}
