using System.Numerics;
using BattleSystem;
using Host;

// Whoever fights hand to hand is drawn beside his foe, in the same depth and on the side of his own party, so that both are seen whole.
public partial class ElbowRoom
{
    // Between the two, for their weapons.
    private const float Beside = 0.45f;

    // So far to the side marked ground is looked at, in these steps.
    private const float MarkStep = 0.25f;

    private static ZORBattleObject? PreyOf(ZORBattleObject unit) =>
        !IsRaid && !unit.IsDead && unit.AttackRange is > 0 and < ArmsLength ? unit.StruckByHand() : null;

    // One foe has one partner, and keeps him while they fight. The others who strike him only stand on their side.
    private void ChoosePartners()
    {
        foreach (var fighter in fighters)
            if (fighter.Prey is { } prey && (prey.DeadFor > 0 || !fighters.Contains(prey))) fighter.Prey = null;
        foreach (var fighter in fighters)
            if (fighter.Partner is { } with && (!fighters.Contains(with) || !Strikes(fighter, with))) fighter.Partner = with.Partner = null;
        foreach (var hero in fighters)
        {
            if (hero.IsFoe || hero.IsGiant || hero.Partner != null) continue;
            if (hero.Prey is { Partner: null, IsGiant: false } prey) (hero.Partner, prey.Partner) = (prey, hero);
        }
    }

    private static bool Strikes(Fighter a, Fighter b) => (a.IsFoe ? b : a).Prey == (a.IsFoe ? a : b);

    // Both come as near to the eye as the nearer of them.
    private static void Align(Fighter a, Fighter b)
    {
        float deepA = a.Depth + a.Nearer, deepB = b.Depth + b.Nearer, depth = MathF.Min(deepA - a.Lane, deepB - b.Lane);
        (a.Lane, b.Lane) = (deepA - depth, deepB - depth);
    }

    // Drawn elsewhere than they stand, the two still look at each other.
    private void Face(Fighter fighter, float share)
    {
        float turn = 0;
        if (fighter is { Prey: { } prey, IsGiant: false })
        {
            turn = HeadingOf(ShownOf(prey.Stands, prey) - ShownOf(fighter.Stands, fighter)) - HeadingOf(prey.Stands - fighter.Stands);
            turn = MathF.IEEERemainder(turn, MathF.Tau);
        }
        fighter.Turn += MathF.IEEERemainder(turn - fighter.Turn, MathF.Tau) * share;
    }

    private static float HeadingOf(Vector3 way) => MathF.Atan2(way.X, way.Z);

    // How far he may be drawn to either side without crossing the edge of marked ground.
    private void LookAtMarks(Fighter fighter)
    {
        (fighter.FarthestLeft, fighter.FarthestRight) = (-Farthest, Farthest);
        if (fighter is not { Guest: null, IsFoe: false }) return;
        if (fighter.Lane > 0 && CrossesEdge(fighter, 0)) fighter.Lane = 0;
        (fighter.FarthestLeft, fighter.FarthestRight) = (-Free(-1), Free(1));

        float Free(int side)
        {
            float way = 0;
            while (way < Farthest && !CrossesEdge(fighter, side * (way + MarkStep))) way += MarkStep;
            return way;
        }
    }
}
