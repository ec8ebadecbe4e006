using BattleSystem;
using Host;
using Rendering;

// Whoever falls has his moment: an enemy hangs on the last blow and is flung back by it; from a hero of the player's his spirit rises.
public partial class ElbowRoom
{
    // A giant who lies rests on his hat's brim, not in the ground.
    private const float BrimHeight = 0.5f, FallsFor = 0.5f, Shaded = 1.1f, Aside = 0.3f;

    // The last blow is held for so long. Then it flings him so far and so high, in metres.
    private const float LastBlowStays = 0.2f, FliesFor = 0.38f, FliesBack = 0.6f, FliesHigh = 0.5f,
        FliesOff = 1.5f, FarthestOff = 5, BehindOthers = 1;

    // Nobody takes a beaten enemy for one who is about to leap.
    private const string Shut = "closed";
    private const float Greys = 0.8f, GreysIn = 0.2f;

    private static void LookBeaten(Fighter fighter, ZORBattleObject unit)
    {
        if (!fighter.IsFoe || fighter.Holds) return;
        float grey = Greys * MathF.Min(1, fighter.DeadFor / GreysIn);
        foreach (var body in unit.ModelData.usedMeshRenderer_)
        {
            body.Face = fighter.HasLeft ? Shut : "";
            if (fighter.HasLeft) ShaderConstant.SetFloat(body, ShaderConstant.Type.GreyscaleFactor, grey);
            else ShaderConstant.Clear(body, ShaderConstant.Type.GreyscaleFactor);
        }
    }

    private static bool IsFlung(Fighter fighter) => fighter is { IsFoe: true, IsGiant: false, Guest: null, DeadFor: > LastBlowStays };

    private float FlungOf(Fighter fighter)
    {
        if (!IsFlung(fighter)) return 0;
        float left = 1 - MathF.Min(1, (fighter.DeadFor - LastBlowStays) / FliesFor);
        return (fighter.KnockSide != 0 ? fighter.KnockSide : front) * FliesBack * (1 - left * left);
    }

    // While the last blow is still held: behind everybody whom he would cover.
    private void ChooseFlight(Fighter fallen)
    {
        if (fallen is not { IsFoe: true, DeadFor: > 0 and <= LastBlowStays }) return;
        float off = FliesOff;
        foreach (var other in fighters)
        {
            float apart = MathF.Abs(other.Across + other.Aside - fallen.Across - fallen.Aside);
            if (other is { DeadFor: 0, IsGiant: false, Guest: null } && apart < other.Half + fallen.Half + FliesBack)
                off = MathF.Max(off, other.Depth - fallen.Depth + BehindOthers);
        }
        fallen.FliesOff = MathF.Min(off, FarthestOff);
    }

    // Away from the eye too.
    private static float FlungOffOf(Fighter fighter)
    {
        if (!IsFlung(fighter) || IsRaid) return 0;
        float left = 1 - MathF.Min(1, (fighter.DeadFor - LastBlowStays) / FliesFor);
        return fighter.FliesOff * (1 - left * left);
    }

    private static float FlightHighOf(Fighter fighter)
    {
        if (!IsFlung(fighter)) return 0;
        float share = MathF.Min(1, (fighter.DeadFor - LastBlowStays) / FliesFor);
        return 4 * FliesHigh * share * (1 - share);
    }

    private static void HoldLastBlow(ZORBattleObject fallen)
    {
        PushPicture();
        foreach (var body in fallen.ModelData.usedMeshRenderer_) body.StillUntil = (float)Clock.Time + LastBlowStays;
    }

    private static float LyingOf(Fighter fighter) =>
        fighter.Holds ? fighter.Radius * BrimHeight * MathF.Min(1, fighter.DeadFor / FallsFor) : 0;

    // He raises dust, and the ground under him is dark.
    private void LandAt(ZORBattleObject giant)
    {
        PushPicture();
        float tall = giant.Height * giant.Transform.WorldScale.Y;
        var landing = GlintManager.SpawnAtFeet(giant.ModelData, StrokeEffects.Named(StrokeEffects.Landing, "white"), tall * Shaded);
        if (landing != null) landing.Transform.Position = giant.Transform.Position - across * (tall * Aside);
    }

    private static void MournAt(ZORBattleObject fallen)
    {
        PushPicture();
        string spirit = StrokeEffects.Named(StrokeEffects.Spirit, "white");
        GlintManager.SpawnAtFeet(fallen.ModelData, spirit);
    }
}
