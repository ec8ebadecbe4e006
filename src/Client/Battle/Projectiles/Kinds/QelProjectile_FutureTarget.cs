/*
 * Drives a flight through its states. Activation leads to SplineMove, whose entry lays a path to
 * the predicted place of the target; each step then moves the projectile and tests for a hit. When
 * the path ends without one, ExtensionMove carries on in the last heading until a hit or the
 * ground, and FloorHit completes the flight. Derived kinds replace single state handlers and call
 * ReTarget to begin another leg from where the projectile is.
 */
using System.Numerics;
using Host;
using Qel.Shared;

/// <summary>Follows its path to where the target will be, and then flies straight on until it meets it or the ground.</summary>
public class QelProjectile_FutureTarget : QelProjectile_Mover
{
    // The column of a skill whose hit a projectile carries on its way back.
    private const int ReturnHitSequence = 4;

    /// <summary>
    /// Unit direction of the straight flight, taken from the last heading when ExtensionMove is
    /// entered.
    /// </summary>
    protected Vector3 extensionMoveDir_;

    /// <summary>
    /// The index whose events were fired last; -1 lets index 0 count as new.
    /// </summary>
    private int curIndex = -1;

    /// <summary>
    /// A missing target or actor counts as not dead, and below as not lost, so a caller that needs
    /// a target must check for null too.
    /// </summary>
    public bool IsDeadTarget() =>
        Target != null && Target.BattleActor != null && Target.BattleActor.Machine.Tag.IsOn((int)BattleSystem.Tags.Actor.IDs.IsDead);

    public bool IsLostTarget() =>
        Target != null
        && Target.BattleActor != null
        && !Target.BattleActor.Machine.Tag.IsOn((int)BattleSystem.Tags.Actor.IDs.EnableBeTarget);

    /// <summary>The next leg starts here and leads to that unit.</summary>
    public void ReTarget(ZORBattleObject target)
    {
        moveData_.NotShortlyLine = true;
        origin_ = transform.Position;
        // Owner and the hit test each hold a target. Both must change together, or hits would be
        // tested against the previous unit.
        Owner.ResetTargetObject(target.gameObject);
        hitTest_.ReTarget(target);
        transform.LookAt(target.transform.Position);
        effectMaker_.MakeTargetEffect();
    }

    /// <summary>Sets off the projectiles of a point of the path when the flight reaches it.</summary>
    public void SplineEventFire()
    {
        int index = moverInfo_.GetCurSplineIndex();
        // A path index usually lasts for several steps, and its events must go off only on the
        // first of them.
        if (index == curIndex) return;
        curIndex = index;
        List<ZORBattleObject>? side = null;
        int dealt = 0;
        foreach (var split in moverInfo_.GetSplineEventData(index))
        {
            // Listed when the first split needs it, then shared by the rest of this event.
            if (!split.fixTarget_ && Caster != null) side ??= [.. QelProjectile_Utill.SideOf(Caster, tableData_.skillTarget_)];
            for (int i = 0; i < split.count_; i++)
            {
                var next = QelProjectile.Take(split.prefabName_, gameObject.Layer);
                if (next == null) continue;
                // The count runs on across splits: with three units and two splits of two, the
                // targets are units 0, 1, 2 and 0. A fixed target, or an empty side, falls back on
                // the target of this flight.
                var target =
                    !split.fixTarget_ && side is { Count: > 0 } ? side[dealt++ % side.Count].gameObject : Owner.TargetData.GameObject;
                var launch = new ClipEvent
                {
                    offSet_ = split.offSet_,
                    scaleOffSet_ = split.scale_,
                    RotationOffSet_ = split.rotation_,
                    targetBone_ = eModelBone.Dummy_Root,
                };
                next.StartProjectile(
                    gameObject,
                    target,
                    Owner.SkillTable,
                    Owner.SkillHitTable,
                    split.deleyProjectile_,
                    launch,
                    Owner.IsCritical,
                    0
                );
                // The launch was given this projectile as its first argument, so the caster of
                // this flight is set afterwards.
                next.ResetCasterObject(Owner.CasterData.GameObject);
            }
            if (split.removeOwner_) State = SplineState.MoveComplated;
        }
    }

