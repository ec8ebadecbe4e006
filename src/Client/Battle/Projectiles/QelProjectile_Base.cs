using System.Collections;

public enum SplineState { None, SplineMove, ExtensionMove, FloorHit, Hit, ReTarget, MoveComplated, LostTarget, End }

/// <summary>The states of a flight. One that is asked for begins with the next frame.</summary>
public partial class QelProjectile_Base : QelScenelet
{
    private SplineState state_, activeState_, prevState_;

    /// <summary>Reads the state that runs, and asks for the next. There is no way back from the end.</summary>
    public SplineState State
    {
        get => activeState_;
        set { if (state_ != SplineState.End) state_ = value; }
    }

    public void RollBackState() => State = prevState_;

    public virtual void Play(float delayTime, float lifeTime) { }

    public virtual float GetDeltaTime() => 0;

    /// <summary>Acts after so much of the flight's own time; without any, at once.</summary>
    public IEnumerator CoInvoke(float delayTime, Action action)
    {
        for (float elapsed = 0; elapsed < delayTime;)
        {
            elapsed += GetDeltaTime();
            yield return null;
        }
        action();
    }

    protected virtual void OnSpawn() { }
    protected virtual void OnPreActive() { }
    protected virtual void OnActive() { }
    protected virtual void OnEnterSplineMove() { }
    protected virtual void OnEnterExtensionMove() { }
    protected virtual void OnEnterMoveComplated() { }
    protected virtual void OnEnterHit() { }
    protected virtual void OnEnterFloorHit() { }
    protected virtual void OnEnterReTarget() { }
    protected virtual void OnEnterEnd() { }
    protected virtual void OnSplineMove(float deltaTime) { }
    protected virtual void OnExtensionMove(float deltaTime) { }
    protected virtual void OnMoveComplated(float deltaTime) { }
    protected virtual void OnHit(float deltaTime) { }
    protected virtual void OnFloorHit(float deltaTime) { }
    protected virtual void OnReTarget(float deltaTime) { }

    protected override void OnFrame()
    {
        float deltaTime = GetDeltaTime();
        if (state_ != activeState_)
        {
            (prevState_, activeState_) = (activeState_, state_);
            Enter();
            if (state_ != activeState_) return;
        }
        switch (activeState_)
        {
            case SplineState.SplineMove: OnSplineMove(deltaTime); break;
            case SplineState.ExtensionMove: OnExtensionMove(deltaTime); break;
            case SplineState.FloorHit: OnFloorHit(deltaTime); break;
            case SplineState.Hit: OnHit(deltaTime); break;
            case SplineState.ReTarget: OnReTarget(deltaTime); break;
            case SplineState.MoveComplated: OnMoveComplated(deltaTime); break;
        }
    }

    private void Enter()
    {
        switch (activeState_)
        {
            case SplineState.SplineMove: OnEnterSplineMove(); break;
            case SplineState.ExtensionMove: OnEnterExtensionMove(); break;
            case SplineState.FloorHit: OnEnterFloorHit(); break;
            case SplineState.Hit: OnEnterHit(); break;
            case SplineState.ReTarget: OnEnterReTarget(); break;
            case SplineState.MoveComplated: OnEnterMoveComplated(); break;
            case SplineState.End: OnEnterEnd(); break;
        }
    }
}
