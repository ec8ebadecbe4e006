using Qel.Logics;
using Qel.Shared;

public partial class uBattleEntry_BattlePartyInfo : ISample
{
    void ISample.Fill() => Init(DungeonType.Raid);
}
