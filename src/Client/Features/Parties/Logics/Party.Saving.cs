/*
 * Sends party edits to the server by a route that depends on the content: the guild war logic, a
 * team save or a preset save. RequestPartySave starts a save and returns at once, and for presets
 * it sends just the one party. SaveParties is a coroutine that waits until the save started by
 * SaveAll reports back.
 */
using System.Collections;
using Qel.Shared;

namespace Qel.Logics;

public partial class Party
{
    public void RequestPartySave(int partyIndex, DungeonType dungeonType, Action? callback)
    {
        // The guild war is tested first: TeamOf gives null for it, so it would otherwise go out as
        // a preset save.
        if (dungeonType == DungeonType.GuildWar) GuildWar.SaveMyParty(partyIndex, callback);
        else if (TeamOf(dungeonType) is not null) SaveAll(dungeonType, callback);
        else ClientCoroutine.Start(ProtocolLobby.PartySave, partyIndex, dungeonType, callback);
    }

    /// <summary>Saves what was changed of the content's parties. The callback runs while input is still blocked.</summary>
    public IEnumerator SaveParties(DungeonType dungeonType, Action? callback)
    {
        bool saved = false;
        UIBlocking.On(true);
        // The callback only raises the flag; the loop below looks at it once a frame.
        SaveAll(dungeonType, () => saved = true);
        while (!saved) yield return null;
        callback?.Invoke();
        UIBlocking.Off();
    }

    private static void SaveAll(DungeonType dungeonType, Action? done)
    {
        switch (dungeonType)
        {
            case DungeonType.GuildWar: StartCoroutine(GuildWar.SaveMyParties(done)); break;
            case DungeonType.WorldRaid: ClientCoroutine.Start(ProtocolLobby.RequestWorldRaidPartySave, done); break;
            case DungeonType.GrandArena: ClientCoroutine.Start(ProtocolLobby.RequestGrandArenaPartySave, done); break;
            default: ClientCoroutine.Start(ProtocolLobby.PartiesSave, GetPartyType(dungeonType), done); break;
        }
    }

    public void RequestPartySelectSave(int partyIndex, DungeonType dungeonType, Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.PartySelectSave, partyIndex, GetPartyType(dungeonType), callback);

    public void RequestHeroPartyDisplay(int partyIndex) => ClientCoroutine.Start(ProtocolLobby.HeroPartyDisplay, partyIndex);
}
