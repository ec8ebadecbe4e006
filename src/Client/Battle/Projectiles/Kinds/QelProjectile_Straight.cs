/// <summary>Flies its path the way it faces and pierces whom it meets.</summary>
public class QelProjectile_Straight : QelProjectile_Mover
{
    protected override bool NeedsTarget => false;

    private bool isUnderWay;

    protected override void OnActive()
    {
        isUnderWay = false;
        State = SplineState.SplineMove;
    }

    protected override void OnEnterSplineMove()
    {
        // After a hit it only goes on.
        if (isUnderWay) return;
        isUnderWay = true;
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
