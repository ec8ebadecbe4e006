using Host;
using Qel.Shared;
using QelNotify;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;
using MasteryLogic = Qel.Logics.Mastery;

/// <summary>A mastery group: its level and its three skills.</summary>
public class uMasteryGroupSlot : Component, ILook
{
    [Ui] private QelText groupLevel_;
    [Ui] private uMasterySkillSlot[] lanes_;

    Box ILook.Look() => Row([Value(out groupLevel_).Center().Width(84), .. Several(out lanes_, 3).Select(static lane => lane.Width(252))]).Height(88);

    public void Init(int groupId)
    {
        var group = MasteryLogic.instance.GetSkillGroup(groupId);
        groupLevel_.text = HeroHelper.GetLevelText(group.level);
        foreach (var (lane, skill) in lanes_.Zip([group.laneSkill1, group.laneSkill2, group.laneSkill3])) lane.Init(groupId, skill);
    }
}

/// <summary>A mastery skill: out of reach, to be learned, learned, or chosen in the active preset.</summary>
public class uMasterySkillSlot : CardHolder
{
    [Ui] private QelText skillName_;
    [Ui] private SceneObject selectObj_, newObj_, skillLock_;
    private int groupId_;
    private SkillTable? skillTable_;

    private static MasteryLogic Logic => MasteryLogic.instance;

    public override Box Look() => Strip(Card(out iconTrans_, 64), Label(out skillName_).Sized(Letters.Small).Grow(),
        Picture("check", 32).As(out selectObj_), Picture("plus", 24).As(out newObj_).Hidden(), Picture("lock", 24).As(out skillLock_).Hidden()).Tight().OnClick(OnClick);

    public void Init(int groupId, SkillTable? skill)
    {
        (groupId_, skillTable_) = (groupId, skill);
        SceneObject.SetActive(skill?.Index > 0);
        SetSlotState();
    }

    public override void OnClick()
    {
        if (skillTable_ is { } skill) Logic.SelectMasterySkill(Logic.ActivePresetIndex, groupId_, skill.Index);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<SelectMasteryPreset>(_ => SetSlotState());
        Listen<ApplyMasterySkill>(_ => SetSlotState());
    }

    private void SetSlotState()
    {
        if (skillTable_ is not { } skill) return;
        bool isLearned = Logic.GetSkillCodeState(groupId_, skill.Index) == 0, isInReach = Logic.GetCurrentSelectGroup() + 1 >= groupId_;
        bool isChosen = Logic.GetSkillSelect(Logic.ActivePresetIndex, groupId_)?.SkillCode == skill.Index;
        itemSlot.ShowSkill(skill);
        itemSlot.SetEnable(isLearned);
        itemSlot.SetSelectEffect(isChosen);
        skillName_.text = skill.SkillName.zorString(eZorStringType.Level);
        selectObj_.SetActive(isChosen);
        newObj_.SetActive(!isLearned && isInReach);
        skillLock_.SetActive(!isLearned && !isInReach && !Logic.GetSkillEnable(groupId_));
    }
}
