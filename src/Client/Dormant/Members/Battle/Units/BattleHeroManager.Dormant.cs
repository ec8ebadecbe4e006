/*
 * Finds living heroes at random, by id or by place, and shows or hides their meshes.
 */
using Host;

public partial class BattleHeroManager
{
    public bool IslockActive { get; set; }
    /// <summary>
    /// The upper bound must be exclusive, since the roll is used directly as an index.
    /// </summary>
    public ZORBattleObject? GetRandomHeroByAlive() => Living.Count == 0 ? null : Living[Dice.Rules.Range(0, Living.Count)];
    /// <summary>
    /// Also null when the unit found is not a BattleHero.
    /// </summary>
    public BattleHero? GetHeroByAlive(long heroId) => Living.Find(unit => unit.HeroId == heroId) as BattleHero;

    /// <summary>
    /// Looks at X alone, and a distance equal to checkValue doesn't count.
    /// </summary>
    public bool IsCheckHeroPosition(float x, float checkValue) =>
        Living.Exists(hero => MathF.Abs(hero.Transform.Position.X - x) < checkValue);

    public void ShowHeroesForQuestPromotion(bool isShow) => ForeachAliveObject(hero => hero.ModelData.ShowMeshRenderer(isShow));
}
