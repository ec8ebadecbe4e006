using System.Numerics;
using BattleSystem;
using Host;

// The weight of what leads: a blow presses its target together, which springs back, and a skill pushes the picture.
public partial class ElbowRoom
{
    // A blow throws its target off its feet, a shot less: so high in metres, once the moment of the blow has been held.
    private const float TossOfUltimate = 1.1f, TossOfGreat = 0.85f, TossOfBlow = 0.5f, TossOfShot = 0.3f, TossTime = 0.42f;

    // Whoever dashes at somebody is drawn out along his way.
    private const float DrawnOut = 0.34f, Slimmer = 0.1f;

    // As shares of the height.
    private const float SqueezeOfGreat = 0.42f, SqueezeOfBlow = 0.34f, SqueezeOfShot = 0.25f, Giants = 0.85f;
    private const float SqueezedIn = 0.03f, SqueezedFor = 0.5f, Springs = 2.6f, SpringFades = 6.5f, Wider = 0.55f;

    // How much nearer the eye comes in metres, and how long between two of a hail.
    private const float PushedBy = 1.1f, PushedIn = 0.05f, PushedFor = 0.34f, BetweenPushes = 0.6f;
    private const float ShakenBy = 0.14f, ShakePace = 70;

    private float pushedAt = float.NegativeInfinity, push = 1;

    /// <summary>The skill that leads has struck, or a critical blow that does.</summary>
    /// <param name="hard">What is harder than the last push doesn't wait for its end.</param>
    public static void PushPicture(float hard = 1)
    {
        if (GameOptionManager.instance != null && !GameOptionManager.instance.GameOption.showCameraShake_) return;
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return;
        bool isOver = (float)Clock.Time - room.pushedAt > BetweenPushes;
        if (isOver || hard > room.push) (room.pushedAt, room.push) = ((float)Clock.Time, hard);
    }

    private static void Squeeze(Fighter struck, float share) =>
        (struck.SqueezedAt, struck.SqueezedBy) = ((float)Clock.Time, share * (struck.IsGiant ? Giants : 1));

    private static Vector3 SqueezedOf(Fighter fighter)
    {
        if (fighter.DeadFor > 0) return Vector3.One;
        float share = PressOf(fighter) + SpringOf(fighter);
        return new(1 + share * Wider, 1 - share, 1 + share * Wider);
    }

    private static float SpringOf(Fighter fighter)
    {
        float time = (float)Clock.Time - fighter.SqueezedAt;
        if (time >= SqueezedFor) return 0;
        float after = time - SqueezedIn;
        float share = after < 0 ? time / SqueezedIn : MathF.Cos(after * Springs * MathF.Tau) * MathF.Exp(-after * SpringFades);
        return share * fighter.SqueezedBy * MathF.Min(1, (SqueezedFor - time) * SpringFades);
    }

    /// <param name="held">For how much longer than usual he hangs on the blow.</param>
    private static void Toss(Fighter struck, float high, float held) =>
        (struck.TossedAt, struck.TossedBy) = ((float)Clock.Time + KnockStop + held, high);

    private static float TossOf(Fighter fighter)
    {
        float share = ((float)Clock.Time - fighter.TossedAt) / TossTime;
        if (fighter.DeadFor > 0) return FlightHighOf(fighter);
        return share is > 0 and < 1 ? 4 * fighter.TossedBy * share * (1 - share) : 0;
    }

    // Dust flies where he comes down.
    private static void Land(Fighter fighter, ZORBattleObject unit)
    {
        if (fighter.TossedBy == 0 || Clock.Time < fighter.TossedAt + TossTime) return;
        bool isHard = fighter.TossedBy >= TossOfBlow && fighter is { DeadFor: 0, Hover: 0 };
        fighter.TossedBy = 0;
        if (!isHard) return;
        string dust = StrokeEffects.Named(StrokeEffects.Dash, "white");
        GlintManager.SpawnAtFeet(unit.ModelData, dust);
    }

    private Vector3 DrawnOutOf(Fighter fighter)
    {
        if (fighter.IsGiant || LeapBy(fighter) is not { Stays: false, IsBack: false, Time: < LeapIn } leap) return Vector3.One;
        float share = MathF.Sin(MathF.PI * leap.Time / LeapIn);
        return new(1 - Slimmer * share, 1 - Slimmer * share, 1 + DrawnOut * share);
    }

    private void ComeNearer()
    {
        float time = (float)Clock.Time - pushedAt, close = Closeness();
        if (time >= PushedFor && close == 0 || IsPresenting || CameraManager.instance is not { } rig) return;
        var eye = rig.MainCamera.Transform;
        moved.Add((eye, eye.LocalPosition, eye.LocalRotation, eye.LocalScale));
        eye.Position += CloserBy(eye);
        if (time >= PushedFor) return;
        float share = time < PushedIn ? time / PushedIn : 1 - (time - PushedIn) / (PushedFor - PushedIn);
        eye.Position += (eye.Forward * PushedBy + eye.Up * (ShakenBy * MathF.Sin(time * ShakePace))) * (share * share * push);
    }
}
