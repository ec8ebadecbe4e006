

namespace Server.Features;

/// <summary>Reported for each hero who is spent. A feature that still needs him, for a team or an errand, refuses here.</summary>
internal sealed record HeroGivenUp(Hero Hero) : Deed;

/// <summary>The one way in which heroes are spent.</summary>
internal static class HeroMaterials
{
    extension(Hero hero)
    {
        public UnitTable Row => UnitTable.GetData(hero.Unit);
        public bool IsAtLevelCap => HeroRules.IsMaxLevel(hero.Evolve, hero.Upgrade, hero.Level);
        public bool IsAwakened => hero.Row.eSubType == SubType.Awake;
    }

    extension(Player player)
    {
        /// <summary>A hero who can grow: one who fights and isn't sealed.</summary>
        public Hero Growing(long heroId)
        {
            var hero = player.Hero(heroId) ?? throw Refuse(ResultCode.ErrHeroUnit);
            Require(!hero.Seal, ResultCode.ErrSealed);
            Require(hero.Row.eBattleType.IsFighter(), ResultCode.ErrHeroUnit);
            return hero;
        }

        /// <summary>Takes heroes away for good, with their gear. Refuses none at all, and any who is named twice, the target, locked or in use.</summary>
        public List<Hero> GiveUpHeroes(List<long>? heroIds, long target = 0)
        {
            Require(heroIds is { Count: > 0 } && !heroIds.Contains(target));
            return heroIds.ConvertAll(id =>
            {
                var hero = player.Hero(id) ?? throw Refuse(ResultCode.ErrHeroUnit);
                Require(player.Profile.HeroId != id, ResultCode.ErrRepresentHero);
                Require(!player.Parties.Exists(party => party.Heroes?.Contains(id) == true), ResultCode.PartyContainsHero);
                Require(!hero.Lock, ResultCode.HeroLockState);
                player.Report(new HeroGivenUp(hero));
                player.Heroes.RemoveAll(owned => owned.HeroId == id);
                return hero;
            });
        }

        /// <summary>A step without a price is not offered.</summary>
        public void PayStep(UnitGrowthTable? row, int reason) => player.Pay(Costs.Of(row ?? throw Refuse(ResultCode.NotFoundKey)), reason);
    }
}
