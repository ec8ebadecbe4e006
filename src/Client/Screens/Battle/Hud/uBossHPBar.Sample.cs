public partial class uBossHPBar : ISample
{
    private const int Boss = 2101;

    void ISample.Fill()
    {
        Anchor(null, 0.72f);
        SetHpValue(88_900, 123_456);
        var row = UnitTable.table_.FindData(Boss);
        ShowFace($"{row?.Skin}");
        GetComponentInChildren<uBattleBossName>()!.SetName(row?.Name.zorLevelString() ?? "");
    }
}
