/*
 * Holds the two resting actions: Idle stays until another action replaces it, while AttackIdle
 * counts down and returns to BattleLogic.
 */
namespace BattleSystem.Actions.Actor;

/// <summary>Resting outside the fight.</summary>
public class Idle() : Base(IDs.Idle)
{
    public override bool CanExecute() => IsAlive;

    public override bool OnEnter(object? data)
    {
        Unit.ModelData.StopLoopEffect();
        // A vehicle that is still driving keeps its running clip.
        if (!Vehicle.Enable) Animation.Play(eAniPrefix.idle);
        return true;
    }

    public override void OnUpdate(float deltaTime) => Animation.UpdateAnimationSpeed();
}

/// <summary>The short pause of a unit that has nothing to use.</summary>
public sealed class AttackIdle() : Base(IDs.AttackIdle)
{
    private float leftTime_;

    public override bool CanExecute() => IsAlive;

    public override bool OnEnter(object? data)
    {
        // An interrupted pause is resumed: with 0.4 seconds left, the next entry waits 0.4 and not
        // the full time.
        if (leftTime_ <= 0) leftTime_ = SkillSystem.SkillManager.IdleTimeOf(Unit);
        Vehicle.Enable = false;
        Play(eAniPrefix.idle);
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        Animation.UpdateAnimationSpeed();
        if (BattleGame.Instance == null || LeaveIfWon()) return;
        // The step only tells whether time has passed; the amount comes from the stage's clock and
        // the unit's own.
        if (deltaTime != 0) leftTime_ -= QelTime.StageDeltaTime * Unit.TimeScale;
        if (leftTime_ > 0) return;
        Skills.ClearAttackIdle();
        HandOver(IDs.BattleLogic);
    }
}
