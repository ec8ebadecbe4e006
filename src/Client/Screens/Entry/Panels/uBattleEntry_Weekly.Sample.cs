using Qel.Logics;
using Qel.Shared;

public partial class uBattleEntry_Weekly : ISample
{
    void ISample.Fill()
    {
        Dungeon.instance.ReadyWeeklyDungeon(1, 0);
        Init(DungeonType.Weekly, 0);
    }
}
