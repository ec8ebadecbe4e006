public partial class uBossRaid_SimplePopup : ISample
{
    void ISample.Fill()
    {
        simpleText.SetLevelString(BreakInTimeTable.table_.Values[0].MissionText);
        uBattleHero.ShowParty(SceneObject);
    }
}
