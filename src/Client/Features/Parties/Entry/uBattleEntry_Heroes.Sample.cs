using Qel.Shared;

public partial class uBattleEntry_Heroes : ISample
{
    void ISample.Fill()
    {
        Init(DungeonType.Normal);
        RefreshSlots();
    }
}
