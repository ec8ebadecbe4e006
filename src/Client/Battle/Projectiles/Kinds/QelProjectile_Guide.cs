using System.Numerics;
using Host;

/// <summary>Homes in on its target: at first it has the shape of its path, in the end it flies straight. It doesn't miss.</summary>
public class QelProjectile_Guide : QelProjectile_FutureTarget
{
    // Squared distances: by which the target must move before the aim follows, and beyond which the flight stops chasing and just hits.
    private const float MovedAway = 0.2f, OutOfReach = 4;

    private Vector3 NearSide => TargetBounds.ClosestPoint(moverInfo_.startPos_);

    public Vector3 GuideMove(float deltaTime)
    {
        var alongPath = moverInfo_.NewSplineOffset(deltaTime);
        if (!IsLostTarget() && moverInfo_.EndHeading.LengthSquared() > moveData_.speed_ * 0.1f) Follow();
        var heading = moverInfo_.EndHeading;
        var way = Vectors.RotateTowards(moverInfo_.lastHeading_.Normalized(), heading, moveData_.guideSpeed_ * deltaTime);
        var straight = way * MathF.Min(moveData_.speed_ * deltaTime, heading.Length());
        return moverInfo_.curPos_ + Vector3.Lerp(alongPath, straight, moverInfo_.SplineNomalTime);
    }

    /// <summary>The straight flight has passed the target.</summary>
    public bool FrontCheck(Vector3 pos) => Vector3.Dot(NearSide - pos, extensionMoveDir_) < 0;

    protected override void OnSplineMove(float deltaTime)
    {
        var next = GuideMove(deltaTime);
        SplineEventFire();
        SetTrChange(next, deltaTime);
        if (Hits(next) || !moverInfo_.IsEndSplineMove) return;
        if (FrontCheck(next)) HitAnyway(next);
        else State = SplineState.ExtensionMove;
    }

    protected override void OnExtensionMove(float deltaTime)
    {
        var next = StraightOn(deltaTime, out bool lands);
        SetTrChange(next, deltaTime);
        if (Hits(next)) return;
        if (lands || Vector3.DistanceSquared(next, NearSide) > OutOfReach || FrontCheck(next)) HitAnyway(next);
        else if (IsLostTarget()) State = SplineState.MoveComplated;
    }

    private void Follow()
    {
        var model = Owner.TargetData.ModelData!;
        var expected = model.GetFutureHitPoint(moverInfo_.RemainingTime);
        if (Vector3.DistanceSquared(expected, moverInfo_.endBipPos_) <= MovedAway) return;
        moverInfo_.endBipPos_ = expected;
        moverInfo_.endPos_ = model.CharCollider.GetWorldBounds(expected).ClosestPoint(moverInfo_.startPos_);
    }

    private void HitAnyway(Vector3 at)
    {
        ForceHit(at);
        State = SplineState.Hit;
    }
}
