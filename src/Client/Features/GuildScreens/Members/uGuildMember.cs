/*
 * Switches one place on the page between the members, the applicants and the players to invite.
 * Show starts with the member list and then calls Refresh, which hides the tabs from players below
 * a manager. Each RefreshUI event runs Refresh again, so somebody who loses that rank on another
 * tab is taken back to the member list.
 */
using Host;
using Qel.Logics;
using QelNotify.Lobby;
using static Kit;
using Menu = uGuild.GuildMemberMenu;

/// <summary>The members; for managers and above also those who have applied and those who could be invited.</summary>
[Template("uis/kor/lobby/guild_member")]
public class uGuildMember : uFrameBase, ILook
{
    [Ui] private List<Toggle> toggles_;
    [Ui] private uNotification applicants_;
    [Ui] private Transform contentsTransform_;
    [Ui] private SceneObject menu_;
    private readonly GuildPanels contents_ = new();

    Box ILook.Look()
    {
        // The tabs must stand in the order of the values of GuildMemberMenu: OnTab casts the index
        // to it, and toggles_ is indexed by it.
        var look = GuildLooks.BesidePeople(
            Tabs(out toggles_, OnTab, ["uGuild.members", "applicants", "invite"]).As(out menu_),
            Place(out contentsTransform_)
        );
        Widget(out applicants_).Element.Put(toggles_[(int)Menu.ApplyJoin].SceneObject, Alignment.UpperRight, 5, 5, 20, 20);
        return look;
    }

    /// <summary>Asks who waits to join, for the red dots.</summary>
    public static void LookForApplicants() => Guild.instance.RequestGuildJoinWaitingList(static () =>
        Notification.BroadNotificationUpdate(eNotificationType.Guild_Subscribe));

    public override void Show()
    {
        Listen<GuildEvent>(OnRefreshToggle);
        base.Show();
        applicants_.SetCheckData(eNotificationType.Guild_Subscribe);
        toggles_[(int)Menu.MemberList].SetSilently(true);
        // The toggle above was set silently, so the contents have to be chosen here.
        SetContents(Menu.MemberList);
        Refresh();
    }

    public override void Hide()
    {
        ListenNoMore();
        contents_.Hide();
        base.Hide();
    }

    public override void Refresh()
    {
        bool manages = Guild.instance.IsManager;
        // The players to invite share their list with the applicants.
        if (contents_.Current is not uGuildInvite) LookForApplicants();
        // Set through IsOn and not silently, so that the contents change along with the tab.
        // Otherwise a list for managers would stay open under hidden tabs.
        if (!manages) toggles_[(int)Menu.MemberList].IsOn = true;
        toggles_[(int)Menu.ApplyJoin].SceneObject.SetActive(manages);
        toggles_[(int)Menu.Invite].SceneObject.SetActive(manages);
        // A single tab would only repeat that of the window.
        menu_.SetActive(manages);
    }

    public void OnGuildMemberList() => contents_.Show<uGuildMemberList>(contentsTransform_);
    public void OnApplyJoin() => contents_.Show<uGuildApplyJoin>(contentsTransform_);
    public void OnInvite() => contents_.Show<uGuildInvite>(contentsTransform_);

    public void SetContents(Menu menu)
    {
        switch (menu)
        {
            case Menu.MemberList: OnGuildMemberList(); break;
            case Menu.ApplyJoin: OnApplyJoin(); break;
            case Menu.Invite: OnInvite(); break;
        }
    }

    private void OnTab(int index) => SetContents((Menu)index);

    private void OnRefreshToggle(GuildEvent message)
    {
        if (message.eventType == GuildEvent.EventType.RefreshUI) Refresh();
    }
}
