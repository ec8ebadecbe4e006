using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("friends")]
public class Friend : BaseLogic<Friend>
{
    /// <summary>A request for friendship points is on its way.</summary>
    public static bool DoubleChekBlock;

    public bool isInitInviteFriends_;

    public List<Shared.Friend> Friends { get; set; } = [];
    public List<Shared.Friend>? SuggestionFriendsList { get; set; }
    public List<Shared.Friend> InviteFriendsList { get; set; } = [];
    public short DeleteCount { get; set; }
    public short ShowCount { get; set; }
    public DateTime ShowStartTime { get; set; }
    public DateTime DeleteStartTime { get; set; }

    [Pending("friends")]
    public void RequestFriendContext(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    public void RequestFriendBoast(List<long> heroes, Action? callback) => ClientCoroutine.Start(ProtocolLobby.RequestFriendBoast, heroes, callback);

    public void RequestFriendDetailInfo(long friendId, Action<PlayerDetail?>? callback) => RequestFriendDetailInfo(friendId, false, callback);

    /// <summary>What another player shows of himself; the guild's part only where it is needed.</summary>
    public void RequestFriendDetailInfo(long friendId, bool needGuildInfo, Action<PlayerDetail?>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestFriendDetailInfo, needGuildInfo, friendId, callback);

    [Pending("friends")]
    public void RespFriendIviteList(FriendInviteListResp resp, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }
}
