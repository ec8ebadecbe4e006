namespace Telmo.OfferKit;

/// <summary>The outside component that shows offers at places of the game and counts where players come by.</summary>
public interface IOfferKit
{
    /// <summary>The game clears it to have the kit connected anew.</summary>
    bool IsConnected { get; set; }

    /// <summary>Says whether the connection was made.</summary>
    event Action<bool>? Connected;

    event Action<OfferNews>? News;

    void SetGcmSender(string senderId);
    void SetDebugEnabled(bool debug);
    void Connect(string key);
    IOfferPlacement CreatePlacement(string name);
    void SetUserID(string id);
    void SetUserLevel(int level);
    void SetUserCohortVariable(int variable, string value);
    void TrackEvent(string category, string name, long value);
    void TrackPurchase(string productId, string currencyCode, double price, string? campaignId);
    void ShowDefaultEarnedCurrencyAlert();
}

/// <summary>What the kit may show at one place.</summary>
public interface IOfferPlacement
{
    string Name { get; }
    bool IsContentAvailable { get; }
    bool IsContentReady { get; }

    void RequestContent();
    void ShowContent();
}

public enum OfferEvent
{
    RequestSuccess, RequestFailure, ContentReady, ContentShow, ContentDismiss, PurchaseRequest, RewardRequest, VideoStart, VideoError,
    VideoComplete, AwardCurrency, AwardCurrencyFailure, SpendCurrency, SpendCurrencyFailure, GetCurrencyBalance, GetCurrencyBalanceFailure,
    EarnedCurrency,
}

/// <param name="Detail">An error, a balance, or the product or thing that is asked for.</param>
/// <param name="Complete">To be called when a request has been dealt with.</param>
public sealed record OfferNews(OfferEvent Kind, IOfferPlacement? Placement = null, string Detail = "", Action? Complete = null);

/// <summary>Stands in for the kit where there is none: connected as soon as somebody asks, and with nothing to offer.</summary>
public sealed class NoOffers : IOfferKit
{
    public bool IsConnected { get; set; } = true;
    public event Action<bool>? Connected;
    public event Action<OfferNews>? News;

    public void Connect(string key)
    {
        IsConnected = true;
        Connected?.Invoke(true);
    }

    public IOfferPlacement CreatePlacement(string name) => new Empty(this, name);

    public void SetGcmSender(string senderId) { }
    public void SetDebugEnabled(bool debug) { }
    public void SetUserID(string id) { }
    public void SetUserLevel(int level) { }
    public void SetUserCohortVariable(int variable, string value) { }
    public void TrackEvent(string category, string name, long value) { }
    public void TrackPurchase(string productId, string currencyCode, double price, string? campaignId) { }
    public void ShowDefaultEarnedCurrencyAlert() { }

    private sealed class Empty(NoOffers kit, string name) : IOfferPlacement
    {
        public string Name => name;
        public bool IsContentAvailable => false;
        public bool IsContentReady => false;

        public void RequestContent() => kit.News?.Invoke(new(OfferEvent.RequestSuccess, this));
        public void ShowContent() { }
    }
}
