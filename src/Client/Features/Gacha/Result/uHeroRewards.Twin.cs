using Qel.Logics;
using Qel.Shared;
using Hero = Qel.Objects.Hero;

/// <remarks>Somebody whom the player knows already: what a twin is good for, and the way for a stronger one into the party.</remarks>
public partial class uHeroRewards
{
    private const int TwinText = 60090100, SwappedText = 60090101, MoreStarsText = 60194253;

    private (Hero Drawn, Hero Known) twin_;

    public void OnTakePlace()
    {
        takePlaceBtn_.SetActive(false);
        var party = Party.instance;
        var members = party.GetPartyHeroes(DungeonType.Normal).ConvertAll(id => id == twin_.Known.HeroId ? twin_.Drawn.HeroId : id);
        party.SetPartyHeroes(DungeonType.Normal, members);
        party.RequestPartySave(party.GetPartyIndex(DungeonType.Normal), DungeonType.Normal,
            static () => Dialog.Note(SwappedText));
    }

    private void TellTwins()
    {
        var heroes = Qel.Logics.Hero.instance;
        long[] drawn = [.. table_.Cards.Where(static card => card.UnitIndex > 0).Select(static card => card.SlotId)];
        var known = heroes.SortedHeroes.Where(hero => hero.IsHeroType() && !drawn.Contains(hero.HeroId)).ToList();
        var twins = drawn.Select(heroes.GetHero).OfType<Hero>().Where(static hero => hero.IsHeroType())
            .SelectMany(hero => known.Where(other => PartyRules.AreSame(hero.UnitTable!, other.UnitTable!)).Select(other => (hero, other)))
            .OrderByDescending(static pair => CanTakePlace(pair.hero, pair.other)).ToList();
        if (twins.Count == 0) return;
        twin_ = twins[0];
        int text = twin_.Drawn.Evolve > twin_.Known.Evolve ? MoreStarsText : TwinText;
        summonText_.text = string.Format(text.zorSystemString(), twin_.Drawn.GetName());
        summonPlace_.SetActive(true);
        takePlaceBtn_.SetActive(CanTakePlace(twin_.Drawn, twin_.Known));
    }

    private static bool CanTakePlace(Hero drawn, Hero known) => !drawn.Seal && drawn.GetBattlePoint() > known.GetBattlePoint()
        && Party.instance.GetPartyHeroes(DungeonType.Normal).Contains(known.HeroId);
}
