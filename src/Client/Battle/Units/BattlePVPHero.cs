using Host;
using Qel.Shared;

/// <summary>A hero of the other side.</summary>
[Pending("opposing heroes: their spawn, skills and fall")]
public class BattlePVPHero : ZORBattleObject
{
    public Qel.Objects.Hero Hero { get; private set; } = null!;

    public int UpdateSkillPointImmediate(int point) => AddSkillPoints(point, immediate: true);

    public void SetHero(Qel.Objects.Hero hero, BattleArrayLine line)
    {
        (Hero, HeroId, FormationType) = (hero, hero.HeroId, line);
        BattleStatus.InitHeroStatus(this, hero.StatusCalculator);
    }
}
