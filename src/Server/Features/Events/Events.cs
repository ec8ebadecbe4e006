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
        On<EventProgressReq>((player, request) => new EventProgressResp { EventProgress = EventGames.Dealt(new(player), (EventData)request.EventType) });
        On<EventRewardReq>((player, request) =>
        {
            var (book, kind) = (new EventBook(player), (EventData)request.EventType);
            var record = EventGames.Dealt(book, kind);
            return new EventRewardResp { Rewards = EventClaims.Claim(book, record, request.Step), RewardedTime = book.Now, CurrentEventProgress = record };
        });
        On<EventResetReq>((player, request) =>
        {
            var book = new EventBook(player);
            var record = EventGames.Dealt(book, (EventData)request.EventType);
            return new EventResetResp { Cost = EventGames.Reset(book, record), EventProgress = record };
        });
        When<LoggedIn>((player, _) =>
        {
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
