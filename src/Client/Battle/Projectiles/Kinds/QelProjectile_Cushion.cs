using Qel.Shared;

/// <summary>Bounces on to somebody whom it hasn't hit yet.</summary>
public class QelProjectile_Cushion : QelProjectile_Guide
{
    /// <summary>Finds the next leg; without one the flight is complete.</summary>
    public virtual bool ReTarget()
    {
        foreach (var unit in Candidates())
        {
            if (Spares(unit)) continue;
            ReTarget(unit);
            return true;
        }
        State = SplineState.MoveComplated;
        return false;
    }

    protected virtual bool Spares(ZORBattleObject unit) => hitTest_.IsHit(unit);

    protected override void OnEnterHit()
    {
        HitNotifyImmediately();
        if (hitTest_.IsEnd())
        {
            State = SplineState.MoveComplated;
            return;
        }
        float pause = Owner.SkillHitTable is { eSkillType: SkillType.LinkHeal or SkillType.LinkDamage } link
            ? link.HitDelayTime
            : Owner.reTargetDeley_;
        if (ReTarget()) After(pause, () => State = SplineState.ReTarget);
    }

    protected override void OnEnterReTarget()
    {
        if (!IsDeadTarget() && !IsLostTarget() || ReTarget()) State = SplineState.SplineMove;
    }
}

/// <summary>Bounces on to anybody but the one whom it has just hit.</summary>
public class QelProjectile_Pass : QelProjectile_Cushion
{
    protected override bool Spares(ZORBattleObject unit) => QelProjectile_Utill.IdOf(unit) == hitTest_.GetLastHit();
}

/// <summary>Bounces with two hits in turn, and picks each target by the rules of the hit that it carries then.</summary>
public class QelProjectile_Return : QelProjectile_Pass
{
    private SkillHitTable? skillHitTable05_;

    public void SwapSkillHitTable()
    {
        if (skillHitTable05_ is not { } other) return;
        (Owner.SkillHitTable, skillHitTable05_) = (other, Owner.SkillHitTable);
        AimBy(other);
    }

    protected override void OnActive()
    {
        skillHitTable05_ = ReturnHit();
        base.OnActive();
    }

    protected override void OnEnterHit()
    {
        SwapSkillHitTable();
        base.OnEnterHit();
    }
}
