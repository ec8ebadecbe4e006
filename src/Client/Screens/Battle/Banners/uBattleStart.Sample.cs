public partial class uBattleStart : ISample
{
    void ISample.Fill() => mapName_.SetLevelString(DungeonTable.GetData(10101).DungeonName);
}
