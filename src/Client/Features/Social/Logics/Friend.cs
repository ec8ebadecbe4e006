/*
 * Keeps the state behind the friend screens: the friend list with its daily counters in the
 * repository, and suggestions, invitations and ranking points in memory. The Request methods start
 * ProtocolLobby coroutines and hand them the callback. RespFriendIviteList stores the invitations
 * from an answer, and OnNotice marks them stale when somebody new asks. The daily reset clears
 * counters and gift marks. Exchanges of gifts share one static flag, which BeginExchange sets.
 */
using Qel.Consts;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The player's friends, those who want to be, and those who could be.</summary>
public class Friend : BaseLogic<Friend>
{
    /// <summary>A request for friendship points is on its way.</summary>
    public static bool DoubleChekBlock;

    /// <summary>
    /// What GetRanking returns for a player without a rank.
    /// </summary>
    private const int NoRank = -1;

    /// <summary>
    /// Stands in while there is no repository, so that the properties below work without null
    /// checks.
    /// </summary>
    private readonly Repositories.Friend nowhere = new();
    /// <summary>
    /// Points by user id, the player's own among them. ResetRankingData starts the table and
    /// SetRankingData fills it.
    /// </summary>
    private readonly Dictionary<long, int> friendRankData = [];
    private int acceptFriendCount;

    public Repositories.Friend FriendRepository => QelLogic.Repository<Repositories.Friend>() ?? nowhere;

    public List<Shared.Friend> Friends
    {
        get => FriendRepository.Friends;
        // A fetched list already contains the friends accepted before, so their extra count must
        // go back to 0 or they would be counted twice. With 10 friends and 2 accepted the count is
        // 12; a fetched list of 12 must not make it 14.
        set => (FriendRepository.Friends, acceptFriendCount) = (value, 0);
    }

    /// <summary>The last suggestions, or what the last search found.</summary>
    public List<Shared.Friend> SuggestionFriendsList { get; set; } = [];
    /// <summary>
    /// Holds what the last answer brought. It is current while IsInitInviteFriends is true; a
    /// notice of a new request sets that to false.
    /// </summary>
    public List<Shared.Friend> InviteFriendsList { get; set; } = [];
    public bool IsInitInviteFriends { get; set; }

    /// <summary>With those who were accepted since the list was fetched.</summary>
    public int FriendCount => Friends.Count + acceptFriendCount;
    public bool IsFriendCountMax => FriendCount >= FriendConst.FriendMemberMax;
    public bool IsFriendCoinMax => User.instance.FriendCoin >= FriendConst.FriendPointLimit;
    public bool IsDeleteCountMax => DeleteCount >= FriendConst.FriendDeleteCountMax;

    public short DeleteCount
    {
        get => FriendRepository.DeleteCount;
        // A value above the limit is stored as 0; see Bounded.
        set => FriendRepository.DeleteCount = Bounded(value, FriendConst.FriendDeleteCountMax);
    }
    public short ShowCount
    {
        get => FriendRepository.ShowCount;
        set => FriendRepository.ShowCount = Bounded(value, FriendConst.FriendShowMax);
    }
    public DateTime ShowStartTime { get; set; }
    public DateTime DeleteStartTime { get; set; }
    public FriendOrder SortType { get => FriendRepository.SortType; set => FriendRepository.SortType = value; }
    public bool SortDescend { get => FriendRepository.SortDescend; set => FriendRepository.SortDescend = value; }

    /// <summary>What is only fetched to be up to date isn't waited for while the link is down.</summary>
    public static bool CanAsk => NetDevice.instance != null && NetDevice.instance.SessionClient is { Connected: true };

    /// <summary>
    /// OnCreate starts listening here, and OnRefreshTime then does the work at each reset.
    /// </summary>
    public override void OnCreate() => Listen<QelNotify.DailyReset>(_ => OnRefreshTime());

    /// <summary>
    /// Marks the invitations as not fetched yet, whatever the list still holds.
    /// </summary>
    public override void OnInit() => IsInitInviteFriends = false;

    public override void OnCleanUp()
    {
        (IsInitInviteFriends, acceptFriendCount) = (false, 0);
        friendRankData.Clear();
    }

    /// <summary>
    /// A gift counts from its arrival until it is taken. GainOf uses this for the receiving half of
    /// its sum.
    /// </summary>
    public static bool HasGift(Shared.Friend friend) => friend.IsPointRecv && !friend.IsPointRecvCheck;

    /// <summary>The coins that giving to this friend and taking from him would bring now.</summary>
    public static int GainOf(Shared.Friend friend) =>
        (HasGift(friend) ? FriendConst.FriendReceivePoint : 0) + (friend.IsPointSend ? 0 : FriendConst.FriendSendPoint);

    /// <summary>Reserves the one exchange of gifts that may run at a time, unless its coins wouldn't fit.</summary>
    public static bool BeginExchange(int gain)
    {
        const int PurseFull = 4807;
        // A second press during an exchange ends here silently, before the purse is looked at, so
        // no note appears for it.
        if (DoubleChekBlock) return false;
        // The assignment is also the result: true means that the caller now holds the flag.
        // Nothing in this class lowers it again, so the caller must set it to false when the
        // exchange has ended, also after a failure.
        if (!User.instance.CheckResourceMax(eResrouceType.FriendCoin, gain)) return DoubleChekBlock = true;
        Dialog.Note(PurseFull);
        return false;
    }

