using Qel.Logics;
using Qel.Shared;

public partial class uBattleEntry_BattlePartyEntry : ISample
{
    void ISample.Fill()
    {
        Raid.instance.SelectBoss(1);
        dungeonType_ = DungeonType.Raid;
        CreateContent(dungeonType_, 0);
        SetBaseUI();
    }
}
