using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

public partial class uBattleEntry_HeroDungeon : ISample
{
    void ISample.Fill()
    {
        Logic.SetHeroDungeonIndex(1, TimeHelper.GetUtcNow().AddHours(5), 2, TimeHelper.GetUtcNow().AddHours(5));
        Init(DungeonType.Hero, 0);
    }
}
