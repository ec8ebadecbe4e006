using Host;
using Qel.Consts;
using Qel.Logics;
using QelNotify.Lobby;
using FriendLogic = Qel.Logics.Friend;

// A slot may show somebody else by the time of an answer, so each action keeps the player that it began with.
public partial class uFriendSlot
{
    private const int Oneself = 4585, Asked = 4584, FriendsNow = 4571, NoMoreRemovals = 4586;
    private const int RemoveQuestion = 4564;

    public void OnDetails() =>
        UIManager.OpenUI(
            eUIType.lobby_UserInformation,
            new uUserInfo.Param(friend.FriendId, false, slotviewMask.HasFlag(ViewMask.Friendly))
        );

    public void OnAddFriend()
    {
        var player = friend;
        if (Obstacle() is not 0 and var obstacle) Tell(obstacle, player);
        else Logic.RequestFriendAdd(player.FriendId, sent =>
        {
            if (!sent) return;
            Logic.SuggestionFriendsList.Remove(player);
            // Who has asked the player himself is his friend at once.
            Logic.RequestMyFriendList(() => Tell(Logic.IsFriend(player.FriendId) ? FriendsNow : Asked, player));
            Refresh?.Invoke();
        });
    }

    public void OnAccept()
    {
        var player = friend;
        Logic.RequestFriendInviteAccept(true, player.FriendId, accepted =>
        {
            if (!accepted)
            {
                Logic.RequestFriendInviteList(Refresh);
                return;
            }
            Logic.AddAcceptFriendCount();
            FriendEvent.OnEvent_RefreshFriendCount();
            Tell(FriendsNow, player);
            Answered(player);
        });
    }

    public void OnRefuse() => Refuse(friend);

    public void OnDelete()
    {
        if (Logic.IsDeleteCountMax)
        {
            Dialog.Note(NoMoreRemovals);
            return;
        }
        var (player, most) = (friend, FriendConst.FriendDeleteCountMax);
        uPopupCommon.OpenUI(
            PopupType.Confirm,
            string.Format(RemoveQuestion.zorSystemString(), player.Name.AsPlain(), most - Logic.DeleteCount, most),
            yes =>
            {
                if (yes)
                    Logic.RequestFriendDelete(player.FriendId, () => Removed(player));
            }
        );
    }

    public void OnGiveAndTakePoint()
    {
        if (FriendLogic.BeginExchange(FriendLogic.GainOf(friend))) Logic.RequestFriendSendPoint(friend, _ => SetFriendPoint());
    }

    public void OnGoToFriendly() =>
        Friendly.instance.RequestAsyncFriendlyPvPInfo(friend.FriendId, static () => UIManager.OpenUI(eUIType.lobby_FriendlyEnterPopup));

    private static void Tell(int text, Qel.Shared.Friend about) =>
        Dialog.Note(string.Format(text.zorSystemString(), about.Name.AsPlain()));

    /// <summary>The text that says why this player can't be asked, or 0.</summary>
    private int Obstacle() =>
        Logic.IsFriendCountMax ? Texts.FriendsFull
        : friend.FriendId == User.MyId ? Oneself
        : Logic.IsFriend(friend.FriendId) ? Texts.FriendsAlready
        : 0;

    private void Refuse(Qel.Shared.Friend player) => Logic.RequestFriendInviteAccept(false, player.FriendId, _ => Answered(player));

    private void Answered(Qel.Shared.Friend player)
    {
        Logic.InviteFriendsList.Remove(player);
        Refresh?.Invoke();
    }

    private void Removed(Qel.Shared.Friend player)
    {
        Logic.Friends.Remove(player);
        Logic.DeleteCount++;
        FriendEvent.OnEvent_RefreshFriendCount();
        Refresh?.Invoke();
    }
}
