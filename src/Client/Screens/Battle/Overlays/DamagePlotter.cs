using System.Numerics;
using DesignConfig;
using Host;

/// <summary>How each kind of number flies, and where there is room for one over a unit. Without one in the scene no numbers are
/// shown.</summary>
public partial class DamagePlotter : QelSingleton<DamagePlotter>
{
    public const string Usual = "NormalDMG", Sector = "Sector", Backward = "Backward", Down = "Down", Ultimate = "Ultimate";
    private const string Skill = "Skill", Critical = "Critical", Heal = "Heal";

    // For the rise of a number, and its size when it strikes.
    private const float Rise = 22;

    private const float UsualHeight = 30;
    private const float GiantsHead = 2;

    // An effect that is older than this belongs to another skill.
    private const string OfHits = "effect/";
    private const float Fresh = 0.15f, Pale = 0.25f, Goes = 0.12f;

    /// <summary>For so long a skill's effect is shown before another one's.</summary>
    internal const float Turn = 0.55f;

    /// <summary>For so long it may wait for that.</summary>
    internal const float Patience = 1.1f;

    /// <summary>The curves go by seconds; moves are in tens of units.</summary>
    public sealed record PlotterInfo(string name_, float duration_, Curve ac_x, Curve ac_y, Curve ac_Scale, Curve ac_Alpha);

    private readonly record struct DamagePos(Vector3 worldPos, Vector2 localPos, Vector2 size)
    {
        public Vector2 Middle => (BattleOverlays.PlaceOf(worldPos) ?? default) + localPos;
    }

    private readonly record struct Stack(Vector3 WorldPos, Vector2 LocalPos, Vector2 Size, Vector2 Step);

    public readonly List<PlotterInfo> List_ =
    [
        Flight(Usual, seconds: 0.5f, across: 0, up: 0.9f, scale: 0.95f, strike: 1.4f),
        Flight(Backward, seconds: 0.6f, across: 0, up: 0.9f, scale: 0.95f, strike: 1.4f),
        Flight(Sector, seconds: 0.5f, across: 0, up: 0.9f, scale: 0.6f),
        Flight(Skill, seconds: 0.6f, across: 0, up: 1, scale: 1.1f, strike: 1.4f),
        Flight(Critical, seconds: 0.65f, across: 0, up: 1.1f, scale: 1.2f, strike: 1.5f),
        Flight(Heal, seconds: 0.7f, across: 0, up: 1.1f, scale: 0.62f),
        Flight(Ultimate, seconds: 1.3f, across: 0, up: 1.2f, scale: 1.4f, strike: 1.6f),
    ];

    [Set] public string apply_Damage_Atk_ = Usual, apply_Dot_Atk_ = Sector, apply_Skill_Atk_ = Skill, apply_Critical_Dmg_ = Critical;
    [Set] public string apply_Damage_Def_ = Backward, apply_Dot_Def_ = Sector, apply_Skill_Def_ = Usual, apply_Heal_Me_ = Heal;
    [Set] public string apply_Heal_Other_ = Heal;
    [Set] public float maxHeight_ = 36;

    // How much larger a number is when it counts ten times as much, and how fast it is known what is usual.
    private const float LargerByTen = 2.6f, Smallest = 0.62f, Largest = 1.5f, Learns = 0.12f;

    private readonly List<DamagePos> damageFontRects_ = [];
    private readonly List<ZORBattleObject> performing = [];
    private readonly List<(ZORBattleObject Unit, float From, float Until)> turns = [];

    // As powers of ten, of what enemies and the player's side lose.
    private readonly float[] usual = new float[2];

    // Whose skill has taken effect, until that has been read.
    private (ZORBattleObject? Unit, float Until) read;

    /// <summary>The numbers that are shown now.</summary>
    internal List<uDamage> Flying { get; } = [];

    /// <summary>Whose numbers are seen alone, and until when.</summary>
    internal (ZORBattleObject? Unit, float Until) Loudest { get; set; }

    private ZORBattleObject? InTurn(float now)
    {
        foreach (var (unit, from, until) in turns)
            if (now >= from && now < until && !unit.IsDead) return unit;
        return null;
    }

    // Whose skill is to be seen now, if he needn't wait.
    private ZORBattleObject? Skilled(float now)
    {
        if (IsClimax(now)) return climax.Unit;
        if (OfGround(now) is { } boss) return boss;
        if (InTurn(now) is { } next) return next;
        if (now < read.Until && read.Unit is { IsDead: false } last) return last;
        performing.RemoveAll(static unit => unit == null || !unit.Performs);
        for (int i = performing.Count - 1; i >= 0; i--)
            if (!IsPatient(performing[i], now)) return performing[i];
        return null;
    }

    /// <summary>A skill has begun: the newest one leads while none takes effect.</summary>
    internal void Begin(ZORBattleObject unit)
    {
        begun = (unit, (float)Clock.Time);
        if (final.Unit == unit && Clock.Time >= rest.Until) final = default;
        performing.Remove(unit);
        performing.Add(unit);
        met.RemoveAll(one => one.By == unit);
        uDamage.EndOf(unit);
    }

