using Host;
using Qel.Logics;
using QelNotify.Lobby;
using static Kit;

/// <summary>Players who have asked to be friends.</summary>
[Template("uis/kor/lobby/friendinvitelist")]
public class uFriendInviteList : uFriendListBase, ILook
{
    public uFriendInviteList() => contentsType = uFriendMain.ContentsType.FriendInviteList;

    Box ILook.Look() => Column(Lines("empty"), Row(Space(), Button(OnFriendInviteRejectAll).Danger()));

    public override void Show()
    {
        base.Show();
        FriendEvent.OnEvent_ChangeToggleMenuDetail(false, true);
        Logic.RequestFriendInviteList(Refresh);
    }

    public override void Refresh()
    {
        base.Refresh();
        Notification.BroadNotificationUpdate(eNotificationType.Friend_Subscribe);
    }

    public void OnFriendInviteRejectAll() => Logic.RequestFriendInviteRejectAll(Refresh);

    protected override void Sorting() => FriendList = Sorted(Logic.InviteFriendsList, WithoutContests(Logic.SortType), Logic.SortDescend);
}
