using Qel.Helpers;
using Qel.Logics;

public partial class uWeeklyDungeon : ISample
{
    void ISample.Fill()
    {
        Dungeon.instance.SetWeeklyDungeonInfo([3], TimeHelper.GetUtcNow(), [4]);
        SetScroll();
    }
}

public partial class uWeeklyDungeonSlot : ISample
{
    void ISample.Fill() => Init(1);
}
