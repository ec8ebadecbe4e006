using System.Numerics;
using BattleSystem;
using Host;
using Qel.Shared;
using QelMessenger;
using QelNotify.Battle;
using Rendering;
using Team = BattleSystem.BattleActor.Team;

/// <summary>
/// One fighter on the field, whatever its kind: its model, numbers, skills and clock. What it does is decided by the
/// <see cref="BattleSystem.BattleActor"/> on the same object. Units are pooled, so a spawn resets all that a fight changes.
/// </summary>
public partial class ZORBattleObject : ZORObject, IBattleObject
{
    // Ten heroes fill the picture as well as five heroes and their monsters.
    private const float DuelFigure = 1.24f, RaidFigure = 1.18f;

    private bool isRevival_, listens, followsClock;
    private SceneObject? channelingFx_;

    /// <summary>The model that is seen: the first one, or the second while the unit is transformed.</summary>
    public ModelData ModelData { get; private set; } = null!;

    /// <summary>Missing only until the manager has placed the unit for the first time.</summary>
    public BattleActor BattleActor { get; set; } = null!;

    public BattleObjectStatus BattleStatus { get; } = new();
    public BattleObjectScaler ObjectScaler { get; } = new();
    public BattleObjectTimeScaler ObjectTimeScaler { get; } = new();
    public SkillSystem.SkillManager SkillManager { get; } = new();
    public AnimationPlayer AnimPlayer { get; } = new();
    public SerializePosition SerializePosition { get; } = new();
    public Random_VB Random { get; } = new();

    /// <summary>The id under which the battle logic knows the unit; a hero's own, or one made up.</summary>
    public long HeroId { get; set; }

    public BattleArrayLine FormationType { get; set; } = BattleArrayLine.Front;
    public float AttackRange { get; private set; }
    public float CreateTime { get; private set; }
    public SceneObject? ChannelingEffect { set => channelingFx_ = value; }

    public IStatus Status => BattleStatus;
    public BattleType BattleType => UnitTable?.eBattleType ?? BattleType.Defence;
    public int Evolve => GetEvolve();
    public int Rank => GetRank();
    public int Level => GetLevel();
    public int HP { get => BattleStatus.HP; set => BattleStatus.HP = value; }
    public int MaxHP => BattleStatus.MaxHP;
    public bool IsDead => HP < 1;
    public bool IsLive => HP > 0;
    public float Radius => ModelData.radius_ * ObjectScaler.SpawnScale;
    public float Height => ModelData.height_;

    /// <summary>Half of what its body takes up to the sides, with its arms, as a share of its height.</summary>
    internal float Stoutness
    {
        get
        {
            const float Least = 0.28f;
            float wide = Least * Height;
            foreach (var body in ModelData.usedMeshRenderer_) wide = MathF.Max(wide, body.HalfWidth);
            return wide / Height;
        }
    }
    public float EffectScale => ObjectScaler.EffectScale;
    public float AttackRangeScale => ObjectScaler.AttackRangeScale;
    public float DeltaTime => ObjectTimeScaler.DeltaTime;
    public float TimeScale => ObjectTimeScaler.TimeScale;
    public float OriginTimeScale => ObjectTimeScaler.OriginTimeScale;
    public float ChangeTimeScale { set => ObjectTimeScaler.ChangeTimeScale = value; }
    public eAniPrefix CurrentAniType => AnimPlayer.CurrentAniInfo.AniType;
    public bool IsSpirit => GetLayer() == eLayer.Spirit;

    /// <summary>Of the party that the player commands.</summary>
    public bool IsMyMainHero => IsOfPlayer(Team.Hero);

    /// <summary>Of one of the player's parties.</summary>
    public bool IsMyHero => IsOfPlayer(Team.My);

    /// <summary>Where heroes fight heroes, both sides are outlined.</summary>
    protected virtual Color? SideColor => null;

