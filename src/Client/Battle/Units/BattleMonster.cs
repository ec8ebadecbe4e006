using System.Numerics;
using BattleSystem;
using BattleSystem.Actions.Actor;
using BattleSystem.Component;
using Qel.Shared;
using QelNotify.Battle;
using SkillSystem;
using Team = BattleSystem.BattleActor.Team;

public enum eMonsterRoleType { Normal = 2, Boss = 99, Max }

/// <summary>An enemy that a level sends. It waits until somebody comes near, and goes back to its pool when it has fallen.</summary>
public partial class BattleMonster : ZORBattleObject
{
    private const float checkTargetDistance = 10;
    private const int MazeHp = 0;

    // A boss's figure outgrows the room that he takes on the ground, so that he rules the picture and the fight stays the same.
    private const float BossFigure = 1.8f;

    private int level_ = 1, evolve_ = 1;
    private bool isAwake;

    public RoundTrigger.MonsterSpawnInfo SpawnInfo { get; set; }
    public eMonsterRoleType MonsterRoleType { get; private set; } = eMonsterRoleType.Max;

    /// <summary>The number under which the maze keeps the monster's wounds.</summary>
    public long MonsterId { get; set; }

    public QelAI.AISequence? AISequence => SpawnInfo.AISequence;
    public int SpawnGuid => SpawnInfo.Guid;
    public MonsterKind MonsterKind => SpawnInfo.MonsterKind;
    public bool IsBoss => MonsterRoleType == eMonsterRoleType.Boss;

    public void SetLevel(int level) => level_ = level;
    public override int GetLevel() => level_;
    public override int GetEvolve() => evolve_;
    public override int GetAccumLevel() => Qel.Shared.HeroHelper.AccrueLevel(evolve_, level_);
    public override Team GetTeam() => IsMindControlled ? Team.Ally : base.GetTeam();
    public override void InitAutoSkill() => SkillManager.OnToggleAutoSkill(SkillAutoLevel.Full);

    public override void CreateBattleActor()
    {
        if (BattleActor == null && AISequence != null)
        {
            BattleActor = SceneObject.AddComponent<BattleActorForSeq>();
            SetUpHeadLook();
        }
        base.CreateBattleActor();
        BattleActor!.Param.SetTeam(BattleActor is BattleActorForSeq ? Team.Monster | Team.RaidBoss : Team.Monster);
    }

    /// <summary>A boss with a sequence has only the bar at the top of the screen.</summary>
    public override void CreateHpBar()
    {
        if (AISequence == null) base.CreateHpBar();
    }

    public override void OnSpawnObject(Vector3 position, Quaternion rotation)
    {
        // Known first, since the bar and the most HP depend on it.
        MonsterRoleType = MonsterKind is MonsterKind.Monster_1 or MonsterKind.Monster_6 ? eMonsterRoleType.Boss : eMonsterRoleType.Normal;
        isAwake = false;
        base.OnSpawnObject(position, rotation);
        this.SetLayerRecursively((int)eLayer.Enemy);
        FormationType = BattleArrayLine.Front;
        ActionUtil.RecoveryDarkEffect(this);
        if (UnitTable is { } unit)
        {
            if (Qel.Logics.Battle.instance.GetBattleLevelTable() is { } row)
                (level_, evolve_) = (
                    Qel.Helpers.BattleHelper.GetMonsterLevel(row, unit.Index),
                    Qel.Helpers.BattleHelper.GetMonsterEvolve(row, unit.Index)
                );
            BattleStatus.InitMonsterStatus(this, unit, level_, evolve_);
        }
        HP = MaxHP;
        if (BattleMode.Type == DungeonType.Maze) TakeMazeStatus();
        ObjectScaler.TableScale = GetTableScale() * (IsBoss && AISequence == null ? BossFigure : 1);
        ObjectScaler.UpdateScale();
        if (IsBoss) AppearAsBoss();
        SetDefaultAttackRange();
    }

    public override void OnReadyBattle(bool isRevival)
    {
        isAwake = true;
        BattleMonsterManager.instance!.OnAlive(this, isRevival);
        RefreshBuffInfo.TempInstance.BroadCast();
    }

