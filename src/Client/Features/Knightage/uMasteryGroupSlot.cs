/*
 * Draws one row of the mastery list: a level on a vertical trunk and a branch leading to up to
 * three skills. The group slot colours the lines and the level, while each skill slot works out
 * its own state; both read the shared mastery logic for the active preset. Init binds them to a
 * group, and the messages SelectMasteryPreset and ApplyMasterySkill make them redraw. A click on a
 * skill only asks the logic to select it. Neighbouring rows each draw a part of the trunk between
 * them, so their lighting rules must agree.
 */
using System.Runtime.CompilerServices;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;
using MasteryLogic = Qel.Logics.Mastery;

/// <summary>
/// A mastery group: a level on the trunk that all groups share, and a branch with its three skills, lit once one of them is chosen.
/// </summary>
public class uMasteryGroupSlot : QelScenelet, ILook
{
    private const float OpenSize = 22, ShutSize = 19;
    private const float Height = 119, Middle = 38, Trunk = 52, FirstNode = 196, NodeWidth = 222, Thickness = 6;

    /// <summary>Where a lit way ends: beyond the first skill it would seem to lead through those that aren't chosen.</summary>
    private const float BeforeNode = 56;

    /// <summary>How far the trunk goes on below, to reach the next group of the list.</summary>
    private const float ToNext = 10;

    private static readonly Color unlit = Theme.Muted with { A = 0.28f };

    [Ui] private QelText groupLevel_;
    [Ui] private uMasterySkillSlot[] lanes_;
    [Ui] private Image above_, link_, branch_;

    private int groupId_;

    private static MasteryLogic Logic => MasteryLogic.instance;

    Box ILook.Look()
    {
        // Positions are measured from the upper left. The unlit line runs from 52 for 588, to the
        // third node's middle at 640; the lit branch runs only 88, to 140, which is 56 short of
        // the first node's middle at 196. On the trunk, above covers 0 to 38 and link 38 to 129,
        // so it reaches 10 past the row's height of 119.
        var slot = Place(
            Line(out _, "unlit", Trunk, Middle, FirstNode - Trunk + 2 * NodeWidth, Thickness),
            Line(out branch_, "branch", Trunk, Middle, FirstNode - Trunk - BeforeNode, Thickness),
            Line(out above_, "above", Trunk, Middle / 2, Thickness, Middle),
            Line(out link_, "link", Trunk, (Height + ToNext + Middle) / 2, Thickness, Height + ToNext - Middle),
            Row(Value(out groupLevel_).Center()).On("tab").Center().At(Alignment.UpperLeft, 8, 22 - Middle, 2 * (Trunk - 8), 44));
        // The half step centres each lane on its node: lane 0 starts at 85 and is 222 wide, so its
        // middle is at 196; the next middles are 418 and 640.
        foreach (var (i, lane) in Several(out lanes_, 3).Index())
            slot.Add(lane.At(Alignment.UpperLeft, FirstNode + (i - 0.5f) * NodeWidth, 0, NodeWidth, Height));
        return slot.Height(Height);
    }

    /// <param name="x">Of its middle, or where a branch begins.</param>
    private static Box Line(out Image line, string name, float x, float y, float width, float height)
    {
        // A level line starts at x, while an upright one is centred on it. Heights count upwards
        // here, so a depth y becomes negative: for link, 45.5 - 83.5 puts the top at -38.
        float left = width > height ? x : x - width / 2;
        var box = new Box(name).As(out line).At(Alignment.UpperLeft, left, height / 2 - y, width, height);
        (line.Color, line.RaycastTarget) = (unlit, false);
        return box;
    }

    public void Init(int groupId)
    {
        // The id is stored within this call because SetOpenState below reads it.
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

    /// <summary>
    /// Only a negative code, such as -1, means that nothing is chosen. A group with no entry gives
    /// null, and comparing that is false, so it doesn't count as shut.
    /// </summary>
    private static bool IsShut(int group) => Logic.GetSkillSelect(Logic.ActivePresetIndex, group)?.SkillCode < 0;

    /// <summary>Whether the way from a group to the next is lit.</summary>
    private static bool Leads(int group) =>
        Logic.GetSkillGroup(group).groupId == group
        && !IsShut(group)
        && Qel.Logics.User.instance.Level >= Logic.GetSkillGroup(group + 1).level;

    private void SetOpenState()
    {
        var group = Logic.GetSkillGroup(groupId_);
        // A group is far when neither it nor the one before has a choice, and is then small and
        // muted. If only this one lacks a choice it is cream, as the next to be chosen; with a
        // choice it is gold. A previous group without an entry doesn't make this one far.
        bool isShut = IsShut(groupId_), isFar = isShut && IsShut(group.prevGroupId);
        (groupLevel_.Color, groupLevel_.FontSize) = (isFar ? Theme.Muted : isShut ? Theme.Cream : Theme.Gold, isFar ? ShutSize : OpenSize);
        // A neighbour exists if its id is above 0; without one, that part of the trunk is hidden,
        // so the trunk ends at the first and last groups.
        above_.SceneObject.SetActive(Logic.GetSkillGroup(groupId_ - 1).groupId > 0);
        // This part continues the previous row's link, so it asks about the previous group and
        // both light up together.
        above_.Color = Leads(groupId_ - 1) ? Theme.Gold : unlit;
        link_.SceneObject.SetActive(Logic.GetSkillGroup(groupId_ + 1).groupId > 0);
        link_.Color = Leads(groupId_) ? Theme.Gold : unlit;
        // A missing entry becomes 0 and an empty choice is negative; both hide the lit branch and
        // leave the unlit one.
        int skill = Logic.GetSkillSelect(Logic.ActivePresetIndex, groupId_)?.SkillCode ?? 0;
        branch_.SceneObject.SetActive(skill > 0);
        branch_.Color = Theme.Gold;
    }
}

/// <summary>A mastery skill: out of reach, to be learned, learned, or chosen in the active preset.</summary>
public class uMasterySkillSlot : QelUIScenelet, ILook
{
    private const float Node = 76, Halo = 24, Ring = 1;

