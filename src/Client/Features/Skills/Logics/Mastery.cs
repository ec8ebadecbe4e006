using Qel.Shared;
using FellowShipSkillGroup = Qel.Objects.Mastery.FellowShipSkillGroup;

namespace Qel.Logics;

/// <summary>Skills that the account learns group by group. A preset holds one of each group, and each party names a preset.</summary>
public partial class Mastery : BaseLogic<Mastery>
{
    /// <summary>The one preset that has to be bought.</summary>
    public const int MinPresetIndex = KnightageRules.MasteryPresets, MaxPresetIndex = MinPresetIndex;

    private const int NoGroup = -1, EveryGroup = 1000;

    public OrderedDictionary<int, FellowShipSkillGroup> MasterGroups { get; } = [];

    /// <summary>An empty one while no host of the logics exists.</summary>
    public Repositories.Mastery MasteryRepository => QelLogic.Repository<Repositories.Mastery>() ?? (field ??= new());

    /// <summary>The preset that the screens show and edit.</summary>
    public int ActivePresetIndex { get => MasteryRepository.ActivePresetIndex; set => MasteryRepository.ActivePresetIndex = value; }

    private List<SelectMasterySkill> ActiveEntries => GetBattleSkillList(ActivePresetIndex) ?? [];

    public override void OnInit() => ListupMasterSkillGroups();

    public override void OnCleanUp() => MasteryRepository.EnabledSkills.Clear();

    private void ListupMasterSkillGroups()
    {
        MasterGroups.Clear();
        int previous = NoGroup;
        foreach (var row in MasteryTable.table_.Values.Where(static row => row.Index >= 1))
        {
            MasterGroups[row.Index] = new(previous, row.Index, row.AccountLevel, KnightageRules.MasteryPrice(row),
                SkillTable.GetData(row.Lane1_Skill), SkillTable.GetData(row.Lane2_Skill), SkillTable.GetData(row.Lane3_Skill));
            previous = row.Index;
        }
    }

    public FellowShipSkillGroup GetSkillGroup(int group) =>
        MasterGroups.TryGetValue(group, out var found) ? found : new() { groupId = NoGroup };
    public List<FellowShipSkillGroup> GetFellowShipSkillGroupList() => [.. MasterGroups.Values];

    /// <summary>Something of the group was learned.</summary>
    public bool GetSkillEnable(int groupIndex) => MasteryRepository.EnabledSkills.ContainsKey(groupIndex);

    /// <summary>0 for a skill that was learned, otherwise -1.</summary>
    public int GetSkillCodeState(int groupIndex, int skillIndex) =>
        MasteryRepository.EnabledSkills.GetValueOrDefault(groupIndex)?.Contains(skillIndex) == true ? 0 : -1;

    public void SetActivePresetIndex(int presetIndex)
    {
        if (presetIndex is >= 0 and <= MaxPresetIndex) ActivePresetIndex = presetIndex;
    }

    public SelectMasteryInfo? GetSelectMasteryInfo(int index) => MasteryRepository.GetSelectMasteryInfo(index);
    public SelectMasterySkill? GetSkillSelect(int presetIndex, int group) =>
        group > 0 ? GetBattleSkillList(presetIndex)?.Find(entry => entry.Group == group) : null;

    /// <summary>The highest group with a choice in the active preset.</summary>
    public int GetCurrentSelectGroup() => ActiveEntries is [var first, ..] entries
        ? entries.Where(static entry => entry.SkillCode >= 1).Select(static entry => entry.Group).Append(first.Group - 1).Max()
        : EveryGroup;

    /// <summary>Groups are filled in their order, with skills that were learned.</summary>
    public bool SetMasteryPresetSkillCode(int groupId, int masterySkill)
    {
        if (GetSkillSelect(ActivePresetIndex, groupId) is not { } entry || GetSkillCodeState(groupId, masterySkill) < 0) return false;
        bool inTurn = groupId <= GetCurrentSelectGroup() + 1;
        entry.SkillCode = inTurn ? masterySkill : 0;
        return inTurn;
    }

    /// <summary>Takes back the choices from a group on. A group of which nothing was learned has none, and stays marked as such.</summary>
    public void SetDisableSelecGroup(int posibledGroup)
    {
        foreach (var entry in ActiveEntries.Where(entry => entry.Group >= posibledGroup && entry.SkillCode > 0)) entry.SkillCode = 0;
    }

    public void SetInitPreset() => SetDisableSelecGroup(NoGroup);

    public SelectMasteryInfo? GetSelectMasteryInfoClone(int presetIndex)
    {
        if (GetSelectMasteryInfo(presetIndex) is not { } preset) return null;
        var copy = new SelectMasteryInfo();
        CopyMasteryPreset(preset, copy);
        return copy;
    }

    public void CopyMasteryPreset(SelectMasteryInfo from, SelectMasteryInfo to)
    {
        to.Name = from.Name;
        to.SelectSkill = [.. (from.SelectSkill ?? []).DistinctBy(static entry => entry.Group)
            .Select(static entry => new SelectMasterySkill { Group = entry.Group, SkillCode = entry.SkillCode })];
    }

    public void SetOriginalSelectMasteryInfo(int presetIndex, SelectMasteryInfo? info) =>
        MasteryRepository.SetOriginalSelectMasteryInfo(presetIndex, info);
    public void SetOriginalMasterySetClone(int presetIndex) =>
        SetOriginalSelectMasteryInfo(presetIndex, GetSelectMasteryInfoClone(presetIndex));

    /// <summary>Remembers the presets as they are now, for when the server refuses a change.</summary>
    public void MasterySetClone(SelectMasteryList? masterySets)
    {
        if (masterySets is null) return;
        for (int index = 0; index <= MaxPresetIndex; index++) SetOriginalMasterySetClone(index);
    }

    public string GetPresetName(int presetIndex) =>
        GetSelectMasteryInfo(presetIndex)?.Name is { Length: > 0 } name ? name : Texts.Preset.zorLevelString();

    /// <summary>Shows a skill in its popup.</summary>
    public void SelectMasterySkill(int group, int masterySkill)
    {
        var skills = GetSkillGroup(group);
        var shown = new MasteryInfo();
        shown.SetInfo(
            group,
            Array.FindIndex([skills.laneSkill1, skills.laneSkill2, skills.laneSkill3], lane => lane?.Index == masterySkill) + 1
        );
        Events.Hero.MasterySkillChosen.Tell(shown);
    }

    public int GetPartySelectMasteryPresetIndex(int partyIndex) => Party.instance.GetParty(partyIndex)?.MasteryPreset ?? 0;
    public int GetPartySelectMasteryPresetIndex() => GetPartySelectMasteryPresetIndex(Dungeon.instance.GetDungeonPartyIndex());

    public List<SelectMasterySkill>? GetBattleSkillList() => GetBattleSkillList(GetPartySelectMasteryPresetIndex());
    public List<SelectMasterySkill>? GetBattleSkillList(int presetIndex) => GetSelectMasteryInfo(presetIndex)?.SelectSkill;
    public List<int> GetBattleSkillIndices() =>
        [.. (GetBattleSkillList() ?? []).Select(static entry => entry.SkillCode).Where(static code => code > 0)];

    /// <summary>Mastery skills have no levels.</summary>
    public int GetBattleSkillLevel() => 0;
}
