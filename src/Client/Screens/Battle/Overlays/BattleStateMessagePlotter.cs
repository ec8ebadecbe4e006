/*
 * Keeps a table that gives each kind of caption a duration and one curve per axis. The three
 * getters by type go through Find, so a type without an entry yields duration 0 and null curves.
 */
using System.Numerics;
using DesignConfig;
using Host;
using static DamagePlotter;

/// <summary>How the captions of conditions move.</summary>
public class BattleStateMessagePlotter : QelSingleton<BattleStateMessagePlotter>
{
    public enum eType { None, StatusUp, StatusDown, StatusSector }

    public sealed record PlotterInfo(eType type_, float duration_, Curve ac_x, Curve ac_y);

    /// <summary>
    /// Only one axis varies per status: StatusUp runs on y from -0.4 at 0 to 0 at 0.2, StatusDown
    /// mirrors it, and StatusSector does so on x.
    /// </summary>
    public readonly List<PlotterInfo> list_ =
    [
        new(eType.None, 0.8f, Curve.Constant(0), Curve.Constant(0)),
        new(eType.StatusUp, 0.9f, Curve.Constant(0), Through((0, -0.4f), (0.2f, 0))),
        new(eType.StatusDown, 0.9f, Curve.Constant(0), Through((0, 0.4f), (0.2f, 0))),
        new(eType.StatusSector, 0.9f, Through((0, 0.4f), (0.2f, 0)), Curve.Constant(0)),
    ];

    /// <summary>Where captions begin, in hundreds of units from their places: on them, or one couldn't tell whom they concern.</summary>
    public readonly List<Vector3> randomPos_ = [Vector3.Zero];

    public float GetDuration(eType type) => Find(type)?.duration_ ?? 0;
    public Curve? GetAnimationCurveX(eType type) => Find(type)?.ac_x;
    public Curve? GetAnimationCurveY(eType type) => Find(type)?.ac_y;
    public Vector3 GetRandomPos() => randomPos_.Count == 0 ? Vector3.Zero : randomPos_[Dice.Range(0, randomPos_.Count)];

    private PlotterInfo? Find(eType type)
    {
        // Searched from the end, so a later entry overrides an earlier one of the same type.
        var found = list_.FindLast(info => info.type_ == type);
        // An empty list gives null without a log.
        if (found is null && list_.Count > 0) QelDebug.Log($"type is not exist in list! [ type : {type} ]");
        return found;
    }
}
