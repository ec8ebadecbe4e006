using Qel.Shared;

public partial class uBattleEntry_BattleEntry : ISample
{
    void ISample.Fill() => Init(DungeonType.Normal, 10101);
}
