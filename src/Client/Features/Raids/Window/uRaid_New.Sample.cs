/*
 * Picks boss 1, then gives the raid type as parameter.
 */
using Qel.Logics;
using Qel.Shared;

public partial class uRaid_New : ISample
{
    object? ISample.Parameter()
    {
        Raid.instance.SelectBoss(1);
        return DungeonType.Raid;
    }
}
