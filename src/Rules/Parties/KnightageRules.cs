namespace Qel.Shared;

/// <summary>What strengthens a whole party: the skills of its lines, which have positions like its slots, and mastery.</summary>
public static class KnightageRules
{
    public const int MasteryPresets = 5;

    private const int MaxLineSkillLevelKey = 1536;

    private static readonly TableIndex<KnightageCostTable, Dictionary<ContentsType, Dictionary<int, KnightageCostTable>>> prices =
        KnightageCostTable.table_.Index(static rows => rows.Where(static row => row.Index >= 1).Steps(static row => row.eContentsType, static row => row.ContentsStep));

    /// <summary>By what is bought and its step.</summary>
    public static Dictionary<ContentsType, Dictionary<int, KnightageCostTable>> Prices => prices.Value;

    public static int MaxLineSkillLevel => Global.Int(MaxLineSkillLevelKey);

    /// <summary>A line skill that has caught up with the account is raised in advance, for diamonds.</summary>
    public static KnightageCostTable? LineSkillPrice(int skillLevel, int accountLevel) =>
        Prices.At(skillLevel < accountLevel ? ContentsType.Array_Normal : ContentsType.Array_Prepay, skillLevel);

    public static KnightageCostTable? MasteryPrice(MasteryTable group) => Prices.At(ContentsType.MasterySkill_Prepay, group.AccountLevel);

    public static SelectMasteryInfo? GetPreset(this SelectMasteryList list, int index) => index switch
    {
        0 => list.Slot1, 1 => list.Slot2, 2 => list.Slot3, 3 => list.Slot4, 4 => list.Slot5, 5 => list.Slot6, 6 => list.Slot7, 7 => list.Slot8,
        _ => null,
    };

    public static void SetPreset(this SelectMasteryList list, int index, SelectMasteryInfo? preset)
    {
        switch (index)
        {
            case 0: list.Slot1 = preset; break;
            case 1: list.Slot2 = preset; break;
            case 2: list.Slot3 = preset; break;
            case 3: list.Slot4 = preset; break;
            case 4: list.Slot5 = preset; break;
            case 5: list.Slot6 = preset; break;
            case 6: list.Slot7 = preset; break;
            case 7: list.Slot8 = preset; break;
        }
    }
}
