using DesignConfig;

/// <summary>Which of the game's events are reported, and under which token.</summary>
public sealed class AdjustTokenContainer : ConfigAsset<AdjustTokenContainer>
{
    public List<EventToken> tokens = [];

    public static AdjustTokenContainer Container => Config;

    /// <summary>Empty for an event that isn't reported.</summary>
    public string GetTokenByEventName(string eventName) => tokens.Find(t => t.eventName == eventName)?.token ?? "";

    public sealed class EventToken
    {
        public string eventName = "";
        public string token = "";
        public string oneStoreToken = "";
        public string jpToken = "";
    }
}
