/*
 * Gives the curves of a named configuration. Each call searches anew, and an unknown name gives
 * null.
 */
using DesignConfig;

public partial class DamagePlotter
{
    public Curve? GetAnimationCurveX(string useName) => Find(useName)?.ac_x;
    public Curve? GetAnimationCurveY(string useName) => Find(useName)?.ac_y;
    public Curve? GetScaleCurve(string useName) => Find(useName)?.ac_Scale;
    public Curve? GetAlphaCurve(string useName) => Find(useName)?.ac_Alpha;
}