    /// <summary>What takes effect at the same time is shown one after the other.</summary>
    /// <returns>In how many seconds this one's turn comes; nothing if others would keep it waiting too long.</returns>
    internal float? TakeTurn(ZORBattleObject unit, float seconds = Turn, float patience = Patience)
    {
        float now = (float)Clock.Time;
        turns.RemoveAll(turn => now >= turn.Until);
        for (int i = 0; i < turns.Count; i++)
        {
            var (other, from, until) = turns[i];
            if (other != unit) continue;
            if (i == turns.Count - 1) turns[i] = (unit, from, MathF.Max(until, now + seconds));
            return MathF.Max(from - now, 0);
        }
        float start = MathF.Max(MathF.Max(now, FreeFrom(unit)), turns is [.., var last] ? last.Until : 0);
        if (start - now > patience) return null;
        turns.Add((unit, start, start + seconds));
        return start - now;
    }

    /// <summary>Whether its effect is shown or read now, or still has to be.</summary>
    internal bool HasTurn(ZORBattleObject unit)
    {
        if (read.Unit == unit && Clock.Time < read.Until || OfGround((float)Clock.Time) == unit) return true;
        if (final is { IsSkill: true } && final.Unit == unit && IsFinal((float)Clock.Time)) return true;
        foreach (var (other, _, until) in turns)
            if (other == unit) return Clock.Time < until;
        return false;
    }

    /// <summary>What earlier skills have left goes, unless what falls onto marked ground is to be seen.</summary>
    internal void ShowSkill()
    {
        float now = (float)Clock.Time;
        if (now < ground.Strikes || OfGround(now) != null) return;
        foreach (var effect in Effect.Visible)
        {
            if (effect.OnCanvas || effect.Loop || effect.Age < Fresh || !effect.Path.StartsWith(OfHits, StringComparison.Ordinal)) continue;
            var whole = effect.GetComponentInParent<Glint>();
            if (whole == null || whole.Strength <= Pale) continue;
            whole.Strength = Pale;
            whole.StopSmoothly(Goes);
        }
    }

    /// <summary>How large a number is beside the usual ones of that side: what does more damage is larger.</summary>
    internal float Weigh(float damage, bool isMine, bool isNew = false)
    {
        float now = MathF.Log10(MathF.Max(damage, 1));
        ref float known = ref usual[isMine ? 1 : 0];
        if (known == 0) known = now;
        float weight = Math.Clamp(MathF.Pow(LargerByTen, now - known), Smallest, Largest);
        if (isNew) known = float.Lerp(known, now, Learns);
        return weight;
    }

    public PlotterInfo? Find(string useName)
    {
        foreach (var info in List_)
            if (info.name_ == useName) return info;
        return null;
    }

    public float GetDuration(string useName) => Find(useName)?.duration_ ?? 0;

    /// <summary>An offset for a new number on a giant, clear of those that are still shown. They stand above each other.</summary>
    public Vector2 GetPos(string type, Vector3 worldPos, Vector2 localPos, Vector2 size)
    {
        var step = GlobalPropertiesConfig.Config.battleDamageProperties.overlapOffSet_ * (type == Down ? 1 : -1);
        if (step.Y == 0) return localPos;
        // Small numbers take small steps, or they would leave the body that they belong to.
        step *= MathF.Min(1, size.Y / UsualHeight);
        var stack = new Stack(worldPos, localPos, size, step);
        return FindRoom(stack, amongNumbers: false)
            ?? FindRoom(stack, amongNumbers: true)
            ?? localPos;
    }

    public void EnqueueFontUIInfo(Vector3 worldPos, Vector2 localPos, Vector2 size) => damageFontRects_.Add(new(worldPos, localPos, size));

    /// <summary>A number frees its own place: they don't end in the order in which they came.</summary>
    public void DequeueFontUIInfo(Vector3 worldPos, Vector2 localPos, Vector2 size) =>
        damageFontRects_.Remove(new(worldPos, localPos, size));

    /// <summary>A curve through pairs of a time and a value.</summary>
    internal static Curve Through(params (float Time, float Value)[] keys) =>
        new() { Keys = [.. keys.Select(static key => new Curve.Key(key.Time, key.Value))] };

    // It strikes large, settles, drifts and fades while it shrinks a little.
    private static PlotterInfo Flight(string name, float seconds, float across, float up, float scale, float strike = 1.15f) =>
        new(
            name,
            seconds,
            Through((0, 0), (0.25f, across * 0.7f), (seconds, across)),
            Through((0, 0), (seconds, up)),
            Through((0, scale * strike), (0.1f, scale), (seconds * 0.7f, scale), (seconds, scale * 0.7f)),
            Through((seconds * 0.85f, 1), (seconds, 0))
        );

    private Vector2? FindRoom(in Stack stack, bool amongNumbers)
    {
        float highest = GiantsHead * maxHeight_;
        for (var up = Vector2.Zero; MathF.Abs(up.Y) - MathF.Abs(stack.Step.Y) < highest; up += stack.Step)
        {
            var place = new DamagePos(stack.WorldPos, stack.LocalPos + up, stack.Size);
            if (up.Y > 0 && place.Middle.Y + stack.Size.Y / 2 > BattleOverlays.Ceiling - uDamage.OverPoint - Rise) return null;
            if (!IsCovered(place, amongNumbers)) return place.localPos;
        }
        return null;
    }

    // Units stand close together, so the numbers and bars of all count.
    private bool IsCovered(DamagePos candidate, bool amongNumbers = false)
    {
        var middle = candidate.Middle;
        if (!amongNumbers && BattleOverlays.IsTaken(middle + new Vector2(0, uDamage.OverPoint), candidate.size)) return true;
        foreach (var other in damageFontRects_)
            if (Vector2.LessThanAll(Vector2.Abs(other.Middle - middle), (other.size + candidate.size) / 2)) return true;
        return false;
    }
}
