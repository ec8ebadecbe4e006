using System.Numerics;
using Host;
using Qel;

// The last enemy who stands has fallen: the picture holds still for a moment, and the heroes jump for joy.
public partial class ElbowRoom
{
    private const float Hold = 0.15f, Size = 0.5f, Largest = 1.3f;

    // One after the other, twice, while nobody walks on yet.
    private const float CheerDelay = 0.3f, CheerSpread = 0.2f, CheerTime = 0.8f, CheerHeight = 0.5f;
    private const int Hops = 2;
    private const string Shout = "shout";

    private float wonAt = float.NegativeInfinity;

    public static void Celebrate(ZORBattleObject fallen)
    {
        if (CameraManager.instance is not { } rig || rig.GetComponent<ElbowRoom>() is not { } room || room.Find(fallen) is null) return;
        room.wonAt = (float)Clock.Time;
        foreach (var unit in room.known.Keys)
        {
            if (unit == null || unit.ModelData == null) continue;
            foreach (var body in unit.ModelData.usedMeshRenderer_) body.StillUntil = room.wonAt + Hold;
        }
        GlintManager.SpawnEffectWithOption(
            fallen.ModelData,
            Math.Clamp(fallen.Height * fallen.Transform.WorldScale.Y * Size, 1, Largest),
            StrokeEffects.Named(StrokeEffects.Finish, StrokeEffects.Foe),
            isStuckOnCharacter: false,
            eModelBone.Dummy_Root,
            default,
            default,
            1,
            null
        );
    }

    private Vector3 CheerOf(Fighter fighter) =>
        fighter.Cheers
            ? new(0, CheerHeight * MathF.Abs(MathF.Sin(CheerShare(fighter) * Hops * MathF.PI)) * fighter.Rest, 0)
            : default;

    private void Cheer(Fighter fighter, ZORBattleObject unit)
    {
        bool cheers = !fighter.IsFoe && fighter.DeadFor == 0 && CheerShare(fighter) is > 0 and < 1;
        if (cheers == fighter.Cheers) return;
        fighter.Cheers = cheers;
        foreach (var body in unit.ModelData.usedMeshRenderer_) body.Face = cheers ? Shout : "";
    }

    private float CheerShare(Fighter fighter)
    {
        float late = MathF.Abs(MathF.Sin(fighter.Radius + fighter.Depth * 5)) * CheerSpread;
        return ((float)Clock.Time - wonAt - CheerDelay - late) / CheerTime;
    }
}
