/// <summary>Writes the templates that follow from a name alone.</summary>
public static class ObjectTexts
{
    private const string Footprint = "xrun", Confetti = "xbattlevictory", Comet = "comet";

    // Effects with one of these words in their name stay until somebody stops them.
    private static readonly string[] lasting =
    [
        "loop",
        "idle",
        "ring",
        "ready",
        "run",
        "aura",
        "buff",
        "casting",
        "select",
        "lobby",
        "_bg",
        "backlight",
        "leader",
        "current",
        "stun",
        "chapter0",
        "fullmoon",
        "focus",
        "touchup",
        "tutorial",
        "emblem",
        "gauge",
        "hottime",
        "able",
        "repeat",
        "lock",
        "seal",
        "bar",
        "type",
        "myth",
        "burn",
        "poison",
        "bleed",
        "sleep",
        "silence",
        "taunt",
        "shield",
        "invincible",
        "blind",
        "bind",
        "regrowth",
        "frost",
        "shock",
        "soaked",
        "eclipsed",
        "jumpy",
    ];

    public static string Effect(string path)
    {
        string name = Last(path);
        if (path.StartsWith(ProjectileTemplates.Shots, StringComparison.Ordinal)) return ProjectileTemplates.ShotText(name);
        if (path.StartsWith(StrokeEffects.Folder, StringComparison.Ordinal)) return StrokeEffects.Text(name);
        if (name.Contains("line", StringComparison.OrdinalIgnoreCase)) return $"{name}\n  + LineRenderer Width=0.2";
        bool passes =
            name is "xheroinfo_lock"
            || name.EndsWith("damage", StringComparison.Ordinal)
            || name.StartsWith(Footprint, StringComparison.Ordinal);
        bool stays = !passes && Array.Exists(lasting, word => name.Contains(word, StringComparison.OrdinalIgnoreCase));
        var (life, length) = name switch
        {
            Confetti => ("12", "12"),
            Comet => ("4.2", "4.2"),
            _ => stays ? ("0", "2") : ("1.5", "1.2"),
        };
        return $"""
            {name}
              + Glint lifeTime={life}
              + GlintLayer
              + Effect Path={path} Length={length} Loop={stays}
            """;
    }

    public static string Projectile(string path) => ProjectileTemplates.Text(Last(path));

    public static string IconSet(string name) => $"{name}\n  + IconList";

    private static string Last(string path) => path[(path.LastIndexOf('/') + 1)..];
}
