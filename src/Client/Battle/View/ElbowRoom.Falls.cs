using System.Numerics;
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
        FliesOff = 0.6f, FarthestOff = 4.2f, FarthestAside = 3;

    // What it costs to hide him wholly, in metres of his flight. Over him there must be room for what he has lost.
    private const float ToHideFallen = 12, OverFallen = 44;

    // Nobody takes a beaten enemy for one who is about to leap.
    private const string Shut = "closed";
    private const float Greys = 0.4f, GreysIn = 0.2f;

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

    private static float FlungOf(Fighter fighter)
    {
        if (!IsFlung(fighter)) return 0;
        float left = 1 - MathF.Min(1, (fighter.DeadFor - LastBlowStays) / FliesFor);
        return fighter.FliesAside * (1 - left * left);
    }

    // To the nearest place at which he and those who stand hide nothing of each other, until he lies.
    private void ChooseFlight(Transform eye, Fighter fallen)
    {
        if (fallen is not { IsFoe: true, DeadFor: > 0 and <= LastBlowStays + FliesFor } || !drawn.TryGetValue(fallen, out var own)) return;
        float back = fallen.KnockSide != 0 ? fallen.KnockSide : front, least = float.PositiveInfinity;
        float wayAside = 0, wayOff = 0;
        var from = Seen(eye, fallen.Place + across * (FlungOf(fallen) / fallen.Size) + Away * FlungOffOf(fallen));
        for (float off = FliesOff; off <= FarthestOff; off += FliesBack)
            for (float aside = -FarthestAside; aside <= FarthestAside; aside += FliesBack)
            {
                float cost = MathF.Abs(aside - back * FliesBack) + off - FliesOff;
                if (fallen.DeadFor > LastBlowStays) cost += MathF.Abs(aside - fallen.FliesAside) + MathF.Abs(off - fallen.FliesOff);
                if (cost >= least) continue;
                var to = Seen(eye, fallen.Place + across * (aside / fallen.Size) + Away * off);
                var way = new Vector2(to.X - from.X, to.Y - from.Y) * (own.Scale * from.Z);
                float size = from.Z / to.Z;
                var foot = new Vector2(own.Area.Center.X, own.Area.Y) + way;
                var area = new Area(foot.X - own.Area.Width * size / 2, foot.Y, own.Area.Width * size, own.Area.Height * size);
                float half = BattleOverlays.Size.X / 2;
                cost += ToHideFallen * MathF.Max(0, MathF.Max(area.Right - half, -half - area.X)) / area.Width;
                cost += ToHideFallen * MathF.Max(0, area.Top + OverFallen - BattleOverlays.Ceiling) / area.Height;
                foreach (var (one, other) in drawn)
                {
                    if (one == fallen || one.DeadFor > LastBlowStays + FliesFor) continue;
                    var shared = area.Shared(other.Area);
                    cost += ToHideFallen * shared.Width * shared.Height / (area.Width * area.Height);
                }
                if (cost < least) (least, wayAside, wayOff) = (cost, aside, off);
            }
        float share = fallen.DeadFor > LastBlowStays ? MathF.Min(1, Pace * QelTime.DeltaTime) : 1;
        (fallen.FliesAside, fallen.FliesOff) = (float.Lerp(fallen.FliesAside, wayAside, share), float.Lerp(fallen.FliesOff, wayOff, share));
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