    public bool IsFriend(long id) => Friends.Exists(friend => friend.FriendId == id);

    /// <summary>
    /// For a friend who isn't in the fetched list yet. The number raises FriendCount and so counts
    /// towards the limit.
    /// </summary>
    public void AddAcceptFriendCount() => acceptFriendCount++;

    /// <summary>Equal points share a rank, and without points there is none.</summary>
    public int GetRanking(long id) =>
        friendRankData.TryGetValue(id, out int own) && (own >= 1 || friendRankData.Count == 1)
            ? 1 + friendRankData.Values.Count(other => other > own)
            : NoRank;

    /// <summary>
    /// Must come before the friends' points, since it empties the table. The player's own points
    /// are entered even at 0, and while they are the sole entry GetRanking gives rank 1. With 30 of
    /// his own against 50, 50 and 10, both fifties have rank 1, the player 3 and the last 4.
    /// </summary>
    public void ResetRankingData(int point)
    {
        friendRankData.Clear();
        friendRankData[User.MyId] = point;
    }

    public void SetRankingData(long id, int point)
    {
        // Friends without points stay out of the table. An entry made earlier isn't removed by a
        // later 0; that takes a reset.
        if (point >= 1) friendRankData[id] = point;
    }

    public void RequestMyFriendList(Action? callback, bool blocks = true) =>
        ClientCoroutine.Start(ProtocolLobby.RequestMyFriendList, callback, blocks);
    public void RequestFriendSuggestion(Action? callback) => ClientCoroutine.Start(ProtocolLobby.RequestFriendSuggestion, callback);
    public void RequestFriendInviteList(Action? callback) => ClientCoroutine.Start(ProtocolLobby.RequestFriendInviteList, callback);
    public void RequestFriendAdd(long friendId, Action<bool>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestFriendAdd, friendId, callback);
    public void RequestFriendUserFind(string name, Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestFriendUserFind, name, callback);
    public void RequestFriendDelete(long friendId, Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestFriendDelete, friendId, callback);
    public void RequestFriendInviteRejectAll(Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestFriendInviteRejectAll, callback);
    public void RequestAllFriendSendPoint(Action? callback) => ClientCoroutine.Start(ProtocolLobby.RequestAllFriendSendPoint, callback);
    public void RequestFriendBoast(List<long> heroIds, Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestFriendBoast, heroIds, callback);

    public void RequestFriendContext(Action? callback)
    {
        // While the link is down nothing is started and the callback isn't called, so a caller
        // mustn't make its screen wait for it.
        if (CanAsk) ClientCoroutine.Start(ProtocolLobby.RequestFriendContext, callback);
    }

    public void RequestFriendInviteAccept(bool isAccept, long friendId, Action<bool>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestFriendInviteAccept, isAccept, friendId, callback);

    public void RequestFriendSendPoint(Shared.Friend friend, Action<Shared.Friend>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestFriendSendPoint, friend, callback);

    /// <summary>
    /// Leaves the guild's part out. The coroutine takes the guild flag before the id, the reverse
    /// of the order here.
    /// </summary>
    public void RequestFriendDetailInfo(long friendId, Action<PlayerDetail?>? callback) =>
        RequestFriendDetailInfo(friendId, false, callback);

    /// <summary>What another player shows of himself; the guild's part only where it is needed.</summary>
    public void RequestFriendDetailInfo(long friendId, bool needGuildInfo, Action<PlayerDetail?>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestFriendDetailInfo, needGuildInfo, friendId, callback);

    public void RespFriendIviteList(FriendInviteListResp resp, Action? callback)
    {
        (InviteFriendsList, IsInitInviteFriends) = (resp.FriendInviteList ?? [], true);
        Notification.instance.SetFlag(eNotificationType.Friend_Subscribe, false);
        // Called last, so the callback already sees the new list and the lowered flag.
        callback?.Invoke();
    }

    /// <summary>The server has told the player something; it may be about friends.</summary>
    public void OnNotice(int text)
    {
        if (text is not (FriendNotices.Asked or FriendNotices.Accepted)) return;
        if (text == FriendNotices.Asked)
        {
            // Makes the invitation list count as not fetched. This comes before the event below,
            // so its listeners already find it stale.
            IsInitInviteFriends = false;
            Notification.instance.SetFlag(eNotificationType.Friend_Subscribe, true);
            Notification.BroadNotificationUpdate(eNotificationType.Friend_Subscribe);
        }
        QelNotify.Lobby.FriendEvent.OnEvent_News();
    }

    /// <summary>
    /// Gives 0 above the limit and not the limit itself: with a limit of 5, 5 stays 5 and 6 becomes
    /// 0. Negative counts pass unchanged.
    /// </summary>
    private static short Bounded(short count, int most) => count > most ? (short)0 : count;

    private void OnRefreshTime()
    {
        DeleteCount = ShowCount = 0;
        // With all three marks down, HasGift is false for each friend and GainOf counts just the
        // coins for giving, which is possible again.
        foreach (var friend in Friends) friend.IsPointSend = friend.IsPointRecv = friend.IsPointRecvCheck = false;
    }
}
