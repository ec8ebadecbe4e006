using System.Numerics;
using BattleSystem;
using Host;

// In raids everybody is seen clearly inside the ground that will be struck or outside it, as it is: never on its edge.
public partial class ElbowRoom
{
    // In metres, and how many ways are tried.
    private const float InsideEdge = 0.4f, OffEdge = 0.75f, EdgeStep = 0.2f, FarthestFromEdge = 1.6f, EdgePace = 12;
    private const int Ways = 8;

    // Other parties get out of the way: where they are drawn nobody is struck.
    private const float GuestsStep = 0.6f, GuestsFarthest = 6, GuestsPace = 7;

    private void KeepOffEdges()
    {
        float share = MathF.Min(1, EdgePace * QelTime.DeltaTime);
        bool isMarked = IsRaid && GroundMark.Visible.Any(static mark => mark.Body > 0 && mark.Tint.A > 0);
        float hurry = MathF.Min(1, GuestsPace * QelTime.DeltaTime);
        foreach (var fighter in fighters)
        {
            if (fighter.Guest is { IsSeen: true })
            {
                fighter.Clears = Vector3.Lerp(fighter.Clears, isMarked && fighter.DeadFor == 0 ? WayOutOfMark(fighter) : default, hurry);
                continue;
            }
            if (isMarked) ComeHome(fighter);
            bool stands = isMarked && fighter is { IsFoe: false, Guest: null, DeadFor: 0 } && LeapBy(fighter) is not { IsBack: false };
            fighter.Clears = Vector3.Lerp(fighter.Clears, stands ? WayOffEdge(fighter) : default, share);
        }
    }

    private Vector3 WayOffEdge(Fighter fighter)
    {
        var drawn = ShownOf(fighter.Stands, fighter) + LeapOf(fighter) - fighter.Clears;
        bool isHit = TouchesMark(fighter.Place, fighter.Radius);
        for (float far = 0; far <= FarthestFromEdge; far += EdgeStep)
        {
            for (int i = 0; i < (far == 0 ? 1 : Ways); i++)
            {
                var (aside, away) = MathF.SinCos(i * MathF.Tau / Ways);
                var way = (across * aside - Away * away) * far;
                float body = isHit ? MathF.Max(fighter.Radius - InsideEdge, Unseen) : fighter.Radius + OffEdge;
                if (TouchesMark(drawn + way, body) == isHit) return way;
            }
        }
        return default;
    }

    // Whoever still stands where he has struck the boss would seem to be caught, or safe.
    private void ComeHome(Fighter hero)
    {
        if (hero.IsFoe || LeapBy(hero) is not { IsBack: false } leap || DamagePlotter.instance is not { IsWarning: true }) return;
        var drawn = ShownOf(hero.Stands, hero) + LeapOf(hero);
        if (TouchesMark(drawn, hero.Radius) != TouchesMark(hero.Place, hero.Radius)) leap.TurnBack();
    }

    private Vector3 WayOutOfMark(Fighter guest)
    {
        var drawn = ShownOf(guest.Stands, guest);
        for (float far = 0; far <= GuestsFarthest; far += GuestsStep)
        {
            for (int i = 0; i < (far == 0 ? 1 : Ways); i++)
            {
                // Away from the eye first, and never towards the player's party.
                var (aside, away) = MathF.SinCos((i + 1) / 2 * (i % 2 == 0 ? 1 : -1) * MathF.PI / Ways);
                var way = (across * aside + Away * away) * far;
                if (!TouchesMark(drawn + way, guest.Radius + OffEdge)) return way;
            }
        }
        return default;
    }

    private static bool TouchesMark(Vector3 place, float radius)
    {
        foreach (var mark in GroundMark.Visible)
            if (mark is { Body: > 0, Tint.A: > 0 } && mark.Touches(place, radius)) return true;
        return false;
    }
}
