public partial class uBattleMain : ISample
{
    void ISample.Fill()
    {
        stageName_.SetLevelString(DungeonTable.GetData(10101).DungeonName);
        currentViewType_.text = "1";
        (roundTimeText_.Enabled, roundTimeText_.text) = (true, "2:41");
        clock_.SetActive(true);
        FitStagePlate();
        StageProgress.InitProgress(3);
        uBattleHero.ShowParty(heroInfoPos_);
    }
}
