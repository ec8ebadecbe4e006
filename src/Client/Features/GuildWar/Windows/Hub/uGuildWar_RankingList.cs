/*
 * Fetches guild rankings page by page for the chosen season and shows them, with the player's
 * guild on top in the current season. ChangeTab and the two page methods go through Fetch, which
 * asks for the season of CurrentTab and hands the answer to a callback. ShowPage then filters,
 * sorts and shows the rows and broadcasts the change that the window listens for. A slot fills
 * itself from one row, or shows the unranked label when the rank is below 1.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>A page of this season's or the last season's guilds, below the player's own.</summary>
public class uGuildWar_RankingList : uFrameBase, ILook
{
    private const int NewSeasonText = 11272;

    [Ui] private uGuildWar_RankingSlot mySlot;
    [Ui] private Rows dynamicScroll_;

    public uGuildWar.TabType CurrentTab { get; private set; }
    public int CurrentPage { get; private set; } = 1;

    Box ILook.Look() => Column(WideAsEntries(Widget(out mySlot), above: 8), Divider(), Widget(out dynamicScroll_).Grow()).Tight();

    public void Init()
    {
        // Clearing the tab first makes ChangeTab see a change; otherwise a second Init on the
        // current season would fetch nothing.
        CurrentTab = uGuildWar.TabType.None;
        ChangeTab(uGuildWar.TabType.CurrentSeason);
    }

    public void ChangeTab(uGuildWar.TabType tab)
    {
        if (tab == CurrentTab) return;
        (CurrentTab, CurrentPage) = (tab, 1);
        ShowOwn();
        Fetch(1, rows => ShowPage(1, rows));
    }

    public void GoNextPage() => TryChangeRankList(CurrentPage + 1);
    public void GoPrevPage() => TryChangeRankList(CurrentPage - 1);

    internal void ShowPage(int page, List<GuildWarRankingInfo> rows)
    {
        rows = [.. rows.Where(static row => row.Ranking > 0).OrderBy(static row => row.Ranking)];
        // The page moves only once ranked rows are there, so an empty answer leaves the number as
        // it was.
        if (rows.Count > 0) CurrentPage = page;
        ShowOwn();
        dynamicScroll_.Show(rows, CurrentTab == uGuildWar.TabType.CurrentSeason ? NewSeasonText : Texts.NoRecords);
        GuildWarRankingChangeEvent.TempInstance.BroadCast();
    }

    /// <summary>How the guild stood in the last season isn't known.</summary>
    private void ShowOwn()
    {
        if (mySlot.ShowIf(CurrentTab == uGuildWar.TabType.CurrentSeason)) mySlot.Init();
    }

    /// <summary>
    /// An empty answer past the end keeps the present rows and page and just shows a note.
    /// ChangeTab goes straight to ShowPage instead, so that an empty season replaces the old rows
    /// and shows its text.
    /// </summary>
    private void TryChangeRankList(int page) => Fetch(page, rows =>
    {
        if (rows.Count == 0) Dialog.Note(Texts.NoMorePages);
        else ShowPage(page, rows);
    });

    private void Fetch(int page, Action<List<GuildWarRankingInfo>> show)
    {
        // Pages count from 1 and offsets from 0: with 20 rows a page, page 1 would start at 0 and
        // page 3 at 40.
        int offset = (page - 1) * GuildWar.RankingPage;
        if (CurrentTab == uGuildWar.TabType.CurrentSeason) GuildWar.GetGuildWarRankings(offset, Take);
        else GuildWar.GetPrevGuildWarRankings(offset, Take);

        void Take(List<GuildWarRankingInfo> rows)
        {
            // The answer may come after the list has been destroyed, which the engine's own null
            // comparison reports; the rows are dropped then.
            if (this != null) show(rows);
        }
    }

    public class Rows : WarList<uGuildWar_RankingSlot, GuildWarRankingInfo>
    {
        public void Show(List<GuildWarRankingInfo> rows, int emptyText)
        {
            // The text is set on each call because the two seasons explain an empty list
            // differently.
            emptyText_.SetSystemString(emptyText);
            Show(rows);
        }

        protected override void Fill(uGuildWar_RankingSlot slot, GuildWarRankingInfo row, int index) => slot.Init(row);
    }
}

[Template("uis/kor/lobby/guildwar_rankingslot")]
public class uGuildWar_RankingSlot : QelUIScenelet, ILook
{
    private const int OwnText = 11273;

    [Ui] private SceneObject visibleobj_, rankEmptyObj_;
    [Ui] private QelText level_, guildName_, battlePower_, contributionScore_, guildRankTitle_, guildRank_;
    [Ui] private RankMedals rankImg_;
    [Ui] private ToggleBG rankToggleBg_;
    [Ui] private Transform emblemTrans_;
    private uGuildEmblem? emblem_;
    private long guildID;

    Box ILook.Look() => Parchment.Line(
        Row(
                Either(
                        out rankToggleBg_,
                        Row(Widget(out rankImg_)).Center(),
                        Column(Note(out guildRankTitle_), Value(out guildRank_)).Flush().Center()
                    )
                    .Width(74),
                Card(out emblemTrans_, 54),
                Column(Value(out guildName_), Row(Note(out level_), Picture("sword", 18), Note(out battlePower_)).Tight())
                    .Flush()
                    .Left()
                    .Grow(),
                Row(Picture("cup", 22), Value(out contributionScore_).Tint(Theme.Gold)).Tight().Hug(),
                IconButton("search", OnClickDetailView)
            )
            .As(out visibleobj_),
        Label("unranked").Center().Grow().As(out rankEmptyObj_).Hidden()).Height(80).Gilded(rankImg_);

    /// <summary>The player's own guild, always as it stands now.</summary>
    public void Init() => Init(GuildWar.MyGuildRankInfo ?? new(), isMine: true);

    public void Init(GuildWarRankingInfo row, bool isMine = false)
    {
        guildID = row.GuildId;
        SetRank(isMine, row.Ranking);
        // SetRank has just hidden the details of an unranked row, so its texts and emblem needn't
        // be written; guildID is already set.
        if (row.Ranking < 1) return;
        (level_.text, guildName_.text) = (DuelTexts.Level(row.GuildLevel), row.GuildName.AsPlain());
        (contributionScore_.text, battlePower_.text) = (Utill.GetNumericString(row.Score), Utill.GetNumericString(row.TotalBattlePower));
        uGuildEmblem.Show(ref emblem_, emblemTrans_, row.GuildImage);
    }

    public void OnClickDetailView() => WarWindows.ShowGuild(guildID);

    private void SetRank(bool isMine, int rank)
    {
        visibleobj_.SetActive(rank > 0);
        rankEmptyObj_.SetActive(rank < 1);
        // The result of Show picks the face: the medal, or the title with the ordinal.
        rankToggleBg_.OnToggle(rankImg_.Show(rank));
        (guildRankTitle_.text, guildRank_.text) = ((isMine ? OwnText : Texts.RankOfPlayer).zorSystemString(), DuelTexts.Ordinal(rank));
    }
}
