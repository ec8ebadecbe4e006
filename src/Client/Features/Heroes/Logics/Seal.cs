using SkillHero = Qel.Objects.Mastery.SkillHero;

namespace Qel.Logics;

/// <summary>Keeps the heroes that grant mastery skills, of which the design has none. It has nothing to do with sealed heroes.</summary>
public partial class Seal : BaseLogic<Seal>
{
    public List<SkillHero> SkillHeros { get; } = [];
    public Dictionary<int, SkillHero> SkillHerosBySkillCode { get; } = [];
    public Dictionary<int, List<SkillHero>> SkillHerosBySkillEffect { get; } = [];

    public override void OnCleanUp()
    {
        SkillHeros.Clear();
        SkillHerosBySkillCode.Clear();
        SkillHerosBySkillEffect.Clear();
    }

    public void AddMasterySkill(int masterySkillIndex) =>
        SkillHerosBySkillCode.GetValueOrDefault(masterySkillIndex)?.state = SkillHero.State.received;
}
