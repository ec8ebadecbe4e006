/*
 * Registers on the desk the requests that list a player's heroes and spirits and those that lock
 * one of them.
 */
using Qel.Shared;
using Server.Lobby;

namespace Server.Features;

/// <summary>The collection of heroes and spirits.</summary>
internal sealed class Heroes : IFeature
{
    public void Open(Desk desk)
    {
        desk.On<HeroListReq>((p, _) => new HeroListResp { Result = true, Heroes = p.Heroes });
        desk.On<SpiritListReq>((p, _) => new SpiritListResp { Result = true, Spirits = p.Spirits });
        desk.On<HeroLockReq>((p, r) =>
        {
            // An id that the player doesn't own ends in a refusal before anything is written;
            // otherwise the lock and the player's Changed flag are set together.
            var hero = p.Hero(r.HeroId) ?? throw new RefusedException(ResultCode.ErrHeroUnit);
            (hero.Lock, p.Changed) = (r.Lock, true);
            return new HeroLockResp { Result = true, HeroId = r.HeroId };
        });
        desk.On<SpiritLockReq, SpiritLockResp>((p, r) =>
        {
            var spirit = p.Spirits.Find(s => s.SpiritId == r.SpiritId) ?? throw new RefusedException(ResultCode.NoSpiritCard);
            (spirit.Lock, p.Changed) = (r.Lock, true);
        });
    }
}
