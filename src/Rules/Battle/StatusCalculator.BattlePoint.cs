/*
 * Rates a hero by adding up points for attack, defence, HP and skills, with weights taken from the
 * global values. CalcBattlePoint keeps the sum in battlePoint_, CalcBattlePoint_ only returns it,
 * and the static overload first builds a passing calculator from plain numbers. The instance point
 * methods feed this calculator's base, main and option values to static ones of the same name.
 * Formation, mastery and catalog points are worked out apart and aren't added to that sum here.
 */
namespace Qel.Shared;

/// <remarks>The one number that rates a hero.</remarks>
public partial class StatusCalculator
{
    /// <summary>Keys of global values.</summary>
    private enum Weight
    {
        /// <summary>
        /// AttackAndDefence weighs both, so changing that value moves the attack and the defence
        /// points together.
        /// </summary>
        AttackAndDefence = 1401, AttackSpeed = 1402, CriticalProb = 1403, CriticalDamage = 1404, CooldownRate = 1405, Penetration = 1408,
        CriticalDefence = 1409, HP = 1411, SkillLevel = 2053, UltimateLevel = 2054, PrivateLevel = 3076, Mastery = 3077,
        StatPotential = 3080, OtherPotential = 3081,
    }

    private const int EvolveOfSecondActive = 1770, EvolveOfRankSkill = 1773;

    public void CalcBattlePoint(int evolve, SkillDatas? skills, IReadOnlyList<IEquip?>? equips) => battlePoint_ = CalcBattlePoint_(evolve, skills, equips);

    /// <summary>Works the battle point out without keeping it.</summary>
    public float CalcBattlePoint_(int evolve, SkillDatas? skills, IReadOnlyList<IEquip?>? equips) =>
        CalcAttackPoint(0) + CalcDefencePoint(0) + CalcHPPoint(0) + CalcSkillPoint(evolve, tableLogic_, skills, equips);

    /// <summary>A preview: sets don't count, and the costume is worked out for a unit whose values are all 100.</summary>
    public static float CalcBattlePoint(int unit, int level, int evolve, int rank, int skin, IReadOnlyList<IEquip?>? equips, ITableLogic? tableLogic,
        SkillDatas? skills)
    {
        StatusCalculator hero = new(tableLogic), mannequin = new(tableLogic);
        hero.CalcBaseStatus(unit, level, evolve, rank);
        foreach (var (piece, _, row) in Pieces(equips)) hero.AddPiece(piece, row);
        mannequin.SetDefaultStatus(100);
        hero.AddCostume(skin, mannequin);
        return hero.CalcBattlePoint_(evolve, skills, equips);
    }

    /// <summary>
    /// The extra amount joins the main value, so the option percentage, which is taken of the base
    /// alone, doesn't raise it.
    /// </summary>
    public float CalcAttackPoint(float extra) => CalcAttackPoint(
        Base(StatusType.Attack), Main(StatusType.Attack) + extra, Option(StatusType.Attack), Option(StatusType.AddAttackAmount),
        Option(StatusType.AttackSpeed), Option(StatusType.CriticalProb), Option(StatusType.CriticalDamage), Option(StatusType.CooldownRate),
        Option(StatusType.AttackPenRate));

    public float CalcDefencePoint(float extra) => CalcDefencePoint(
        Base(StatusType.Defence), Main(StatusType.Defence) + extra, Option(StatusType.Defence), Option(StatusType.DamageReduceAmount),
        Option(StatusType.CriticalDefence));

    public float CalcHPPoint(float extra) => CalcHPPoint(Base(StatusType.HP), Main(StatusType.HP) + extra, Option(StatusType.HP));

    public static float CalcAttackPoint(float attack, float main, float option, float addAttack, float attackSpeed, float criticalProb,
        float criticalDamage, float cooldownRate, float penetration)
    {
        // The option is a percentage of the base: 1000 base, 200 main, 10 option and 50 added make
        // 1000 + 200 + 100 + 50 = 1350, before the weight.
        float sum = (attack + main + attack * 0.01f * option + addAttack) * Of(Weight.AttackAndDefence);
        return sum + (Share(Weight.AttackSpeed, attackSpeed) + Share(Weight.CriticalProb, criticalProb) + Share(Weight.CriticalDamage, criticalDamage)
            + Share(Weight.CooldownRate, cooldownRate) + Share(Weight.Penetration, penetration)) * 0.01f;

        // Each share is taken of the same sum, so the shares add up and don't compound. With
        // weights of 1, values of 20 and 10 raise 1350 by 30% to 1755.
        float Share(Weight weight, float value) => sum * (Of(weight) * value);
    }