    public override void Revival(ZORBattleObject? caster)
    {
        base.Revival(caster);
        OnReadyBattle(true);
    }

    public override bool CanExcuteUltimateSkill(bool isManualControl) =>
        BattleHeroManager.instance!.GetAliveBattleObjectCount() > 0 && base.CanExcuteUltimateSkill(isManualControl);

    public override bool ExcuteUltimateSkill(bool isManualControl)
    {
        if (!base.ExcuteUltimateSkill(true)) return false;
        PlayUltimateSkillExcuteAction();
        return true;
    }

    public override void ApplyDamage(eDamageResultType resultType, bool isCritical, int damage, int currentHP, ZORBattleObject attacker,
        bool isNormalAttack, SkillHitTable? skillHitTable, SkillResultTable? skillResultTable)
    {
        bool endless = IsBoss && BattleMode.HasEndlessBoss;
        base.ApplyDamage(
            resultType,
            isCritical,
            damage,
            endless ? -1 : currentHP,
            attacker,
            isNormalAttack,
            skillHitTable,
            skillResultTable
        );
        if (IsBoss) UpdateBossHPBar();
        if (endless) HP = MaxHP;
        SaveLastKillHero(attacker);
    }

    public void SaveLastKillHero(ZORBattleObject? attacker)
    {
        if (attacker != null && IsDead && !attacker.IsSpirit && attacker.IsMyHero)
            Qel.Logics.Dungeon.instance.bossKillHeroId_ = attacker.HeroId;
    }

    public override void Dying(bool isImmediate)
    {
        ShowLastBlow(isImmediate);
        BattleMonsterManager.instance!.OnDying(this, isImmediate);
        RefreshBuffInfo.TempInstance.BroadCast();
    }

    public override void OnDead(bool isImmediate)
    {
        if (QelDebug.Tracing) QelDebug.Log("OnDead");
        if (BattleGame.Instance != null) BattleGame.Instance.BattleInfo.deadMonsterInFrame.Add(BattleActor);
        base.OnDead(isImmediate);
    }

    public override void DoneDead(bool isImmediate)
    {
        if (IsBoss) FallAsBoss(isImmediate);
        if (!isImmediate && DesignConfig.RenderingConfig.Config.dissloveElement_ is { immediately_: true }) Dissolve();
        else Leave(isImmediate);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (BattleActor == null) return;
        ExcuteUltimateSkill(false);
        if (!isAwake && IsLive && SeesEnemy()) OnReadyBattle(false);
    }

    private bool SeesEnemy()
    {
        foreach (var enemy in BattleIdentify.GetEnemyList(this, true))
        {
            if (
                enemy != null
                && enemy.IsLive
                && Vector3.Distance(enemy.Transform.Position, Transform.Position) < checkTargetDistance + Radius
            )
                return true;
        }
        return false;
    }

    // A restart may take the unit back, and even send it out again, while it dissolves.
    private void Dissolve()
    {
        var life = guid_;
        ApplyDissolve(() =>
        {
            if (this != null && guid_ == life) Leave(false);
        }, false);
    }

    private void Leave(bool isImmediate)
    {
        if (BattleMonsterManager.instance is { } manager)
        {
            manager.OnDead(this);
            manager.EnqueueObject(this);
        }
        RefreshBuffInfo.TempInstance.BroadCast();
        base.DoneDead(isImmediate);
    }

    private void TakeMazeStatus()
    {
        HP = (int)(
            MaxHP
            * Qel.Logics.Maze.instance.GetMonsterStatus(Qel.Logics.Dungeon.instance.BattleDungeonIndex, SpawnGuid, out long id, MazeHp)
        );
        MonsterId = id;
        UpdateHPBar();
        Strengthen(StatusType.HP, eGlobalTableKey.MazeHpValue);
        Strengthen(StatusType.Attack, eGlobalTableKey.MazeAttValue);
        Strengthen(StatusType.Defence, eGlobalTableKey.MazeDefValue);

        void Strengthen(StatusType type, eGlobalTableKey rate) =>
            BattleStatus.SetAddStatusValue(type, (Utill.GetGlobalTableFloatValue(rate) - 1) * BattleStatus[type]);
    }
}
