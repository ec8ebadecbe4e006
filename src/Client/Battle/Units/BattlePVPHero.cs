using System.Numerics;
using BattleSystem;
using BattleSystem.Actions.Actor;
using Qel.Shared;
using QelNotify.Battle;
using SkillSystem;
using Team = BattleSystem.BattleActor.Team;

/// <summary>A hero of the other side. He does everything by himself, and his ultimates have no cut-scene.</summary>
public class BattlePVPHero : ZORBattleObject
{
    private const int SkillPointRate = 1462, MazeHp = 0;
    private const float SlowMotion = 0.25f;
    private const string Scarf = "?side=rival";

    private readonly CharacterGridRingEffect gridRing_ = new();

    public Qel.Objects.Hero Hero { get; private set; } = null!;

    protected override Host.Color? SideColor => BattleMode.FoesColor;
    protected override string FoesStroke => StrokeEffects.Named(StrokeEffects.Swing, StrokeEffects.Enemy);

    /// <summary>In the maze wounds last from fight to fight.</summary>
    public static float SavedHpShare(long heroId) =>
        BattleMode.Type == DungeonType.Maze ? Qel.Logics.Maze.instance.GetEnemyStatus(heroId, MazeHp) : 1;

    public void SetHero(Qel.Objects.Hero hero, BattleArrayLine line)
    {
        (Hero, HeroId, FormationType) = (hero, hero.HeroId, line);
        BattleStatus.InitHeroStatus(this, hero.StatusCalculator);
    }

    public override int GetEvolve() => Hero.Evolve;
    public override int GetLevel() => Hero.Level;
    public override int GetSkillLevel(int skillIndex) => BattleHero.OwnSkillLevel(Hero, skillIndex) ?? base.GetSkillLevel(skillIndex);
    public override Team GetTeam() => IsMindControlled ? Team.Hero : Team.EnemyHero;

    public override void SetTeam(Team team)
    {
        base.SetTeam(team);
        if (HasActor) ActionUtil.SetDarkEffect(false, false, BattleActor, BattleActor);
    }

    public override void OnSpawnObject(Vector3 position, Quaternion rotation)
    {
        base.OnSpawnObject(position, rotation);
        ModelData.ShowMeshRenderer(true);
        foreach (var body in ModelData.usedMeshRenderer_)
            if (!body.Model.EndsWith(Scarf, StringComparison.Ordinal)) body.Model += Scarf;
        this.SetLayerRecursively((int)eLayer.PVPHero);
        HP = BattleMode.Type == DungeonType.Maze ? (int)(MaxHP * SavedHpShare(HeroId)) : MaxHP;
        UpdateHPBar();
        OnReadyBattle(false);
        SetDefaultAttackRange();
        gridRing_.SetGridRingEffect(this, Team.EnemyHero);
        RefreshBuffInfo.TempInstance.BroadCast();
    }

    public override void UpdateAnimation()
    {
        base.UpdateAnimation();
        gridRing_.SetGridRingStatus(AnimPlayer.CurrentAniInfo.AniType);
    }

    public override void OnReadyBattle(bool isRevival) => BattlePVPHeroManager.instance!.OnAlive(this, isRevival);

    public override void Revival(ZORBattleObject? caster)
    {
        base.Revival(caster);
        OnReadyBattle(true);
        RecoverHP(0, 0, false, false, null);
    }

    public override void Dying(bool isImmediate)
    {
        BattlePVPHeroManager.instance!.OnDying(this, isImmediate);
        RefreshBuffInfo.TempInstance.BroadCast();
    }

    public override void OnDead(bool isImmediate)
    {
        base.OnDead(isImmediate);
        if (BattleMode.Type != DungeonType.Maze || BattlePVPHeroManager.instance!.GetAliveBattleObjectCount() > 0) return;
        if (CameraManager.instance is not { } camera) return;
        camera.SlowZoomInTeleportZoomOut(this, SlowMotion);
        camera.ShakeCamera(eCameraShakeType.XYZ, 1, 7, 0.5f, false);
    }

    public override void DoneDead(bool isImmediate)
    {
        BattlePVPHeroManager.instance!.OnDead(this);
        RefreshBuffInfo.TempInstance.BroadCast();
        base.DoneDead(isImmediate);
        gridRing_.Hide();
        ApplyDissolve(LeaveForPool, true);
    }

    public override void InitAutoSkill() => SkillManager.OnToggleAutoSkill(SkillAutoLevel.Full);

    public override int UpdateSkillPoint(int point) => base.UpdateSkillPoint((int)(point * Global.Value(SkillPointRate)));

    public int UpdateSkillPointImmediate(int point) => AddSkillPoints(point, immediate: true);

    public override bool ExcuteUltimateSkill(bool isManualControl)
    {
        if (SkillManager.GetChangedUltimateSkill()?.SkillTable is not { } skill || !base.ExcuteUltimateSkill(true)) return false;
        var info = BattleGame.Instance!.BattleInfo;
        info.PlayChainSkill(BattleActor, skill.Index);
        SkillManager.SetChainNumber(info.GetChainSkillNumber(BattleActor));
        BattleActor.Sequence_BattleActorSkillCasting(skill, true);
        return true;
    }

    // Somebody may have revived him while he faded.
    private void LeaveForPool()
    {
        if (IsDead && BattlePVPHeroManager.instance != null) BattlePVPHeroManager.instance.EnqueueObject(this);
    }
}
