namespace Server.Fights;

// A snapshot tells only of heroes. This is the rest of what a member needs who has missed records.
public sealed partial class Fight
{
    private List<DeathMatchSyncInfo> summons = [], effects = [];

    /// <summary>
    /// For him alone, so it has no place in the sequence: which summons are there, what runs on the units, and how the boss stands. The
    /// snapshot follows it, as effects may change how much health a unit can have.
    /// </summary>
    public MultiplayGameSyncBroadcast Missed(long userId)
    {
        Judge(judged, [], [], listsEffects: true);
        List<DeathMatchSyncInfo> records = [.. summons, .. effects];
        if (Boss is { Hp: 0 } fallen) records.Add(new() { Type = unchecked((sbyte)SyncType.Dead), OwnerGuid = fallen.Actor });
        // The room tells every second what a guild's boss has lost. Any other's health the client takes over only along with some damage.
        else if (type != DungeonType.Guild_Raid && Boss is { Taken: > 0 } boss)
            records.Add(BossRecord(boss, eDamageResultType.ReconnectSyncDamage, boss.Hp, 1));
        return new() { PartyId = setUp.PartyId, UserId = userId, Result = true, SyncInfoLists = records, ElapseTime = Elapsed };
    }
}
