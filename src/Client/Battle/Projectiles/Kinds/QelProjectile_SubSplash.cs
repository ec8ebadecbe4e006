/// <summary>Waits as long as its path would take and then bursts at a point of the ground.</summary>
public class QelProjectile_SubSplash : QelProjectile_Mover
{
    protected override bool NeedsTarget => false;

    protected override void OnActive()
    {
        moverInfo_.startPos_ = transform.Position;
        moverInfo_.SetSplineData(oriSpline_, moveData_, origin_, Owner.targetGroundPos_);
        State = SplineState.SplineMove;
    }

    protected override void OnSplineMove(float deltaTime)
    {
        moverInfo_.NewSplineOffset(deltaTime);
        if (!moverInfo_.IsEndSplineMove) return;
        transform.Position = moverInfo_.endPos_;
        State = SplineState.MoveComplated;
    }

    protected override void OnEnterMoveComplated()
    {
        SplashHit();
        State = SplineState.End;
    }
}
