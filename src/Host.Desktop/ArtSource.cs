using System.Collections.Concurrent;
using Art.Clips;
using Art.Sounds;

namespace Host.Desktop;

/// <summary>
/// Tells the host what it must know of the generated art without drawing it: how long movements and
/// sounds last and what happens during a movement. Serves runs without a window just as well.
/// </summary>
public static class ArtSource
{
    private static readonly ConcurrentDictionary<string, Task<SoundData>> sounds = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>To be called after each reset of the world.</summary>
    public static void Register()
    {
        Clips.Source = FindClip;
        Host.Sounds.Source = FindSound;
    }

    /// <summary>Names are the way of moving and the movement, as "sword/attack1"; without the first it is a sword fighter's.</summary>
    private static ClipInfo? FindClip(string name)
    {
        int slash = name.LastIndexOf('/');
        string set = slash < 0 ? "sword" : name[..slash];
        if (!ClipSet.SetNames.Contains(set)) return null;
        var clips = ClipSet.Named(set);
        if (!clips.Has(name[(slash + 1)..])) return null;
        var clip = clips[name[(slash + 1)..]];
        return new ClipInfo(name, clip.Length, clip.Loops, [.. clip.Events.Select(e => new Host.ClipEvent(e.Time, e.Name))]);
    }

    private static SoundClip? FindSound(string name)
    {
        float? length = IsMusic(name) ? Music.LengthOf(Last(name))
            : IsVoice(name) ? Voices.LengthOf(name)
            : IsAmbience(name) ? Ambience.Has(Last(name)) ? Ambience.Length : null
            : SoundEffects.LengthOf(Last(name));
        if (length is not { } seconds) return null;
        // A sound is begun when it is first asked for, and never waited for. Most of a unit's many voices are never heard.
        if (Host.Sounds.Output is not null && !IsMusic(name) && !IsVoice(name)) Samples(name);
        return new SoundClip(name, seconds);
    }

    /// <summary>The samples of any sound but music, which is made while it plays.</summary>
    public static Task<SoundData> Samples(string name) => sounds.GetOrAdd(name, static n => Task.Run(() =>
        IsVoice(n) ? Voices.Make(n) : IsAmbience(n) ? Ambience.Make(Last(n)) : SoundEffects.Make(Last(n))));

    /// <summary>The device has it now.</summary>
    internal static void Forget(string name) => sounds.TryRemove(name, out _);

    public static bool IsMusic(string name) => name.Contains("bgm/", StringComparison.Ordinal);

    internal static bool IsVoice(string name) => name.Contains("/voice/", StringComparison.Ordinal);

    private static bool IsAmbience(string name) => name.Contains("/ambience/", StringComparison.Ordinal);

    public static string Last(string name) => name[(name.LastIndexOf('/') + 1)..];
}
