using System.Globalization;
using Host.Desktop;
using Server;

namespace Journeys;

/// <summary>What a feature adds to all journeys. Every class that derives this is found by itself.</summary>
internal abstract class JourneyFeature
{
    public static JourneyFeature[] All { get; } =
    [
        .. typeof(JourneyFeature).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(JourneyFeature)))
            .OrderBy(static type => type.Name, StringComparer.Ordinal).Select(static type => (JourneyFeature)Activator.CreateInstance(type)!),
    ];

    /// <summary>The words behind "give" that this feature knows, each with what it does with the numbers that follow.</summary>
    protected virtual Dictionary<string, Action<Player, int[]>> Gifts => [];

    public static void Give(Player player, string[] words)
    {
        var gifts = All.SelectMany(static feature => feature.Gifts).ToDictionary();
        var gift = gifts.GetValueOrDefault(words[0]) ?? throw new ScriptException($"To be given: {string.Join(", ", gifts.Keys)}.");
        gift(player, Array.ConvertAll(words[1..], static word => int.Parse(word, CultureInfo.InvariantCulture)));
    }

    /// <summary>On the server, after the veteran has got his level and his money.</summary>
    public virtual void Equip(Player veteran) { }

    /// <summary>What the client knows after every log-in, and has to keep true afterwards.</summary>
    public virtual void List(Belongings owned) { }

    public virtual void AddOrders(InputScript script, Installation game) { }
}
