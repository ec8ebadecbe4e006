using Qel.Shared;

namespace Qel.Objects;

/// <summary>The decks for the world raid.</summary>
public class WorldRaidTeam : GroupParty
{
    public void Set(WorldRaidPartyListResp resp)
    {
        foreach (var deck in Parties) deck.PushSelf();
        Parties.Clear();
        foreach (var deck in resp.PartyList ?? [])
        {
            Parties.Add(Party.Pop());
            Parties[^1].Set(deck);
        }
    }

    /// <summary>The deck in which a hero stands; -1 for none.</summary>
    public int GetPartyIndex(long heroId) => Parties.FindIndex(deck => deck.HeroList().Contains(heroId));

    public override void SetChangeParty(byte from, byte to)
    {
        base.SetChangeParty(from, to);
        Logics.WorldRaid.instance.RequestWorldRaidPartyChange(from, to, null);
    }

    /// <summary>The server has refused the new order.</summary>
    public void TakeBackChange(byte from, byte to)
    {
        base.SetChangeParty(to, from);
        QelNotify.Lobby.WorldRaidDecksChanged.TempInstance.BroadCast();
    }
}
