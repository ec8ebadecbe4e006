using System.Numerics;
using Host;
using Qel;

// The last enemy who stands has fallen: the picture holds still for a moment and comes closer, so that the last blow is seen. What he has
// lost flies to those who have won, and only then do they jump for joy.
public partial class ElbowRoom
{
    private const float Hold = 0.3f, Size = 0.5f, Largest = 1.3f;

    // One after the other, with their weapons up, while nobody walks on yet.
    private const float CheerDelay = 0.75f, CheerSpread = 0.12f, CheerTime = 1.2f, CheerHeight = 0.6f, ArmsUp = 0.06f;
    private const float Haste = 2.5f;
    private const int Hops = 3;
    private const string Shout = "shout", Win = "win";

    // By so much of the way to a place before him, so that whoever stands nearer to the eye stays in the picture; and for how long.
    private const float ClosesIn = 0.16f, BeforeHim = 3.5f, ClosesInFor = 0.12f, StaysClose = 0.5f, ClosesOut = 0.45f, LootFlies = 0.42f;

    // So much longer is the last blow read if it was an ultimate's, and for so long at least the words stand then.
    private const float ReadsGreat = 0.4f, WordsStand = 0.6f;

    private float readsLast;
    private ZORBattleObject? bursts;

    // Where he flies to, which may be far from his place.
    private Vector3 lostAt;
    private float wonAt = float.NegativeInfinity, closesAt = float.NegativeInfinity, closest;
    private Vector3 wonOver;
    private bool hasLoot;

    public static void Celebrate(ZORBattleObject fallen)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room || room.Find(fallen) is null) return;
        (room.wonAt, room.wonOver, room.hasLoot) = ((float)Clock.Time, fallen.Transform.Position, true);
        room.readsLast = DamagePlotter.instance is { Climax: { } hero } && fallen.StruckBy is { By: var by } && by == hero ? ReadsGreat : 0;
        room.bursts = fallen;
        (room.closesAt, room.closest) = (room.wonAt, 1);
        // After an ultimate nobody leads any more when the words come.
        float lies = room.readsLast > 0 ? LootFlies + room.readsLast : CheerDelay;
        if (DamagePlotter.instance is { } numbers) numbers.Win(fallen, lies, CheerTime + CheerDelay + room.readsLast - lies);
        room.HoldEverybody(Hold);
        GlintManager.SpawnAtFeet(
            fallen.ModelData,
            StrokeEffects.Named(StrokeEffects.Finish, StrokeEffects.Foe),
            Math.Clamp(fallen.Height * fallen.Transform.WorldScale.Y * Size, 1, Largest)
        );
    }

    /// <summary>Whether the last enemy still flies from the blow that has felled him: nothing is laid over that.</summary>
    public static bool HoldsLastBlow =>
        CameraManager.instance is { } rig && rig.GetComponent<ElbowRoom>() is { } room && Clock.Time < room.SeenAt;

    /// <summary>Whether the words that tell of it still have to be read, also if everybody walks on.</summary>
    public static bool TellsWin =>
        CameraManager.instance is { } rig && rig.GetComponent<ElbowRoom>() is { } room && Clock.Time < room.SeenAt + WordsStand;

    private float SeenAt => wonAt + LootFlies + readsLast;

    private void HoldEverybody(float seconds)
    {
        foreach (var unit in known.Keys)
            if (unit != null && unit.ModelData != null)
                foreach (var body in unit.ModelData.usedMeshRenderer_) body.StillUntil = (float)Clock.Time + seconds;
    }

    // Until they cheer only whoever has felled the last one is seen to strike.
    private bool IsFinal => Clock.Time < wonAt + CheerDelay + readsLast;

    private void ThrowLoot()
    {
        Burst();
        if (!hasLoot || Clock.Time < SeenAt) return;
        hasLoot = false;
        foreach (var (unit, fighter) in known)
            if (fighter is { IsFoe: false, DeadFor: 0, Guest: null } && fighters.Contains(fighter)) ThrowLoot(unit, lostAt);
    }

    private static void ThrowLoot(ZORBattleObject to, Vector3 from)
    {
        if (GlintManager.SpawnAtFeet(to.ModelData, StrokeEffects.Named(StrokeEffects.Loot, "white")) is not { } coins) return;
        coins.Transform.Position = from + Vector3.UnitY;
        coins.SetGravityTarget(to.ModelData[eModelBone.Bip001_Spine1]);
    }

    private void Burst()
    {
        if (bursts is not { } fallen || Clock.Time < wonAt + readsLast) return;
        (bursts, lostAt) = (null, wonOver);
        if (fallen == null || fallen.ModelData == null) return;
        if (readsLast > 0 && Find(fallen) is { } body) lostAt += (ShownOf(body.Stands, body) - body.Stands + FlightOf(body)) with { Y = 0 };
        float size = Math.Clamp(fallen.Height * fallen.Transform.WorldScale.Y * Size, 1, Largest);
        var burst = GlintManager.SpawnAtFeet(fallen.ModelData, StrokeEffects.Named(StrokeEffects.Finish, StrokeEffects.Foe), size);
        if (burst != null) burst.Transform.Position = lostAt;
    }

    // How near the eye is to whoever has fallen last, from 0 to 1.
    private float Closeness()
    {
        float time = (float)Clock.Time - closesAt;
        float stays = StaysClose + readsLast;
        float share = time < stays ? time / ClosesInFor : 1 - (time - stays) / ClosesOut;
        share = Math.Clamp(share, 0, 1);
        return closest * share * share * (3 - 2 * share);
    }

    private Vector3 CloserBy(Transform eye) => (wonOver - Away * BeforeHim - eye.Position) * (ClosesIn * Closeness());

    /// <summary>How far the eye will be from its place when the frame is drawn: what is laid over the field goes with that.</summary>
    public static Vector3 EyeMoves =>
        !IsPresenting && CameraManager.instance is { } rig && rig.GetComponent<ElbowRoom>() is { } room
            ? room.CloserBy(rig.MainCamera.Transform)
            : default;

    private Vector3 CheerOf(Fighter fighter) =>
        IsOnWay && !fighter.IsFoe ? new(0, LeapsHigh * fighter.LeapsOnWay, 0)
        : fighter.Cheers
            ? new(0, CheerHeight * MathF.Abs(MathF.Sin(CheerShare(fighter) * Hops * MathF.PI)) * fighter.Rest, 0)
            : new(0, HopOf(fighter), 0);

    private void Cheer(Fighter fighter, ZORBattleObject unit)
    {
        float share = CheerShare(fighter);
        bool cheers = !fighter.IsFoe && fighter.DeadFor == 0 && share is > 0 and < 1;
        if (cheers)
        {
            float weight = Math.Clamp(MathF.Min(share, 1 - share) / ArmsUp, 0, 1) * fighter.Rest;
            foreach (var body in unit.ModelData.usedMeshRenderer_) body.Gesture = (Win, MathF.Min(1, share * Haste), weight);
        }
        if (cheers == fighter.Cheers) return;
        fighter.Cheers = cheers;
        foreach (var body in unit.ModelData.usedMeshRenderer_)
        {
            body.Face = cheers ? Shout : "";
            if (!cheers) body.Gesture = default;
        }
    }

    private float CheerShare(Fighter fighter)
    {
        float late = MathF.Abs(MathF.Sin(fighter.Radius + fighter.Depth * 5)) * CheerSpread;
        return ((float)Clock.Time - wonAt - CheerDelay - readsLast - late) / CheerTime;
    }
}
