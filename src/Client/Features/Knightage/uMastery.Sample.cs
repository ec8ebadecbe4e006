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
            SkillTable?[] lanes = [group.laneSkill1, group.laneSkill3, group.laneSkill2];
            chosen.Add(new() { Group = group.groupId, SkillCode = i < SampleChoices ? lanes[i % lanes.Length]!.Index : -1 });
        }
        Logic.ReceiveMasterySkills(new()
        {
            SkillList = [.. chosen.Take(SampleChoices)],
            Mastery = new()
            {
                Slot1 = Preset(TownContents.Adventure, chosen),
                Slot2 = Preset(TownContents.Raid, chosen),
                Slot3 = Preset(TownContents.PVP, chosen),
            },
        });
        SetActivePreset(0);
    }

    private static SelectMasteryInfo Preset(TownContents content, List<SelectMasterySkill> chosen) => new()
    {
        Name = TownContentsTable.table_.Values.First(row => row.eTownContents == content).ContentsName.zorLevelString(),
        SelectSkill = chosen,
    };
}
