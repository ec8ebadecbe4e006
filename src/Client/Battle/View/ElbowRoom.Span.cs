using System.Numerics;
using Host;

// Whoever keeps far away from a fight is drawn nearer to its middle, so that the camera can come closer to all. In raids distances matter.
public partial class ElbowRoom
{
    // From here on only a share of the distance is drawn, in metres to either side.
    private const float Span = 1.8f, ShareBeyond = 0.35f, SpanPace = 1.5f;

    private float? middle;

    private void DrawTogether()
    {
        var (left, right) = (float.MaxValue, float.MinValue);
        foreach (var fighter in fighters)
        {
            if (fighter.DeadFor > 0) continue;
            float place = Vector3.Dot(fighter.Place, across);
            (left, right) = (MathF.Min(left, place), MathF.Max(right, place));
        }
        if (IsRaid || left > right) return;
        middle = float.Lerp(middle ?? (left + right) / 2, (left + right) / 2, MathF.Min(1, SpanPace * QelTime.DeltaTime));
        foreach (var fighter in fighters)
        {
            if (fighter.IsDown) continue;
            float aside = Vector3.Dot(fighter.Place, across) - middle.Value;
            float beyond = MathF.Max(MathF.Abs(aside) - Span, 0);
            fighter.Wanted -= MathF.Sign(aside) * beyond * (1 - ShareBeyond) * fighter.Size;
        }
    }
}
