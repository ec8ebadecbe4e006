using System.Numerics;
using Host;

/// <summary>Turns a touch on the ground into an order to walk there. It lies below all windows, so it gets no touch that was meant for
/// one.</summary>
public class BattleTouchEvent : Component, IPointerDown
{
    private const float OnGround = 0.01f;

    public void OnPointerDown(PointerEvent e)
    {
        if (BattleSystem.BattleGame.Instance == null || QelTouchComponent.IsActiveDpad() || Camera.Main is not { } camera) return;
        if (GroundAt(camera.ScreenRay(e.Position)) is { } point) Qel.Logics.Battle.instance.OnTouchMove(point);
    }

    private static Vector3? GroundAt(Ray ray)
    {
        if (ray.Direction.Y >= 0) return null;
        foreach (var ground in WalkGround.All.OrderByDescending(static ground => ground.Height))
            if (WalkGround.Nearest(ray.At((ground.Height - ray.From.Y) / ray.Direction.Y), out var found, OnGround)) return found;
        return null;
    }
}
