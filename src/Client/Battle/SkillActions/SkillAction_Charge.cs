using System.Numerics;
using Host;

/// <summary>Rushes at the first target and, once under way, strikes all of them and pulls up.</summary>
public sealed class SkillAction_Charge : SkillAction
{
    public const float CheckIntervalTime = 0.1f;

    private const float WithoutTarget = 2;

    private Vector3 startPosition_, targetPosition_, chargeDirection_;
    private float thrustTime_, leftTime_, intervalTime_;

    public bool IsWait { get; private set; } = true;

    /// <summary>The hits are on their way.</summary>
    public bool IsComplete { get; private set; }

    public override void Start(ZORBattleObject unit, ClipEvent? evt)
    {
        (IsWait, startPosition_) = (false, unit.transform.Position);
        var target = FirstTarget(unit);
        targetPosition_ = Reachable(
            startPosition_,
            target != null ? target.transform.Position : startPosition_ + unit.transform.Forward * WithoutTarget
        );
        chargeDirection_ = (targetPosition_ - startPosition_).Normalized();
        thrustTime_ = leftTime_ = SkillActionDirector.instance!.Charge!.ChargeTime;
        intervalTime_ = CheckIntervalTime;
        GoOnWithAddedHit();
    }

    public override void Update(ZORBattleObject unit)
    {
        if (IsWait) return;
        leftTime_ -= unit.DeltaTime;
        unit.transform.Position = Vectors.Slerp(startPosition_, targetPosition_, 1 - leftTime_ / thrustTime_);
        if (!IsComplete && (intervalTime_ -= unit.DeltaTime) < 0)
        {
            intervalTime_ += CheckIntervalTime;
            ProcessSkill(unit);
        }
        IsWait = leftTime_ <= 0;
    }

    public void ProcessSkill(ZORBattleObject unit)
    {
        var running = unit.SkillManager.ExecuteSkill;
        if (running.SkillTable is not { } skill || running.HitTableChain?.FirstOrDefault() is not { } hit) return;
        if (unit.SkillManager.GetTargets(hit, null) is not { } targets) return;
        IsComplete = true;
        var here = unit.transform.Position;
        float delay = 0;
        for (int i = 0; i < targets.Count; i++)
        {
            delay = BattleUtil.GetSkillhitDelay(i, 0, delay, hit.HitDelayTime, GlobalVariable.skillhitDelayType_);
            Strike(unit, targets[i], skill, hit, delay, here);
        }
        float runOut = 2 * unit.Radius;
        if (runOut < Vector3.Distance(here, targetPosition_)) targetPosition_ = here + chargeDirection_ * runOut;
        End(unit);
    }

    /// <summary>The rush itself goes on until its time is over.</summary>
    public override void End(ZORBattleObject unit)
    {
        SyncMove(unit);
        ForgetTarget(unit);
    }
}
