using System.Numerics;
using BattleSystem;
using Host;

// What blows do to whoever strikes and whoever is struck.
public partial class ElbowRoom
{
    // A great blow throws its target back by half a body: it stops for a moment there, then it returns.
    private const float KnockStop = 0.06f, KnockReturn = 0.22f, FarthestKnock = 0.7f;

    // A giant leans back from it instead, and not from every one of a hail. His own lunge ends before those whom he strikes.
    private const float Lean = 11, LeanRise = 0.05f, LeanHold = 0.14f, LeanEnd = 0.4f, BetweenLeans = 1.5f, GiantLunge = 0.5f;

    // Whoever stands turns at most so many degrees from the eye, so that one sees his face and at whom he looks. Where enemies stand on
    // the right, whoever of them dies falls away from the heroes.
    private const float FoesTurn = 48, HerosTurn = 60, TurnOfDead = 20, OpenedInDeath = 70, TurnInDeath = 0.4f;

    // Whoever turns his back on the eye keeps the side to which he has looked.
    private const float Back = 150;

    /// <summary>Shows how hard somebody is struck.</summary>
    public static void Knock(ZORBattleObject target, ZORBattleObject attacker)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return;
        if (room.Find(target) is not { } struck || room.Find(attacker) is not { } by) return;
        float now = (float)Clock.Time;
        struck.KnockSide = struck.Across + struck.Aside < by.Across + by.Aside ? -1 : 1;
        if (struck.IsGiant && now - struck.LeansSince > BetweenLeans) struck.LeansSince = now;
        if (struck.Holds) return;
        struck.KnockedAt = now;
        foreach (var body in target.ModelData.usedMeshRenderer_) body.StillUntil = now + KnockStop;
    }

    private static float ThrownBy(Fighter struck)
    {
        float back = Math.Clamp(1 - ((float)Clock.Time - struck.KnockedAt - KnockStop) / KnockReturn, 0, 1);
        return struck.KnockSide * MathF.Min(struck.Half, FarthestKnock) * back * back;
    }

    // What strikes a giant's body goes with it when he lunges.
    private Vector3 CarriedAt(Vector3 point)
    {
        var sum = Vector3.Zero;
        float weights = 1 / (Reach * Reach);
        foreach (var fighter in fighters)
        {
            float apart = ((fighter.Place - point) with { Y = 0 }).Length();
            if (fighter.IsGiant) apart = MathF.Max(0, apart - fighter.Radius);
            float weight = 1 / (apart * apart + 0.01f);
            (sum, weights) = (sum + weight * fighter.CarriedAt(point.Y), weights + weight);
        }
        return sum / weights;
    }

    // What is on a body goes with it. A stroke comes from whoever strikes, however the body is turned.
    private void TakeAlong(Transform node, Fighter whose, bool stays)
    {
        if (node.GetComponent<Effect>() is { } flare && flare.Path.Contains(StrokeEffects.Flare, StringComparison.Ordinal))
        {
            if (whose.Body is not { WeaponTip: { } tip }) return;
            moved.Add((node, node.LocalPosition, node.LocalRotation, node.LocalScale));
            node.Position = tip;
            return;
        }
        var way = stays ? default : whose.CarriedAt(node.Position.Y);
        bool strikes = node.GetComponent<Effect>() is { } effect && IsStroke(effect.Path);
        if (!strikes && way.LengthSquared() < Unseen * Unseen) return;
        moved.Add((node, node.LocalPosition, node.LocalRotation, node.LocalScale));
        if (strikes)
        {
            var (feet, back) = (whose.Node.Position, Quaternion.Inverse(whose.Turned));
            node.Position = feet + Vector3.Transform(node.Position - feet, back);
            node.Rotation = back * node.Rotation;
        }
        node.Position += way;
    }

    private static bool IsStroke(string path) =>
        path.Contains(StrokeEffects.Folder + StrokeEffects.Swing, StringComparison.Ordinal)
        || path.Contains(StrokeEffects.Folder + StrokeEffects.Claw, StringComparison.Ordinal);

    // Degrees by which he is turned towards the eye.
    private float OpeningOf(Fighter fighter, Vector3 looks)
    {
        float aside = Vector3.Dot(looks, across), dying = MathF.Min(1, fighter.DeadFor / TurnInDeath);
        // A raid's boss stands on the left. He too falls away from the heroes, with his face to be seen.
        if (IsRaid) return aside * (fighter.Holds ? float.Lerp(Opened, OpenedInDeath, dying) : Opened);
        float turn = MathF.Atan2(aside, -Vector3.Dot(looks, Away)) / Angles.Degree;
        if (MathF.Abs(turn) < Back) fighter.Side = MathF.Sign(turn);
        else if (fighter.Side * turn < 0) turn += 360 * fighter.Side;
        float farthest = fighter.IsFoe && !BattleMode.IsDuel ? FoesTurn : HerosTurn;
        if (fighter.IsFoe) farthest = float.Lerp(farthest, TurnOfDead, dying);
        float opening = turn - Math.Clamp(turn, -farthest, farthest);
        return fighter.IsFoe || BattleMode.IsDuel ? opening : opening * fighter.Rest;
    }

    // To the right, in radians.
    private static float LeanOf(Fighter giant)
    {
        float time = (float)Clock.Time - giant.LeansSince;
        float share = time < LeanRise ? time / LeanRise : Math.Clamp((LeanEnd - time) / (LeanEnd - LeanHold), 0, 1);
        return giant.KnockSide * Lean * Angles.Degree * share;
    }
}
