/*
 * Fills the list with raids and one slot with boss 1.
 */
using Qel.Logics;
using Qel.Shared;

public partial class uRaidList : ISample
{
    void ISample.Fill() => Init(DungeonType.Raid);
}

public partial class uRaidList_Slot : ISample
{
    void ISample.Fill() => Init(DungeonType.Raid, 1);
}
