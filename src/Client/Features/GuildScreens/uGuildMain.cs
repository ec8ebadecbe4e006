/*
 * Shows the tabs of the player's guild and one panel below them, inside contents_. A press on a
 * tab reaches Init through OnTab; Show starts with the home tab by calling Init itself. Init swaps
 * the panel, sets the resource bar, and tells the surrounding uGuild whether to lay a sheet and
 * whom to show in the hall.
 */
using Host;
using static Kit;
using static uUserBaseInfo.eInfoType;

/// <summary>What a member sees: the tabs of his guild.</summary>
[Template("uis/kor/lobby/guild_main")]
public class uGuildMain : uFrameBase, ILook
{
    /// <summary>
    /// The first four values are indices into menu_ and dots_, so they must keep the order of the
    /// tabs in Look. GuildShop has no tab; it bounds the check in SetBaseInfoType.
    /// </summary>
    public enum ContentsType { GuildInfo, GuildMember, GuildRanking, GuildSkill, GuildShop, Max }

    [Ui] private Transform contents_;
    [Ui] private List<Toggle> menu_;
    [Ui] private List<uNotification> dots_;
    private readonly GuildPanels base_ = new();

    Box ILook.Look() => Column(
        Row(
            DottedTabs(out menu_, out dots_, OnTab, ["home", "members", "ranking", "skills"]).Grow(),
            Button(OnGuildLevelInfo).Neutral().WithIcon("info").Height(44)
        ),
        Place(out contents_));

    public override void Show()
    {
        base.Show();
        dots_[(int)ContentsType.GuildInfo].SetCheckData(
            [eNotificationType.Guild_AttendanceNew, eNotificationType.Guild_MissionComplete, eNotificationType.GuildWar_ExistReward]);
        dots_[(int)ContentsType.GuildMember].SetCheckData(eNotificationType.Guild_Subscribe);
        uGuildMember.LookForApplicants();
        // Marks the tab without raising OnTab, since Init is called right after and would
        // otherwise run twice.
        menu_[(int)ContentsType.GuildInfo].SetSilently(true);
        Init(ContentsType.GuildInfo);
    }

    /// <summary>
    /// Hides the panel inside first, then the page around it.
    /// </summary>
    public override void Hide()
    {
        base_.Hide();
        base.Hide();
    }

    public void Init(ContentsType type)
    {
        switch (type)
        {
            case ContentsType.GuildInfo: base_.Show<uGuildHome>(contents_); break;
            case ContentsType.GuildMember: base_.Show<uGuildMember>(contents_); break;
            case ContentsType.GuildRanking: base_.Show<uGuildRankingList>(contents_); break;
            case ContentsType.GuildSkill: base_.Show<uGuildSkill>(contents_); break;
        }
        SetBaseInfoType(type);
        // Outside a uGuild there is no hall or sheet to arrange, and the panel alone is enough.
        if (this.GetComponentInParent<uGuild>() is not { } window) return;
        // The ranking needs the whole width.
        window.ShowWithoutSheet(type != ContentsType.GuildRanking);
        // The home gathers its people itself.
        if (type == ContentsType.GuildSkill) window.LeaveHall();
        else if (type == ContentsType.GuildMember) window.ShowHall(Qel.Logics.Guild.instance.MyGuildRecord, isAside: true);
    }

    /// <summary>Chooses a tab as a press on it does.</summary>
    internal void Choose(ContentsType tab) => menu_[(int)tab].IsOn = true;

    /// <summary>
    /// All four tabs lie below GuildShop and get the same bar, with guild coins in place of the
    /// energy that uGuild shows.
    /// </summary>
    public static void SetBaseInfoType(ContentsType type)
    {
        if (type < ContentsType.GuildShop) uUserBaseInfo.Change(Gold | Dia | GuildCoin | DefaultShortcut);
    }

    public void OnGuildLevelInfo() => UIManager.OpenUI(eUIType.lobby_GuildPopup_levelInfo);

    /// <summary>
    /// The index is the tab's place in the row, which equals its ContentsType.
    /// </summary>
    private void OnTab(int index) => Init((ContentsType)index);
}
