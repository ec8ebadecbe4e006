namespace Qel.Objects;

/// <summary>The decks for the world raid.</summary>
public class WorldRaidTeam : GroupParty
{
    /// <summary>The deck in which a hero stands; -1 for none.</summary>
    public int GetPartyIndex(long heroId) => Parties.FindIndex(deck => deck.HeroList().Contains(heroId));
}
