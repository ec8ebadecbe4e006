using Qel.Logics;
using Qel.Shared;

public partial class uBattleEntry_BattlePartyEntry : ISample
{
    void ISample.Fill()
    {
        dungeonType_ = DungeonType.Raid;
        CreateContent(dungeonType_, 0);
        SetBaseUI();
    }
}
