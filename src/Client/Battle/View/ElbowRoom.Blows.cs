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

    // Where a blow is seen: at the edge of a body, as a share of its radius, and below a hero's face or at half a creature's height.
    private const float AtEdge = 0.7f, BelowFace = 0.32f, Half = 0.5f;

    private readonly Dictionary<Transform, Fighter> struckBy = [];

    /// <summary>Where a blow meets whom it strikes, on the side of whoever strikes as both are drawn, and its way there. Giants are struck
    /// wherever it is.</summary>
    public static (Vector3 Place, Vector3 Way)? Contact(ZORBattleObject target, ZORBattleObject attacker)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room) return null;
        if (room.Find(target) is not { IsGiant: false } struck || room.Find(attacker) is not { } by) return null;
        var way = (room.ShownOf(struck.Stands, struck) - room.ShownOf(by.Stands, by) - room.LeapOf(by)) with { Y = 0 };
        float side = Vector3.Dot(way, room.across) < 0 ? 1 : -1, width = struck.Radius * AtEdge;
        float high = struck.Hover + struck.Top * (target is BattleMonster ? Half : BelowFace);
        return (struck.Stands + room.across * (side * width) + new Vector3(0, high, 0), way);
    }

    // What a blow leaves goes with the body that it has struck, not with a neighbour's.
    private void Stick(Effect effect)
    {
        var whole = effect.GetComponentInParent<Glint>();
        if (whole != null && Find(whole.Struck) is { IsGiant: false, Guest: null } struck) struckBy[effect.Transform] = struck;
    }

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
        var way = stays ? default : whose.CarriedAt(node.Position.Y);
        bool strikes = node.GetComponent<Effect>() is { } effect && IsStroke(effect.Path);
        if (!strikes && way.LengthSquared() < Unseen * Unseen) return;
        moved.Add((node, node.LocalPosition, node.LocalRotation));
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
