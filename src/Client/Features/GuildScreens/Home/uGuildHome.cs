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

    Box ILook.Look() => Row(
        Widget(out guildInfo_).Width(410),
        Column(
            Row(Widget(out guildMission_).Grow(),
                Panel(Widget(out guildAttendanceTimer_), Button(OnDonation).WithIcon("gift").Height(70)).Center().Width(210)).Height(216),
            Row(Widget(out raidContents_).Grow(), Widget(out warContents_).Grow(), Widget(out occupyContents_).Grow()).Grow()).Grow());

    public override void Show()
    {
        Listen<GuildEvent>(OnRefresh);
        base.Show();
        Refresh();
    }

    public override void Hide()
    {
        ListenNoMore();
        guildMission_.Hide();
        base.Hide();
    }

    public override void Refresh() => Init();

    public void Init()
    {
        guildInfo_.Init();
        guildMission_.Show();
        guildAttendanceTimer_.Init();
        raidContents_.CheckContentOpen();
        warContents_.CheckContentOpen();
        occupyContents_.CheckContentOpen();
    }

    public void OnDonation() => UIManager.OpenUI(eUIType.lobby_GuildPopup_Donation);

    private void OnRefresh(GuildEvent message)
    {
        if (message.eventType == GuildEvent.EventType.RefreshUI) Refresh();
        else if (message is { eventType: GuildEvent.EventType.EditEmblemComplete, param: int image }) guildInfo_.SetChangeEmblem(image);
    }
}
