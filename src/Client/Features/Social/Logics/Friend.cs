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

    [Pending("friends")]
    public void RequestFriendDetailInfo(long friendId, Action<PlayerDetail>? callback) => Pending.Note();

    [Pending("friends")]
    public void RespFriendIviteList(FriendInviteListResp resp, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }
}
