using System.Numerics;
using Host;

/// <summary>A creature of the scenery that does something else once the battle has come near.</summary>
public sealed class Fx_creature : Component
{
    /// <summary>The square of the distance.</summary>
    [Set] private float checkDist_ = 15;
    [Set] private string other_ = "idle2";

    protected override void OnFrame()
    {
        if (
            CameraManager.instance == null
            || Vector3.DistanceSquared(Transform.Position, CameraManager.instance.Transform.Position) > checkDist_
        )
            return;
        if (GetComponent<Animator>() is { } moves) moves.Play(other_);
        Enabled = false;
    }
}
