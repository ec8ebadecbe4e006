/*
 * Computes a unit's status values on demand: the calculator's base, plus what conditions have
 * added, cut to limits from the global table. InitHeroStatus borrows the hero's calculator while
 * InitMonsterStatus makes one, and both then save the values as the origin to compare with. HP is
 * held here and capped by the computed maximum. Shields, healing and damage over time are not
 * stored but read from the conditions running on the unit's actor, so they need an actor to be
 * more than nothing.
 */
using BattleSystem;
using BattleSystem.Conditions.Actor;
using Host;
using Qel.Shared;

/// <summary>A unit's numbers in a fight: what its calculator says, changed by its conditions and kept within the design's limits.</summary>
public partial class BattleObjectStatus : IStatus
{
    /// <summary>
    /// Sizes the arrays and bounds the checks below, so CriticalDefence has to stay the last status
    /// type in use here.
    /// </summary>
    public const int Count = (int)StatusType.CriticalDefence + 1;

    private const int FirstLimitKey = 3001;
    private const float WorldSpeedOfTableSpeed = 0.05f, CaptionGap = 0.35f;

    // In the order of their rows in the global table, where each has an upper and a lower limit.
    private static readonly StatusType[] limited =
    [
        StatusType.Attack, StatusType.AttackPenRate, StatusType.CriticalDamage, StatusType.CriticalProb, StatusType.HP, StatusType.Defence,
        StatusType.MoveSpeed, StatusType.AttackSpeed, StatusType.DodgeProb, StatusType.CooldownRate, StatusType.CooldownAmount,
        StatusType.AddAttackAmount, StatusType.DamageReduceAmount, StatusType.CriticalDefence,
    ];

    /// <summary>
    /// Maps a type to the key of its upper limit; the lower limit has the next key. Attack, first
    /// in the list, gets 3001 and 3002, and MoveSpeed, at position 6, gets 3013 and 3014. 0 means
    /// no limit. This field must stay below the list it reads, as static fields are set in the
    /// order they are written.
    /// </summary>
    private static readonly int[] limitKeys =
    [
        .. Enumerable
            .Range(0, Count)
            .Select(static type => Array.IndexOf(limited, (StatusType)type) is >= 0 and int at ? FirstLimitKey + 2 * at : 0),
    ];

    private readonly float[] originStatus_ = new float[Count];
    private readonly StatusValue conditionStatusValues_ = new(), addStatusValues_ = new();
    private ZORBattleObject? battleObject_;
    private StatusCalculator? statusCalculator_;
    private int battleSerial_;
    private int HP_ = 1;
    private float lastEnchantDescShowTime_;

    /// <summary>
    /// Caps only from above: a blow may take it below 0. SetHpByForce goes round the cap.
    /// </summary>
    public int HP { get => HP_; set => HP_ = Math.Min(value, MaxHP); }

    /// <summary>
    /// An endless boss has no real maximum, so its HP is never cut back.
    /// </summary>
    public int MaxHP => battleObject_ is BattleMonster { IsBoss: true } && BattleMode.HasEndlessBoss ? int.MaxValue : (int)GetMaxHP();

    public bool IsCritical { get; set; }

    /// <summary>The speed at which the running movement plays at its own pace.</summary>
    public float DefaultRunAniSpeed { get; set; } = 16;

    /// <summary>Captions that wait to be shown above the unit.</summary>
    public Queue<BattleSkillDescManager.EnchantDescInfo> EnchantDescInfos { get; } = new();

    public float BaseCriticalDamage => statusCalculator_?.BaseCriticalDamage ?? 0;

    public float this[StatusType type] => GetStatusValue(type);

    /// <summary>
    /// A table speed of 320 becomes 16, which is the default pace of the running movement.
    /// </summary>
    public static float CorrectMoveSpeed(float moveSpeed) => moveSpeed * WorldSpeedOfTableSpeed;

    /// <summary>Attack, HP and defence have limits in per cent of their base, the others as they stand.</summary>
    public static float CorrectStatus(StatusType type, float baseValue, float value)
    {
        // The cast to uint turns a negative type into a huge number, so one comparison rejects
        // both ends. Types without a limit come back unchanged.
        int key = (uint)type < Count ? limitKeys[(int)type] : 0;
        if (key == 0) return value;
        // With a base of 2000 and an upper limit of 300, attack can't pass 6000. For the other
        // types the limit is the number itself.
        float unit = type is StatusType.Attack or StatusType.HP or StatusType.Defence ? baseValue * 0.01f : 1;
        // The lower limit is applied last, and so wins if the two ever cross.
        return MathF.Max(MathF.Min(value, unit * (float)Global.Value(key)), unit * (float)Global.Value(key + 1));
    }

    /// <param name="calculator">Stays its owner's.</param>
    public void InitHeroStatus(ZORBattleObject unit, StatusCalculator calculator)
    {
        (battleObject_, statusCalculator_) = (unit, calculator);
        // Has to run before the origin is saved, or the saved values would miss its result.
        calculator.CalcAttackRangeStatus(unit.FormationType, unit.HeroId);
        SaveOriginStatus();
    }

    public void InitMonsterStatus(ZORBattleObject unit, UnitTable unitTable, int level, int evolve)
    {
        battleObject_ = unit;
        (statusCalculator_ ??= new()).CalcMonsterStatus(unitTable, level, evolve);
        SaveOriginStatus();
    }

    /// <summary>
    /// Goes through GetStatusValue, so conditions and limits in force at this moment become part of
    /// the origin.
    /// </summary>
    public void SaveOriginStatus()
    {
        for (int type = 0; type < Count; type++) originStatus_[type] = GetStatusValue((StatusType)type);
    }

