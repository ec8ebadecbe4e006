using Qel.Shared;

public partial class uBattleEntry_Infinity : ISample
{
    void ISample.Fill() => Init(DungeonType.Infinity, 900103);
}
