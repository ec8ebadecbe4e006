using BattleObjectEvent;
using BattleSystem.Conditions.Actor;
using Host;
using Qel.Shared;
using SkillData = SkillSystem.SkillData;
using SkillFlag = SkillSystem.SkillFlag;
using SkillFlagDiv = SkillSystem.SkillFlagDiv;

/// <summary>Whether something that has happened triggers a skill of a unit. Some triggers also name the skill's target, some
/// count.</summary>
public static partial class SkillConditionChecker
{
    private const int Certain = 10000;

    private enum Who { Self, Enemy, Ally, Party }

    /// <summary>The second trigger is always tested, because it may count or name a target.</summary>
    public static bool CheckSkillFlag(ZORBattleObject battleObject, BattleEvent battleEvent, SkillData skillData)
    {
        bool a = CheckSkillFlag(battleObject, battleEvent, skillData, SkillFlagDiv.A);
        if (skillData.SkillTable is not { SkillFlagKeyB: not 0 } row) return a;
        bool b = CheckSkillFlag(battleObject, battleEvent, skillData, SkillFlagDiv.B);
        return row.eFlagKeyCal switch { FlagKeyCal.And => a && b, FlagKeyCal.Or => a || b, _ => a };
    }

    public static bool CheckSkillFlag(ZORBattleObject self, BattleEvent battleEvent, SkillData? skillData, SkillFlagDiv skillFlagDiv)
    {
        if (skillData == null || GetSkillFlag(skillData, skillFlagDiv) is not { } flag) return false;
        if (IsCounting(flag)) return Count(self, battleEvent, skillData, flag);
        return flag.Key switch
        {
            SkillFlagKey.Self_Receive_Buff => HasAffects(self, flag, debuffs: false),
            SkillFlagKey.Self_Receive_DeBuff => HasAffects(self, flag, debuffs: true),
            SkillFlagKey.Self_Receive_SkillTypeGroup => ConditionUtil.IsInSkillTypeGroup(self.BattleActor!, flag.Value01),
            _ => battleEvent switch
            {
                OnNormalAttackEvent attack => flag.Key == SkillFlagKey.NormalAttack
                    && attack.actor == self
                    && (flag.Value01 < 1 || flag.Value01 >= Roll()),
                OnExecuteSkillEvent used => flag.Key == SkillFlagKey.Pre_SkillAct
                    && used.actor == self
                    && (used.skillTableIndex == flag.Value01 || used.skillTableIndex == flag.Value02),
                OnDodgeEvent dodge => flag.Key == SkillFlagKey.Self_Dodge && dodge.target == self && Chance(flag.Value01),
                OnDeadEvent { isDoneDead: false } death => CheckDeath(self, death, flag),
                OnConditionOnEvent stack => CheckStacks(self, stack, skillData, flag),
                OnDamageEvent damage => CheckDamage(self, damage, skillData, flag),
                _ => false,
            },
        };
    }

    /// <summary>The effects that triggered it are no longer on the unit.</summary>
    public static bool HasLapsed(ZORBattleObject self, SkillData skill) =>
        skill.SkillFlagA is { Key: SkillFlagKey.Self_Receive_Buff } flag
        && BattleIdentify.CountAffects(self, debuffs: false) < flag.Value02;

    public static SkillFlag? GetSkillFlag(SkillData skillData, SkillFlagDiv skillFlagDiv) =>
        skillFlagDiv switch { SkillFlagDiv.A => skillData.SkillFlagA, SkillFlagDiv.B => skillData.SkillFlagB, _ => null };

    public static bool IsCounting(SkillFlag? flag) =>
        flag?.Key is >= SkillFlagKey.Self_Receive_SkillTypeCount and <= SkillFlagKey.Party_SkillHitCount;

    /// <summary>Of the given hit points, or of the present ones for less than 1.</summary>
    public static int CalcHPRatio10000(ZORBattleObject battleObject, int hp = 0) =>
        battleObject.MaxHP <= 0 ? 0 : (int)((float)(hp < 1 ? battleObject.HP : hp) / battleObject.MaxHP * Certain);

    private static int Roll() => Dice.Rules.Range(0, Certain);
    private static bool Chance(int chance) => chance > 0 && Roll() < chance;

