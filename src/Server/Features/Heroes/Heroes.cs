/*
 * Serves the hero and spirit lists and the two catalog lists straight from the player, and changes
 * the lock or seal of a single card. A card that the player doesn't own is refused before anything
 * changes.
 */
namespace Server.Features;

/// <summary>The collection of heroes and spirits.</summary>
internal sealed class Heroes : Feature
{
    protected override void Open()
    {
        On<HeroListReq>((p, _) => new HeroListResp { Heroes = p.Heroes });
        On<SpiritListReq>((p, _) => new SpiritListResp { Spirits = p.Spirits });
        On<HeroLockReq>((p, r) =>
        {
            var hero = p.Hero(r.HeroId) ?? throw Refuse(ResultCode.ErrHeroUnit);
            hero.Lock = r.Lock;
            return new HeroLockResp { HeroId = r.HeroId };
        });
        On<HeroUnSealingReq>((p, r) =>
        {
            var hero = p.Hero(r.HeroId) ?? throw Refuse(ResultCode.ErrHeroUnit);
            // Unsealing goes one way, so a second request for the same hero is refused and not
            // answered as a success.
            Require(hero.Seal, ResultCode.ProcessedAlready);
            hero.Seal = false;
            return new HeroUnSealingResp { HeroId = r.HeroId };
        });
        On<HeroCatalogReq>((p, _) => new HeroCatalogResp { UnitLists = p.Catalog.Heroes });
        On<MonsterCatalogReq>((p, _) => new MonsterCatalogResp { MonsterLists = p.Catalog.Monsters });
        On<SpiritLockReq, SpiritLockResp>((p, r) =>
        {
            var spirit = p.Spirits.Find(s => s.SpiritId == r.SpiritId) ?? throw Refuse(ResultCode.NoSpiritCard);
            spirit.Lock = r.Lock;
        });
    }
}
