/*
 * Answers requests for the event list, for a single event's progress, for rewards and for resets,
 * and tracks play time at login and logout. Requests about one event go through EventGame.Dealt,
 * so a game has its prizes before they are shown, priced or played. Kinds with an EventGame are
 * then played or dealt by it, and the others go to EventClaims or to their own rule.
 */
namespace Server.Features;

/// <summary>Which events are on, how far a player is in them, and his claims.</summary>
internal sealed class Events : Feature
{
    protected override void Open()
    {
        On<EventListReq>((player, _) =>
        {
            var book = new EventBook(player);
            return new EventListResp { EventList = [.. book.Announced], EventProgressList = book.AllRecords(), LoginTime = book.GetLoginTime() };
        });
        On<EventProgressReq>((player, request) => new EventProgressResp { EventProgress = EventGame.Dealt(new(player), (EventData)request.EventType) });
        On<EventRewardReq>((player, request) =>
        {
            var (book, kind) = (new EventBook(player), (EventData)request.EventType);
            var record = EventGame.Dealt(book, kind);
            // The price is read and paid before the turn, because playing changes the record it is
            // worked out from.
            if (EventPrices.OfTurn(record, request.Step) is { Cost: > 0 } price) player.Pay(price.Item, price.Cost, EventClaims.Why);
            var rewards = EventGame.Of(kind) is { } game ? game.Play(book, record, request.Step) : EventClaims.Claim(book, record, request.Step);
            return new EventRewardResp { Rewards = rewards, RewardedTime = book.Now, CurrentEventProgress = record };
        });
        On<EventResetReq>((player, request) =>
        {
            var book = new EventBook(player);
            var record = EventGame.Dealt(book, (EventData)request.EventType);
            var game = EventGame.Of((EventData)request.EventType);
            // Read before the reset, which would change the record. An item of 0 or less means
            // that the kind can't be reset, and the request is refused below.
            var (item, cost) = EventPrices.OfReset(record);
            // The gauge, which is no game, has to be full.
            Require(item > 0 && (game is not null || book.StateOf(record, 1) == EventState.Rewarded), ResultCode.IllegalCondition);
            if (cost > 0) player.Pay(item, cost, EventClaims.Why);
            if (game is null) book.RuleOf(record).Reset(Now, record);
            else game.Deal(book, record);
            return new EventResetResp { Cost = cost, EventProgress = record };
        });
        When<LoggedIn>((player, _) =>
        {
            // The login time is stored before the PlayTime record is looked up, so that the lookup
            // sees the new session.
            player.Own<EventRecords>().LoginTime = Now;
            new EventBook(player).Find(EventData.PlayTime);
        });
        When<LoggedOut>((player, _) =>
        {
            var book = new EventBook(player);
            if (book.Find(EventData.PlayTime) is { } record) book.RuleOf(record).Logout(Now, record, book);
        });
    }
}
