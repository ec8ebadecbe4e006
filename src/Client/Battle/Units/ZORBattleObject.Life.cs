using System.Numerics;
using BattleSystem;
using BattleSystem.Conditions.Actor;
using Qel.Shared;
using QelNotify;
using QelNotify.Battle;
using Rendering;
using ActorTag = BattleSystem.Tags.Actor.IDs;

// Damage, healing, death and revival.
public partial class ZORBattleObject
{
    private const float HeroDissolveDelay = 2, EffectsLinger = 1;

    /// <summary>What becomes of a hit before it is delivered; one that is avoided loses its damage.</summary>
    public eDamageResultType GetDamageType(
        ref int damage,
        ZORBattleObject attacker,
        bool isMiss,
        bool dodgeCheck
    )
    {
        bool over = Qel.Flag.IsOn(eFlag.battle_complete);
        if (IsDead && !over) return eDamageResultType.AlreadyDeath;
        var result = over ? eDamageResultType.AlreadyDeath
            : BattleActor.Has(ActorTag.Invincible) ? eDamageResultType.Invincible
            : isMiss ? eDamageResultType.Miss
            : dodgeCheck && attacker.Random.Range(0f, 100f) < BattleStatus[StatusType.DodgeProb] ? eDamageResultType.Dodged
            : eDamageResultType.Damage;
        if (result != eDamageResultType.Damage) damage = 0;
        return result;
    }

    /// <param name="currentHP">Above 0, it is what the others in a shared battle have worked out, and holds.</param>
    public virtual void ApplyDamage(eDamageResultType resultType, bool isCritical, int damage, int currentHP, ZORBattleObject attacker,
        bool isNormalAttack, SkillHitTable? skillHitTable, SkillResultTable? skillResultTable)
    {
        var given = resultType == eDamageResultType.AlreadyDeath ? eDamageResultType.Damage : resultType;
        var kind = given;
        bool struck = damage > 0;
        int absorbed = 0;
        if (struck)
        {
            if (skillHitTable?.eSkillType != SkillType.HpKeep)
            {
                int left = BattleStatus.CalcDamage(damage);
                (absorbed, damage) = (damage - left, left);
            }
            GainSkillPoints(PointsForBeingHit);
            if (damage >= 0 && absorbed > 0) kind = eDamageResultType.Protected;
        }
        int before = HP;
        bool isTick = skillHitTable != null && SkillTypeAffecter.IsDamageOverTime(skillHitTable.eSkillType);
        // A shield may already have gone for the others, and still hold here.
        if (damage > 0 || struck && currentHP > 0 && currentHP != HP) TakeDamage(kind, damage, currentHP);
        var font = skillResultTable?.eImageFont ?? ImageFont.None;
        ShowHit(kind, given, damage, absorbed, isCritical, isNormalAttack, attacker, font, isTick);
        if (struck) UpdateHPBar();

        bool avoided = kind is eDamageResultType.Dodged or eDamageResultType.Miss;
        bool uncounted = avoided
            || kind is eDamageResultType.Invincible or eDamageResultType.GuildRaidBossHp or eDamageResultType.ReconnectSyncDamage;
        if (before > HP) Count(BattleStatistic.Type.GivenDamage, attacker, uncounted ? 0 : before - HP);
        if (before >= 0) Count(BattleStatistic.Type.Damaged, attacker, Math.Max(damage, 0));
        if (!avoided && Running<FSMachine.Condition>(SkillType.Sleep) != null)
        {
            BattleActor.Machine.ConditionOff((int)SkillType.Sleep);
            BattleActor.Sequence_DoAction(BattleSystem.Actions.Actor.IDs.BattleLogic);
        }
        Qel.GameTrigger.UnitHitSubject.Instance.Notify(this);
    }

    public void ApplyDamageToHP(eDamageResultType resultType, int damage, int currentHP)
    {
        HP = currentHP > 0 ? currentHP : HP - damage;
        if (IsLive) return;
        if (BattleActor.Has(ActorTag.DontDie))
        {
            HP = 1;
            return;
        }
        bool caughtUp = resultType == eDamageResultType.ReconnectSyncDamage;
        BattleActor.Sequence_BattleActorDead(caughtUp, caughtUp, caughtUp);
        HP = 0;
    }