    protected bool HasActor => BattleActor != null && BattleActor.Param != null;
    protected bool IsMindControlled => HasActor && BattleActor.Has(BattleSystem.Tags.Actor.IDs.MindControl);

    public static ZORBattleObject? GetBattleObject(long heroId) => Qel.Logics.Battle.instance.GetBattleObject(heroId);

    public eLayer GetLayer() => (eLayer)SceneObject.Layer;
    public virtual int GetEvolve() => UnitTable?.Tier ?? 1;
    public virtual int GetLevel() => 1;
    public virtual int GetAccumLevel() => GetLevel();
    public virtual int GetRank() => 1;
    public virtual int GetSkillLevel(int skillIndex) => 1;
    public virtual Team GetTeam() => HasActor ? BattleActor.Param.Team : Team.Enemy;
    public bool IsTeam(Team team) => (GetTeam() & team) != 0;

    public virtual void SetTeam(Team team)
    {
        if (!HasActor) return;
        BattleActor.Param.SetTeam(team);
        InitAutoSkill();
    }

    public void SetDefaultAttackRange() => AttackRange = BattleStatus[StatusType.AttackRange] * AttackRangeScale;

    public void SetAttackRange(float range) =>
        AttackRange = Running<BattleSystem.Conditions.Actor.RangeChange>(SkillType.RangeChange) is { } change
            ? change.GetChangedRange()
            : AttackRangeScale * range;

    public void SetDesireScale(float scale) => ObjectScaler.SetDesireScale(scale);

    /// <summary>While it is on, a spawn keeps the state of the skills.</summary>
    public void SetRevivalState(bool isOn) => isRevival_ = isOn;

    public void ShowObject(bool show)
    {
        SceneObject.SetActive(show);
        ModelData.ShowShadow(RenderManager.GetQualityLevel() == QualityLevel.Middle);
    }

    public virtual void CreateBattleActor()
    {
        if (BattleActor == null) BattleActor = SceneObject.AddComponent<BattleActor>();
    }

    public virtual void SetFixedTimeSCaleUpdaterLogic(FixedTimeScaleLogicChecker checker) { }
    public virtual void UpdateAnimation() { }
    public virtual void OnReadyBattle(bool isRevival) { }
    public virtual void OnBattleEnd(bool isWin) { }

    public override void OnCreateObject(UnitSkinTable skin)
    {
        base.OnCreateObject(skin);
        ModelData = firstModelData_ = GetComponentInChildren<ModelData>(includeInactive: true)!;
        LoadSecondModel(SkillListForSecondModel());
        ObjectScaler.Init(this);
        ModelData.SetModelInfo(skin.Model, eAniPrefix.idle);
        ObjectTimeScaler.SetOwner(this);
        AnimPlayer.Init(this, null);
        CreateTime = Clock.Time;
        RenderManager.ApplyFillLight(ModelData);
        AutoSkill.Regist(OnAutoSkill);
        RecoveryLostSkillEvent.Regist(OnRecoveryLostSkill);
    }

    public override void OnSpawnObject(Vector3 position, Quaternion rotation)
    {
        // Units act in the order of their coming, however old the objects are that the pools gave them.
        if (!isRevival_) SceneObject.RunLast();
        base.OnSpawnObject(position, rotation);
        ObjectScaler.TableScale = GetTableScale() * (BattleMode.IsDuel ? DuelFigure : BattleMode.IsRaid ? RaidFigure : 1);
        ObjectScaler.ReInit();
        AnimPlayer.Clear();
        BattleStatus.BattleStatusClear();
        if (!isRevival_) SkillManager.InitSkillDatas(this);
        SP = SavedSkillPoints();
        ModelData.SceneObject.SetActive(true);
        CreateHpBar();
        ObjectTimeScaler.Init();
        FollowClock(true);
        Listen(true);
        var spawned = BattleObjectEvent.OnSpawnEvent.Pop();
        spawned.actor = this;
        spawned.EventOn();
        RenderManager.AddActorShadow(ModelData);
        RenderManager.ApplyFillLight(ModelData);
        RenderManager.StopHitAndRim(this);
        ShowOutline();
        RecoveryDeActiveObject();
        DespawnAllEffect();
        ModelData.CreateBattleEffects();
        if (channelingFx_ != null) channelingFx_.SetActive(false);
        channelingFx_ = null;
    }

