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
        else if (Boss is { Taken: > 0 } boss)
        {
            // The client takes over the health only along with some damage.
            records.Add(type == DungeonType.Guild_Raid
                ? BossRecord(boss, eDamageResultType.GuildRaidDamage, BossDamage, 0)
                : BossRecord(boss, eDamageResultType.ReconnectSyncDamage, boss.Hp, 1));
        }
        return new() { PartyId = setUp.PartyId, UserId = userId, Result = true, SyncInfoLists = records, ElapseTime = Elapsed };
    }
}
