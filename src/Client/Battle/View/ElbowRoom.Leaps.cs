using System.Numerics;
using Host;

// Fighters are drawn further apart than their weapons reach. Whoever strikes by hand therefore leaps in until he touches his target, holds
// still there for a moment, and is back before anybody misses him. One at a time, so that each blow can be followed.
public partial class ElbowRoom
{
    private const float LeapIn = 0.1f, Touch = 0.2f, LeapBack = 0.16f, FarthestLeap = 3.5f;

    // Between the two bodies, for blade or fist; and how much of the way towards or from the eye is made.
    private const float Between = 0.15f, DepthShare = 0.5f;

    // At somebody in the air he jumps; a giant only bends forward.
    private const float JumpShare = 0.6f, GiantShare = 0.45f;

    // What shines this close to his place goes with him.
    private const float OnBody = 0.4f;

    private Fighter? striker, prey;
    private Vector3 leap;
    private float leapsSince;
    private bool touches;

    /// <summary>To be called shortly before the blow lands.</summary>
    /// <returns>False while another's blow is being followed.</returns>
    public static bool LeapAt(ZORBattleObject attacker, ZORBattleObject target)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return true;
        if (room.Find(attacker) is not { Holds: false } by || room.Find(target) is not { } struck) return true;
        if (room.striker != null && Clock.Time - room.leapsSince < LeapIn + Touch + LeapBack) return false;
        (room.striker, room.prey, room.leapsSince, room.touches) = (by, struck, (float)Clock.Time, false);
        return true;
    }

    private static float LeapShare(float time)
    {
        float share = time < LeapIn ? time / LeapIn : Math.Clamp(1 - (time - LeapIn - Touch) / LeapBack, 0, 1);
        return share * share * (3 - 2 * share);
    }

    private void HoldTouch(Fighter by, ZORBattleObject unit)
    {
        if (by != striker || touches || Clock.Time - leapsSince < LeapIn) return;
        touches = true;
        foreach (var body in unit.ModelData.usedMeshRenderer_) body.StillUntil = leapsSince + LeapIn + Touch;
    }

    private void Leap()
    {
        leap = default;
        if (striker is not { } by || prey is not { } struck) return;
        float time = (float)Clock.Time - leapsSince;
        if (time > LeapIn + Touch + LeapBack || by.DeadFor > 0 || !fighters.Contains(by))
        {
            striker = prey = null;
            return;
        }
        var way = (ShownOf(struck.Stands, struck) - ShownOf(by.Stands, by)) with { Y = 0 };
        float aside = Vector3.Dot(way, across), room = struck.Half / struck.Size + by.Half / by.Size + Between;
        float left = Math.Clamp(MathF.Abs(aside) - room, 0, FarthestLeap);
        // Nearly in his own depth, or he would hide whom he strikes.
        way = across * MathF.CopySign(left, aside) + (way - across * aside) * (left > 0 ? DepthShare : 0);
        leap = (way + new Vector3(0, struck.Hover * JumpShare, 0)) * (LeapShare(time) * (by.IsGiant ? GiantShare : 1));
    }

    private Vector3 LeapAt(Vector3 place) =>
        striker != null && ((place - striker.Place) with { Y = 0 }).Length() < striker.Radius + OnBody ? leap : default;
}
