/*
 * Handles the request that raises a skill by one level. Ids with a potential row go to Potentials,
 * the others to Raise, which checks the hero, the next level and its cap before it takes the
 * payment and changes the skill.
 */
namespace Server.Features;

/// <summary>Raising a hero's skills, one level at a time. Potentials come with the same request.</summary>
internal sealed class HeroSkills : Feature
{
    protected override void Open() => On<HeroSkillUpReq>((p, r) => PotentialRules.RowOf(r.SkillId) is null ? Raise(p, r) : Potentials.Raise(p, r));

    private static HeroSkillUpResp Raise(Player player, HeroSkillUpReq request)
    {
        var hero = player.Growing(request.HeroId);
        // Find gives a default pair when no place has the skill. Its id is 0, so the next line
        // ends in NotFoundKey.
        var (position, id) = Array.Find(SkillPlaces.Of(UnitTable.GetData(hero.Unit)), place => place.Skill == request.SkillId);
        var skill = (id > 0 ? hero.Skills.GetSkill(id) : null) ?? throw Refuse(ResultCode.NotFoundKey);
        Require(hero.Evolve >= SkillPlaces.NeedEvolve(position), ResultCode.InsufficientHeroEvolve);
        Require(request.SkillLevel == skill.Level + 1);
        int cap = position == SkillPlaces.Ultimate ? HeroRules.UltimateSkillCap(hero.Rank) : HeroRules.SkillCap(hero.Evolve, hero.Upgrade);
        Require(request.SkillLevel <= cap, ResultCode.ReachedLimit);

        // The cost row belongs to the level being left, so it must be read before Level goes up.
        var costs = Costs.Of(SkillPlaces.CostRow(position, skill.Level) ?? throw Refuse(ResultCode.ReachedLimit));
        player.Pay(costs, Reason.HeroSkillUp);
        skill.Level++;
        return new() { HeroId = hero.HeroId, Skills = [skill], Cost = Paid(ItemCode.Gold), ResItems = Paid(ItemCode.SkillStone) };

        int Paid(int code) => (int)costs.Find(cost => cost.Code == code).Count;
    }
}