    public float GetOriginStatus(StatusType type) => (uint)type < Count ? originStatus_[(int)type] : 0;
    public float GetBaseStatusValue(StatusType type) => statusCalculator_?[type] ?? 0;
    public float GetConditionStatusValue(StatusType type) => (uint)type < Count ? conditionStatusValues_[(int)type] : 0;
    public void AddConditionStatusValue(StatusType type, float amount) => conditionStatusValues_.Add(type, amount);
    /// <summary>
    /// Takes off by adding the negative, so the amount must be the one that was added; nothing
    /// remembers who added what.
    /// </summary>
    public void RemoveConditionStatusValue(StatusType type, float amount) => conditionStatusValues_.Add(type, -amount);

    /// <summary>Kept beside the status; no value includes it.</summary>
    public void SetAddStatusValue(StatusType type, float amount) => addStatusValues_[(int)type] = amount;

    public float GetStatusValue(StatusType type)
    {
        // A unit that may not move has speed 0, even where the lower limit is above that. Without
        // an actor the usual value holds.
        if (type == StatusType.MoveSpeed && Actor != null && !Actor.Has(BattleSystem.Tags.Actor.IDs.EnableMove)) return 0;
        float baseValue = GetBaseStatusValue(type);
        return CorrectStatus(type, baseValue, baseValue + GetConditionStatusValue(type));
    }

    public float GetMaxHP() => GetStatusValue(StatusType.HP);
    public void SetHpByForce(int hp) => HP_ = hp;
    /// <summary>
    /// Counts up from 1 and is not set back by either clearing method, so numbers don't repeat from
    /// one battle to the next.
    /// </summary>
    public int GetBattleSerial() => ++battleSerial_;

    /// <summary>What is left of a blow after invincibility or else shields; -1 when a charge has blocked it.</summary>
    public int CalcDamage(int damage) =>
        Running<Invincible>(SkillType.Invincible)?.ProcessDamage(damage)
        ?? Running<Protect>(SkillType.Protect)?.ProcessDamage(damage)
        ?? damage;

    public int GetSheildValue() => (int)(Running<Protect>(SkillType.Protect)?.GetProtectValue() ?? 0);

    public int GetHealOverTimeValue() => (int)(Running<HealOverTime>(SkillType.HealOverTime)?.GetHealValue() ?? 0);
    public int GetHpKeepDamageValue() => (int)(Running<HpKeep>(SkillType.HpKeep)?.accumDamage ?? 0);

    /// <summary>
    /// Adds up all damage-over-time conditions, as several can run at once; other conditions count
    /// as 0.
    /// </summary>
    public int GetDotDamageValue()
    {
        int sum = 0;
        var running = Actor != null ? Actor.Machine.Conditions : [];
        for (int slot = 0; slot < running.Count; slot++) sum += (running[slot] as DamageOverTime)?.GetDamage() ?? 0;
        return sum;
    }

    public bool ChanceCritical()
    {
        // In per cent: 25 succeeds on a roll below 25.
        float chance = GetStatusValue(StatusType.CriticalProb);
        return chance >= 100 || (IsCritical = Dice.Rules.Range(0f, 100f) < chance);
    }

    /// <param name="moveSpeed">Below 0 for the unit's own.</param>
    public float GetRunAniSpeed(float moveSpeed)
    {
        // Only speeds above the default quicken the movement, and only in part: 32 against 16 is a
        // ratio of 2, and with a setting of 0.5 the result is 1.5. Slower units keep 1.
        float ratio = (moveSpeed < 0 ? CorrectMoveSpeed(this[StatusType.MoveSpeed]) : moveSpeed) / DefaultRunAniSpeed;
        return ratio > 1 ? 1 + (ratio - 1) * DesignConfig.GlobalPropertiesConfig.Config.roundMoveSpeed.moveAniSpeed_ : 1;
    }

    public void Update()
    {
        // Shows one caption at a time, more than 0.35 apart, so that several arriving together
        // don't cover each other.
        if (EnchantDescInfos.Count == 0 || Clock.Time - lastEnchantDescShowTime_ <= CaptionGap) return;
        lastEnchantDescShowTime_ = Clock.Time;
        BattleSkillDescManager.ShowEnchantDesc(EnchantDescInfos.Dequeue());
    }

    /// <summary>
    /// Readies the numbers for another battle but keeps the unit and its calculator, so base values
    /// can still be read afterwards.
    /// </summary>
    public void BattleStatusClear()
    {
        HP = 1;
        IsCritical = false;
        conditionStatusValues_.ClearStatusValues();
        addStatusValues_.ClearStatusValues();
        Array.Clear(originStatus_);
        EnchantDescInfos.Clear();
    }

    /// <summary>
    /// Lets go of the unit and its calculator. Base values then read 0, and so does MaxHP, which
    /// holds HP at 0 until one of the Init methods has run.
    /// </summary>
    public void Clear()
    {
        // Only the calculators that were made here end here; those of heroes and spirits serve their owners on.
        if (battleObject_ is BattleMonster or BattleSummon) statusCalculator_?.ClearStatusValues();
        (statusCalculator_, battleObject_) = (null, null);
        HP_ = 0;
        IsCritical = false;
        conditionStatusValues_.ClearStatusValues();
    }

    /// <summary>
    /// Looked up at each use, since the unit may have no actor yet or no longer.
    /// </summary>
    private BattleActor? Actor => battleObject_ != null ? battleObject_.BattleActor : null;

    private T? Running<T>(SkillType kind) where T : FSMachine.Condition => Actor != null ? Actor.Running<T>(kind) : null;
}
