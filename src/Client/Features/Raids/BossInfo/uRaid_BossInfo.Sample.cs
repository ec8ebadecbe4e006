using Qel.Shared;

public partial class uRaid_BossInfo : ISample
{
    object? ISample.Parameter() => DungeonType.Raid;
}

public partial class uRaid_BossInfoSlot : ISample
{
    void ISample.Fill() => Init(DungeonType.Subjugation, 1, 1);
}