    protected List<ZORBattleObject> Candidates() => QelProjectile_Utill.GetProjectileTargetList(Owner, tableData_, hitTest_.MaxHitCount);

    /// <summary>
    /// Null without a caster or a valid running skill; the callers then keep the hit they have.
    /// </summary>
    protected SkillHitTable? ReturnHit() =>
        Caster != null && Caster.SkillManager.ExecuteSkill.SkillData is { IsValid: true } skill
            ? skill.GetFirstSkillHitTable(ReturnHitSequence)
            : null;

    /// <summary>Reports what the projectile meets there.</summary>
    protected bool Hits(Vector3 at)
    {
        if (!HitTest(at)) return false;
        // Reported before the state changes, so the handlers of Hit find it already sent.
        HitNotifyImmediately();
        State = SplineState.Hit;
        return true;
    }

    /// <summary>Where the straight flight leads next; it stops on the ground.</summary>
    protected Vector3 StraightOn(float deltaTime, out bool lands)
    {
        var step = extensionMoveDir_ * (moveData_.speed_ * deltaTime);
        float height = moverInfo_.curPos_.Y - moverInfo_.floorYPos_;
        lands = height + step.Y <= 0;
        // Shortens the step to end on the ground: at height 1 a step of -4 is cut to a quarter. A
        // level step at or below the ground becomes zero, which avoids dividing by 0.
        if (lands) step *= step.Y == 0 ? 0 : MathF.Abs(height / step.Y);
        return moverInfo_.curPos_ + step;
    }

    protected override void OnActive() => State = SplineState.SplineMove;

    protected override void OnEnterSplineMove()
    {
        // Without another candidate the flight still goes to where the dead target is.
        if (IsDeadTarget() && Owner.SkillHitTable?.ePastTarget == PastTarget.Refresh && Candidates() is [var next, ..])
        {
            Owner.ResetTargetObject(next.gameObject);
            hitTest_.ReTarget(next);
            if (Owner.evt_!.targetLookat_ && Caster != null) Caster!.transform.LookAt(next.transform.Position);
        }
        moverInfo_.startPos_ = moverInfo_.curPos_ = transform.Position;
        moverInfo_.floorYPos_ = Owner.TargetData.ModelData!.Transform.Position.Y;
        // The path is first laid to the target's present place, because SplineMoveTime is read
        // next to predict where it will be. Only then is the end replaced, and ResetSpline comes
        // last to take it up.
        moverInfo_.SetSplineData(oriSpline_, moveData_, origin_, TargetBounds.ClosestPoint(moverInfo_.startPos_));
        // A lost target is no longer predicted; the flight ends at originTargetPos_.
        if (IsLostTarget()) moverInfo_.endPos_ = moverInfo_.endBipPos_ = originTargetPos_;
        else moverInfo_.endPos_ = QelProjectile_Utill.GetFutureTargetPosition(Owner, moverInfo_.SplineMoveTime, out moverInfo_.endBipPos_);
        moverInfo_.ResetSpline();
    }

    protected override void OnSplineMove(float deltaTime)
    {
        var next = moverInfo_.NewSplinePosition(deltaTime);
        SplineEventFire();
        SetTrChange(next, deltaTime);
        // A hit on the last step wins over the end of the path, so no straight flight follows it.
        if (!Hits(next) && moverInfo_.IsEndSplineMove) State = SplineState.ExtensionMove;
    }

    protected override void OnEnterExtensionMove() => extensionMoveDir_ = moverInfo_.lastHeading_.Normalized();

    protected override void OnExtensionMove(float deltaTime)
    {
        var next = StraightOn(deltaTime, out bool lands);
        SetTrChange(next, deltaTime);
        // The hit is tested first, so a unit met on the landing step is struck and the ground is
        // not.
        if (!Hits(next) && lands) State = SplineState.FloorHit;
    }

    protected override void OnEnterFloorHit()
    {
        effectMaker_.MakeAllHitEffect(moverInfo_.curPos_);
        State = SplineState.MoveComplated;
    }
}
