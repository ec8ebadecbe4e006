using Host;
using Qel.Shared;

/// <summary>The texts of projectiles and of what they show, and which of them a unit shoots.</summary>
public static class ProjectileTemplates
{
    /// <summary>The folder of effects that fly or mark an impact. They are named by form and element: "shot/orb_fire".</summary>
    public const string Shots = "shot/";

    /// <summary>The flash at the weapon.</summary>
    public const string Launch = "launch";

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
        (_, "heavy", _) => "stone_throw",
        (_, "lute", _) => "song",
        _ when heals => "blessing",
        (_, _, "fire") => "fire_ball",
        (_, _, "water") => "ice_shard",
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

    /// <summary>A flying effect has layers that fade one after the other when the flight ends.</summary>
    public static string ShotText(string name)
    {
        string[] words = name.Split('_');
        string tint = TintOf(words[^1]);
        return words[0] is "impact" or Launch
            ? $"{name}\n  + Glint lifeTime=0.5{Layer("burst", words[0], tint, loops: false)}"
            : $"{name}\n  + Glint{Layer("tail", words[0] + "_tail", tint)}{Layer("head", words[0] + "_head", tint)}{Layer("bullet", "core", "FFFFFF")}";
    }

    private static string Layer(string name, string look, string tint, bool loops = true) =>
        $"\n  {name}\n    + GlintLayer\n    + {nameof(Effect)} Path={Shots}{look} Length=0.5 Loop={loops} Tint=#{tint}";

    public static string TintOf(string element) => element switch
    {
        "fire" => "FF8A2E",
        "water" => "6CC4FF",
        "wood" => "7BE06A",
        "light" => "FFE58A",
        "dark" => "A45CF5",
        "magic" => "E08CFF",
        "steel" => "FFD070",
        StrokeEffects.Own => "FFE9A8",
        StrokeEffects.Friend => "7BF08A",
        StrokeEffects.Enemy => "FF3A48",
        StrokeEffects.Foe => "FFFFFF",
        _ => "FFD9A0",
    };
}
