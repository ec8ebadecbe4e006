

namespace Server.Features;

/// <summary>Potential skills. They are learned and raised with the request of all skills.</summary>
internal sealed class Potentials : Feature
{
    protected override void Open()
    {
        On<HeroPotentialityChangeReq>(Register);
        On<HeroPotentialityResetReq>(Reset);
    }

    public static HeroSkillUpResp Raise(Player player, HeroSkillUpReq request)
    {
        var hero = player.Growing(request.HeroId);
        var row = PotentialRules.RowOf(request.SkillId) ?? throw Refuse(ResultCode.NotFoundKey);
        Require(hero.Upgrade >= PotentialRules.UpgradeToLearn(row), ResultCode.InsufficientHeroUpgrade);
        int level = hero.Potentiality.GetSkill(request.SkillId)?.Level ?? 0;
        Require(level < PotentialRules.MaxLevel, ResultCode.MaxOver);
        Require(request.SkillLevel == level + 1);
        var price = PotentialRules.Price(level);
        player.PayStep(price, Reason.HeroSkillUp);
        if (level == 0) (hero.Potentiality ??= []).Add(new() { Id = request.SkillId });
        SetLevel(hero, request.SkillId, level + 1);
        return new() { HeroId = hero.HeroId, Skills = [new() { Id = request.SkillId, Level = level + 1 }], Cost = price!.ItemCount1 };
    }

    private static HeroPotentialityChangeResp Register(Player player, HeroPotentialityChangeReq request)
    {
        var hero = player.Growing(request.HeroId);
        var skill = Learned(hero, request.SkillId);
        var slots = (hero.Skills ??= new()).Potentiality ??= HeroRules.EmptyPlaces<Skill>(GameConsts.MaxPotentialitySlots);
        int slot = request.SlotId - 1;
        Require(slot >= 0 && slot < slots.Count && PotentialRules.RowOf(skill.Id)?.eSlotType == PotentialRules.TypeOf(slot));
        Require(PotentialRules.IsOpen(slot, hero.Upgrade), ResultCode.InsufficientHeroUpgrade);
        Require(slots.GetSkill(skill.Id) is null, ResultCode.ProcessedAlready);
        int cost = slots[slot] is { Id: > 0 } ? Charge(player, PotentialRules.ChangeCost) : 0;
        slots[slot] = new() { Id = skill.Id, Level = skill.Level };
        return new() { HeroId = hero.HeroId, SlotId = request.SlotId, SkillId = skill.Id, SkillLevel = (short)skill.Level, Cost = cost };
    }

    /// <summary>The materials of the raises come back; the gold doesn't.</summary>
    private static HeroPotentialityResetResp Reset(Player player, HeroPotentialityResetReq request)
    {
        var hero = player.Growing(request.HeroId);
        var skill = Learned(hero, request.SkillId);
        Require(skill.Level > 1, ResultCode.ProcessedAlready);
        int cost = Charge(player, PotentialRules.ResetCost);
        var spent = Enumerable.Range(1, skill.Level - 1).Select(PotentialRules.Price).OfType<UnitGrowthTable>().SelectMany(static row => Costs.Of(row));
        var back = player.Grant(spent.Where(static part => part.Code != ItemCode.Gold).Select(static part => new Prize(part.Code, (int)part.Count)), Reason.HeroSkillUp);
        SetLevel(hero, skill.Id, 1);
        return new() { HeroId = hero.HeroId, SkillId = skill.Id, SkillLevel = 1, Cost = cost, Rewards = back };
    }

    private static Skill Learned(Hero hero, int skill) => hero.Potentiality.GetSkill(skill) ?? throw Refuse(ResultCode.NotFoundKey);

    private static int Charge(Player player, Cost cost)
    {
        if (cost.Count > 0) player.Pay(cost.Code, cost.Count, Reason.HeroSkillUp);
        return (int)cost.Count;
    }

    private static void SetLevel(Hero hero, int skill, int level)
    {
        hero.Potentiality.GetSkill(skill)?.Level = level;
        hero.Skills?.Potentiality.GetSkill(skill)?.Level = level;
    }
}
