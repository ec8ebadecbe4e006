/*
 * Joins raid parties, finds a boss's raid type and remembers the chosen party index in the
 * preferences. The joined party is stored by the callback once the request hands it over.
 */
using Host;
using Qel.Shared;

namespace Qel.Logics;

public partial class Raid
{
    private const string PartyIndexKey = "RaidPartyIndex";
    public static RaidType GetBossRaidType(int dungeonIndex) => RaidRules.BossOf(dungeonIndex)?.eRaidType ?? RaidType.None;
    public static void SetRaidPartyIndex(int index) => Preferences.SetInt(PartyIndexKey, index);
    /// <summary>
    /// Gives 0 when no index has been saved yet.
    /// </summary>
    public static int GetRaidPartyIndex() => Preferences.GetInt(PartyIndexKey, 0);
    /// <summary>
    /// Party id 0 asks for a new party through the same request as a join.
    /// </summary>
    public void OnRequestNewParty() => OnRequestJoinParty(0);

    public void OnRequestJoinParty(int partyId) => ClientCoroutine.Start(task => ProtocolLobby.RequestUserPartyJoin(task, partyId, party =>
    {
        SetUserParty(party, null, null);
        QelDebug.LogError($"UserPartyJoinResp - PartyID : {party.Id}");
    }));
}
