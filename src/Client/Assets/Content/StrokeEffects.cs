/// <summary>The effects of a unit's own movements. They are white in their recipes and named by form and element:
/// "stroke/swing_fire".</summary>
public static class StrokeEffects
{
    public const string Folder = "stroke/", Swing = "swing", Aura = "aura", Quake = "quake", Gather = "gather";

    /// <summary>The stroke of a blade from above, from below and from the side.</summary>
    public static readonly IReadOnlyList<string> Swings = [Swing, Swing + "up", Swing + "wide"];

    /// <summary>A foe gathers for a skill, a giant with a sign at his head, and it goes out from him to each whom it strikes.</summary>
    public const string Threat = "threat", Alarm = "alarm", Reach = "reach", Foe = "foe";

    /// <summary>A blow reaches his victims along the ground, a spell through the air.</summary>
    public const string ReachLow = Reach + "low";

    /// <summary>What falls onto marked ground.</summary>
    public const string Comet = "effect/comet";

    /// <summary>Where a beast strikes, and a creature that has neither claws nor fangs.</summary>
    public const string Claw = "claw", Smack = "smack";

    /// <summary>A line from whoever begins a skill to its aim. The colour says whose it is, or that it helps.</summary>
    public const string Aim = "aim", Own = "own", Friend = "friend", Enemy = "enemy";

    /// <summary>What a hero has gathered for his ultimate is taken from its button.</summary>
    public const string Siphon = "siphon";

    /// <summary>Dust around a raid's boss when he strikes the ground, and what that leaves in it.</summary>
    public const string Stomp = "stomp", Crater = "crater";

    /// <summary>A cloud in which a body goes that has lain for a moment.</summary>
    public const string Puff = "puff";

    /// <summary>What shines behind whoever presents his ultimate: what that is named after, or his element.</summary>
    public const string Limelight = "limelight";

    /// <summary>The forms of a creature's blow that tear.</summary>
    public static bool Tears(string blow) =>
        blow.Length == 0 || blow.StartsWith("fangs", StringComparison.Ordinal) || blow.StartsWith("claws", StringComparison.Ordinal);

    public static string Named(string form, string element) => $"{Folder}{form}_{element}";

    public static string Text(string name)
    {
        string[] words = name.Split('_');
        string length = words[0] switch
        {
            Claw or Smack => "0.8",
            _ when Swings.Contains(words[0]) => "0.45",
            Reach or ReachLow => "0.5",
            Crater => "2.6",
            Aim => "0.45",
            Puff => "0.55",
            Siphon => "0.7",
            Limelight => "3",
            Aura => "2",
            _ => "1",
        };
        bool stays = words[0] is Aura;
        if (words[0] == Limelight)
            return $"{name}\n  + Glint lifeTime={length}\n  {name}\n    + GlintLayer\n    + Effect Path={Folder}{name} Length={length} Tint=#FFFFFF";
        return $"""
            {name}
              + Glint lifeTime={(stays ? "0" : length)}
              + GlintLayer isDrawn={(words[0] is Reach or ReachLow or Aim or Siphon)}
              + Effect Path={Folder}{words[0]} Length={length} Loop={stays} Tint={ProjectileTemplates.TintOf(words[^1])}
            """;
    }
}
