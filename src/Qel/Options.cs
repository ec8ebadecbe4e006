namespace Qel;

/// <summary>What the program was started with.</summary>
internal sealed class Options
{
    private static readonly (string Name, string? Value, string Meaning)[] known =
    [
        ("--data", "DIR", "keeps players, settings, patches and the log there instead of in the user's folder"),
        ("--port", "NUMBER", "gives the own gateway that port, so that a second game on this machine finds it"),
        ("--gateway", "HOST:PORT", "plays on another game's servers"),
        ("--keys", "DIR", "holds client-key.xml and server-public-key.xml of those servers"),
        ("--no-tls", null, "with --gateway, speaks plainly to servers on other machines; everybody on the way can read it"),
        ("--packs", "URL", "fetches the packs from a web server, below devtestbundle001/Android, and asks before that"),
        ("--pack-service", "URL", "fetches the packs from a download service, and asks before that"),
        ("--no-tutorial", null, "a new player skips the opening and begins in the town, as he does in a script"),
        ("--fullscreen", null, "fills the screen; F11 switches it as well"),
        ("--developer", null, "writes the whole log to the console instead of a file, and puts the developers' panel into the chat"),
        ("--harness", "NAME", "with --developer, starts in a test scene without logging in: battle or map"),
        ("--clock", "TIME", "sets the clock of the game's own servers ahead, as in 90m, 2h or 7d"),
        ("--script", "FILE", "plays a list of orders in place of a person"),
        ("--journey", "FILE", "plays a journey with a player of its own, without a window"),
        ("--pictures", "DIR", "plays that journey in the window and leaves its pictures there"),
        ("--sample", "NAME", "shows all effects of a kind side by side: effects, hits, ultimates, marvels, conditions or looks"),
        ("--gallery", "DIR", "saves a picture of every window, or of those whose names follow"),
        ("--help", null, "prints this"),
    ];

    private readonly Dictionary<string, string> given = [];

    /// <exception cref="FormatException">An option is unknown or lacks its value.</exception>
    public Options(string[] words)
    {
        for (int at = 0; at < words.Length; at++)
        {
            var (name, value, _) = Array.Find(known, option => option.Name == words[at]);
            if (name is null) throw new FormatException($"There is no option '{words[at]}'.");
            given[name] = value is null ? "" : ++at < words.Length ? words[at] : throw new FormatException($"{name} needs {value}.");
            if (name != "--gallery") continue;
            Rest = words[(at + 1)..];
            break;
        }
    }

    public static string Help => "Options:\n" + string.Join('\n', known.Select(static option => $"  {option.Name + " " + option.Value,-21}{option.Meaning}"));

    /// <summary>What follows the gallery's folder.</summary>
    public string[] Rest { get; } = [];

    public string? this[string name] => given.GetValueOrDefault(name);

    /// <summary>0 where none is given.</summary>
    /// <exception cref="FormatException">It is no port.</exception>
    public int Port(string name) =>
        ushort.TryParse(this[name] ?? "0", out ushort port) ? port : throw new FormatException($"{name} needs a number up to {ushort.MaxValue}.");

    public bool Has(params string[] names) => names.Any(given.ContainsKey);
}
