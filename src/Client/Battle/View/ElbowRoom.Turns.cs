using BattleSystem;
using Host;

// Whoever falls turns the fight: everybody holds still for a moment, and whoever has felled him leads until that has been seen. In a duel
// the eye comes closer too, and a skill of either side that strikes several holds everybody.
public partial class ElbowRoom
{
    private const float HoldsTurn = 0.2f, HoldsSeveral = 0.13f, SeesFall = 0.8f, ClosesInOnFall = 0.7f, BetweenTurns = 0.9f;

    // In other fights, where more enemies fall and sooner.
    private const float HoldsSmallTurn = 0.15f, SeesSmallFall = 0.5f;

    private float turnsAt = float.NegativeInfinity, turnsFor, severalAt = float.NegativeInfinity;

    private bool IsTurning => Clock.Time < turnsAt + turnsFor;

    private void SeeTurn(ZORBattleObject fallen, bool isFoe)
    {
        float now = (float)Clock.Time;
        if (IsRaid || !BattleMode.IsDuel && !isFoe || DamagePlotter.instance is not { } numbers) return;
        var victor = fallen.StruckBy?.By;
        if (isFoe) Reward(fallen, victor);
        if (numbers.Climax is { } hero && hero != victor) return;
        if (now < wonAt + CheerDelay || now < turnsAt + BetweenTurns) return;
        float seen = BattleMode.IsDuel ? SeesFall : SeesSmallFall;
        // Whoever has begun his next skill already leads with that one.
        if (victor is { StrikesLate: false }) numbers.Fell(fallen, seen);
        (turnsAt, turnsFor) = (now, seen);
        HoldEverybody(BattleMode.IsDuel ? HoldsTurn : HoldsSmallTurn);
        if (BattleMode.IsDuel) (closesAt, closest, wonOver) = (now, ClosesInOnFall, fallen.Transform.Position);
        string burst = StrokeEffects.Named(StrokeEffects.Downed, StrokeEffects.Foe);
        float size = Math.Clamp(fallen.Height * fallen.Transform.WorldScale.Y * Size, 1, Largest);
        GlintManager.SpawnAtFeet(fallen.ModelData, burst, size, follows: true);
    }

    // The stamp tells who has felled him, and what he has lost flies to that one.
    private void Reward(ZORBattleObject fallen, ZORBattleObject? victor)
    {
        uKnockOut.Show(fallen, victor);
        if (victor is { IsDead: false } && Clock.Time > wonAt + CheerDelay)
            ThrowLoot(victor, ShownOf(fallen.Transform.Position, Find(fallen)));
    }

    private void HoldForSeveral()
    {
        float now = (float)Clock.Time;
        if (!BattleMode.IsDuel || victims.Count < 2 || now < severalAt + BetweenTurns) return;
        severalAt = now;
        HoldEverybody(HoldsSeveral);
    }
}
