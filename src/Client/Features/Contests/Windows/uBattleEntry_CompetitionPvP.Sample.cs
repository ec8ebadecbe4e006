using Qel.Shared;

public partial class uBattleEntry_CompetitionPvP : ISample
{
    void ISample.Fill()
    {
        SampleContests.Enter(DungeonType.Competition);
        base.Init(DungeonType.Competition, GlobalVariable.competitionPvPDungeonIndex_);
        Refresh();
        ShowTimes();
    }
}
