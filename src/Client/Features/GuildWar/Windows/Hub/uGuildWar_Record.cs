/*
 * Shows the season's records in three tabs beside a summary of the guild's rank, wins and losses.
 * The window and its list each keep the chosen tab, both starting at History: OnChangeTab sends a
 * GuildWarRecrodChangeTab message, and the list, listening while shown, takes the tab from it and
 * fetches again. When the answer arrives, ShowRows fills the list and calls Shown, through which
 * the window recounts the summary.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using TabType = QelNotify.Lobby.GuildWarRecrodChangeTab.TabType;
using static Kit;

/// <summary>The season so far: the guild's rounds, what each member has contributed, and the player's own rounds.</summary>
[Template("uis/kor/lobby/lobby_guildwarrecord"), Window(eUIType.lobby_GuildWarRecord, UILoadInfo.ParamFlag.main)]
public partial class uGuildWar_Record : UIBase, ILook
{
    private const string Place = "meadow_ramparts";

    private static readonly string[] captions = ["aboutRounds", "aboutMembers", "aboutOwn"];

    [Ui] private List<Toggle> toggleList;
    [Ui] private uGuildWar_RecordList recordList;
    [Ui] private RecordSide side_;
    [Ui] private List<SceneObject> sortList;
    private TabType currentTab = TabType.History;

    Box ILook.Look() =>
        PageAt(
            Place,
            Row(
                    Widget(out side_),
                    Column(
                            Tabs(out toggleList, OnChangeTab, ["rounds", "members", "own"]),
                            Widget(out recordList).Grow(),
                            Row(Several(out sortList, captions.Length, static (out caption, i) => Note(captions[i]).As(out caption)))
                        )
                        .Gap(5)
                        .Grow()
                )
                .Gap(16)
                .WithFigureBeside(Place, "m_guard_wood_108")
        );

    public override void OnShowUI()
    {
        base.OnShowUI();
        recordList.DyeSheet(WarLooks.Colour);
        // The distance from History is the toggle's index. currentTab isn't reset here, so a
        // window shown again keeps its last tab.
        toggleList[currentTab - TabType.History].IsOn = true;
        ShowCaption();
        // Shown is set before Show, whose fetch calls it on answering; the direct call fills the
        // side until then.
        recordList.Shown = ShowSeason;
        ShowSeason();
        recordList.Show();
        SetBaseUI();
    }

    public override void OnHideUI()
    {
        base.OnHideUI();
        recordList.Hide();
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(WarTexts.TitleText, SortingOrder, true, OnClose, 0);

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();

    public void OnClose() => UIManager.CloseUI(this);

    public void OnChangeTab(int tab)
    {
        // Setting IsOn in OnShowUI can report the tab that is already current; this check keeps it
        // from causing a second fetch.
        if (TabType.History + tab == currentTab) return;
        currentTab = TabType.History + tab;
        ShowCaption();
        GuildWarRecrodChangeTab.ChangeTab(currentTab);
    }

    /// <summary>How the guild stands, and how its latest rounds went.</summary>
    private void ShowSeason()
    {
        var outcomes = GuildWar.MyGuildSeasonHistory.ConvertAll(uGuildWar_RecordSlot.OutcomeOf);
        side_.Show(Place, Guild.instance.MyGuildRecord?.Name ?? "", ResultTexts.Rank(GuildWar.instance.MyGuildRank));
        // An outcome may be null, which equals neither true nor false: true, null, false and true
        // count as two won and one lost.
        side_.Count(outcomes.Count(static won => won == true), outcomes.Count(static won => won == false));
    }

    private void ShowCaption()
    {
        foreach (var (i, caption) in sortList.Index()) caption.SetActive(TabType.History + i == currentTab);
    }
}

/// <summary>
/// Takes its rows as object because the three tabs list different kinds of records.
/// </summary>
public class uGuildWar_RecordList : WarList<uGuildWar_RecordSlot, object>
{
    private TabType type = TabType.History;

    public Action? Shown { get; set; }

    protected override Words WhenEmpty => Texts.NoRecords;
    protected override string Place => "meadow_ramparts";

    public override void Show()
    {
        base.Show();
        // Listening lasts from Show to Hide, so a hidden list ignores tab changes.
        Listen<GuildWarRecrodChangeTab>(OnNotifyChangeTab);
        Refresh();
    }

    public override void Hide()
    {
        ListenNoMore();
        base.Hide();
    }

    public override void Refresh()
    {
        if (type == TabType.History) GuildWar.GetGuildWarSeasonLog(ShowRows);
        else if (type == TabType.Attendent) GuildWar.GetContributionRanking(ShowRows);
        else GuildWar.GetGuildWarSeasonUserLogList(ShowRows);
    }

    internal void ShowRows()
    {
        // A fetch can end after the list was destroyed, and nothing may be drawn then.
        if (this == null) return;
        // Rounds without an opponent are left out. The cast lets the three branches share one
        // element type.
        Show(type == TabType.History ? GuildWar.MyGuildSeasonHistory.Where(static round => round.OpponentGuild is not null)
            : type == TabType.Attendent ? GuildWar.MyContributionRanking
            : GuildWar.MyGuildWarUserRecordLogs.Cast<object>());
        Shown?.Invoke();
    }

    protected override void Fill(uGuildWar_RecordSlot slot, object row, int index) => slot.Init(row);

    private void OnNotifyChangeTab(GuildWarRecrodChangeTab message)
    {
        type = message.type_;
        Refresh();
    }
}
