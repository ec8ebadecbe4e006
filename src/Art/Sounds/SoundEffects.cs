using System.Collections.Frozen;

namespace Art.Sounds;

/// <summary>Short sounds by name; those of other names are silent.</summary>
public static class SoundEffects
{
    private static readonly FrozenDictionary<string, Func<ShortSound>> sounds =
        InterfaceSounds.All.Concat(SummonSounds.All).Concat(BattleSounds.All).Concat(StateSounds.All).Concat(StatSounds.All)
            .ToFrozenDictionary(StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyCollection<string> Names => sounds.Keys;

    /// <summary>In seconds, without making it; nothing for a sound that doesn't exist.</summary>
    public static float? LengthOf(string name) => Find(name)?.Invoke().Seconds;

    public static SoundData Make(string name) => (Find(name) ?? throw new ArgumentException($"There is no sound '{name}'."))().Make();

    private static Func<ShortSound>? Find(string name) => sounds.GetValueOrDefault(name);
}
