using Qel.Shared;

public partial class uBattleEntry_Infinity : ISample
{
    void ISample.Fill()
    {
        Qel.Logics.User.instance.LastClearInfinity = 900102;
        Init(DungeonType.Infinity, 900103);
    }
}
