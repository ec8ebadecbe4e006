using System.Collections.Frozen;

namespace Art.Sounds;

/// <summary>Short sounds by name. An unknown name gets the sound that suits the words in it, if any does.</summary>
public static class SoundEffects
{
    private static readonly FrozenDictionary<string, Func<ShortSound>> sounds =
        InterfaceSounds.All.Concat(SummonSounds.All).Concat(BattleSounds.All).Concat(StateSounds.All)
            .ToFrozenDictionary(StringComparer.OrdinalIgnoreCase);

    /// <summary>Words in unknown names and what they sound like; the first that fits counts.</summary>
    private static readonly (string Word, string Sound)[] hints =
    [
        ("close", "close"), ("cancel", "close"), ("open", "open"), ("popup", "open"), ("error", "error"), ("fail", "error"),
        ("warn", "alarm"), ("reward", "reward"), ("level", "levelup"), ("rankup", "rankup"), ("gold", "coin"), ("buy", "coin"),
        ("sell", "coin"), ("equip", "equip"), ("notice", "notice"), ("crit", "hit_critical"), ("arrow", "hit_pierce"),
        ("hammer", "hit_blow"), ("sword", "hit_cut"), ("slash", "hit_cut"), ("block", "shield"), ("guard", "shield"), ("hit", "hit"),
        ("attack", "swing"), ("heal", "heal"), ("flame", "fire"), ("ice", "water"), ("skill", "cast"), ("cast", "cast"),
        ("death", "death"), ("step", "step"), ("foot", "step"), ("gacha", "summon"), ("start", "battle-start"), ("defeat", "defeat"),
    ];

    public static IReadOnlyCollection<string> Names => sounds.Keys;

    /// <summary>In seconds, without making it; nothing for a sound that doesn't exist.</summary>
    public static float? LengthOf(string name) => Find(name)?.Invoke().Seconds;

    public static SoundData Make(string name) => (Find(name) ?? throw new ArgumentException($"There is no sound '{name}'."))().Make();

    private static Func<ShortSound>? Find(string name) => sounds.GetValueOrDefault(name) ?? StateSounds.OfStat(name)
        ?? sounds.GetValueOrDefault(Array.Find(hints, hint => name.Contains(hint.Word, StringComparison.OrdinalIgnoreCase)).Sound ?? "");
}
