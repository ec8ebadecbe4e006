using Host;

/// <summary>Brings the publisher's component into the game, or the one that stands in for it.</summary>
public class PublisherKit : QelScenelet
{
    private static IPublisherKit? kit;

    static PublisherKit() => World.OnReset(static () => kit = null);

    public static IPublisherKit Kit { get => kit ??= new LocalPublisherKit(); set => kit = value; }

    /// <summary>The kit closes what it shows; where it shows nothing, the key is the game's.</summary>
    public static void OnBackKey() { }
}
