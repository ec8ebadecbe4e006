/*
 * Computes what a hit does to a defender. The base value comes from SkillFormulaDictionary,
 * GetHitValueForDamage lets the hit's reference type decide about defence and criticals, and
 * CalcAttackDamage multiplies and adds it all up. That path is reckoned in decimal, and
 * GetHitValue turns the result into float. No state is kept here, but GetAttackValue and
 * CalcCritical draw from the attacker's generator and so move its seed on.
 */
using Qel.Shared.SkillFormula;

namespace Qel.Shared;

/// <summary>Turns a hit into a number: its formula, then defence, critical damage, the classes' affinity and flat amounts.</summary>
public static class SkillCalculator
{
    private const int DamageSpread = 1301; // a global value

    // What a class deals to each class, from Defence to Shooter.
    private static readonly decimal[] Synastry_Defence = [0.85m, 1, 1.15m, 1.15m, 1], Synastry_Physical = Synastry_Defence;
    private static readonly decimal[] Synastry_Magic = [1.15m, 0.85m, 1, 1, 0.85m], Synastry_Support = Synastry_Magic;
    private static readonly decimal[] Synastry_Shooter = [1, 1.15m, 0.85m, 0.85m, 1.15m];
    /// <summary>
    /// The row is the attacker's class, the column the defender's. Static fields are set in the
    /// order of the text, so this must stay below the arrays that it gathers, or it would hold
    /// nulls.
    /// </summary>
    private static readonly decimal[][] synastry = [Synastry_Defence, Synastry_Physical, Synastry_Magic, Synastry_Support, Synastry_Shooter];

    public static float GetHitValue(IBattleObject attacker, IBattleObject defender, int skillLevel, int treasureLevel, SkillHitTable hit, bool critical) =>
        GetHitValue(attacker, defender, GetSkillHitBaseValue(hit, skillLevel, treasureLevel, attacker.Rank, attacker, defender), hit, critical);

    /// <summary>
    /// Without a reference the float goes back untouched. Otherwise it is cast to decimal, which
    /// keeps about seven digits and throws for a value beyond decimal's range.
    /// </summary>
    public static float GetHitValue(IBattleObject attacker, IBattleObject defender, float skillValue, SkillHitTable hit, bool critical) =>
        hit.eReferenceType == ReferenceType.None ? skillValue : (float)GetHitValueForDamage(attacker, defender, (decimal)skillValue, hit, critical);

    public static decimal GetHitValueForDamage(IBattleObject attacker, IBattleObject defender, int skillLevel, int treasureLevel, SkillHitTable hit, bool critical) =>
        GetHitValueForDamage(attacker, defender, GetSkillHitBaseValueForDamage(hit, skillLevel, treasureLevel, attacker.Rank, attacker, defender), hit, critical);

    public static decimal GetHitValueForDamage(IBattleObject attacker, IBattleObject defender, decimal skillValue, SkillHitTable hit, bool critical)
    {
        var reference = hit.eReferenceType;
        if (reference == ReferenceType.None) return skillValue;
        bool applyDefence = reference is not (ReferenceType.NoAppDef or ReferenceType.NoAppDefCri or ReferenceType.NoAppDefNoCri);
        // The reference type can force a critical or forbid it; only for the other types does the
        // caller's own result stand.
        critical = reference switch
        {
            ReferenceType.AppDefCri or ReferenceType.NoAppDefCri => true,
            ReferenceType.AppDefNoCri or ReferenceType.NoAppDefNoCri => false,
            _ => critical,
        };
        // Where defence doesn't apply, its share is 0, and the flag also keeps critical defence
        // out of the critical factor.
        return CalcAttackDamage(attacker, defender, skillValue, applyDefence ? GetDefenceValue(attacker, defender) : 0, applyDefence, critical);
    }

    public static float GetSkillHitBaseValue(SkillHitTable hit, int skillLevel, int treasureLevel, int casterRank, IStatus? caster, IStatus? target) =>
        (float)GetSkillHitBaseValueForDamage(hit, skillLevel, treasureLevel, casterRank, caster, target);

    public static float GetSkillHitBaseValue(SkillHitTable hit, int skillLevel, int treasureLevel, int casterRank, IBattleObject caster, IBattleObject target) =>
        GetSkillHitBaseValue(hit, skillLevel, treasureLevel, casterRank, caster.Status, target.Status);

