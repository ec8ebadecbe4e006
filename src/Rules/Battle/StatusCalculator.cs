/*
 * Works out a unit's status values from three sums: base values of the unit's row and growth, main
 * values and options of its equipment. CalcHeroStatus, CalcMonsterStatus and CalcSpiritStatus
 * clear the sums and fill them anew; GetStatusValue combines them at each read, so later additions
 * show at once. The battle point is the exception: it is kept as a finished number. One instance
 * can serve several units in turn, but describes only the last one calculated.
 */
using Tolv.SecuData;

namespace Qel.Shared;

/// <summary>The status values of a hero, monster or spirit, from its row, its growth and what it wears.</summary>
public partial class StatusCalculator(ITableLogic? tableLogic = null) : IStatus
{
    public const float DefaultCriticalDamage = 150;

    /// <summary>
    /// The kinds that WriteBase and SetDefaultStatus fill. AttackRange is left out because
    /// WriteBase gets it from HeroHelper instead of from Grown.
    /// </summary>
    private static readonly StatusType[] combatTypes =
    [
        StatusType.Attack, StatusType.AttackPenRate, StatusType.CriticalDamage, StatusType.CriticalProb, StatusType.HP, StatusType.Defence,
        StatusType.AttackDamageReduce, StatusType.MoveSpeed, StatusType.AttackSpeed, StatusType.DodgeProb, StatusType.CooldownRate,
        StatusType.CooldownAmount, StatusType.AddAttackAmount, StatusType.DamageReduceAmount, StatusType.CriticalDefence,
    ];

    private readonly StatusValue baseStatusValues_ = new(), equipMainStatusValues_ = new(), equipOptionStatusValues_ = new();
    private readonly TolvFloat baseCriticalDamage_ = new(DefaultCriticalDamage);
    private readonly ITableLogic tableLogic_ = tableLogic ?? TableLogic.Instance;
    private float battlePoint_;
    /// <summary>
    /// Set by Begin, so by hero and spirit calculations but not by CalcMonsterStatus;
    /// CalcAttackRangeStatus reads it.
    /// </summary>
    private UnitTable? unitTable_;

    public float this[StatusType type] => GetStatusValue(type);
    /// <summary>
    /// Starts at 150 and is replaced by the unit's own base value in WriteBase; ClearStatusValues
    /// leaves it alone.
    /// </summary>
    public float BaseCriticalDamage { get => baseCriticalDamage_.GetData(); set => baseCriticalDamage_.SetData(value); }
    public int HP => MaxHP;
    public int MaxHP => (int)GetStatusValue(StatusType.HP);

    /// <summary>A hero as its record has it, battle point included.</summary>
    public static StatusCalculator Of(HeroProfile hero)
    {
        var status = new StatusCalculator();
        status.CalcHeroStatus(hero.Unit, hero.Level, hero.Evolve, hero.Rank, hero.Skin, hero.Gears, hero.Skills is { } skills ? new RecordedSkills(skills) : null);
        return status;
    }

    public float GetStatusValue(StatusType type) =>
        type == StatusType.BattlePower ? battlePoint_ : CalcStatusValue(type, Base(type), Main(type), Option(type));

    /// <summary>
    /// Main values are added after the option's percentage, which therefore raises the base only.
    /// Attack with base 200, main 50 and option 10 gives 50 + (200 + 20) = 270; a critical damage
    /// of 150 with option 10 gives 160.
    /// </summary>
    public static float CalcStatusValue(StatusType type, float baseValue, float main, float option) =>
        type == StatusType.BattlePower ? baseValue + main + option : main + (baseValue + CalcEquipOptionValue(type, baseValue, option));

    public static float CalcEquipOptionValue(StatusType type, float baseValue, float option) => Grows(type) ? baseValue * 0.01f * option : option;

    /// <summary>
    /// For unit 0 or an unknown one it returns early and the earlier values stay. Otherwise the
    /// battle point comes last, when base, equipment and costume are all in the sums.
    /// </summary>
    public void CalcHeroStatus(int unit, int level, int evolve, int rank, int skin, IReadOnlyList<IEquip?>? equips, SkillDatas? skills)
    {
        if (!Begin(unit)) return;
        CalcBaseStatus(unit, level, evolve, rank);
        CalcItemStatus(equips);
        CalcSkinStatus(skin);
        CalcBattlePoint(evolve, skills, equips);
    }

    /// <summary>
    /// Monsters have no rank or equipment; a factor that rises with the accrued level strengthens
    /// their attack, HP and defence instead.
    /// </summary>
    public void CalcMonsterStatus(UnitTable unit, int level, int evolve)
    {
        ClearStatusValues();
        WriteBase(unit, level, evolve, 0, GetMonsterMonsterConstant(HeroHelper.AccrueLevel(evolve, level)));
    }

