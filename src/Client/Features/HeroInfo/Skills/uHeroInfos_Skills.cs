using Host;
using Qel.Consts;
using Qel.Events.Hero;
using Qel.Events.Item;
using Qel.Shared;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using ItemLogic = Qel.Logics.Item;

[Template("uis/kor/lobby/herodetailinfo_skill_new_backup")]
public class uHeroInfos_Skills() : HeroTab(uHeroInfos.HeroSkills), ILook
{
    public const int SkillCount = 5;

    /// <summary>The skill that is chosen to be raised.</summary>
    public class SkillUpSkillInfo
    {
        public Skill? skill_;
        public int skillPos_;
        public Action? callback_;

        public void SetInfo(Skill? skill, int skillPos, Action? callback) => (skill_, skillPos_, callback_) = (skill, skillPos, callback);
    }

    [Ui] private ScrollRectEx scrollRect_;
    [Ui] private List<uHeroInfos_SkillSlot> skillSlots_;
    [Ui] private QelText skillStoneName_, skillStoneCount_;
    [Ui] private ItemAmount needSkillStoneText_, needGoldText_;
    [Ui] private ToggleBG skillUpLook_;

    private SkillUpSkillInfo? skillUpSkillInfo_;

    Box ILook.Look() => Column(Scroll(out scrollRect_, Several(out skillSlots_, SkillCount)),
        Row(
            Column(Note(out skillStoneName_), Value(out skillStoneCount_)).Flush().Left().Grow(),
            Widget(out needSkillStoneText_),
            Widget(out needGoldText_),
            Button(OnSkillUp, "HeroInfo.raise").Dimmable(out skillUpLook_)
        )).As(out window_);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<ItemEvent>(_ => SetSkillStoneCount());
        Listen<HeroEvent>(_ => SetNeedCost());
        Listen<SelectSkillUpSkill>(message => SetSelect(message.skillInfo));
        Listen<SelectQuickSkill>(message => ScrollTo(scrollRect_, skillSlots_.ElementAtOrDefault(message.selectIndex)));
    }

    public override void Refresh()
    {
        var places = Shown is { } hero ? SkillPlaces.Of(hero.UnitTable) : new (int Position, int Skill)[SkillCount];
        for (int i = 0; i < SkillCount; i++) skillSlots_[i].Init(heroId_, places[i].Position, places[i].Skill);
        SetSelect(null);
        SetSkillStoneCount();
        ScrollTo(scrollRect_, null);
    }

    private void SetSkillStoneCount()
    {
        skillStoneName_.SetLevelString(ItemTable.GetData(ItemCode.SkillStone).ItemName);
        skillStoneCount_.text = Utill.GetNumericString(ItemLogic.instance.GetItem(ItemCode.SkillStone)?.Count ?? 0);
        SetNeedCost();
    }

    public void OnSkillUp() => skillUpSkillInfo_?.callback_?.Invoke();

    private void SetSelect(SkillUpSkillInfo? chosen)
    {
        skillUpSkillInfo_ = chosen;
        foreach (var slot in skillSlots_) slot.SetSelect(chosen?.skill_?.Id ?? -1);
        SetNeedCost();
    }

    /// <summary>The price of the chosen skill's next level, whatever else may be in its way.</summary>
    private void SetNeedCost()
    {
        var costs = skillUpSkillInfo_ is { skill_: { } chosen, skillPos_: var position } && Shown is { } hero
            && hero.GetSkillOfSkillId(chosen.Id) is { } skill
            && HeroConst.CheckSkillLevel(hero, position, skill.Level + 1) != HeroConst.SkillLevelLimit.MaxLevel
                ? uHeroInfos_SkillSlot.CostsAt(position, skill.Level) : [];
        needSkillStoneText_.Show(ItemCode.SkillStone, "--");
        needGoldText_.Show(ItemCode.Gold, "--");
        foreach (var cost in costs)
            (cost.ItemTable!.Index == ItemCode.Gold ? needGoldText_ : needSkillStoneText_).Show(
                cost.ItemTable.Index,
                Utill.GetNumericString(cost.Count)
            );
        skillUpLook_.OnToggle(costs.Count > 0 && ItemLogic.instance.CheckHaveItems(costs) == 0);
    }
}
