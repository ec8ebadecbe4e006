using BattleSystem;
using Host;

// Whoever falls turns a duel: everybody holds still for a moment, the eye comes closer, and whoever has felled him leads until that has
// been seen. A skill of either side that strikes several holds everybody too.
public partial class ElbowRoom
{
    private const float HoldsTurn = 0.2f, HoldsSeveral = 0.13f, SeesFall = 0.8f, ClosesInOnFall = 0.7f, BetweenTurns = 0.9f;

    private float turnsAt = float.NegativeInfinity, severalAt = float.NegativeInfinity;

    private bool IsTurning => Clock.Time < turnsAt + SeesFall;

    private void SeeTurn(ZORBattleObject fallen)
    {
        float now = (float)Clock.Time;
        bool isOver = now < wonAt + CheerDelay || now < turnsAt + BetweenTurns;
        if (!BattleMode.IsDuel || isOver || DamagePlotter.instance is not { } numbers) return;
        if (numbers.Climax is { } hero && hero != fallen.StruckBy?.By) return;
        // Whoever has begun his next skill already leads with that one.
        if (fallen.StruckBy is { By.StrikesLate: false }) numbers.Fell(fallen, SeesFall);
        (turnsAt, closesAt, closest, wonOver) = (now, now, ClosesInOnFall, fallen.Transform.Position);
        HoldEverybody(HoldsTurn);
        string burst = StrokeEffects.Named(StrokeEffects.Downed, StrokeEffects.Foe);
        float size = Math.Clamp(fallen.Height * fallen.Transform.WorldScale.Y * Size, 1, Largest);
        GlintManager.SpawnAtFeet(fallen.ModelData, burst, size, follows: true);
    }

    private void HoldForSeveral()
    {
        float now = (float)Clock.Time;
        if (!BattleMode.IsDuel || victims.Count < 2 || now < severalAt + BetweenTurns) return;
        severalAt = now;
        HoldEverybody(HoldsSeveral);
    }
}
