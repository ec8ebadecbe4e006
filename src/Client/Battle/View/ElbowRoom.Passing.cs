using System.Numerics;
using Host;

// Two of the same side who change places, or leap at the same foe, pass before and behind each other, not through.
public partial class ElbowRoom
{
    // Bodies sway beyond the room they take up; and how far one steps out of the way.
    private const float Swaying = 1.15f, FarthestPassing = 1.3f, PassPace = 16;

    private void PassBy(float share)
    {
        bool isMarked = GroundMark.Visible.Any(static mark => mark.Body > 0 && mark.Tint.A > 0);
        foreach (var fighter in fighters)
        {
            float way = 0;
            // Nobody steps across the edge of marked ground for it.
            if (Yields(fighter) && (fighter.IsFoe || !isMarked))
                foreach (var other in fighters)
                    if (other != fighter && other.IsFoe == fighter.IsFoe && Yields(other)) way += WayAround(fighter, other);
            fighter.Passing = float.Lerp(fighter.Passing, Math.Clamp(way, -FarthestPassing, FarthestPassing), share);
        }
    }

    private static bool Yields(Fighter fighter) => fighter is { DeadFor: 0, IsGiant: false, Guest: null, Holds: false, Hover: 0 };

    // Towards the eye for whoever is nearer to it already, and half of what is missing for each.
    private float WayAround(Fighter fighter, Fighter other)
    {
        var apart = fighter.Place + OwnShift(fighter) + LeapOf(fighter) - other.Place - OwnShift(other) - LeapOf(other);
        float aside = Vector3.Dot(apart, across), behind = Vector3.Dot(apart, Away), room = (fighter.Radius + other.Radius) * Swaying;
        if (MathF.Abs(aside) >= room) return 0;
        bool isNearer = behind != 0 ? behind < 0 : fighters.IndexOf(fighter) < fighters.IndexOf(other);
        float depth = MathF.Abs(behind + fighter.Passing - other.Passing);
        return MathF.Max(0, MathF.Sqrt(room * room - aside * aside) - depth) / 2 * (isNearer ? 1 : -1);
    }
}
