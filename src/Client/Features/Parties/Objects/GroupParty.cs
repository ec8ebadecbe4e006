/*
 * Holds the decks of a content that is fought with several parties and keeps heroes unique across
 * them. Decks are created when GetParty first asks for them, so the list grows from 0 to
 * DeckCount. AddHero refuses a hero whose unit is already in some deck, while CheckParty repairs
 * decks that were filled in another way. The exclusion lists give what the other decks use.
 */
using Qel.Shared;

namespace Qel.Objects;

/// <summary>A team of up to three parties, in which no hero stands twice.</summary>
public partial class GroupParty
{
    public const int DeckCount = 3;

    public List<Party> Parties { get; } = new(DeckCount);
    public bool IsEmpty => Parties.Count == 0;

    /// <summary>Decks that are missing up to the index are added.</summary>
    public virtual Party? GetParty(byte partyIndex)
    {
        // Valid indexes are 0 to 2. Asking an empty team for index 2 creates all three decks.
        if (partyIndex >= DeckCount) return null;
        while (Parties.Count <= partyIndex) Parties.Add(Party.Pop());
        return Parties[partyIndex];
    }

    /// <summary>
    /// Swaps two decks that both exist; unlike GetParty it creates none, so otherwise nothing
    /// happens.
    /// </summary>
    public virtual void SetChangeParty(byte from, byte to)
    {
        if (from < Parties.Count && to < Parties.Count) (Parties[from], Parties[to]) = (Parties[to], Parties[from]);
    }

    public virtual bool AddHero(long heroId, byte partyIndex)
    {
        if (IsExistSameHeroUnit(heroId)) return false;
        // The team-wide test above includes this deck, so the party's own check is switched off.
        GetParty(partyIndex)?.AddHero(heroId, false);
        return true;
    }

    public virtual bool AddHero(long heroId, int slot, byte partyIndex)
    {
        if (IsExistSameHeroUnit(heroId)) return false;
        GetParty(partyIndex)?.AddHero(heroId, slot, false);
        return true;
    }

    /// <summary>Some deck holds the hero's unit, or another form of it.</summary>
    public virtual bool IsExistSameHeroUnit(long heroId)
    {
        if (Logics.Hero.instance.GetHero(heroId) is not { } hero) return false;
        foreach (long id in Parties.SelectMany(static deck => deck.HeroList()))
        {
            // An id in a deck that the hero logic doesn't know is logged and passed over, so the
            // remaining members are still compared.
            if (Logics.Hero.instance.GetHero(id) is not { } member)
                QelDebug.LogError($"Hero in party is null. Check was hero removed. (HeroID: {id})");
            else if (PartyRules.AreSame(hero.UnitTable, member.UnitTable))
                return true;
        }
        return false;
    }

    public virtual bool IsExistSameHero(long heroId)
    {
        // 0 marks an empty slot and is no hero, so it is logged and answered with false.
        if (heroId != 0) return Party.IsMemberOfAny(Parties, heroId);
        QelDebug.LogError($"IsExistSameHero - Hero id is '0' (HeroId: {heroId})");
        return false;
    }

    /// <summary>A hero that stands in several decks stays in the first. True when there was none.</summary>
    public bool CheckParty()
    {
        var seen = new HashSet<long>();
        bool sound = true;
        foreach (var deck in Parties)
        {
            // HeroList builds a new list, so removing from the deck doesn't disturb the loop. With
            // decks of 7, 8 and 8, 9 the second loses its 8 and the result is false.
            foreach (long id in deck.HeroList().Where(id => !seen.Add(id)))
            {
                deck.RemoveHero(id);
                sound = false;
            }
        }
        return sound;
    }

    public List<Hero?> ExcludeIndexPartyHeroes(int index) =>
        [.. Others(index).SelectMany(static deck => deck.HeroList()).Select(Logics.Hero.instance.GetHero)];

    /// <summary>
    /// Decks without a spirit are skipped, so the places in the result don't match deck numbers.
    /// </summary>
    public List<Spirit?> ExcludeIndexPartySpirits(int index) =>
        [.. Others(index).Where(static deck => deck.Spirit != 0).Select(static deck => Logics.Spirit.instance.GetSpirit(deck.Spirit))];

    /// <summary>
    /// An index that no deck has, such as -1, excludes nothing.
    /// </summary>
    private IEnumerable<Party> Others(int index) => Parties.Where((_, at) => at != index);
}
