using System.Numerics;
using Host;

namespace BattleSystem.Events;

// What a skill does to the unit that it reaches.

public sealed class BattleActorHitReaction() : Allocator<BattleActorHitReaction>(IDs.BattleActorHitReaction)
{
    public SkillResultTable? skillResultTable;

    protected override void OnReset() => skillResultTable = null;
}

public sealed class BattleActorSkillReaction() : Allocator<BattleActorSkillReaction>(IDs.BattleActorSkillReaction)
{
    public int actionId;
    public int casterGuid;
    public int skillTableIndex;
    public int skillHitTableIndex;

    protected override void OnReset() => actionId = casterGuid = skillTableIndex = skillHitTableIndex = 0;
}

public sealed class BattleActorSkillAffect() : Allocator<BattleActorSkillAffect>(IDs.BattleActorSkillAffect)
{
    public int casterGuid;
    public SkillTable? skillTable;
    public SkillHitTable? skillHitTable;
    public bool isMissed;
    public bool isMainTarget;
    public bool isIgnoreIFF;
    public Vector3 hitPoint;
    public Color hitColor;
    public int overlapArea = 1;
    public int chainNumber;
    public float lifeTime = -1;
    public Rendering.HitMethodType.Type hitMethodType;
    public bool saveOriginStatus;
    public bool critical;

    public HitFlash Flash => new(hitPoint, hitColor, hitMethodType);

    protected override void OnReset()
    {
        skillTable = null;
        skillHitTable = null;
        overlapArea = 1;
        chainNumber = 0;
        lifeTime = -1;
        isMissed = isIgnoreIFF = saveOriginStatus = critical = false;
    }
}

public sealed class BattleActorSkillRevoke() : Allocator<BattleActorSkillRevoke>(IDs.BattleActorSkillRevoke)
{
    public SkillTable? skillTable;
    public int hitSequence = -1;
    public int ownerSkillHit;

    protected override void OnReset() => (skillTable, hitSequence, ownerSkillHit) = (null, -1, 0);
}

public sealed class BattleActorReflectDamage() : Allocator<BattleActorReflectDamage>(IDs.BattleActorReflectDamage)
{
    public int targetGuid;
    public int skillHitIndex;
    public float damage;

    protected override void OnReset() => (targetGuid, skillHitIndex, damage) = (0, 0, 0);
}

public sealed class BattleActorHpSuction() : Allocator<BattleActorHpSuction>(IDs.BattleActorHpSuction)
{
    public int skillHitIndex;
    public float hpSuctionValue;

    protected override void OnReset() => (skillHitIndex, hpSuctionValue) = (0, 0);
}

public sealed class BattleActorDamage() : Allocator<BattleActorDamage>(IDs.BattleActorDamage)
{
    public int casterGUID;
    public int damage;
    public int currentHP;
    public int skillTableIndex;
    public int skillHitTableIndex;
    public Qel.Shared.eDamageResultType damageType;
    public bool critical;

    protected override void OnReset()
    {
        casterGUID = damage = currentHP = skillTableIndex = skillHitTableIndex = 0;
        (damageType, critical) = (default, false);
    }
}
