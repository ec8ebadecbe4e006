/*
 * Lays out the guild raid's page, with a panel on the left, the boss's board beside it and the
 * buttons below. OnShowUI starts listening and calls Init, which sets everything from the state of
 * GuildRaid and may therefore run again at any time while the page is shown. Most raid events lead
 * back to Init; a change of the boss's health is left to the board, which has its own listener.
 * The buttons only pass on to GuildRaidActions.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using static Kit;
using static Qel.Logics.GuildRaid.GuildRaidStatus;

/// <summary>The guild raid with everything about its boss on one page. No screen opens it: the guild goes through the raid
/// window.</summary>
[Template("uis/kor/lobby/guild_raid_new"), Window(eUIType.lobby_GuildRaid, UILoadInfo.ParamFlag.main)]
public partial class uGuildRaid : GuildPopup, ILook
{
    private const int TitleText = 39000, Help = 5010;

    [Ui] private PageBackdrop hall_;
    [Ui] private Transform left_;
    [Ui] private uGuildRaid_Board guildRaidBoard_;
    [Ui] private SceneObject createRaidBtn_, contributeBtn_;
    [Ui] private Button inviteBtn_, matchingBtn_;
    private readonly GuildPanels base_ = new();

    Box ILook.Look()
    {
        // Init hands this backdrop to the board, so it has to exist before the page is shown.
        hall_ = PageBackdrop.Behind(ground: new(-14, -258), room: 1.9f);
        return OpenPage(Row(
            Place(out left_).Width(uRaidList.Width),
            Column(
                    Widget(out guildRaidBoard_).Grow(),
                    Row(
                            Button(OnShowContribute, "uGuildRaid_Contribution_Popup.title").Neutral().As(out contributeBtn_),
                            Button(OnInviteGuildMemeber, "uRaid_GuildRaid_Active.OnInviteGuildMemeber").As(out inviteBtn_),
                            Button(OnMatching, "RaidPanel.match").Main().As(out matchingBtn_),
                            Button(OnCreateRaid, "uRaid_GuildRaid_Inactive.OnCreateRaid").Main().As(out createRaidBtn_)
                        )
                        .Right()
                )
                .Grow()).Grow());
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(TitleText, SortingOrder, OnClose, Help);

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<GuildRaidEvent>(OnGuildRaidEvent);
        Init();
    }

    public override void OnHideUI()
    {
        // Comes first, so that no raid event can call Init and show the panels again while they
        // are being hidden.
        ListenNoMore();
        base_.Hide();
        guildRaidBoard_.Hide();
        base.OnHideUI();
    }

    /// <summary>
    /// The view changes only in the callback, after the guild's data has been asked for, and
    /// whether or not the player is still in a guild.
    /// </summary>
    public override void OnClose() =>
        Guild.instance.RequestMyGuildInfo(static _ => Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.GuildView));

    public void Init()
    {
        // Set before the board's Init, which draws the boss on it; with null there the board would
        // leave the picture out.
        guildRaidBoard_.bossImage_ = hall_;
        guildRaidBoard_.Show();
        guildRaidBoard_.Init();
        SetButtons();
        if (GuildRaid.instance.IsActive) base_.Show<uGuildRaid_Record>(left_);
        else base_.Show<uRaidList>(left_);
        // Only the list of bosses has to be told its dungeon type; with an active raid Current is
        // the record panel and the pattern fails.
        if (base_.Current is uRaidList bosses) bosses.Init(DungeonType.Guild_Raid);
    }

    public void OnCreateRaid() => GuildRaidActions.Create();
    public void OnInviteGuildMemeber() => GuildRaidActions.Invite();
    public void OnMatching() => GuildRaidActions.Match();
    public void OnShowContribute() => GuildRaidActions.ShowContributions();

    private void SetButtons()
    {
        var status = GuildRaid.instance.eGuildRaidStatus;
        createRaidBtn_.SetActive(status == GuildRaid_DeActive);
        contributeBtn_.SetActive(status != GuildRaid_DeActive);
        foreach (var way in new[] { inviteBtn_, matchingBtn_ })
        {
            // While results are calculated both buttons stay visible but can't be pressed. In
            // GuildRaid_Prepare they are hidden and only the contributions remain; in
            // GuildRaid_DeActive only the button for creating a raid is left.
            way.SceneObject.SetActive(status is GuildRaid_Progress or GuildRaid_Calculate);
            way.Interactable = status == GuildRaid_Progress;
        }
    }

    private void OnGuildRaidEvent(GuildRaidEvent news)
    {
        // Init would rebuild the whole page, which is too much for a change of health alone.
        if (news.eventType != GuildRaidEvent.EventType.RefeshBossHP) Init();
    }
}
