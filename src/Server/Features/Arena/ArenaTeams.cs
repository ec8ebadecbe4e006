/*
 * Stores a player's grand arena decks and hidden heroes, and answers the requests that edit them.
 * Readers go through ArenaTeam.Of, which applies the expiry of the paid hiding and makes up teams
 * for sample players. Handlers that change something take the stored team with Own, because what
 * is set on the copy from Of is not saved. Save and Hide keep to the rule that a hidden hero
 * stands in one of the decks.
 */
namespace Server.Features;

/// <summary>A player's three decks for the grand arena, and whom of them opponents don't see.</summary>
[Saved("arena-team")]
internal sealed class ArenaTeam
{
    public List<HeroParty> Decks { get; set; } = Features.Decks.Empty();
    public List<long> Hidden { get; set; } = [];
    public List<long> HiddenPaid { get; set; } = [];

    /// <summary>A copy as it counts now: the paid hiding only while the potion works.</summary>
    public static ArenaTeam Of(Player player)
    {
        if (player.IsSample) return OfSample(player);
        var team = player.Own<ArenaTeam>();
        // Only the outer object is new; Decks and Hidden are the stored lists themselves. An
        // expired HiddenPaid is left in the stored team, so it counts again if Until moves past
        // the present.
        return new() { Decks = team.Decks, Hidden = team.Hidden, HiddenPaid = player.Own<Hiding>().Until > player.Realm.Now ? team.HiddenPaid : [] };
    }

    /// <summary>
    /// An empty slot holds 0, so without the first test 0 would pass as a hero of the team.
    /// </summary>
    public bool Holds(long heroId) => heroId != 0 && Decks.Exists(deck => deck.Heroes!.Contains(heroId));

    /// <summary>Some hide more than others.</summary>
    private static ArenaTeam OfSample(Player player)
    {
        var decks = player.SampleDecks();
        var leaders = decks.SelectMany(deck => player.Members(deck).Take(1)).Select(static hero => hero.HeroId).ToList();
        // The remainder runs from none to all of the leaders: with three leaders, number 7 hides 7
        // % 4 = 3. The added one also prevents a division by zero when there are no leaders. The
        // first FreeHidden of them count as free and the rest as paid.
        int hidden = player.Own<Sample>().Number % (leaders.Count + 1);
        return new() { Decks = decks, Hidden = [.. leaders.Take(Math.Min(hidden, ArenaRules.FreeHidden))], HiddenPaid = [.. leaders.Take(hidden).Skip(ArenaRules.FreeHidden)] };
    }
}

internal sealed class ArenaTeams : Feature
{
    protected override void Open()
    {
        On<GrandArenaPartyListReq>((player, _) => List(player, ArenaTeam.Of(player)));
        On<GrandArenaPartySaveReq, GrandArenaPartySaveResp>(Save);
        // Hidden heroes are kept by id, not by deck, so a swap leaves them valid.
        On<GrandArenaPartyChangeIdxReq, GrandArenaPartyChangeIdxResp>((player, swap) => Decks.Swap(player.Own<ArenaTeam>().Decks, swap.SrcIndexNum, swap.DstIndexNum));
        On<GrandArenaPartyHiddenSaveReq>(Hide);
        When<HeroGivenUp>((player, deed) => Require(!player.Own<ArenaTeam>().Holds(deed.Hero.HeroId), ResultCode.PartyContainsHero));
    }

    private static GrandArenaPartyListResp List(Player player, ArenaTeam team) => new()
    {
        PartyList = [.. team.Decks.Select(player.DeckInfo)], HiddenHeroes = team.Hidden, HiddenHeroesPaid = team.HiddenPaid, HiddenExpired = player.Own<Hiding>().Until,
    };

    private static void Save(Player player, GrandArenaPartySaveReq request)
    {
        var team = player.Own<ArenaTeam>();
        // A missing deck becomes one without heroes, which CheckDecks then refuses.
        team.Decks = [.. new[] { request.Deck1, request.Deck2, request.Deck3 }.Select(static deck =>
            new HeroParty { Heroes = deck?.Heroes ?? [], SpiritId = deck?.SpiritId ?? 0, Mastery = deck?.Mastery ?? 0 })];
        player.CheckDecks(team.Decks);
        (team.Hidden, team.HiddenPaid) = (team.Hidden.FindAll(team.Holds), team.HiddenPaid.FindAll(team.Holds));
    }

    /// <summary>The potion may have worn off while the player chose; his free choice counts all the same.</summary>
    private GrandArenaPartyHiddenSaveResp Hide(Player player, GrandArenaPartyHiddenSaveReq request)
    {
        var (team, until) = (player.Own<ArenaTeam>(), player.Own<Hiding>().Until);
        (team.Hidden, team.HiddenPaid) = (request.HiddenHeroes ?? [], until > Now ? request.HiddenHeroesPaid ?? [] : []);
        // Both lists are joined so that a hero named twice, even once as free and once as paid, is
        // refused by the distinct count.
        List<long> all = [.. team.Hidden, .. team.HiddenPaid];
        Require(team.Hidden.Count <= ArenaRules.FreeHidden && team.HiddenPaid.Count <= ArenaRules.PaidHidden, ResultCode.GrandArenaHiddenHeroMaxOver);
        Require(all.TrueForAll(team.Holds) && all.Distinct().Count() == all.Count, ResultCode.GrandArenaHiddenHeroNotExists);
        return new() { HiddenHeroes = team.Hidden, HiddenHeroesPaid = team.HiddenPaid, HiddenExpired = until };
    }
}
