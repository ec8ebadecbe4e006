public partial class uBossHPBar : ISample
{
    private const int Boss = 2101;

    void ISample.Fill()
    {
        Anchor(null, 0.72f);
        SetHpValue(88_900, 123_456);
        var row = UnitTable.table_.FindData(Boss);
        GetComponentInChildren<uBossDeadline>()!.Show(SkillTable.table_.FindData(row?.ActSkill ?? 0), 0.6f, 1.6f, isShield: false);
        ShowFace($"{row?.Skin}");
        GetComponentInChildren<uBattleBossName>()!.SetName(row?.Name.zorLevelString() ?? "");
    }
}
