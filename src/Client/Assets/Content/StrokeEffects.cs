/// <summary>The effects of a unit's own movements. They are white in their recipes and named by form and element:
/// "stroke/swing_fire".</summary>
public static class StrokeEffects
{
    public const string Folder = "stroke/", Swing = "swing", Aura = "aura", Quake = "quake";

    /// <summary>A foe gathers for a skill, a giant with a sign at his head, and it goes out from him to each whom it strikes.</summary>
    public const string Threat = "threat", Alarm = "alarm", Reach = "reach", Foe = "foe";

    /// <summary>A blow reaches his victims along the ground, a spell through the air.</summary>
    public const string ReachLow = Reach + "low";

    public static string Named(string form, string element) => $"{Folder}{form}_{element}";

    public static string Text(string name)
    {
        string[] words = name.Split('_');
        string length = words[0] switch { Swing => "0.35", Reach or ReachLow => "0.5", Aura => "2", _ => "1" };
        return $"""
            {name}
              + Glint lifeTime={(words[0] == Aura ? "0" : length)}
              + GlintLayer isDrawn={(words[0] is Reach or ReachLow)}
              + Effect Path={Folder}{words[0]} Length={length} Loop={words[0] == Aura} Tint={ProjectileTemplates.TintOf(words[^1])}
            """;
    }
}
