using Host;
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

    Box ILook.Look() => Column(Scroll(out scrollRect_, Several(out skillSlots_, SkillCount)),
        Row(Space(), Label(out skillStoneName_).Tint(Theme.Muted), Value(out skillStoneCount_))).As(out window_);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<ItemEvent>(_ => SetSkillStoneCount());
        Listen<SelectQuickSkill>(message => ScrollTo(scrollRect_, skillSlots_.ElementAtOrDefault(message.selectIndex)));
    }

    public override void Refresh()
    {
        var places = Shown is { } hero ? SkillPlaces.Of(hero.UnitTable) : new (int Position, int Skill)[SkillCount];
        for (int i = 0; i < SkillCount; i++) skillSlots_[i].Init(heroId_, places[i].Position, places[i].Skill);
        SetSkillStoneCount();
        ScrollTo(scrollRect_, null);
    }

    private void SetSkillStoneCount()
    {
        skillStoneName_.SetLevelString(ItemTable.GetData(ItemCode.SkillStone).ItemName);
        skillStoneCount_.text = Utill.GetNumericString(ItemLogic.instance.GetItem(ItemCode.SkillStone)?.Count ?? 0);
    }
}
