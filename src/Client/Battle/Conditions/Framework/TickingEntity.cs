namespace BattleSystem.Conditions.Actor;

/// <summary>An effect that acts several times, evenly spread: first after half an interval, so that all fall within its life.</summary>
public abstract class TickingEntity : ActorEntity
{
    public int ActionMaxCount { get; private set; }
    public int ActionCount { get; protected set; }

    protected float ActionIntervalTime { get; private set; }
    protected float LeftTimeToAction { get; private set; }
    protected int ActionsLeft => ActionMaxCount - ActionCount;
    protected override Stacking Stacks => Stacking.UpToOverlap;
    protected override Shows Look => Hit.GetAddResultTable() != null ? Shows.Effect | Shows.Timer : Shows.Effect;

    // Ticks wait while the owner plays the scene of its ultimate; the lifetime doesn't.
    public override bool OnUpdate(float deltaTime)
    {
        if (ActionIntervalTime <= 0 || Condition.Machine.IsInAction(Actions.Actor.IDs.UltimateSkillEvent)) return true;
        for (LeftTimeToAction -= Unit.TimeScale * deltaTime; LeftTimeToAction <= 0; LeftTimeToAction += ActionIntervalTime) Tick();
        return true;
    }

    protected void Schedule(int count)
    {
        (ActionMaxCount, ActionCount) = (count, 0);
        ActionIntervalTime = count < 1 ? 0 : LifeTime / count;
        LeftTimeToAction = ActionIntervalTime / 2;
    }

    protected abstract void Tick();

    protected void ShowTick()
    {
        Owner.ConditionHitEffect.ShowTick(Hit.GetAddResultTable());
        PlaySoundsAndShakes(Hit);
    }
}
