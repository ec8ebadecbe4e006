namespace Server.Features;

/// <summary>Three parties that fight as one team, in the grand arena and the world raid.</summary>
internal static class Decks
{
    public const int Count = 3;

    public static List<HeroParty> Empty() => [.. Enumerable.Range(0, Count).Select(static _ => new HeroParty { Heroes = PartyRules.EmptySlots() })];

    public static void Swap(List<HeroParty> decks, int first, int second)
    {
        Require(first < decks.Count && second < decks.Count);
        (decks[first], decks[second]) = (decks[second], decks[first]);
    }

    extension(Player player)
    {
        /// <summary>Refuses an empty deck, a hero who stands in two, and whatever else the editor would never have made.</summary>
        public void CheckDecks(List<HeroParty> decks)
        {
            Require(decks.Count == Count && decks.TrueForAll(static deck => deck.Heroes?.Exists(static id => id != 0) == true));
            foreach (var deck in decks) player.CheckParty(deck.Heroes!, deck.SpiritId, deck.Mastery);
            var heroes = decks.SelectMany(static deck => deck.Heroes!).Where(static id => id != 0).ToList();
            Require(heroes.Distinct().Count() == heroes.Count);
        }

        /// <summary>A sample player's heroes, dealt out in turn to decks as large as his party.</summary>
        public List<HeroParty> SampleDecks()
        {
            var decks = Empty();
            int size = player.Members(player.Preset(0)).Count;
            foreach (var (i, hero) in player.Heroes.Take(size * Count).Index())
                PartyRules.Place(decks[i % Count].Heroes!, hero.HeroId, UnitTable.GetData(hero.Unit).eBattleType);
            return decks;
        }

        /// <summary>All that a battle needs of a deck. The slot of a hero who is gone is empty.</summary>
        public GrandArenaDeckInfo DeckInfo(HeroParty deck, int index) => new()
        {
            PartyIdx = (byte)index, BattlePower = player.PowerOf(deck), Mastery = deck.Mastery, MSkillBtArray = player.BattleSetUp(deck),
            PartyList = deck.Heroes!.ConvertAll(id => player.Hero(id)?.ToProfile() ?? new()),
            SpiritInfo = player.Spirits.Find(spirit => spirit.SpiritId == deck.SpiritId)?.ToProfile() ?? new(),
        };

        /// <summary>What a list shows of a deck.</summary>
        public GrandArenaPartyInfo DeckBrief(HeroParty deck, int index)
        {
            var heroes = player.Members(deck).ToBrief();
            return new()
            {
                PartyIdx = (byte)index, BattlePower = player.PowerOf(deck),
                Hero1 = heroes.ElementAtOrDefault(0), Hero2 = heroes.ElementAtOrDefault(1), Hero3 = heroes.ElementAtOrDefault(2),
                Hero4 = heroes.ElementAtOrDefault(3), Hero5 = heroes.ElementAtOrDefault(4),
            };
        }
    }
}