    public override void Release()
    {
        base.Release();
        SceneObject.SetActive(false);
        LeaveField();
    }

    public override void OnVirtualDestroy()
    {
        LeaveField();
        FollowClock(false);
        SkillManager.Clear();
        BattleStatus.Clear();
        AutoSkill.UnRegist(OnAutoSkill);
        RecoveryLostSkillEvent.UnRegist(OnRecoveryLostSkill);
        base.OnVirtualDestroy();
    }

    /// <summary>The body as it was before anything faded, dissolved or outlined it.</summary>
    public void RecoveryDeActiveObject()
    {
        foreach (var body in ModelData.usedMeshRenderer_)
        {
            body.Enabled = true;
            body.ClearValues();
        }
        foreach (var prop in ModelData.PropBones) ModelData[prop].SceneObject.SetActive(true);
    }

    /// <summary>Gives back what hangs on the weapons.</summary>
    public void DespawnAllEffect()
    {
        foreach (var prop in ModelData.PropBones) ModelData.DespawnEffectsAt(prop);
    }

    protected override void OnFrame()
    {
        if (BattleActor == null) return;
        SkillManager.Update();
        BattleStatus.Update();
        ObjectScaler.Update();
        AnimPlayer.Update();
        ShowAct();
    }

    protected override void OnLateFrame()
    {
        if (BattleActor == null) return;
        ModelData.FollowSpine();
        SerializePosition.Update();
    }

    private T? Running<T>(SkillType kind) where T : FSMachine.Condition => HasActor ? BattleActor.Running<T>(kind) : null;

    private bool IsOfPlayer(Team team)
    {
        if (!HasActor && QelDebug.Tracing)
            QelDebug.Log(BattleActor == null ? "IsMyHero - BattleActor is null!!" : "IsMyHero - BattleActor.Param is null!!");
        return IsTeam(team);
    }

    private void LeaveField()
    {
        StopReadyWait();
        EndAct();
        ReleaseHpBar();
        Listen(false);
    }

    private void Listen(bool on)
    {
        if (listens == on) return;
        listens = on;
        if (on)
        {
            BattleEvent.Regist(OnBattleEvent);
            BattleGamePause.Regist(OnBattleGamePause);
        }
        else
        {
            BattleEvent.UnRegist(OnBattleEvent);
            BattleGamePause.UnRegist(OnBattleGamePause);
        }
    }

    private void FollowClock(bool on)
    {
        var clock = QelTime.instance;
        if (followsClock == on || clock == null) return;
        followsClock = on;
        if (on)
        {
            clock.AddTimeScaleEventHandler += ObjectTimeScaler.OnAddTimeScale;
            clock.RemoveTimeScaleEventHandler += ObjectTimeScaler.OnRemoveTimeScale;
        }
        else
        {
            clock.AddTimeScaleEventHandler -= ObjectTimeScaler.OnAddTimeScale;
            clock.RemoveTimeScaleEventHandler -= ObjectTimeScaler.OnRemoveTimeScale;
        }
    }

    private void OnBattleEvent(IMessenger message)
    {
        var happened = ((BattleEvent)message).battleEvent!;
        if (happened is BattleObjectEvent.OnDeadEvent death)
            Running<BattleSystem.Conditions.Actor.LockOn>(SkillType.LockOn)?.ProcessReleaseLockOn(death);
        SkillManager.OnBattleEvent(happened);
    }

    private void OnBattleGamePause(IMessenger message)
    {
        if (HasActor) BattleActor.Vehicle.Pause = ((BattleGamePause)message).Pause;
        AnimPlayer.UpdateAnimationSpeed();
    }
}
