using System.Numerics;
using Host;

// Around a giant's feet everybody who strikes by hand has a side of his own, so that each touches him and none hides another.
public partial class ElbowRoom
{
    // Degrees towards the eye from the side of a giant: of the nearest to it and of the furthest, and of one alone.
    private const float NearestSpot = 42, FurthestSpot = -5, OnlySpot = 20;

    // From the giant's edge to the middle of whoever strikes him, and to where the blow is seen; and how high that is, as a share of his
    // height.
    private const float ToStand = 0.9f, ToWound = -0.6f, WoundHeight = 0.7f;

    // The furthest from the eye keeps so much more distance, to be seen beside the nearest.
    private const float Beyond = 0.8f;

    /// <param name="side">1 while he strikes to the right, -1 to the left.</param>
    /// <param name="away">From the giant's edge.</param>
    /// <returns>From the giant's middle.</returns>
    private Vector3 SpotAt(Fighter giant, Fighter by, float side, float away)
    {
        int nearer = 0, others = 0;
        foreach (var mate in fighters)
        {
            if (mate == by || mate.IsFoe != by.IsFoe || !mate.Leaps || mate is not { DeadFor: 0, Guest: null }) continue;
            others++;
            if (mate.Depth < by.Depth) nearer++;
        }
        float share = others == 0 ? 0 : nearer / (float)others;
        float angle = others == 0 ? OnlySpot : float.Lerp(NearestSpot, FurthestSpot, share);
        var (sin, cos) = MathF.SinCos(angle * Angles.Degree);
        return (across * (-side * cos) - Away * sin) * (WidthOf(giant) / giant.Size + away + Beyond * share);
    }
}
