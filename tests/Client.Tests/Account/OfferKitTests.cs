/*
 * Tests Promotion, PlayLog and OfferKitSystem against an offer kit that the test class plays
 * itself. The constructor puts it in OfferKitSystem.Kit before the component is created, so the
 * system talks to the test from its start. What the game asks of the kit lands in `told`, in
 * order, and the placements it creates land in `places`. A test answers with Say, which raises
 * News for a placement by its place in that list, and then steps the world so that the system can
 * react.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using Telmo.OfferKit;

namespace Client.Tests.Account;

/// <summary>Offers come one after the other, and each event is told once for an installation.</summary>
public class OfferKitTests : ClientWorld, IOfferKit
{
    private readonly List<string> told = [];
    private readonly List<Place> places = [];

    public OfferKitTests()
    {
        OfferKitSystem.Kit = this;
        new SceneObject("offers").AddComponent<OfferKitSystem>();
        Step();
    }

    private sealed class Place(OfferKitTests kit, string name) : IOfferPlacement
    {
        public string Name => name;
        public bool IsContentAvailable { get; set; } = true;
        public bool IsContentReady => true;
        public void RequestContent() => kit.told.Add("request " + name);
        public void ShowContent() => kit.told.Add("show " + name);
    }

    /// <summary>
    /// `place` counts placements in the order of their creation, so a name asked for twice has two
    /// numbers. Without a subscriber to News the call does nothing.
    /// </summary>
    private void Say(OfferEvent what, int place) => News?.Invoke(new(what, places[place]));

    [Fact]
    public void The_next_offer_waits_until_the_last_is_closed()
    {
        foreach (string name in (ReadOnlySpan<string>)["shop", "shop", "town"]) Promotion.PlacementShow(name);
        Step();
        Assert.Equal(["request shop", "request shop", "request town"], told);
        for (int i = 0; i < 3; i++) Say(OfferEvent.RequestSuccess, i);
        // The second shop offer loses its content while it waits. After the first is dismissed it
        // is passed over and the town comes next: three requests and two shows make five entries.
        places[1].IsContentAvailable = false;
        Step(5);
        Assert.Equal("show shop", told[^1]);
        Say(OfferEvent.ContentDismiss, 0);
        Step(5);
        Assert.Equal((5, "show town"), (told.Count, told[^1]));
    }

    [Fact]
    public void An_event_is_told_once()
    {
        PlayLog.Event("first");
        PlayLog.Event("first");
        // An event that comes while the kit is not connected is not handed on, so "lost" is
        // missing below, as is the second "first".
        IsConnected = false;
        PlayLog.Event("lost");
        Assert.Equal(["first"], told);
    }

    [Fact]
    public void Every_third_defeat_brings_an_offer_of_its_own()
    {
        _ = new Promotion();
        for (int i = 0; i < 3; i++)
        {
            Promotion.instance.IncreaseDungeonFailedCount(DungeonType.Maze);
            Promotion.instance.CheckDungeonFailedCount(DungeonType.Maze);
        }
        // Each defeat creates the ordinary placement. The third adds the special one and sets the
        // count back to 0, which makes four placements for three defeats.
        Assert.Equal(["FailDavorav", "FailDavorav", "FailDavorav", "FailDavorav3times"], places.Select(static p => p.Name));
        Assert.Equal(0, Promotion.instance.GetDungeonFailedCount(DungeonType.Maze));
    }

    [Fact]
    public void A_sale_is_reported_with_and_without_its_price_and_only_while_the_kit_is_connected()
    {
        var attribution = new Attribution();
        AttributionKit.Kit = attribution;
        AdjustTokenContainer.Container.tokens = [new() { eventName = "gems", token = "t1" }];
        PlayLog.TrackPurchase("gems", "KRW", 1200, null);
        PlayLog.TrackPurchase("without a token", "KRW", 1200, null);
        IsConnected = false;
        PlayLog.TrackPurchase("gems", "KRW", 1200, null);
        // One sale gives two events: first with revenue, currency and the product's name as
        // transaction id, then with the token alone. The sale without a token and the one made
        // while disconnected give none.
        Assert.Equal([new("t1") { revenue = 1200, currency = "KRW", transactionId = "gems" }, new("t1")], attribution);
    }

    /// <summary>
    /// A web address, even in capitals, and a name that begins with "Survey-" are no errors. Any of
    /// the three products must still be completed and make room for the next offer.
    /// </summary>
    [Theory, InlineData("HTTPS://survey.example", false), InlineData("Survey-3", false), InlineData("no such product", true)]
    public void An_offer_that_sells_nothing_of_ours_is_only_closed(string product, bool isError)
    {
        foreach (string name in (ReadOnlySpan<string>)["shop", "town"]) Promotion.PlacementShow(name);
        Step();
        for (int i = 0; i < 2; i++) Say(OfferEvent.RequestSuccess, i);
        Step(5);
        bool completed = false;
        // No ContentDismiss is said in this test, so the purchase request itself has to end the
        // shop offer before the town can be shown.
        News!(new(OfferEvent.PurchaseRequest, places[0]) { Detail = product, Complete = () => completed = true });
        Step(5);
        Assert.Equal((true, "show town", isError), (completed, told[^1], Errors.Any()));
    }

    /// <summary>
    /// Being a list, it can be compared as a whole with the expected events, order included.
    /// GetAdid never calls back.
    /// </summary>
    private sealed class Attribution : List<AttributionEvent>, IAttributionKit
    {
        public void Track(AttributionEvent what) => Add(what);
        public void GetAdid(Action<string> answer) { }
    }

    public bool IsConnected { get; set; } = true;
    /// <summary>
    /// Handlers are dropped, so nobody hears of a change. Tests set IsConnected instead, which the
    /// game has to read at each call.
    /// </summary>
    public event Action<bool>? Connected { add { } remove { } }
    public event Action<OfferNews>? News;

    /// <summary>
    /// Each call makes a new placement, also for a name that was used before.
    /// </summary>
    IOfferPlacement IOfferKit.CreatePlacement(string name)
    {
        places.Add(new(this, name));
        return places[^1];
    }

    void IOfferKit.TrackEvent(string category, string name, long value) => told.Add(name);
    void IOfferKit.Connect(string key) { }
    void IOfferKit.SetGcmSender(string senderId) { }
    void IOfferKit.SetDebugEnabled(bool debug) { }
    void IOfferKit.SetUserID(string id) { }
    void IOfferKit.SetUserLevel(int level) { }
    void IOfferKit.SetUserCohortVariable(int variable, string value) { }
    void IOfferKit.TrackPurchase(string productId, string currencyCode, double price, string? campaignId) { }
    void IOfferKit.ShowDefaultEarnedCurrencyAlert() { }
}
