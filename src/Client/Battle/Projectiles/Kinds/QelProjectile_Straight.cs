/// <summary>Flies its path the way it faces and pierces whom it meets. After a hit it sets out anew for the next.</summary>
public class QelProjectile_Straight : QelProjectile_Mover
{
    protected override bool NeedsTarget => false;

    protected override void OnActive() => State = SplineState.SplineMove;

    protected override void OnEnterSplineMove()
    {
        moverInfo_.startPos_ = moverInfo_.curPos_ = transform.Position;
        moverInfo_.SetSplineDataNoRatio(oriSpline_, origin_, transform.Forward);
        // From the start again, or the jump back would turn it round.
        transform.Position = moverInfo_.curPos_ = moverInfo_.GetSplinePosition();
    }

    protected override void OnSplineMove(float deltaTime)
    {
        var next = moverInfo_.NewSplinePosition(deltaTime);
        SetTrChange(next, deltaTime);
        if (HitTest(next))
        {
            HitNotifyImmediately();
            State = SplineState.Hit;
        }
        else if (moverInfo_.IsEndSplineMove)
        {
            State = SplineState.MoveComplated;
        }
    }
}
