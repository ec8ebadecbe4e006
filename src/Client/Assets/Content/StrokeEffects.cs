/// <summary>The effects of a unit's own movements. They are white in their recipes and named by form and element:
/// "stroke/swing_fire".</summary>
public static class StrokeEffects
{
    public const string Folder = "stroke/", Swing = "swing", Aura = "aura", Quake = "quake", Gather = "gather";

    /// <summary>The same blade from above, from below and from the side.</summary>
    public static readonly IReadOnlyList<string> Swings = [Swing, Swing + "up", Swing + "wide"];

    /// <summary>A foe gathers for a skill, a giant with a sign at his head, and it goes out from him to each whom it strikes.</summary>
    public const string Threat = "threat", Alarm = "alarm", Reach = "reach", Foe = "foe";

    /// <summary>A blow reaches his victims along the ground, a spell through the air.</summary>
    public const string ReachLow = Reach + "low";

    /// <summary>Where a beast strikes.</summary>
    public const string Claw = "claw";

    /// <summary>Where a creature strikes that has neither claws nor fangs.</summary>
    public const string Smack = "smack";

    /// <summary>With what a creature is about to strike, and what is seen at a weapon before and after that; form and colour follow.
    /// </summary>
    public const string Menace = "menace", Arms = "arms", Ember = Arms + "ember";

    /// <summary>The form of a creature's blow that is its whole body.</summary>
    public const string Ram = "ram";

    /// <summary>A great book opens over whoever reads from it; its pages fly to somebody, and rain on him.</summary>
    public const string Book = "book", Pages = "pages", Rain = "rain";

    /// <summary>In seconds, from the book to whom they strike.</summary>
    public const float PagesFly = 0.24f;

    /// <summary>Behind whoever throws himself at somebody.</summary>
    public const string Rush = "rush";

    /// <summary>A hero's spirit leaves him.</summary>
    public const string Spirit = "spirit";

    /// <summary>Dust where somebody has run off.</summary>
    public const string Dash = "dash";

    /// <summary>From whoever begins a skill to the other end. The colour says whose it is, or that it helps.</summary>
    public const string Aim = "aim", Own = "own", Friend = "friend", Enemy = "enemy";

    /// <summary>At the weapon of whoever has begun a skill.</summary>
    public const string Flare = "flare";

    /// <summary>Whoever heals, protects or dares others calls, and each for whom it is meant gets a sign of it.</summary>
    public const string Mend = "mend", Ward = "ward", Dare = "dare", Gift = "gift";

    /// <summary>Before whoever is dared gets angry, the shield of the other flashes over him.</summary>
    public const string Sign = "sign";

    /// <summary>The last enemy of a wave has fallen.</summary>
    public const string Finish = "finish";

    /// <summary>Somebody has fallen in a duel.</summary>
    public const string Downed = "downed";

    /// <summary>What he has lost flies to each who has won.</summary>
    public const string Loot = "loot";

    /// <summary>What a hero has gathered for his ultimate is taken from its button.</summary>
    public const string Siphon = "siphon";

    /// <summary>Around whoever turns around himself.</summary>
    public const string Whirl = "whirl";

    /// <summary>What a blow strikes off a giant, in the form and colour of what he consists of.</summary>
    public const string Chips = "chips";

    /// <summary>What an ultimate has struck somebody with runs off him, in its own form.</summary>
    public const string Sheds = "sheds";

    /// <summary>The blow that leads bursts on whoever is struck, in the form of its weapon or element, and throws up dust at his feet. An
    /// enemy's has a white heart.</summary>
    public const string Clash = "clash", Heart = "heart", Skid = "skid";

    /// <summary>The small form of a plain shot, in three that take turns.</summary>
    public const string Dab = "dab";

    /// <summary>A plain cut: one heavy stroke, or two quick ones that cross. They are gone at once, so that whoever is struck is seen.
    /// </summary>
    public const string Hew = "hew", Snip = "snip";

    /// <summary>What another party's hero sends at a raid's boss, and where it strikes him. An arrow looks different.</summary>
    public const string Volley = "volley", Darts = "darts", Ping = "ping";

