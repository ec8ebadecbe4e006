/*
 * Draws a ranking page of the world raid with the player's own row above it. Show blanks both, so
 * Init, which fills them from WorldRaid.instance for the chosen tab, has to come after it; Hide
 * clears the ranking held there. The scroll's callback reads list_ and isPrevSeason_, which is why
 * Init sets the flag before it fills the rows. A slot switches between its filled look and an
 * empty text, and its search button opens the team viewer for the entry it holds.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>A page of the world raid's ranking, below the player's own row.</summary>
public class uWorldRaid_RankingList : uFrameBase, ILook
{
    public const int NoRecordsText = Texts.NoRecords;

    [Ui] private uWorldRaid_RankingSlot mySlot_;
    [Ui] private InfiniteScroll<uWorldRaid_RankingSlot> scroll_;
    [Ui] private QelText listEmptyText_;

    private List<GrandArenaRankingInfo> list_ = [];
    private bool isPrevSeason_;

    Box ILook.Look() => Column(
        WideAsEntries(Layers(Widget(out mySlot_), Row().Grow().On("selected")).Height(uWorldRaid_RankingSlot.Height), above: 8),
        ListOf(out scroll_).OrEmpty(out listEmptyText_, Texts.NoMorePages, "cup")).Tight();

    public void Init(WorldRaid.TabType tabType)
    {
        // The Season tab stands for the previous season here. The flag picks the empty texts and
        // the player total used for the ratio.
        isPrevSeason_ = tabType == WorldRaid.TabType.Season;
        // The own row needs a rank and a score above 0. No info, a rank of 0 or a score of 0 gives
        // the empty text instead.
        if (WorldRaid.instance.MyRankingInfo is { Ranking: > 0, SeasonScore: > 0 } own) mySlot_.InitMy(own, isPrevSeason_);
        else mySlot_.SetEmpty(isPrevSeason_);
        Fill(WorldRaid.instance.GetCurrentPageRankingList());
        listEmptyText_.text = (isPrevSeason_ ? NoRecordsText : Texts.NoMorePages).zorSystemString();
        listEmptyText_.SceneObject.SetActive(list_.Count == 0);
    }

    public override void Show()
    {
        base.Show();
        mySlot_.SetEmpty(isPrevSeason: false);
        Fill([]);
    }

    public override void Hide()
    {
        base.Hide();
        WorldRaid.instance.ClearRankingList();
    }

    private void Fill(List<GrandArenaRankingInfo> rows)
    {
        if (!scroll_.IsReady) scroll_.Setup((index, slot) => slot.Init(list_[index], isPrevSeason_));
        // The list has to change before the size does, since the callback indexes it: with 3 old
        // rows and a new size of 10, index 3 would throw. No copy is made here, so list_ is the
        // caller's own list.
        list_ = rows;
        scroll_.Clear();
        scroll_.SetScrollSize(rows.Count, false);
        scroll_.SetScrollPosition(0);
    }
}

[Template("uis/kor/lobby/worldraid_rankingslot")]
public class uWorldRaid_RankingSlot : QelUIScenelet, ILook
{
    public const float Height = 76;
    private const int NotFoughtText = 11238, OwnRankText = 11050;

    [Ui] private SceneObject visibleObj_;
    [Ui] private QelText rankTitle_, rankText_, userLevel_, userName_, accumDamage_, battlePower_, rankRatio_, myEmptyText_;
    [Ui] private RankMedals rankImage_;
    [Ui] private ToggleBG rankToggleBg_;

    private GrandArenaRankingInfo? rankingInfo_;

    Box ILook.Look() => Parchment.Line(Layers(
        Row(
                Either(
                        out rankToggleBg_,
                        Row(Widget(out rankImage_)).Center(),
                        Column(Note(out rankTitle_), Value(out rankText_)).Flush().Center()
                    )
                    .Width(84),
                Column(
                        Value(out userName_),
                        Row(Note(out userLevel_).Width(56), Picture("sword", 20), Note(out battlePower_)).Tight()
                    )
                    .Flush()
                    .Left()
                    .Grow(),
                Column(Heading(out accumDamage_).Tint(Parchment.Golden), Note(out rankRatio_)).Flush().Right().Width(156),
                IconButton("search", OnDetail)
            )
            .As(out visibleObj_),
        Label(out myEmptyText_).Tint(Theme.Muted).Center().Hidden()).Grow()).Height(Height).Gilded(rankImage_);

    public void Init(GrandArenaRankingInfo? rankingInfo, bool isPrevSeason)
    {
        // Starting from the empty state clears the look of a reused slot. A null entry stops
        // there, and because the field is set to null as well, the search button has nothing to
        // open.
        SetEmpty(isPrevSeason);
        if ((rankingInfo_ = rankingInfo) is not { } row) return;
        visibleObj_.SetActive(true);
        myEmptyText_.SceneObject.SetActive(false);
        SetRank(false, row.Ranking);
        userLevel_.text = DuelTexts.Level(row.Level);
        userName_.text = row.NickName.AsPlain();
        accumDamage_.text = Utill.GetNumericString(row.SeasonScore);
        battlePower_.text = Utill.GetNumericString(row.PartyList?.FirstOrDefault()?.BattlePower ?? 0);
        SetRatio(row.Ranking, isPrevSeason);
    }

    public void InitMy(GrandArenaRankingInfo rankingInfo, bool isPrevSeason)
    {
        Init(rankingInfo, isPrevSeason);
        // Init has titled the rank as another player's, so it is set once more with the title for
        // the own rank.
        SetRank(true, rankingInfo.Ranking);
    }

    public void SetEmpty(bool isPrevSeason)
    {
        // The search button sits inside visibleObj_ and is hidden with it; rankingInfo_ keeps its
        // old value.
        visibleObj_.SetActive(false);
        myEmptyText_.SceneObject.SetActive(true);
        myEmptyText_.text = (isPrevSeason ? uWorldRaid_RankingList.NoRecordsText : NotFoughtText).zorSystemString();
    }

    public void SetRank(bool isMyInfo, int rank)
    {
        // What Show returns decides which side of the toggle is seen, the medal or the written
        // rank. The texts are set in either case, and are blank for a rank below 1.
        rankToggleBg_.OnToggle(rankImage_.Show(rank));
        (rankTitle_.text, rankText_.text) =
            rank < 1 ? ("", "") : ((isMyInfo ? OwnRankText : Texts.RankOfPlayer).zorSystemString(), DuelTexts.Ordinal(rank));
    }

    public void SetRatio(int rank, bool isPrevSeason)
    {
        // The rank is measured against the player total of its own season, and shown with one
        // decimal: 12.34 becomes 12.3.
        var raid = WorldRaid.instance;
        rankRatio_.text = ResultTexts.Format(
            Texts.TopShare,
            $"{raid.GetRankRatio(rank, isPrevSeason ? raid.PrevSeasonTotalplayerCount : raid.SeasonTotalPlayerCount):0.0}"
        );
    }

    public void OnDetail()
    {
        if (rankingInfo_ is { } row) uWorldRaid_TeamViewer.Open(viewer => viewer.Init(row));
    }
}