    public static float CalcDefencePoint(float defence, float main, float option, float damageReduce, float criticalDefence)
    {
        float sum = (defence + main + defence * 0.01f * option + damageReduce) * Of(Weight.AttackAndDefence);
        return sum + sum * (Of(Weight.CriticalDefence) * criticalDefence) * 0.01f;
    }

    public static float CalcHPPoint(float hp, float main, float option) => (hp + main + hp * 0.01f * option) * Of(Weight.HP);

    public static float CalcSkillPoint(int evolve, ITableLogic? tableLogic, SkillDatas? skills, IReadOnlyList<IEquip?>? equips)
    {
        // The points start at one level's worth, so even a hero without skills or equipment gets
        // that much.
        float perLevel = Of(Weight.SkillLevel), point = perLevel;
        if (skills != null)
        {
            point += Of(Weight.UltimateLevel) * Levels(skills.Ultimate);
            point += perLevel * Levels(skills.Active);
            // From the evolve step in the global value on, a missing second active skill counts as
            // level 1, before it as 0. The rank skill below follows the same rule with its own
            // step.
            point += perLevel * Levels(skills.Active2, evolve >= Global.Value(EvolveOfSecondActive) ? 1 : 0);
            point += perLevel * Levels(skills.Rank, evolve >= Global.Value(EvolveOfRankSkill) ? 1 : 0);
            point += perLevel * Levels(skills.Line);
            // A potentiality without a row in the effect table adds nothing. Without a given table
            // logic the common instance is asked.
            foreach (var skill in skills.Potentiality ?? [])
                if (skill is { Id: > 0 } && (tableLogic ?? TableLogic.Instance).GetHeroPotentialityEffectTable(skill.Id) is { } effect)
                    point += Of(effect.eSlotType == SlotType.Stat ? Weight.StatPotential : Weight.OtherPotential) * skill.Level;
        }
        // Only the first private piece counts, as the method returns with it.
        foreach (var (piece, _, row) in Pieces(equips))
            if (row.eEquipType == ItemSubType.Private) return point + Of(Weight.PrivateLevel) * piece.RandomStatus1;
        return point;

        // An entry whose id is 0 or less is treated like a missing one.
        static int Levels(ISkill? skill, int without = 0) => skill is { Id: > 0 } ? skill.Level : without;
    }

    public float CalcFormationBattlePoint(SkillHitTable? hit, int level)
    {
        if (hit == null) return 0;
        // The hit is valued at treasure level 1 and rank 0, with this hero as both caster and
        // target.
        float extra = SkillCalculator.GetSkillHitBaseValue(hit, level, 1, 0, this, this);
        // The gain is the difference with and without the extra, since the other values scale it:
        // where shares add 30% and the weight is 1, an extra 100 attack is worth 130. Other kinds
        // of status are worth nothing here.
        return hit.eStatusType switch
        {
            StatusType.Attack => CalcAttackPoint(extra) - CalcAttackPoint(0),
            StatusType.HP => CalcHPPoint(extra) - CalcHPPoint(0),
            StatusType.Defence => CalcDefencePoint(extra) - CalcDefencePoint(0),
            _ => 0,
        };
    }

    public static float CalcMasteryBattlePoint(SelectMasteryInfo? preset) => CalcMasteryBattlePoint(preset?.SelectSkill);

    /// <summary>
    /// Empty slots have code 0 and don't count: codes 5, 0 and 7 give twice the weight. No list
    /// gives 0.
    /// </summary>
    public static float CalcMasteryBattlePoint(IReadOnlyList<SelectMasterySkill>? skills) =>
        Of(Weight.Mastery) * (skills?.Count(skill => skill.SkillCode > 0) ?? 0);

    /// <summary>Skills of the learning book are amounts that are the same for everybody.</summary>
    public static float CalcCatalogSkillPoint(IEnumerable<ISkill?>? skills)
    {
        float point = 0;
        // Only the first hit of each skill counts, and its value is added without a weight. There
        // is no caster or target, so both are passed as null.
        foreach (var skill in skills ?? [])
            if (skill != null && SkillTable.table_.FindData(skill.Id) is { } row && SkillHitTable.table_.FindData(row.SkillHit01) is { } hit)
                point += SkillCalculator.GetSkillHitBaseValue(hit, skill.Level, 1, 0, (IStatus?)null, null);
        return point;
    }

    private static float Of(Weight weight) => (float)Global.Value((int)weight);
}
