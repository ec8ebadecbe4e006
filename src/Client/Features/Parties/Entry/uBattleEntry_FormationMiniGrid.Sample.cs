using Qel.Shared;

public partial class uBattleEntry_FormationMiniGrid : ISample
{
    void ISample.Fill() => Init(DungeonType.Normal);
}
