/// <summary>Strikes its target at once and flies back to the caster, whom it doesn't hit.</summary>
public class QelProjectile_Reverse : QelProjectile_Guide
{
    private SkillHitTable? skillHitTable05_;

    protected override void OnActive()
    {
        skillHitTable05_ = ReturnHit();
        StrikeAtOnce();
        State = SplineState.ReTarget;
    }

    protected override void OnEnterReTarget()
    {
        SplashHit();
        Owner.SkillHitTable = skillHitTable05_ ?? Owner.SkillHitTable;
        if (Caster != null) ReTarget(Caster);
        State = Caster != null ? SplineState.SplineMove : SplineState.End;
    }

    protected override void OnEnterExtensionMove() => State = SplineState.End;
    protected override void OnEnterMoveComplated() => State = SplineState.End;
}
