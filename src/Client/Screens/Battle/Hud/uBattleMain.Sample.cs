public partial class uBattleMain : ISample
{
    void ISample.Fill()
    {
        stageName_.SetLevelString(DungeonTable.GetData(10101).DungeonName);
        currentViewType_.text = "1";
        FitStagePlate();
        uBattleHero.ShowParty(heroInfoPos_);
    }
}
