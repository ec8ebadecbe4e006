using Qel.Logics;
using Qel.Shared;

public partial class uBattleEntry_WorldRaid : ISample
{
    void ISample.Fill()
    {
        SampleWorldRaid.Enter();
        Init(DungeonType.WorldRaid, Logic.OpenDungeon!.Index);
    }
}

public partial class uBattleEntry_WorldRaidPartyInfo : ISample
{
    void ISample.Fill()
    {
        SampleWorldRaid.Enter();
        Refresh();
    }
}