    /// <summary>A raid's boss falls onto the ground and stays there.</summary>
    public const string Landing = "landing";

    /// <summary>Dust around a raid's boss when he strikes the ground.</summary>
    public const string Stomp = "stomp";

    /// <summary>What his blow leaves in the ground.</summary>
    public const string Crater = "crater";

    /// <summary>The shield of a raid's boss is worn down, and breaks.</summary>
    public const string Cracks = "cracks", Glass = "glass";

    /// <summary>A boss's greatest skill goes over everybody.</summary>
    public const string Dread = "dread";

    /// <summary>In which a body goes that has lain for a moment.</summary>
    public const string Puff = "puff";

    /// <summary>Behind whoever presents his ultimate: what that is named after, or his element.</summary>
    public const string Limelight = "limelight";

    /// <summary>The forms of a creature's blow that tear.</summary>
    public static bool Tears(string blow) =>
        blow.Length == 0 || blow.StartsWith("fangs", StringComparison.Ordinal) || blow.StartsWith("claws", StringComparison.Ordinal);

    public static string Named(string form, string element) => $"{Folder}{form}_{element}";

    /// <summary>What follows the form of a clash that a weapon makes.</summary>
    public static string OfWeapon(bool shoots, string element) => $"{(shoots ? "shot" : "cut")}_{element}";

    public static string Text(string name)
    {
        string[] words = name.Split('_');
        string length = words[0] switch
        {
            Claw or Smack => "0.8",
            Rush => "0.6",
            Menace or Arms or Ember or Book => "2.4",
            Pages => "0.3",
            Pages + Rain => "1.4",
            Spirit => "1.7",
            _ when Swings.Contains(words[0]) => "0.45",
            Dash => "0.6",
            Mend or Ward or Dare or Mend + Gift or Ward + Gift or Dare + Gift or Dare + Sign => "0.7",
            Clash or Skid => "1",
            Reach or ReachLow => "0.5",
            Volley or Darts => "0.5",
            Ping => "0.8",
            Landing or Cracks + "1" or Cracks + "2" => "9",
            Glass => "1.5",
            Crater => "2.6",
            Dread => "1.3",
            Sheds => "1.5",
            Aim => "0.45",
            Flare => "0.9",
            Puff => "0.55",
            Finish => "1.6",
            Downed => "1.2",
            Loot => "0.75",
            Siphon => "0.7",
            Whirl => "0.6",
            Limelight => "3",
            Aura => "2",
            _ => "1",
        };
        bool stays = words[0] is Aura;
        if (words[0] is Menace or Arms or Chips or Sheds)
            return $"{name}\n  + Glint lifeTime={length}{Layer($"{words[0]}_{words[1]}", ProjectileTemplates.TintOf(words[^1]))}";
        if (words[0] == Limelight) return $"{name}\n  + Glint lifeTime={length}{Layer(name, "FFFFFF")}";
        if (words[0] == Clash)
        {
            // A creature's own form lies over the burst.
            bool isCreatures = words.Length > 3;
            string form = isCreatures ? Enemy : words[1];
            string own = isCreatures ? Layer($"{Clash}_{words[1]}", ProjectileTemplates.TintOf(words[2])) : "";
            string heart = words[^1] == Enemy && !(isCreatures && Tears(words[1])) ? Layer(Heart, "FFFFFF") : "";
            return $"{name}\n  + Glint lifeTime={length}{Layer($"{Clash}_{form}", ProjectileTemplates.TintOf(words[^1]))}{heart}{own}";
        }
        return $"""
            {name}
              + Glint lifeTime={(stays ? "0" : length)}
              + GlintLayer isDrawn={(words[0] is Reach or ReachLow or Aim or Volley or Darts or Pages or Loot or Siphon)}
              + Effect Path={Folder}{words[0]} Length={length} Loop={stays} Tint={ProjectileTemplates.TintOf(words[^1])}
            """;

        string Layer(string look, string tint) =>
            $"\n  {look}\n    + GlintLayer\n    + Effect Path={Folder}{look} Length={length} Tint=#{tint}";
    }
}