    public void CalcSpiritStatus(Spirit spirit) => CalcSpiritBaseStatus(spirit.Unit);

    public void CalcSpiritBaseStatus(int unit)
    {
        if (Begin(unit)) CalcBaseStatus(unit, 1, 1, 0);
    }

    public void CalcBaseStatus(int unit, int level, int evolve, int rank) => WriteBase(UnitTable.table_.FindData(unit), level, evolve, rank, 1);

    /// <summary>
    /// Overwrites the range that WriteBase stored, so call it after the unit's calculation; another
    /// calculation undoes it.
    /// </summary>
    public void CalcAttackRangeStatus(BattleArrayLine line, long heroId) =>
        SetBaseStatusValue(StatusType.AttackRange, HeroHelper.GetAttackRange(unitTable_, line, heroId));

    public void ClearStatusValues()
    {
        baseStatusValues_.ClearStatusValues();
        equipMainStatusValues_.ClearStatusValues();
        equipOptionStatusValues_.ClearStatusValues();
        battlePoint_ = 0;
    }

    public void SetBaseStatusValue(StatusType type, float value) => baseStatusValues_[(int)type] = value;
    public void AddEquipMainStatusValues(StatusType type, float value) => equipMainStatusValues_.Add(type, value);
    public void AddEquipOptionStatusValue(StatusType type, float value) => equipOptionStatusValues_.Add(type, value);

    public void SetDefaultStatus(float value)
    {
        foreach (var type in combatTypes) SetBaseStatusValue(type, value);
    }

    public static float GetBaseStatusValue(StatusType type, int unit, int level, int evolve, int rank) =>
        Grown(type, UnitTable.table_.FindData(unit), level, evolve, rank);

    /// <summary>Spirits don't grow with their evolve.</summary>
    public static float GetSpiritBaseStatusValue(StatusType type, int unit, int evolve) => GetBaseStatusValue(type, unit, 1, 1, 0);

    /// <summary>
    /// Missing rows count as 0, which leaves a factor of 1. With a base of 0.5 and 0.1 per level,
    /// accrued level 10 gives 0.5 + 1 + 1 = 2.5.
    /// </summary>
    public static float GetMonsterMonsterConstant(int accruedLevel) =>
        StatusConstant.MonsterBase.Value() + 1 + StatusConstant.MonsterPerLevel.Value() * accruedLevel;

    private static bool Grows(StatusType type) => type is StatusType.Attack or StatusType.HP or StatusType.Defence;

    /// <summary>
    /// Only attack, HP and defence grow: linearly by accrued level and by evolve, compounding by
    /// rank. Say the constants are 0.1, 0.2 and 0.05: a value of 100 at accrued level 11, evolve 3
    /// and rank 2 becomes 100 * (2 * 1.4) * 1.1025 = 308.7.
    /// </summary>
    private static float Grown(StatusType type, UnitTable? unit, int level, int evolve, int rank)
    {
        float value = HeroHelper.GetTableStatusValue(type, unit);
        if (!Grows(type)) return value;
        float byLevel = StatusConstant.GrowthPerLevel.Value() * (HeroHelper.AccrueLevel(evolve, level) - 1) + 1;
        float byEvolve = StatusConstant.GrowthPerEvolve.Value() * (evolve - 1) + 1;
        return value * (byLevel * byEvolve) * (float)Math.Pow(StatusConstant.GrowthPerRank.Value() + 1, rank);
    }

    private float Base(StatusType type) => baseStatusValues_[(int)type];
    private float Main(StatusType type) => equipMainStatusValues_[(int)type];
    private float Option(StatusType type) => equipOptionStatusValues_[(int)type];

    /// <summary>
    /// Looks the unit up before clearing, so that a failed lookup changes nothing.
    /// </summary>
    private bool Begin(int unit)
    {
        if (unit == 0 || UnitTable.table_.FindData(unit) is not { } row) return false;
        unitTable_ = row;
        ClearStatusValues();
        return true;
    }

    private void WriteBase(UnitTable? unit, int level, int evolve, int rank, float strength)
    {
        foreach (var type in combatTypes) SetBaseStatusValue(type, Grown(type, unit, level, evolve, rank) * (Grows(type) ? strength : 1));
        SetBaseStatusValue(StatusType.AttackRange, HeroHelper.GetAttackRange(unit));
        // Must follow the loop, which has just written the value read here.
        BaseCriticalDamage = Base(StatusType.CriticalDamage);
    }
}
