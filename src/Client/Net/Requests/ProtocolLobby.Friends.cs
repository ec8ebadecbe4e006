using System.Collections;
using Halvex;
using Qel.Consts;
using Qel.Shared;
using QelNotify.Lobby;
using static Host.PlainLetters;
using FriendLogic = Qel.Logics.Friend;
using User = Qel.Logics.User;

public static partial class ProtocolLobby
{
    private const int CoinsText = 4562, GiftSentText = 60120004, GiftsSentText = 60120011, NoGiftsText = 60120012;

    public static IEnumerator RequestFriendContext(Coroutine task, Action? callback) =>
        Ask<FriendContextResp>(task, new FriendContextReq(), answer =>
        {
            var friends = FriendLogic.instance;
            (friends.DeleteCount, friends.ShowCount) = (answer.DeleteCount, answer.ShowCount);
            (friends.ShowStartTime, friends.DeleteStartTime) = (answer.ShowStartTime, answer.DeleteStartTime);
            callback?.Invoke();
        }, quietly: callback is null);

    public static IEnumerator RequestMyFriendList(Coroutine task, Action? callback) =>
        Ask<FriendListResp>(task, new FriendListReq(), answer =>
        {
            FriendLogic.instance.Friends = answer.FriendList ?? [];
            FriendEvent.OnEvent_RefreshFriendCount();
            callback?.Invoke();
        });

    public static IEnumerator RequestFriendSuggestion(Coroutine task, Action? callback) =>
        Ask<FriendSuggestionResp>(task, new FriendSuggestionReq(), answer =>
        {
            FriendLogic.instance.SuggestionFriendsList = answer.FriendList ?? [];
            callback?.Invoke();
        });

    public static IEnumerator RequestFriendAdd(Coroutine task, long friendId, Action<bool>? callback) =>
        Ask<FriendAddResp>(task, new FriendAddReq { FriendId = friendId }, _ => callback?.Invoke(true), _ => callback?.Invoke(false));

    public static IEnumerator RequestFriendInviteList(Coroutine task, Action? callback) =>
        Ask<FriendInviteListResp>(task, new FriendInviteListReq(), answer => FriendLogic.instance.RespFriendIviteList(answer, callback));

    /// <summary>Players whose name fits take the place of the suggestions.</summary>
    public static IEnumerator RequestFriendUserFind(Coroutine task, string name, Action? callback) =>
        Ask<UserFindResp>(task, new UserFindReq { Name = name }, answer =>
        {
            var found = answer.PlayerProfiles ?? [];
            if (found.Count == 0) Dialog.Note(4180);
            FriendLogic.instance.SuggestionFriendsList = found.ConvertAll(static player => new Friend
            {
                FriendId = player.UserId,
                Name = player.Name,
                Level = player.Level,
                Image = player.Image,
                BattlePoint = player.BattlePoint,
                IsOnline = player.IsOnline,
                LastLogoffTime = player.LastLogoffTime,
            });
            callback?.Invoke();
        });

    public static IEnumerator RequestFriendInviteAccept(Coroutine task, bool accept, long friendId, Action<bool>? callback) =>
        Ask<FriendInviteAcceptResp>(task, new FriendInviteAcceptReq { FriendId = friendId, Accepted = accept }, _ => callback?.Invoke(true),
            _ => callback?.Invoke(false));

    public static IEnumerator RequestFriendInviteRejectAll(Coroutine task, Action? callback) =>
        Ask<FriendInviteRejectAllResp>(task, new FriendInviteRejectAllReq(), _ =>
        {
            FriendLogic.instance.InviteFriendsList.Clear();
            callback?.Invoke();
        });

    public static IEnumerator RequestFriendDelete(Coroutine task, long friendId, Action? callback) =>
        Ask<FriendRemoveResp>(task, new FriendRemoveReq { FriendId = friendId }, _ => callback?.Invoke());

    /// <summary>Sends a friend points, if none went out today, and takes those that wait from the friend.</summary>
    public static IEnumerator RequestFriendSendPoint(Coroutine task, Friend friend, Action<Friend>? callback)
    {
        bool sends = !friend.IsPointSend, takes = FriendLogic.HasGift(friend);
        return Ask<FriendSendPointResp>(task, new FriendSendPointReq { FriendId = friend.FriendId, Send = sends, Recv = takes }, _ =>
        {
            friend.IsPointSend = true;
            friend.IsPointRecv = friend.IsPointRecvCheck = takes;
            int coins = (takes ? FriendConst.FriendReceivePoint : 0) + (sends ? FriendConst.FriendSendPoint : 0);
            GainFriendCoins(coins, sends ? GiftSentText : CoinsText, friend.Name.AsPlain());
            callback?.Invoke(friend);
        }, after: FreeGifts, missing: FreeGifts);
    }

    public static IEnumerator RequestAllFriendSendPoint(Coroutine task, Action? callback)
    {
        if (FriendLogic.instance.Friends.Count == 0)
        {
            FreeGifts();
            Dialog.Note(NoGiftsText);
            return Nothing();
        }
        return Ask<FriendSendPointAllResp>(task, new FriendSendPointAllReq(), answer =>
        {
            bool gives = false;
            foreach (var friend in FriendLogic.instance.Friends)
            {
                gives |= !friend.IsPointSend;
                bool takes = FriendLogic.HasGift(friend);
                if (friend.IsPointSend && !takes) continue;
                friend.IsPointSend = true;
                friend.IsPointRecv = friend.IsPointRecvCheck = takes;
            }
            if (answer.TotalPoint <= 0)
            {
                Dialog.Note(NoGiftsText);
                return;
            }
            GainFriendCoins(answer.TotalPoint, gives ? GiftsSentText : CoinsText);
            callback?.Invoke();
        }, after: FreeGifts, missing: FreeGifts);
    }

    public static IEnumerator RequestFriendDetailInfo(Coroutine task, bool needGuildInfo, long friendId, Action<PlayerDetail?>? callback) =>
        Ask<PlayerDetailResp>(task, new PlayerDetailReq { PlayerId = friendId, NeedGuildInfo = needGuildInfo },
            answer => callback?.Invoke(answer.PlayerDetail));

    /// <summary>Shows the heroes to the friends, one after the other, which brings coins.</summary>
    public static IEnumerator RequestFriendBoast(Coroutine task, List<long> heroIds, Action? callback)
    {
        Response? refusal = null;
        int coins = 0;
        foreach (long heroId in heroIds)
        {
            yield return Send<FriendShowResp>(task, new FriendShowReq { HeroId = heroId });
            if (Receive<FriendShowResp>(task) is not { } answer) yield break;
            if (answer.Result) coins += answer.FriendCoin;
            else refusal = answer;
        }
        if (coins > 0) User.instance.ChangeResource(eResrouceType.FriendCoin, coins, true);
        if (refusal is { ResultCode: ResultCode.FriendShowCountLimit })
            Dialog.Note(string.Format(4574.zorSystemString(), FriendConst.FriendShowMax));
        else if (refusal is not null)
            Explain(refusal, ShownMessages.Count);
        else if (coins > 0)
            Dialog.Note(string.Format(4577.zorSystemString(), coins));
        if (refusal is null) callback?.Invoke();
    }

    private static void FreeGifts() => FriendLogic.DoubleChekBlock = false;

    private static void GainFriendCoins(int points, int text = CoinsText, string friend = "")
    {
        if (points <= 0) return;
        User.instance.ChangeResource(eResrouceType.FriendCoin, points, true);
        Dialog.Note(string.Format(text.zorSystemString(), Utill.GetNumericString(points), friend));
    }
}
