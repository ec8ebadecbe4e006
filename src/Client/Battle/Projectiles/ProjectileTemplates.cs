using Host;
using Qel.Shared;

/// <summary>The texts of projectiles and of what they show, and which of them a unit shoots.</summary>
public static class ProjectileTemplates
{
    /// <summary>The folder of effects that fly or mark an impact. They are named by form and element: "shot/orb_fire".</summary>
    public const string Shots = "shot/";

    /// <summary>The flash at the weapon.</summary>
    public const string Launch = "launch";

    /// <summary>Added to a shot's name: where it arrives, and where a giant's blow breaks out of the ground.</summary>
    public const string Hit = "hit", Slam = "slam";

    private const string Arrow = "arrow", Flame = "flame";
    private const float Round = 0.5f, SlamSize = 1.1f;

    private static readonly string[] spells = ["orb", "lance", "flame", "drops", "leaves"];

    private static readonly Lazy<string[]> lines = new(static () =>
    {
        using var text = new StreamReader(typeof(ProjectileTemplates).Assembly.GetManifestResourceStream("projectiles.txt")!);
        return [.. text.ReadToEnd().Split('\n').Where(static line => line.Length > 0 && line[0] != '#')];
    });

    /// <param name="moves">The unit's set of movements, which follows from its weapon or build.</param>
    /// <param name="heals">Healers are known by what they send, whatever their element.</param>
    public static string For(Projectile kind, string moves, string element, bool heals) => (kind, moves, element.ToLowerInvariant()) switch
    {
        (Projectile.Straight, _, _) => "piercing_shot",
        (Projectile.Floor or Projectile.SubSplash, _, _) => "meteor",
        (Projectile.Pass or Projectile.Cushion or Projectile.Return or Projectile.Rehit, _, _) => "bouncing_orb",
        (_, "bow", _) => "arrow",
        (_, "heavy" or "fists", _) => "stone_throw",
        (_, "lute", _) => "song",
        _ when heals => "blessing",
        (_, _, "fire") => "fire_ball",
        (_, _, "water") => "water_drop",
        (_, _, "wood") => "leaf_shot",
        (_, _, "light") => "light_beam",
        (_, _, "dark") => "dark_missile",
        _ => "magic_bolt",
    };

    public static string Text(string name)
    {
        string line = Array.Find(lines.Value, l => l.StartsWith(name + " ", StringComparison.Ordinal)) ?? lines.Value[0];
        return $"{name}\n  + QelProjectile {line[line.IndexOf(' ')..]}";
    }

    /// <summary>A flying effect has layers that fade one after the other when the flight ends. What a foe sends has a red glow, and a
    /// thin red rim where it arrives.</summary>
    public static string ShotText(string name)
    {
        string[] words = name.Split('_');
        var (form, tint, isFoes) = (words[0], TintOf(words[1]), words[^1] == StrokeEffects.Enemy);
        if (form == Launch)
            return $"{name}\n  + Glint lifeTime=0.5{Layer("burst", form, tint, 0.5f)}";
        if (words.Contains(Hit))
            return $"{name}\n  + Glint lifeTime=1.1{Layer("burst", form + "_hit", tint, 0.8f)}{Foes("rim", 0.8f)}";
        if (words.Contains(Slam))
            return $"{name}\n  + Glint lifeTime=1{Layer("ground", Slam, "FFFFFF", 1)}{Risen(form, tint)}";
        string tail = form != Arrow ? Layer("tail", form + "_tail", tint) : "";
        return $"{name}\n  + Glint{Foes("head_glow")}{Foes("tail")}{tail}{Layer("head", form + "_head", tint)}";

        string Foes(string look, float length = 0) => isFoes ? Layer(look, "foe_" + look, TintOf(StrokeEffects.Enemy), length) : "";
    }

    // What a giant's blow throws up is as high as a body, but flames would hide it.
    private static string Risen(string form, string tint) =>
        form == Flame ? Layer("burst", Flame + "_low", "FFFFFF", 1) : Layer("burst at=0,0.7,0", form + "_hit", tint, 1, SlamSize);

    /// <summary>A spell consists of its caster's own matter. What is shot, thrown, played or sent to help is the same for all.</summary>
    public static string Of(string matter, string shot) =>
        matter.Length > 0 && shot[Shots.Length..].Split('_') is [var form, _, .. var rest] && Array.IndexOf(spells, form) >= 0
            ? Shots + string.Join('_', [matter, .. rest])
            : shot;

    /// <summary>Every other drop is a marble of water.</summary>
    public static string InTurn(string shot, int turn) =>
        turn % 2 == 0 ? shot : shot.Replace(Shots + "drops", Shots + "marble", StringComparison.Ordinal);

    /// <param name="length">In seconds; 0 for what lasts as long as the flight.</param>
    private static string Layer(string name, string look, string tint, float length = 0, float size = 1) =>
        FormattableString.Invariant(
            $"\n  {name}\n    + GlintLayer\n    + {nameof(Effect)} Path={Shots}{look} Length={(length > 0 ? length : Round)} Loop={length == 0} Size={size} Tint=#{tint}"
        );

    public static string TintOf(string element) => element switch
    {
        "fire" => "FF8A2E",
        "water" => "6CC4FF",
        "wood" => "7BE06A",
        "light" => "FFD24A",
        "dark" => "A45CF5",
        "magic" => "E08CFF",
        StrokeEffects.Own => "FFCB45",
        StrokeEffects.Friend => "7BF08A",
        StrokeEffects.Enemy => "FF3A48",
        StrokeEffects.Foe or "white" => "FFFFFF",
        _ => "FFD9A0",
    };
}
