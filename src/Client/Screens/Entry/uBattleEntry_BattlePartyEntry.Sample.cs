using Qel.Logics;
using Qel.Shared;

public partial class uBattleEntry_BattlePartyEntry : ISample
{
    void ISample.Fill() => CreateContent(DungeonType.Raid, 0);
}
