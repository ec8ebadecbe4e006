using BattleSystem;
using Host;

// Whoever only stands by takes part: when one of his side has struck, he shouts for joy and hops once.
public partial class ElbowRoom
{
    private const float HopTime = 0.34f, HopHeight = 0.2f, HopSpread = 0.16f;

    private void TakePart(Fighter fighter, ZORBattleObject unit)
    {
        bool isGlad =
            fighter is { IsGiant: false, DeadFor: 0, Guest: null, Cheers: false, IsWincing: false, Braces: 0 }
            && DamagePlotter.instance is { Told: { } leader } numbers
            && leader != unit
            && numbers.HasMet(leader)
            && Find(leader) is { } mate
            && mate.IsFoe == fighter.IsFoe
            && !unit.Casts;
        if (isGlad == fighter.IsGlad) return;
        fighter.IsGlad = isGlad;
        if (isGlad) fighter.GladSince = (float)Clock.Time;
        if (fighter.Cheers) return;
        foreach (var body in unit.ModelData.usedMeshRenderer_)
            body.Face = isGlad ? Shout
                : fighter.IsWincing ? Pain
                : "";
    }

    private static float HopOf(Fighter fighter)
    {
        float late = MathF.Abs(MathF.Sin(fighter.Radius + fighter.Depth * 5)) * HopSpread;
        float share = ((float)Clock.Time - fighter.GladSince - late) / HopTime;
        return fighter.IsGlad && share is > 0 and < 1 ? HopHeight * fighter.Rest * MathF.Sin(share * MathF.PI) : 0;
    }
}
