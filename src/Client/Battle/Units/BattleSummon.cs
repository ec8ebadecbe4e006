using System.Numerics;
using SkillSystem;
using Team = BattleSystem.BattleActor.Team;

/// <summary>Somebody whom a skill has called. He goes when his time is up, with his summoner, or at the end of the round.</summary>
public class BattleSummon : ZORBattleObject
{
    private Team summonerTeam_ = Team.Enemy;
    private int level_ = 1;

    public ZORBattleObject? Summoner { get; private set; }
    public int SkillHitIndex { get; private set; }

    /// <summary>What is left, by his own clock; 0 or less for no limit.</summary>
    public float LifeTime { get; private set; }

    public void SetSummonInfo(ZORBattleObject summoner, int level, int skillHitIndex, float lifeTime)
    {
        Summoner = summoner;
        level_ = level;
        SkillHitIndex = skillHitIndex;
        LifeTime = lifeTime;
        (FormationType, summonerTeam_) = (summoner.FormationType, summoner.GetTeam());
    }

    public override int GetLevel() => level_;
    public override int GetEvolve() => 1;
    public override Team GetTeam() => !IsMindControlled ? summonerTeam_ : (summonerTeam_ & Team.Ally) != 0 ? Team.Enemy : Team.Ally;
    public override void InitAutoSkill() => SkillManager.OnToggleAutoSkill(SkillAutoLevel.Full);
    public override void OnReadyBattle(bool isRevival) => BattleSummonManager.instance!.OnAlive(this, isRevival);
    public override void Dying(bool isImmediate) => BattleSummonManager.instance!.OnDying(this, isImmediate);

    public override void OnSpawnObject(Vector3 position, Quaternion rotation)
    {
        base.OnSpawnObject(position, rotation);
        SceneObject.SetLayer(eLayer.Summons);
        BattleStatus.InitMonsterStatus(this, UnitTable!, level_, 1);
        HP = MaxHP;
        UpdateHPBar();
        OnReadyBattle(false);
        SetDefaultAttackRange();
        SkillManager.OnBattleStart();
    }

    public override void OnDead(bool isImmediate)
    {
        ReleaseHpBar();
        DoneDead(isImmediate);
    }

    public override void DoneDead(bool isImmediate)
    {
        var manager = BattleSummonManager.instance!;
        manager.OnDead(this);
        manager.EnqueueObject(this, BattleSummonManager.ReturnDelay);
        BattleActor.Reset();
        (HP, LifeTime) = (0, 0);
        base.DoneDead(isImmediate);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (BattleActor == null || IsDead) return;
        if (LifeTime > 0 && (LifeTime -= DeltaTime) <= 0) BattleActor.Sequence_BattleActorDead();
        base.ExcuteUltimateSkill(true);
    }
}
