using System.Numerics;
using Host;

/// <summary>A straight move that lasts as long as its clip event.</summary>
public abstract class SkillAction_Slide : SkillAction
{
    private Vector3 startPosition_, targetPosition_;
    private float thrustTime_, leftTime_;

    public bool IsComplete { get; private set; }

    public override void Update(ZORBattleObject unit)
    {
        if (IsComplete) return;
        if (leftTime_ > 0)
        {
            leftTime_ -= unit.DeltaTime;
            unit.transform.Position = Vector3.Lerp(startPosition_, targetPosition_, Math.Clamp(1 - leftTime_ / thrustTime_, 0, 1));
            return;
        }
        IsComplete = true;
        End(unit);
    }

    public override void End(ZORBattleObject unit)
    {
        if (thrustTime_ > 0) unit.transform.Position = targetPosition_;
        OnArrived(unit);
        SyncMove(unit);
        ForgetTarget(unit);
        base.End(unit);
    }

    protected void Slide(ZORBattleObject unit, Vector3 to, ClipEvent? evt)
    {
        (IsComplete, startPosition_, targetPosition_) = (false, unit.transform.Position, to);
        thrustTime_ = leftTime_ = SlideTime(evt);
    }

    protected virtual void OnArrived(ZORBattleObject unit) { }
}

/// <summary>Steps right in front of the target, or behind it.</summary>
public sealed class SkillAction_MovePoint(bool moveFront) : SkillAction_Slide
{
    private ZORBattleObject? targetObject_;
    private bool lookAtTargetEnd_;

    public override void Start(ZORBattleObject unit, ClipEvent? evt)
    {
        Vector3 start = unit.transform.Position, to = start;
        if (evt is { saveStartPos_: true }) unit.BattleActor.Param.SetStartPosition(start);
        targetObject_ = FirstTarget(unit);
        if (targetObject_ != null)
        {
            var there = targetObject_.transform.Position;
            float distance = targetObject_.Radius + unit.Radius - (evt?.movePointOffSet_ ?? 0);
            to = there + (moveFront ? start - there : there - start).Normalized() * distance;
            unit.BattleActor.Param.SetTargetGuid(targetObject_.BattleActor.Guid);
            unit.SkillManager.PreTargets.Clear();
            unit.SkillManager.PreTargets.Add(targetObject_);
        }
        Slide(unit, Reachable(start, to), evt);
        lookAtTargetEnd_ = evt is { lookAtTargetEnd_: true };
        GoOnWithAddedHit();
    }

    protected override void OnArrived(ZORBattleObject unit)
    {
        if (lookAtTargetEnd_ && targetObject_ != null)
            unit.transform.LookAt(targetObject_.transform.Position with { Y = unit.transform.Position.Y });
    }
}

/// <summary>Steps back to where an earlier move began. Without such a place the unit stays.</summary>
public sealed class SkillAction_ReturnMove : SkillAction_Slide
{
    public override void Start(ZORBattleObject unit, ClipEvent? evt)
    {
        var saved = unit.BattleActor.Param.StartPosition;
        unit.BattleActor.Param.SetStartPosition(Vector3.Zero);
        if (saved != Vector3.Zero) Slide(unit, saved, evt);
    }
}
