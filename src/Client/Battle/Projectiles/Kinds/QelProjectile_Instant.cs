/// <summary>Strikes without a flight.</summary>
public class QelProjectile_Instant : QelProjectile_Mover
{
    /// <summary>
    /// Deals the hit during activation, with no SplineMove in between; the splash follows on
    /// entering MoveComplated.
    /// </summary>
    protected override void OnActive()
    {
        StrikeAtOnce();
        State = SplineState.MoveComplated;
    }

    protected override void OnEnterMoveComplated()
    {
        SplashHit();
        State = SplineState.End;
    }
}
