using Host;

/// <summary>Part of a picture made of several graphics: as opaque as the one that it stands on.</summary>
public class FadesWithParent : Component
{
    private Graphic? own, below;

    protected override void OnStart()
    {
        own = GetComponent<Graphic>();
        below = Transform.Parent!.GetComponentInParent<Graphic>(includeInactive: true);
    }

    protected override void OnLateFrame()
    {
        if (own == null || below == null) return;
        float alpha = below.Enabled ? below.Alpha : 0;
        if (own.Alpha == alpha) return;
        own.Alpha = alpha;
        if (own is Text { LowerColor: { } lower } text) text.LowerColor = lower.WithAlpha(alpha);
    }
}