    private static bool Is(Who who, ZORBattleObject self, ZORBattleObject? other) => BattleIdentify.GetIFF(self, other) switch
    {
        BattleIdentify.IFF.Self => who == Who.Self,
        BattleIdentify.IFF.Enemy => who == Who.Enemy,
        BattleIdentify.IFF.MyParty => who is Who.Ally or Who.Party,
        BattleIdentify.IFF.Friend => who == Who.Ally,
        _ => false,
    };

    /// <summary>What becomes of summons moves nobody else.</summary>
    private static bool Concerns(Who who, ZORBattleObject self, ZORBattleObject? other) =>
        Is(who, self, other) && (who == Who.Self || other is not BattleSummon);

    private static bool CheckDeath(ZORBattleObject self, OnDeadEvent death, SkillFlag flag) => flag.Key switch
    {
        SkillFlagKey.Skill_Kill => death.caster == self && death.skillTableIndex == flag.Value01,
        SkillFlagKey.Self_Death => Concerns(Who.Self, self, death.actor),
        SkillFlagKey.Ally_Death => Concerns(Who.Ally, self, death.actor),
        SkillFlagKey.Enemy_Death => Concerns(Who.Enemy, self, death.actor),
        SkillFlagKey.Party_Death => Concerns(Who.Party, self, death.actor),
        SkillFlagKey.Character_Death => death.actor != self,
        _ => false,
    };

    private static bool CheckStacks(ZORBattleObject self, OnConditionOnEvent stack, SkillData skill, SkillFlag flag)
    {
        if (flag.Key is not (SkillFlagKey.Self_StackCount or SkillFlagKey.Enemy_StackCount)) return false;
        return stack.caster == self && stack.skillHitTableIndex == flag.Value01 && stack.overlapCount >= flag.Value02
            && Is(flag.Key == SkillFlagKey.Self_StackCount ? Who.Self : Who.Enemy, self, stack.actor) && Reserve(skill, stack.actor);
    }

    private static bool CheckDamage(ZORBattleObject self, OnDamageEvent damage, SkillData skill, SkillFlag flag)
    {
        return flag.Key switch
        {
            SkillFlagKey.Self_HP_Down => IsLow(Who.Self),
            SkillFlagKey.Enemy_HP_Down => IsLow(Who.Enemy),
            SkillFlagKey.Party_HP_Down => IsLow(Who.Party),
            SkillFlagKey.Ally_HP_Down => IsLow(Who.Ally),
            SkillFlagKey.Critical_Hit => damage.actor == self && damage.isCritical,
            SkillFlagKey.Critical_Attack => damage.caster == self && damage.isCritical,
            SkillFlagKey.Receive_Hit => damage.actor == self && Chance(flag.Value01) && Reserve(skill, damage.caster),
            _ => false,
        };

        bool IsLow(Who who) => Concerns(who, self, damage.actor) && CalcHPRatio10000(damage.actor!) <= flag.Value01;
    }

    private static bool Count(ZORBattleObject self, BattleEvent battleEvent, SkillData skill, SkillFlag flag)
    {
        if (battleEvent is OnSkillHitEvent hit)
        {
            bool byType = flag.Key < SkillFlagKey.Self_SkillHitCount;
            if ((byType ? (int)hit.skillType : hit.skillHitTableIndex) != flag.Value01) return false;
            var who = (Who)(flag.Key - (byType ? SkillFlagKey.Self_Receive_SkillTypeCount : SkillFlagKey.Self_SkillHitCount));
            if (Is(who, self, hit.target)) skill.FlagCount++;
        }
        return battleEvent is OnSkillHitEvent or OnDamageEvent && skill.FlagCount >= flag.Value02;
    }

    private static bool HasAffects(ZORBattleObject self, SkillFlag flag, bool debuffs) =>
        (flag.Value02 <= 0 || BattleIdentify.CountAffects(self, debuffs) >= flag.Value02) && (flag.Value01 <= 0 || Chance(flag.Value01));

    private static bool Reserve(SkillData skill, ZORBattleObject? target)
    {
        if (target != null && target.BattleActor != null) skill.ReserveTarget(target.BattleActor.Guid);
        return true;
    }
}
