using Qel.Logics;
using Qel.Shared;

public partial class uBattleEntry_Raid : ISample
{
    void ISample.Fill() => Init(DungeonType.Raid, Raid.instance.SelectedTable!.DungeonIndex01);
}
