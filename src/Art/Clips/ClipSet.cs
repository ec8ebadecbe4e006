using System.Collections.Concurrent;
using System.Reflection;

namespace Art.Clips;

/// <summary>All clips of one way of moving: a sword fighter's, a flyer's. <see cref="Units.UnitModel.Moves"/> names the set of a unit.</summary>
public sealed class ClipSet
{
    private const string Folder = "clips/", Ending = ".clip";
    private static readonly ConcurrentDictionary<string, ClipSet> known = new();

    private readonly Dictionary<string, Clip> clips = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, string> otherNames;
    private readonly ClipSet? basis;

    private ClipSet(TextReader text, Func<string, ClipSet> find)
    {
        var reader = new ClipReader(text);
        while (reader.Next() is { } clip) clips[clip.Name] = clip;
        basis = reader.Basis == null ? null : find(reader.Basis);
        otherNames = reader.Same;
        foreach ((string name, string same) in otherNames)
            if (Find(same) == null) throw new FormatException($"{name} is to be the same as {same}, which is missing.");
        Stance = Find("stance") ?? throw new FormatException("A set of clips needs a stance.");
        Breath = Find("breath") ?? throw new FormatException("A set of clips needs a breath.");
    }

    /// <summary>The pose that every other clip starts from.</summary>
    public Clip Stance { get; }
    public Clip Breath { get; }

    /// <summary>The clip of that name; an unknown name stands still.</summary>
    public Clip this[string name] => Find(name) ?? Find("idle") ?? Breath;

    public bool Has(string name) => Find(name) != null;

    /// <summary>Names of all clips, those of the sets it builds on included.</summary>
    public IEnumerable<string> Names => clips.Keys.Concat(otherNames.Keys).Union(basis?.Names ?? [], StringComparer.OrdinalIgnoreCase);

    /// <summary>One of the sets that belong to the game.</summary>
    public static ClipSet Named(string name) => known.GetOrAdd(name, static name =>
    {
        using Stream file = Assembly.GetExecutingAssembly().GetManifestResourceStream(Folder + name + Ending) ?? throw new ArgumentException($"There is no set of clips named {name}.");
        return Read(file);
    });

    public static IEnumerable<string> SetNames =>
        from resource in Assembly.GetExecutingAssembly().GetManifestResourceNames()
        where resource.StartsWith(Folder, StringComparison.Ordinal)
        select resource[Folder.Length..^Ending.Length];

    public static ClipSet Read(Stream text)
    {
        using var reader = new StreamReader(text);
        return new ClipSet(reader, Named);
    }

    /// <summary>A second name is followed from this set again, so that it finds the clip that this set has in place of its basis's.</summary>
    private Clip? Find(string name)
    {
        for (ClipSet? set = this; set != null; set = set.basis)
        {
            if (set.clips.TryGetValue(name, out Clip? clip)) return clip;
            if (set.otherNames.TryGetValue(name, out string? same)) return Find(same);
        }
        return null;
    }
}