    public static decimal GetSkillHitBaseValueForDamage(SkillHitTable hit, int skillLevel, int treasureLevel, int casterRank, IStatus? caster, IStatus? target) =>
        SkillFormulaDictionary.GetSkillValue(hit.Index, skillLevel, treasureLevel, casterRank, caster, target);

    public static decimal GetSkillHitBaseValueForDamage(SkillHitTable hit, int skillLevel, int treasureLevel, int casterRank, IBattleObject caster,
        IBattleObject target) => GetSkillHitBaseValueForDamage(hit, skillLevel, treasureLevel, casterRank, caster.Status, target.Status);

    /// <summary>The share of a blow that the defender's defence takes away. The same defence is worth less at a higher level.</summary>
    public static decimal GetDefenceValue(IBattleObject attacker, IBattleObject defender)
    {
        // Counting the caps of earlier steps keeps the level from falling back when a unit evolves
        // and starts at a low level again.
        int evolve = defender.Evolve, level = HeroHelper.AccrueLevel(evolve, defender.Level);
        decimal defence = (decimal)defender.Status[StatusType.Defence] * (1 - (decimal)attacker.Status[StatusType.AttackPenRate] * 0.01m);
        decimal constant = (decimal)StatusConstant.DefenceBase.Value() * (1 + (level - 1) * (decimal)StatusConstant.DefencePerLevel.Value())
            * (1 + (evolve - 1) * (decimal)StatusConstant.DefencePerEvolve.Value());
        // With a constant of 100 and a defence of 100 the share is 100² / 200² = 0.25; with 50%
        // penetration it is 50² / 150², about 0.11. A decimal division by 0 throws, hence the
        // check.
        decimal divisor = (constant + defence) * (constant + defence);
        return divisor == 0 ? 0 : defence * defence / divisor;
    }

    /// <summary>May be 0 or less, where the defender's flat reduction outweighs the blow.</summary>
    public static decimal CalcAttackDamage(IBattleObject attacker, IBattleObject defender, decimal attack, decimal defence, bool applyDefence, bool critical) =>
        attack * (critical ? CalcCriticalDamage(attacker, defender, applyDefence) : 1) * CalcSynastryDamage(attacker, defender) * (1 - defence)
        + (decimal)attacker.Status[StatusType.AddAttackAmount] - (decimal)defender.Status[StatusType.DamageReduceAmount];

    public static decimal CalcCriticalDamage(IBattleObject attacker, IBattleObject defender, bool applyCriticalDefence)
    {
        decimal percent = (decimal)attacker.Status[StatusType.CriticalDamage];
        if (applyCriticalDefence) percent -= (decimal)defender.Status[StatusType.CriticalDefence];
        // Critical damage of 150 against a critical defence of 30 gives 1.2. The floor of 1 keeps
        // a critical from being weaker than a plain blow.
        return Math.Max(1, percent * 0.01m);
    }

    /// <summary>
    /// Classes count from 1, the arrays from 0. A missing unit or a class outside the table is
    /// neutral, which also keeps the index in range.
    /// </summary>
    public static decimal CalcSynastryDamage(IBattleObject? attacker, IBattleObject? defender) =>
        attacker?.BattleType is >= BattleType.Defence and <= BattleType.Shooter && defender?.BattleType is >= BattleType.Defence and <= BattleType.Shooter
            ? synastry[(int)attacker.BattleType - 1][(int)defender.BattleType - 1]
            : 1;

    public static float GetAttackValue(IBattleObject attacker) => GetDamageValue(attacker.Status[StatusType.Attack], attacker.Random);

    public static float GetDamageValue(float attack, Random_VB? random)
    {
        float spread = (float)Global.Value(DamageSpread) * attack;
        int low = (int)MathF.Floor(attack - spread), high = (int)MathF.Ceiling(spread + attack);
        // An attack of 100 with a spread of 0.25 gives 75 and 125. The cast picks the float
        // overload, so the seeded generator gives fractions from 75 to just under 126, while
        // without one the result is a whole number from 75 to 125.
        return random?.Range((float)low, high + 1) ?? PseudoRandom.Next(low, high + 1);
    }

    /// <summary>
    /// With a base of 150 and a present value of 200, the factor falls between 1.5 and 2.
    /// </summary>
    public static float CalcCritical(IBattleObject attacker, float value) =>
        value * attacker.Random.Range(attacker.Status.BaseCriticalDamage * 0.01f, attacker.Status[StatusType.CriticalDamage] * 0.01f);

    public static float CalcBaseStausValue(float baseStatusValue, float skillHitStatusRate) => baseStatusValue * skillHitStatusRate * 0.01f;
}
