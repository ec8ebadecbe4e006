/*
 * Opens the boss window for a raid with boss 5 selected, and shows one subjugation slot as the
 * chosen one, since its boss and the selected boss are both 1.
 */
using Qel.Shared;

public partial class uRaid_BossInfo : ISample
{
    object? ISample.Parameter()
    {
        Qel.Logics.Raid.instance.SelectBoss(5);
        return DungeonType.Raid;
    }
}

public partial class uRaid_BossInfoSlot : ISample
{
    void ISample.Fill() => Init(DungeonType.Subjugation, 1, 1);
}
