/*
 * Turns a path's name into points along z, and these into a template spline with its length
 * measured. ToSpline puts the preset's own point objects into the spline, so changing them there
 * changes the preset too.
 */
using System.Numerics;

/// <summary>The shapes of paths that projectile templates name.</summary>
public sealed class QelSplinePreset(params QelSplinePoint[] points)
{
    /// <summary>
    /// Fitting scales z by distance / 5, so a path drawn to 5 ends at the aim and one drawn to 12
    /// ends 2.4 times as far out.
    /// </summary>
    private const float Reach = QelSpline.AutoRatioMax, PiercingReach = 12;

    public readonly QelSplinePoint[] splinePoints_ = points;

    public static QelSplinePreset Named(string name) => name switch
    {
        "line" => Line(Reach),
        "far" => Line(PiercingReach),
        "lob" => Bent(new(0, 0.35f, 0), default),
        "arc" => Bent(new(0, 2.2f, 0), new(0.6f, 0.4f, 0)),
        "sway" => Bent(new(0, 0.4f, 0), new(1.6f, 0.6f, 0)),
        _ => throw new FormatException($"There is no path '{name}'."),
    };

    public QelSpline ToSpline(float speed)
    {
        var spline = new QelSpline();
        spline.splinePoints_.Clear();
        spline.splinePoints_.AddRange(splinePoints_);
        spline.ResetApproximateLengthEditor(speed);
        return spline;
    }

    // Handles of a third of each piece give an even speed.
    private static QelSplinePreset Line(float reach) =>
        new(Point(default, new(0, 0, reach / 3)), Point(new(0, 0, reach), new(0, 0, reach / 3)));

    private static QelSplinePreset Bent(Vector3 bulge, Vector3 shake)
    {
        var handle = new Vector3(0, 0, Reach / 6);
        var top = Point(bulge + new Vector3(0, 0, Reach / 2), handle);
        top.random_ = shake;
        // The end handles take two thirds of the bulge: for a height of 2.2 they lie about 1.47
        // high, and the path peaks halfway.
        return new(Point(default, handle + bulge * (2 / 3f)), top, Point(new(0, 0, Reach), handle - bulge * (2 / 3f)));
    }

    private static QelSplinePoint Point(Vector3 center, Vector3 handle) => new(center - handle, center, center + handle);
}
