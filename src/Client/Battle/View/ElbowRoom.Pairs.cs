using System.Numerics;
using BattleSystem;
using Host;

// Whoever fights hand to hand is drawn beside his foe, in the same depth and on the side of his own party, so that both are seen whole.
public partial class ElbowRoom
{
    // Between the two, for their weapons.
    private const float Beside = 0.45f;

    // Of what is missing for that the hero makes so much, his foe the rest.
    private const float HerosShare = 0.2f;

    // In these steps marked ground is looked for beside him.
    private const float MarkStep = 0.25f;

    private static ZORBattleObject? PreyOf(ZORBattleObject unit) =>
        !IsRaid && !unit.IsDead && unit.AttackRange is > 0 and < ArmsLength ? unit.StruckByHand() : null;

    // Whoever is beset by others too stays among them, and a foe has one partner only.
    private void ChoosePartners()
    {
        foreach (var fighter in fighters)
        {
            fighter.Partner = null;
            if (fighter.Prey is not { DeadFor: 0 } prey || !fighters.Contains(prey)) fighter.Prey = null;
        }
        foreach (var hero in fighters)
        {
            if (hero.IsFoe || hero.IsGiant || hero.Prey is not { IsGiant: false, Partner: null } prey) continue;
            if (!fighters.Exists(other => other.Prey == hero && other != prey)) (hero.Partner, prey.Partner) = (prey, hero);
        }
    }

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
        if (fighter.Lane != 0 && CrossesEdge(fighter, 0)) fighter.Lane = 0;
        (fighter.FarthestLeft, fighter.FarthestRight) = (-Free(-1), Free(1));

        float Free(int side)
        {
            float way = 0;
            while (way < Farthest && !CrossesEdge(fighter, side * (way + MarkStep))) way += MarkStep;
            return way;
        }
    }
}
