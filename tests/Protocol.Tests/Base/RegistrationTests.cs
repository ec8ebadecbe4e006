/*
 * Checks that the message ids and the registered message classes agree. Each group walks through
 * all constants of one id class, asks the factory for a message of that id and compares the class
 * name with the name of the constant. A newly added id in these classes is therefore tested
 * without any change here. It fails until its message is registered or the id is listed as an
 * exception.
 */
using Halvex;
using Qel.Shared;

namespace Protocol.Tests.Base;

public class RegistrationTests
{
    // Ids that are named but belong to no message, and the client's own tick.
    static readonly HashSet<string> unregistered =
    [
        "BattleRewardReq", "BattleRewardResp", "MultiplayGameBarrierNoti", "MultiplayGameSyncTick",
        "GuildWaitUserGuildCommunityReq", "GuildWaitUserGuildCommunityResp", "GuildWarPvpEndReq", "GuildWarPvpEndResp",
        "X2CGMCheatStringNoti", "F2XGMCheatStringNoti", "GotScheduleDataChanged",
    ];

    /// <summary>
    /// Maps the name of an id to the class name of its message where the two differ. The spelling
    /// of the values must match the classes exactly, because they are compared with GetType().Name.
    /// </summary>
    static readonly Dictionary<string, string> otherNames = new()
    {
        ["MultiplayGameEventAck"] = "MultiplayGameEvenAck",
        ["MultiplayGameActionNoti"] = "MultiplayGameActionEvent",
        ["MultiplayGameSyncReq"] = "MultiplayGameSync",
        ["MultiplayGameSyncResp"] = "MultiplayGameSyncEvent",
        ["MultiplayGameBarrierReq"] = "MultiplayGameBarrier",
        ["GuildWarMatchingJoinResp"] = "GuildWarmatchingJoinResp",
    };

    /// <summary>
    /// The property builds new enumerators whenever it is read. An enumerator can be walked just
    /// once; a used one would end the loop of the test at once and let it pass unchecked.
    /// </summary>
    public static TheoryData<string, IEnumerator<KeyValuePair<string, int>>> Groups => new()
    {
        { "base", BasicEventType.GetEnumerator() },
        { "push bases", NotiEventType.GetEnumerator() },
        { "login", AuthEventType.GetEnumerator() },
        { "player", PlayerEventType.GetEnumerator() },
        { "player pushes", PlayerNotiType.GetEnumerator() },
        { "service pushes", ServiceNotiType.GetEnumerator() },
        { "game", GameEventType.GetEnumerator() },
        { "dungeons", DungeonEventType.GetEnumerator() },
        { "equipment", EquipItemEventType.GetEnumerator() },
        { "ratings", RatingEventType.GetEnumerator() },
        { "formation", BattleArrayEventType.GetEnumerator() },
        { "catalogs", CatalogEventType.GetEnumerator() },
        { "billing", BillingEventType.GetEnumerator() },
        { "shops", ShopEventType.GetEnumerator() },
        { "treasures", TreasureEventType.GetEnumerator() },
        { "Auction", AuctionEventType.GetEnumerator() },
        { "maze", MazeEventType.GetEnumerator() },
        { "missions", MissionEventType.GetEnumerator() },
        { "attendance", AttendanceEventType.GetEnumerator() },
        { "achievements", AchievementRecordEventType.GetEnumerator() },
        { "friends", FriendEventType.GetEnumerator() },
        { "chat", ChattingEventType.GetEnumerator() },
        { "guild", GuildEventType.GetEnumerator() },
        { "guild war", GuildWarEventType.GetEnumerator() },
        { "world raid", WorldRaidEventType.GetEnumerator() },
        { "PvP", PvPEventType.GetEnumerator() },
        { "occupation", OccupationEventType.GetEnumerator() },
        { "grand arena", GrandArenaEventType.GetEnumerator() },
        { "parties", UserPartyEventType.GetEnumerator() },
        { "party pushes", UserPartyNotiType.GetEnumerator() },
        { "rooms", MultiplayEventType.GetEnumerator() },
        { "game masters", GMEventType.GetEnumerator() },
    };

    /// <summary>
    /// The group is a label for the reader of a failure, except for "Auction", which is also the
    /// prefix of the class names and must keep its capital.
    /// </summary>
    [Theory]
    [MemberData(nameof(Groups))]
    public void Every_id_creates_the_message_that_it_is_named_after(string group, IEnumerator<KeyValuePair<string, int>> ids)
    {
        var factory = new EventFactory();
        // Has to come before the first Create, as the factory starts out empty and would answer
        // null for the ids.
        ProtocolRegistry.RegisterAll(factory);
        while (ids.MoveNext())
        {
            var (name, id) = ids.Current;
            // The exceptions are tried in order, and null means that the factory must not know the
            // id. For auctions "SearchListReq" becomes "AuctionSearchListReq"; elsewhere a name
            // without an entry in otherNames stands for itself.
            string? expected = unregistered.Contains(name) || IsBetweenServers(id) ? null
                : group == "Auction" ? group + name // the only ids that are named without their feature
                : otherNames.GetValueOrDefault(name, name);
            // A null on either side turns into empty text, so an id without a message matches an
            // expected null. Group and id are in both texts so that a failure tells which id it
            // was.
            Assert.Equal($"{group} {id} {expected}", $"{group} {id} {factory.Create(id)?.GetType().Name}");
        }
    }

    /// <summary>
    /// Ids from 3400 to 3499 are expected to have no message here, with 3497 as the one exception.
    /// </summary>
    static bool IsBetweenServers(int id) => id is >= 3400 and < 3500 and not 3497;
}