    private static readonly Color open = new(0.9f, 0.88f, 1), far = open with { A = 0.5f };

    /// <summary>The colour of signs that aren't chosen.</summary>
    private static readonly Color dim = new(0.96f, 0.95f, 1);

    [Ui] private Image ground_, sign_, lit_, ring_;
    [Ui] private QelText skillName_, effect_;
    [Ui] private SceneObject selectObj_, newObj_, buyObj_, skillLock_;
    private int groupId_;
    private SkillTable? skillTable_;
    private ZORGlint? selectEffect_;

    private static MasteryLogic Logic => MasteryLogic.instance;

    Box ILook.Look()
    {
        // The negative insets let the lights reach past the node of 76: the glow by 24 on each
        // side, to 124, and the ring by 1, to 78.
        var node = Place(
                Light(out lit_, "particle/glow", 0.9f).Inside(-Halo, -Halo, -Halo, -Halo),
                Place().On("round").As(out ground_).Inside(),
                Light(out ring_, "particle/hoop", 1).Inside(-Ring, -Ring, -Ring, -Ring))
            .Size(Node)
            .Over(Picture(out sign_, size: 68))
            .Over(Picture(out var tick, "check", 30, "chosen").As(out selectObj_), Alignment.LowerRight, inset: 0)
            .Over(Picture("plus", 24).As(out buyObj_).Hidden(), Alignment.UpperRight, inset: 0)
            .Over(Picture("lock", 28).As(out skillLock_).Hidden(), Alignment.LowerRight, inset: 4)
            .WithDot(out newObj_);
        tick.Sprite = "panel/chosen";
        ground_.Type = ImageType.Simple;
        return Column(node, Value(out skillName_).Sized(Letters.Body).Center(), Note(out effect_).Center())
            .Flush()
            .Center()
            .OnClick(OnClick);
    }

    public void Init(int groupId, SkillTable? skill)
    {
        (groupId_, skillTable_) = (groupId, skill);
        // For a null skill the comparison is false, so an unused lane is hidden, and SetSlotState
        // then returns without drawing.
        SceneObject.SetActive(skill?.Index > 0);
        SetSlotState();
    }

    public void OnClick()
    {
        // Nothing is redrawn here; the slot changes when a message tells of the new choice.
        if (skillTable_ is { } skill) Logic.SelectMasterySkill(groupId_, skill.Index);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<SelectMasteryPreset>(_ => SetSlotState());
        Listen<ApplyMasterySkill>(_ => SetSlotState());
    }

    protected override void OnDisabled()
    {
        ListenNoMore();
        base.OnDisabled();
    }

    /// <summary>
    /// The name defaults to the text of the caller's argument, so that the two lights made here get
    /// different names.
    /// </summary>
    private static Box Light(out Image light, string sprite, float strength, [CallerArgumentExpression(nameof(light))] string name = "")
    {
        var box = Place().As(out light, name);
        (light.Sprite, light.Color, light.RaycastTarget) = (sprite, Theme.Gold with { A = strength }, false);
        return box;
    }

    private void SetSlotState()
    {
        if (skillTable_ is not { } skill) return;
        // State 0 means learned. Reach extends one group past the current one: if that is 3, group
        // 4 is in reach and 5 is not. A skill that is neither learned nor in reach is far and
        // drawn grey.
        bool isLearned = Logic.GetSkillCodeState(groupId_, skill.Index) == 0, isInReach = Logic.GetCurrentSelectGroup() + 1 >= groupId_;
        bool isChosen = Logic.GetSkillSelect(Logic.ActivePresetIndex, groupId_)?.SkillCode == skill.Index;
        bool isFar = !isLearned && !isInReach;
        QelIcon?.GetIcon(skill.SkillIconFolder, skill.Picture(), sign_);
        (sign_.Grey, sign_.Color) = isFar ? (1, Color.White with { A = 0.5f }) : (0, isChosen ? Color.White : dim);
        ground_.Color = isChosen ? Color.White : isFar ? far : open;
        skillName_.text = skill.SkillName.zorString(eZorStringType.Level);
        skillName_.Color = isChosen ? Theme.Gold : isFar ? Theme.Muted : Theme.Cream;
        effect_.text = SkillHelper.GetSkillTooltip((Qel.Objects.Hero?)null, skill, 1, 1);
        selectObj_.SetActive(isChosen);
        lit_.SceneObject.SetActive(isChosen);
        ring_.SceneObject.SetActive(isChosen);
        // This method runs on every message, so the old effect is cleared first; otherwise it
        // would stay on a skill no longer chosen.
        GlintManager.ClearGlint(ref selectEffect_);
        if (isChosen) HeroScreens.PlayAt(ring_.Transform, GlintManager.eEffectTag.MasterySelectEffect_JPN, ref selectEffect_);
        // The dot marks learned skills of just the next group: with 3 as the current group, only
        // those of group 4.
        newObj_.SetActive(isLearned && Logic.GetCurrentSelectGroup() + 1 == groupId_);
        buyObj_.SetActive(!isLearned && isInReach);
        // Being far is not enough for the lock: the logic must also report the group as not
        // enabled. The plus and the lock never show together, as one needs reach and the other its
        // lack.
        skillLock_.SetActive(isFar && !Logic.GetSkillEnable(groupId_));
    }
}
