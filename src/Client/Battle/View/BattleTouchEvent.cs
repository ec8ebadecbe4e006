using System.Numerics;
using BattleSystem;
using Host;

/// <summary>Turns a touch on the ground into an order to walk there. It lies below all windows, so it gets no touch that was meant for
/// one.</summary>
public class BattleTouchEvent : Component, IPointerDown
{
    private const float OnGround = 0.01f;

    public void OnPointerDown(PointerEvent e)
    {
        if (BattleGame.Instance is not { } game || Camera.Main is not { } camera || QelTouchComponent.GetDpadAxises() != default) return;
        foreach (var actor in game.BattleActorAgent.Actors.Values)
            if (IsSeenAt(actor.Agent, e.Position, camera)) return;
        if (GroundAt(camera.ScreenRay(e.Position)) is { } point) Qel.Logics.Battle.instance.OnTouchMove(point);
    }

    private static bool IsSeenAt(ZORBattleObject unit, Vector2 touch, Camera camera)
    {
        Vector3 feet = Seen(BattleOverlays.Below(unit)), head = Seen(BattleOverlays.Above(unit));
        return unit.IsLive && touch.Y > feet.Y && touch.Y < head.Y && MathF.Abs(touch.X - feet.X) < (head.Y - feet.Y) * unit.Stoutness;

        Vector3 Seen(Vector3 point) => camera.WorldToScreen(FightPicture.Shown(point, unit));
    }

    private static Vector3? GroundAt(Ray ray)
    {
        if (ray.Direction.Y >= 0) return null;
        foreach (var ground in WalkGround.All.OrderByDescending(static ground => ground.Height))
            if (WalkGround.Nearest(ray.At((ground.Height - ray.From.Y) / ray.Direction.Y), out var found, OnGround)) return found;
        return null;
    }
}
