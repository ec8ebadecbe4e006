using System.Numerics;
using Host;
using Qel;

// The last enemy who stands has fallen: the picture holds still for a moment, so that the last blow is seen. Only when he is down do
// the heroes jump for joy.
public partial class ElbowRoom
{
    private const float Hold = 0.25f, Size = 0.5f, Largest = 1.3f;

    // One after the other, with their weapons up, while nobody walks on yet.
    private const float CheerDelay = 0.75f, CheerSpread = 0.12f, CheerTime = 1.2f, CheerHeight = 0.6f, ArmsUp = 0.06f;
    private const float Haste = 2.5f;
    private const int Hops = 3;
    private const string Shout = "shout", Win = "win";

    private float wonAt = float.NegativeInfinity;

    public static void Celebrate(ZORBattleObject fallen)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room || room.Find(fallen) is null) return;
        room.wonAt = (float)Clock.Time;
        if (DamagePlotter.instance is { } numbers) numbers.Win(fallen, CheerDelay, CheerTime);
        foreach (var unit in room.known.Keys)
        {
            if (unit == null || unit.ModelData == null) continue;
            foreach (var body in unit.ModelData.usedMeshRenderer_) body.StillUntil = room.wonAt + Hold;
        }
        GlintManager.SpawnAtFeet(
            fallen.ModelData,
            StrokeEffects.Named(StrokeEffects.Finish, StrokeEffects.Foe),
            Math.Clamp(fallen.Height * fallen.Transform.WorldScale.Y * Size, 1, Largest)
        );
    }

    // Until they cheer only whoever has felled the last one is seen to strike.
    private bool IsFinal => Clock.Time < wonAt + CheerDelay;

    private Vector3 CheerOf(Fighter fighter) =>
        fighter.Cheers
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
        return ((float)Clock.Time - wonAt - CheerDelay - late) / CheerTime;
    }
}
