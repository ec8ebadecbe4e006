/*
 * Lays out the guild's home page and passes refreshes on to its widgets. Show starts listening for
 * GuildEvent and draws everything through Refresh and Init; Hide stops listening. A RefreshUI
 * event redraws the whole page, while a changed emblem is replaced alone.
 */
using Host;
using QelNotify.Lobby;
using static Kit;

/// <summary>The guild at a glance, what a member does each day, and the ways to raid and war.</summary>
[Template("uis/kor/lobby/guild_home")]
public class uGuildHome : uFrameBase, ILook
{
    [Ui] private uGuildInfomation guildInfo_;
    [Ui] private uGuildAttendanceTimer guildAttendanceTimer_;
    [Ui] private uGuildMission guildMission_;
    [Ui] private uGuildContent_Raid raidContents_;
    [Ui] private uGuildContent_War warContents_;
    [Ui] private uGuildContent_Occupy occupyContents_;

    private const float InfoWidth = 404, DutyWidth = 452, FootHeight = 258;

    // Between them the members are seen in their hall.
    Box ILook.Look() => Row(
        Widget(out guildInfo_).Width(InfoWidth),
        Column(
            Row(
                Space(),
                Column(
                        Widget(out guildMission_),
                        Row(Widget(out guildAttendanceTimer_).Grow(), Button(OnDonation).WithIcon("gift").Height(64).Grow())
                    )
                    .Width(DutyWidth)
            ),
            Space(),
            Row(Widget(out raidContents_).Grow(), Widget(out warContents_).Grow(), Widget(out occupyContents_).Grow()).Height(FootHeight)
        ).Grow());

    public override void Show()
    {
        Listen<GuildEvent>(OnRefresh);
        base.Show();
        Refresh();
    }

    public override void Hide()
    {
        ListenNoMore();
        // The mission is a frame of its own that Init shows, so it has to be hidden here as well.
        guildMission_.Hide();
        base.Hide();
    }

    public override void Refresh() => Init();

    public void Init()
    {
        guildInfo_.Init();
        // The hall belongs to the window around this page, found through the parents; without such
        // a window this step is skipped.
        if (this.GetComponentInParent<uGuild>() is { } window) window.ShowHall(Qel.Logics.Guild.instance.MyGuildRecord);
        // Show serves as the refresh too, because the mission reads the guild again each time it
        // is shown.
        guildMission_.Show();
        guildAttendanceTimer_.Init();
        raidContents_.CheckContentOpen();
        warContents_.CheckContentOpen();
        occupyContents_.CheckContentOpen();
    }

    public void OnDonation() => UIManager.OpenUI(eUIType.lobby_GuildPopup_Donation);

    private void OnRefresh(GuildEvent message)
    {
        // The emblem changes only if the event carries an int; another payload is ignored.
        if (message.eventType == GuildEvent.EventType.RefreshUI) Refresh();
        else if (message is { eventType: GuildEvent.EventType.EditEmblemComplete, param: int image }) guildInfo_.SetChangeEmblem(image);
    }
}
