using BattleSystem.Conditions.Actor;
using Pool;
using Qel.Shared;

/// <summary>A lasting effect on the ground where its caster stood: it deals its hit in even shares, in its owner's time.</summary>
public sealed class GroundComponent
{
    private readonly BattleTrans casterPose = new();
    private ZORBattleObject? owner, caster;
    private SkillTable skillTable = null!;
    private SkillHitTable skillHitTable = null!;
    private Glint? effect;
    private float leftTime, leftTimeToAction, actionInvervalTime;
    private int skillLevel = 1;
    private bool isInfinity;

    public int battleSerial { get; private set; } = -1;
    public bool isActive { get; private set; }

    public void GroundSkill(
        ZORBattleObject? owner,
        ZORBattleObject? caster,
        SkillTable skillTable,
        SkillHitTable? skillHitTable,
        SkillResultTable? result
    )
    {
        isActive = false;
        if (owner == null || caster == null || skillHitTable is null) return;
        this.owner = owner;
        this.caster = caster;
        this.skillTable = skillTable;
        this.skillHitTable = skillHitTable;
        (skillLevel, battleSerial) = (
            Math.Max(1, caster.SkillManager.GetSkillLevel(skillTable.Index)),
            owner.BattleStatus.GetBattleSerial()
        );
        casterPose.SetTrans(caster);
        SetActive(skillHitTable.SkillDurationTime);
        leftTimeToAction = actionInvervalTime =
            skillHitTable.SkillApplyCount >= 1 ? skillHitTable.SkillDurationTime / skillHitTable.SkillApplyCount : 0;
        if (result is not null) Show(result, owner, caster);
    }

    public void SetActive(float time) => (isActive, isInfinity, leftTime) = (true, time <= 0, time);

    public void Update()
    {
        if (owner == null || caster == null) DoEnd();
        if (!isActive || owner!.TimeScale <= 0) return;
        DoAction(owner.DeltaTime);
        if (!isInfinity && (leftTime -= owner.DeltaTime) <= 0) DoEnd();
    }

    /// <summary>A long step deals all shares that it covers.</summary>
    public void DoAction(float deltaTime)
    {
        if (actionInvervalTime <= 0) return;
        for (leftTimeToAction -= deltaTime; leftTimeToAction <= 0; leftTimeToAction += actionInvervalTime) ActionGround();
    }

    public void DoEnd()
    {
        isActive = isInfinity = false;
        if (effect != null && GlintManager.instance != null) PoolAgent.Despawn(effect.transform, false);
        effect = null;
    }

    private void ActionGround()
    {
        foreach (var enemy in BattleIdentify.GetEnemyList(caster!, casterPose, skillHitTable, true, true))
        {
            int damage = (int)(
                SkillCalculator.GetHitValue(caster!, enemy, skillLevel, caster!.SkillManager.GetTreasureSkillLevel(), skillHitTable, false)
                / (float)skillHitTable.SkillApplyCount
            );
            var type = enemy.GetDamageType(ref damage, caster, false, false);
            enemy.BattleActor.Sequence_BattleActorDamage(
                caster.BattleActor.Param.Guid,
                damage,
                -1,
                skillTable.Index,
                skillHitTable.Index,
                type,
                false,
                BattleSystem.Servers.GameServer.Instance!.GetDicKey()
            );
        }
    }

    private void Show(SkillResultTable result, ZORBattleObject on, ZORBattleObject by)
    {
        if (result.Effect.Length > 0)
        {
            var spawned = PoolAgent.Spawn(PoolItem.Type.Effect, result.Effect, false);
            if (spawned == null) return;
            var (glint, bone) = (spawned.GetOrAddComponent<Glint>(), on.ModelData[ConditionUtil.GetModelBone(result.eEffectBone)]);
            (glint.caster_, spawned.Position, spawned.Rotation) = (by.ModelData, bone.Position, bone.Rotation);
            glint.SetScaleCustom(on.EffectScale);
            glint.Active();
            if (glint.lifeTime > 0) PoolHelper.SetWillDespawn(glint.gameObject, glint.lifeTime);
            else effect = glint;
        }
        if (result.Sound.Length > 0) CantorHelper.PlaySound(result.Sound);
    }
}
