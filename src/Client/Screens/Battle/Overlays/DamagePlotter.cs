using System.Numerics;
using DesignConfig;
using Host;

/// <summary>How each kind of number flies, and where there is room for one over a unit. Without one in the scene no numbers are
/// shown.</summary>
public partial class DamagePlotter : QelSingleton<DamagePlotter>
{
    public const string Usual = "NormalDMG", Sector = "Sector", Backward = "Backward", Down = "Down";
    private const string Skill = "Skill", Critical = "Critical", Heal = "Heal";

    /// <summary>The curves go by seconds; moves are in tens of units.</summary>
    public sealed record PlotterInfo(string name_, float duration_, Curve ac_x, Curve ac_y, Curve ac_Scale, Curve ac_Alpha);

    private readonly record struct DamagePos(Vector3 worldPos, Vector2 localPos, Vector2 size)
    {
        public Vector2 Middle => (BattleOverlays.PlaceOf(worldPos) ?? default) + localPos;
    }

    public readonly List<PlotterInfo> List_ =
    [
        Flight(Usual, seconds: 0.6f, across: 0, up: 1.2f, scale: 0.75f),
        Flight(Backward, seconds: 0.6f, across: 1.5f, up: 1.2f, scale: 0.75f),
        Flight(Sector, seconds: 0.5f, across: 2, up: 0.8f, scale: 0.5f),
        Flight(Skill, seconds: 0.8f, across: 0, up: 1.2f, scale: 1),
        Flight(Critical, seconds: 0.8f, across: 0, up: 1.2f, scale: 1.2f),
        Flight(Heal, seconds: 0.8f, across: 0, up: 1.6f, scale: 0.65f),
    ];

    [Set] public string apply_Damage_Atk_ = Usual, apply_Dot_Atk_ = Sector, apply_Skill_Atk_ = Skill, apply_Critical_Dmg_ = Critical;
    [Set] public string apply_Damage_Def_ = Backward, apply_Dot_Def_ = Sector, apply_Skill_Def_ = Usual, apply_Heal_Me_ = Heal;
    [Set] public string apply_Heal_Other_ = Heal;
    [Set] public float maxHeight_ = 90;

    // Numbers over one unit form up to so many columns, as wide as a large number.
    private const int Columns = 5;
    private const float ColumnWidth = 76;

    private readonly List<DamagePos> damageFontRects_ = [];

    /// <summary>The numbers that are shown now.</summary>
    internal List<uDamage> Flying { get; } = [];

    public PlotterInfo? Find(string useName) => List_.Find(info => info.name_ == useName);
    public float GetDuration(string useName) => Find(useName)?.duration_ ?? 0;

    /// <summary>An offset for a new number, clear of those that are still shown: above them, or else beside them.</summary>
    public Vector2 GetPos(string type, Vector3 worldPos, Vector2 localPos, Vector2 size)
    {
        var step = GlobalPropertiesConfig.Config.battleDamageProperties.overlapOffSet_ * (type == Down ? 1 : -1);
        if (step.Y == 0) return localPos;
        for (int column = 0; column < Columns; column++)
        {
            float side = ColumnWidth * (column % 2 == 0 ? column / 2 : -(column + 1) / 2);
            for (var at = new Vector2(side, 0); MathF.Abs(at.Y) <= maxHeight_; at += step)
                if (!IsCovered(new(worldPos, localPos + at, size))) return localPos + at;
        }
        return localPos;
    }

    public void EnqueueFontUIInfo(Vector3 worldPos, Vector2 localPos, Vector2 size) => damageFontRects_.Add(new(worldPos, localPos, size));

    /// <summary>A number frees its own place: they don't end in the order in which they came.</summary>
    public void DequeueFontUIInfo(Vector3 worldPos, Vector2 localPos, Vector2 size) =>
        damageFontRects_.Remove(new(worldPos, localPos, size));

    /// <summary>A curve through pairs of a time and a value.</summary>
    internal static Curve Through(params (float Time, float Value)[] keys) =>
        new() { Keys = [.. keys.Select(static key => new Curve.Key(key.Time, key.Value))] };

    // A number strikes large, settles, drifts and fades while it shrinks a little.
    private static PlotterInfo Flight(string name, float seconds, float across, float up, float scale) =>
        new(
            name,
            seconds,
            Through((0, 0), (0.25f, across * 0.7f), (seconds, across)),
            Through((0, 0), (seconds, up)),
            Through((0, scale * 1.4f), (0.1f, scale), (seconds * 0.7f, scale), (seconds, scale * 0.7f)),
            Through((seconds * 0.8f, 1), (seconds, 0))
        );

    // Units stand close together, so the numbers of all count. Above there are panels.
    private bool IsCovered(DamagePos candidate)
    {
        var middle = candidate.Middle;
        if (middle.Y + candidate.size.Y / 2 > BattleOverlays.Ceiling) return true;
        foreach (var other in damageFontRects_)
            if (Vector2.LessThanAll(Vector2.Abs(other.Middle - middle), (other.size + candidate.size) / 2)) return true;
        return false;
    }
}
