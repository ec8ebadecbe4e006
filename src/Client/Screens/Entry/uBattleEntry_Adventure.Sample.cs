using Qel.Shared;

public partial class uBattleEntry_Adventure : ISample
{
    void ISample.Fill() => Init(DungeonType.Normal, 10101);
}
