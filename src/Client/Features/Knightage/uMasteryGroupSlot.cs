using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;
using MasteryLogic = Qel.Logics.Mastery;

/// <summary>A mastery group: its level, its three skills, and a link down to the next group once it is opened.</summary>
public class uMasteryGroupSlot : QelScenelet, ILook
{
    private const float OpenSize = 22, ShutSize = 19;

    [Ui] private QelText groupLevel_;
    [Ui] private uMasterySkillSlot[] lanes_;
    [Ui] private ToggleBG toggleOpenLink_;

    private int groupId_;

    private static MasteryLogic Logic => MasteryLogic.instance;

    Box ILook.Look() => Row([
        Value(out groupLevel_)
            .Center()
            .Width(84)
            .Height(88)
            .Over(Either(out toggleOpenLink_, Link(Theme.Gold), Link(Theme.Muted with { A = 0.4f })), Alignment.LowerCenter, -18),
        .. Several(out lanes_, 3).Select(static lane => lane.Width(252))]).Height(88);

    private static Box Link(Color color) => new Box("link").On("gauge-fill").Tint(color).Width(6).Height(46);

    public void Init(int groupId)
    {
        var group = Logic.GetSkillGroup(groupId_ = groupId);
        groupLevel_.text = HeroHelper.GetLevelText(group.level);
        foreach (var (lane, skill) in lanes_.Zip([group.laneSkill1, group.laneSkill2, group.laneSkill3])) lane.Init(groupId, skill);
        SetOpenState();
    }

    protected override void OnEnabled()
    {
        Listen<SelectMasteryPreset>(_ => SetOpenState());
        Listen<ApplyMasterySkill>(_ => SetOpenState());
    }

    protected override void OnDisabled() => ListenNoMore();

    private static bool IsShut(int group) => Logic.GetSkillSelect(Logic.ActivePresetIndex, group)?.SkillCode < 0;

    private void SetOpenState()
    {
        bool isShut = IsShut(groupId_), isFar = isShut && IsShut(Logic.GetSkillGroup(groupId_).prevGroupId);
        (groupLevel_.Color, groupLevel_.FontSize) = (isFar ? Theme.Muted : isShut ? Theme.Cream : Theme.Gold, isFar ? ShutSize : OpenSize);
        var next = Logic.GetSkillGroup(groupId_ + 1);
        toggleOpenLink_.SceneObject.SetActive(!isShut && next.groupId > 0);
        toggleOpenLink_.OnToggle(Qel.Logics.User.instance.Level >= next.level);
    }
}

/// <summary>A mastery skill: out of reach, to be learned, learned, or chosen in the active preset.</summary>
public class uMasterySkillSlot : CardHolder
{
    [Ui] private QelText skillName_, effect_;
    [Ui] private SceneObject selectObj_, newObj_, buyObj_, skillLock_;
    private int groupId_;
    private SkillTable? skillTable_;
    private ZORGlint? selectEffect_;

    private static MasteryLogic Logic => MasteryLogic.instance;

    public override Box Look() =>
        Strip(
                Card(out iconTrans_, 56),
                Column(Label(out skillName_).Sized(Letters.Small), Note(out effect_)).Flush().Left().Grow(),
                Picture("check", 32).As(out selectObj_),
                Picture("plus", 24).As(out buyObj_).Hidden(),
                Picture("lock", 24).As(out skillLock_).Hidden()
            )
            .Tight()
            .OnClick(OnClick)
            .WithDot(out newObj_);

    public void Init(int groupId, SkillTable? skill)
    {
        (groupId_, skillTable_) = (groupId, skill);
        SceneObject.SetActive(skill?.Index > 0);
        SetSlotState();
    }

    public override void OnClick()
    {
        if (skillTable_ is { } skill) Logic.SelectMasterySkill(groupId_, skill.Index);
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
        itemSlot.SetEnable(isLearned || isInReach);
        skillName_.text = skill.SkillName.zorString(eZorStringType.Level);
        effect_.text = SkillHelper.GetSkillTooltip((Qel.Objects.Hero?)null, skill, 1, 1);
        selectObj_.SetActive(isChosen);
        GlintManager.ClearGlint(ref selectEffect_);
        if (isChosen) HeroScreens.PlayAt(selectObj_.Transform, GlintManager.eEffectTag.MasterySelectEffect_JPN, ref selectEffect_);
        newObj_.SetActive(isLearned && Logic.GetCurrentSelectGroup() + 1 == groupId_);
        buyObj_.SetActive(!isLearned && isInReach);
        skillLock_.SetActive(!isLearned && !isInReach && !Logic.GetSkillEnable(groupId_));
    }
}