    public virtual void RecoverHP(int amount, int currentHP, bool isShowHPBar, bool isShowDamageFont, BattleActor? caster)
    {
        if (IsDead) return;
        HP = currentHP > 0 ? currentHP : (int)Math.Min((long)HP + amount, MaxHP);
        if (isShowHPBar)
        {
            UpdateHPBar();
            if (this is BattleMonster { IsBoss: true } boss) boss.UpdateBossHPBar();
        }
        if (isShowDamageFont)
        {
            string name = GetDamageShowType(eDamageResultType.Heal, false, caster == null, false);
            ShowDamage(
                Heal_Immune.IsHaveHealImmune(BattleActor) ? 0 : amount,
                eDamageResultType.Heal,
                false,
                false,
                name,
                ImageFont.Healing,
                false,
                caster != null ? caster.Agent : null
            );
        }
        if (caster == null) return;
        var healed = BattleObjectEvent.OnHealEvent.Pop();
        healed.caster = caster.Agent;
        healed.actor = this;
        healed.beforeHP = HP - amount;
        healed.afterHP = HP;
        healed.EventOn();
    }

    public void ForceDead(bool isImmediate)
    {
        HP = 0;
        UpdateHPBar();
        BattleActor.Sequence_BattleActorDead(isImmediate);
    }

    /// <summary>The first step of a death.</summary>
    public virtual void Dying(bool isImmediate) { }

    /// <summary>The second step of a death: the unit takes no more part in the fight.</summary>
    public virtual void OnDead(bool isImmediate)
    {
        ObjectTimeScaler.Init();
        SkillManager.OnDead();
        LeaveField();
        if (BattleSummonManager.instance != null) BattleSummonManager.instance.NotifySummonerDead(this);
        ModelData.ReleaseEffects(isImmediate ? 0 : EffectsLinger);
        ModelData.StopJumpCoroutine = true;
        DeadCharacter.TempInstance.heroId = HeroId;
        DeadCharacter.TempInstance.BroadCast();
    }

    /// <summary>The last step of a death: the unit has fallen.</summary>
    public virtual void DoneDead(bool isImmediate) => FollowClock(false);

    public virtual void LastAttackerProcess(ZORBattleObject? lastAttacker) { }

    /// <summary>A hero gets up at his place in the formation, anybody else where he fell.</summary>
    public virtual void Revival(ZORBattleObject? caster)
    {
        var (place, rotation) = (Transform.Position, Transform.Rotation);
        var battle = Qel.Logics.Battle.instance;
        var round = BattleGame.Instance == null ? null : battle.GetRoundTrigger(BattleGame.Instance.BattleInfo.roundIdx);
        if (round != null)
        {
            var starts = round.GetHeroPositions(Qel.Logics.User.MyId);
            if (
                caster != null
                && starts.Count > 0
                && Vector3.DistanceSquared(caster.Transform.Position, place) >= Vector3.DistanceSquared(round.Transform.Position, starts[0])
            )
                rotation = caster.Transform.Rotation;
            var formation = battle.GetLevelEventData()!.BattleFormation;
            if (this is BattleHero hero && formation != null) place = formation.GetHeroPosition(hero, round.Transform.Rotation);
        }
        OnSpawnObject(place, rotation);
        if (HPBar != null) HPBar.SetHPImage();
        HP = 1;
        RevivalCharacter.TempInstance.heroId = HeroId;
        RevivalCharacter.TempInstance.BroadCast();
    }

    public void ApplyDissolve(Action? callback, bool isHero)
    {
        if (ModelData == null)
        {
            QelDebug.LogError("ZORBattleObject:ApplyDissolve -> ModelData is null");
            callback?.Invoke();
            return;
        }
        ModelData.ShowShadow(false);
        RenderManager.RemoveActorShadow(ModelData);
        float time = DesignConfig.RenderingConfig.Config.dissloveElement_.cyleTime_;
        RenderManager.ApplyDisslove(ModelData, callback, time, isHero ? HeroDissolveDelay : 0, puffs: true);
    }

    /// <summary>A unit that keeps its HP loses none of it, or none below a floor; the condition remembers the rest.</summary>
    private void TakeDamage(eDamageResultType kind, int damage, int currentHP)
    {
        if (Running<HpKeep>(SkillType.HpKeep) is not { } keep)
        {
            ApplyDamageToHP(kind, damage, currentHP);
            return;
        }
        int dealt = 0;
        if (keep.GetKeepHpMinRate() > 0)
        {
            int floor = (int)(keep.GetKeepHpMinRate() * BattleStatus[StatusType.HP] * 0.01f);
            dealt = Math.Clamp(HP - floor, 0, damage);
            ApplyDamageToHP(kind, dealt, 0);
        }
        keep.AccumDamage(damage - dealt);
    }

    private void Count(BattleStatistic.Type type, ZORBattleObject attacker, int value)
    {
        var figure = BattleStatisticInfo.TempInstance;
        figure.actor = attacker.HeroId;
        figure.target = HeroId;
        figure.statisticType = type;
        figure.value = value;
        figure.BroadCast();
    }
}
