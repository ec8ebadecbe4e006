using Host;

/// <summary>The outside component that says which advertisement brought the player.</summary>
public interface IAttributionKit
{
    void Track(AttributionEvent what);

    /// <summary>Answers with the device's advertising id, which may be empty.</summary>
    void GetAdid(Action<string> answer);
}

/// <param name="token">Under it the kit knows the event.</param>
public sealed record AttributionEvent(string token)
{
    public double revenue { get; init; }
    public string currency { get; init; } = "";
    public string transactionId { get; init; } = "";
}

/// <summary>Brings the component into the game, or a silent one that tells nobody anything.</summary>
public class AttributionKit : QelScenelet
{
    static AttributionKit() => World.OnReset(static () => Kit = new Silent());

    public static IAttributionKit Kit { get; set; } = new Silent();

    private sealed class Silent : IAttributionKit
    {
        public void Track(AttributionEvent what) { }
        public void GetAdid(Action<string> answer) => answer("");
    }
}
