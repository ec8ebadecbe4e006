namespace Host;

/// <summary>What the game needs to know of a movement without drawing it.</summary>
public sealed record ClipInfo(string Name, float Length, bool Loop, IReadOnlyList<ClipEvent> Events)
{
    public static readonly ClipInfo Missing = new("", 1, false, []);
}

/// <summary>Something that happens at a moment of a clip: the operation of that name is called on the animated object.</summary>
public sealed record ClipEvent(float Time, string Name, string Text = "", float Number = 0);

/// <summary>Where the clips come from. A clip asked for in vain is a still of one second, and is logged once.</summary>
public static class Clips
{
    private static readonly Dictionary<string, ClipInfo> known = [];
    private static readonly HashSet<string> missing = [];

    /// <summary>Asked for names that aren't known yet.</summary>
    public static Func<string, ClipInfo?>? Source { get; set; }

    public static void Add(ClipInfo clip)
    {
        known[clip.Name] = clip;
        missing.Remove(clip.Name);
    }

    public static bool Has(string name) => known.ContainsKey(name) ? !missing.Contains(name) : Source?.Invoke(name) is not null;

    public static ClipInfo Find(string name)
    {
        if (known.TryGetValue(name, out var clip)) return clip;
        clip = Source?.Invoke(name);
        if (clip is null)
        {
            Log.Warning($"There is no clip '{name}'.");
            missing.Add(name);
            clip = ClipInfo.Missing with { Name = name };
        }
        return known[name] = clip;
    }

    /// <summary>Finds a clip whose name has two parts, and joins these only the first time.</summary>
    internal static ClipInfo Find(string prefix, string state)
    {
        Span<char> name = stackalloc char[256];
        return name.TryWrite($"{prefix}{state}", out int length) && known.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name[..length], out var clip)
            ? clip : Find(prefix + state);
    }

    internal static void Reset() { known.Clear(); missing.Clear(); Source = null; }
}
