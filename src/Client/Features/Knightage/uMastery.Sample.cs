/*
 * Gives the mastery window example content: the argument it opens with, and choices handed to the
 * logic before the first preset is made active.
 */
using Qel.Shared;

public partial class uMastery : ISample
{
    private const int SampleChoices = 3;

    object ISample.Parameter() => DungeonType.Normal;

    void ISample.Fill()
    {
        List<SelectMasterySkill> chosen = [];
        foreach (var (i, group) in Logic.GetFellowShipSkillGroupList().Index())
        {
            // The lanes are listed as 1, 3, 2, so the first three groups choose skills 1, 3 and 2
            // in turn. Later groups get -1, which means nothing is chosen.
            SkillTable?[] lanes = [group.laneSkill1, group.laneSkill3, group.laneSkill2];
            chosen.Add(new() { Group = group.groupId, SkillCode = i < SampleChoices ? lanes[i % lanes.Length]!.Index : -1 });
        }
        Logic.ReceiveMasterySkills(new()
        {
            SkillList = [.. chosen.Take(SampleChoices)],
            Mastery = new()
            {
                Slot1 = Preset(0, chosen),
                Slot2 = Preset(1, chosen),
                Slot3 = Preset(2, chosen),
            },
        });
        SetActivePreset(0);
    }

    /// <summary>
    /// The name comes from the matching table row at this position, counted from 0, so the table
    /// needs at least three such rows. The presets share one list of choices.
    /// </summary>
    private static SelectMasteryInfo Preset(int name, List<SelectMasterySkill> chosen) => new()
    {
        Name = TownContentsTable.table_.Values
            .Where(static row => quickNames.Contains(row.eTownContents))
            .ElementAt(name)
            .ContentsName.zorLevelString(),
        SelectSkill = chosen,
    };
}
