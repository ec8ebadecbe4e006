

namespace Server.Features;

/// <summary>Heroes that become another hero, or materials.</summary>
internal sealed class HeroCombining : Feature
{
    protected override void Open()
    {
        On<HeroCombineReq>(Combine);
        On<HeroDisassemblyReq>(Disassemble);
    }

    private HeroCombineResp Combine(Player player, HeroCombineReq request)
    {
        var type = (CombineType)request.CombineType;
        var both = player.GiveUpHeroes([request.HeroId1, request.HeroId2]);
        Hero first = both[0], second = both[1];
        Require(both.TrueForAll(hero => !hero.IsAwakened && Fits(type, hero, first)));
        int tier = Math.Min(first.Row.Tier, second.Row.Tier);
        var (row, evolve, reason) = type switch
        {
            CombineType.HeroEvolve => (GrowthRules.CombineRow(type, tier: tier), Math.Min(first.Evolve + 1, HeroRules.MaxEvolve), Reason.HeroCombineEvolve),
            CombineType.Unit_Rank_Evolve => (GrowthRules.CombineRow(type, tier: tier), tier + 1, Reason.UnitRankEvolve),
            _ => (GrowthRules.TierUpgradeRow(first.Unit, tier), 0, Reason.TierUpgrade),
        };
        Require(row is not null, ResultCode.NotFoundKey);
        player.PayStep(GrowthRules.CombineCost(type, first.Evolve, first.Row.Tier, second.Row.Tier), reason);
        var prize = Chance.Draw(row.Reward1, 1)[0];
        return new() { Rewards = player.Grant([evolve > 0 ? prize with { Evolve = evolve } : prize], reason) };
    }

    private static bool Fits(CombineType type, Hero hero, Hero first) => type switch
    {
        CombineType.HeroEvolve => hero.Row.eBattleType.IsFighter() && hero.Evolve == first.Evolve && HeroRules.IsMaxLevel(hero.Evolve, 0, hero.Level),
        CombineType.Unit_Rank_Evolve => hero.Row.eBattleType.IsRankUpMaterial() && hero.Row.Tier < GrowthRules.TopTier,
        CombineType.TierUpgrade => hero.Unit == first.Unit && hero.Evolve >= HeroRules.MaxEvolve && HeroRules.IsMaxLevel(hero.Evolve, 0, hero.Level),
        _ => false,
    };

    private HeroDisassemblyResp Disassemble(Player player, HeroDisassemblyReq request)
    {
        var heroes = player.GiveUpHeroes(request.HeroIdList);
        Require(heroes.Count <= GrowthRules.MostDisassembled && !heroes.Exists(static hero => hero.IsAwakened));
        var yields = heroes.ConvertAll(hero => (hero.HeroId, Prizes: (List<Prize>)
            [.. Roll(CombineType.HeroRecharge, hero), .. hero.Row.eBattleType.IsGrowthMaterial() ? [] : Roll(CombineType.HeroRechargeII, hero)]));
        return new()
        {
            Rewards = player.Grant(yields.SelectMany(static yield => yield.Prizes), Reason.HeroDisassembly),
            ResultList = yields.ConvertAll(static yield => new HeroDisassembleResult
            {
                HeroId = yield.HeroId,
                Items = yield.Prizes.ConvertAll(static prize => new Reward { Type = (byte)RewardType.Item, Id = prize.Index, Count = prize.Count }),
            }),
        };
    }

    private List<Prize> Roll(CombineType type, Hero hero) =>
        GrowthRules.CombineRow(type, hero.Row.Tier, hero.Evolve) is { } row && Chance.Happens(row.Reward1_prob) ? Boxes.Everything(row.Reward1) : [];
}
