/*
 * Shows the season's boss and a paged ranking, both read from the shared WorldRaid logic. Look
 * builds the page and fills the Ui fields through its out parameters, so it has to run before
 * anything writes to them. Each showing sets the listeners and calls Init, which goes back to the
 * first page of the current season and asks for it. Tabs and arrows change the tab or page first
 * and then call RequestRankingList, whose callback either draws the page or takes the step back.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using TabType = Qel.Logics.WorldRaid.TabType;

/// <summary>The season's boss beside the ranking of all who have fought him.</summary>
[Template("uis/kor/lobby/worldraid"), Window(eUIType.lobby_WorldRaid, UILoadInfo.ParamFlag.main)]
public partial class uWorldRaid : UIBase, ILook, ISizeChanged
{
    public const int TitleText = LevelTexts.WorldRaid, HelpIndex = 3080;
    private const float FactsWidth = 254, RankingWidth = 544, StripHeight = 112;

    /// <summary>What the boss drops: one thing, and the sheet around them all.</summary>
    private const float DropWidth = 76, DropsEdge = 46, LeastDrops = 200, MostDrops = 470, UsualWidth = 1280;

    /// <summary>
    /// MAXPAGE is the highest page index, not the number of pages: 0 to 9 are shown as 1 to 10.
    /// </summary>
    private const int MAXPAGE = 9, SKILLSLOTCOUNT = 4, EndsInText = 11210;

    [Ui] private List<Toggle> tabs_;
    [Ui] private uWorldRaid_RankingList rankingList_;
    [Ui] private PageBackdrop bossImage_;
    [Ui] private BossMarks marks_;
    [Ui] private QelText bossTitle_, bossName_, bossDesc_, bossHP_, remainTimeText_, pageText_;
    [Ui] private List<uRaid_BossSkillSlot> skillSlots_;
    [Ui] private InfiniteScroll<uItemGuideSlot> rewardScroll_;
    [Ui] private LayoutElement drops_;

    private List<Qel.Objects.Item.ItemInfo> rewards_ = [];
    private WorldRaidRankingResp? givenPage_;
    private TabType tabType_;
    private int pageIndex_, prevPageIndex_ = -1;
    private bool isFirstRankingRequest_ = true;

    /// <summary>What is left of the season, in words.</summary>
    public static string RemainTime => Logic.IsOnSeason()
        ? ResultTexts.Format(EndsInText, TimeHelper.GetRemainText(Logic.SeasonEndTime))
        : Texts.SeasonCounted.zorSystemString();

    private static WorldRaid Logic => WorldRaid.instance;

    Box ILook.Look()
    {
        bossImage_ = PageBackdrop.Behind(ground: new(-142, -208));
        return OpenPage(Row(Boss(), Ranking()));
    }

    /// <summary>The boss stands between what is told of him and the ranking, above what he drops.</summary>
    private Box Boss() => Column(
            Row(
                Column(
                        Column(
                                Column(Note(out bossTitle_), Heading(out bossName_).Tint(Theme.Gold)).Flush(),
                                Paragraph(out bossDesc_).Top(),
                                Row(Widget(out marks_)).Center(),
                                Row(Picture("heart", 26), Value(out bossHP_)).Tight(),
                                Row([Note("uRaid_BossInfo_Raid.skills").Grow(), .. Several(out skillSlots_, SKILLSLOTCOUNT)]).Tight()
                            )
                            .On("window")
                            .Pad(20),
                        Space()
                    )
                    .Width(FactsWidth),
                Space()
            ).Grow(),
            Row(
                Column(Note("StagePanel.drops"), ListOf(out rewardScroll_).WithoutTray(4))
                    .Tight()
                    .On("glass")
                    .Pad(14, 6)
                    .Width(MostDrops)
                    .As(out drops_),
                Space(),
                Column(Button(OnBossInfo).WithIcon("skull").Neutral(), Button(OnRewardInfo).WithIcon("chest").Neutral())
                    .Tight()
                    .Width(198)
            ).Height(StripHeight))
        .Grow();

    private Box Ranking() => Column(
            Row(Picture("hourglass", 22), Label(out remainTimeText_)).Tight().Center(),
            TabbedList(Tabs(out tabs_, OnTab, ["current", "previous"]), Widget(out rankingList_)),
            Row(IconButton("back", OnPrevPage), Value(out pageText_).Center().Width(40), IconButton("next", OnNextPage), Space(),
                Button(OnReady).Main().Width(250).Height(60)))
        .On("window")
        .Pad(16)
        .Width(RankingWidth);

    /// <param name="param">A page of the ranking, if the server isn't to be asked for one.</param>
    public override System.Collections.IEnumerator OnOpenUI(object? param)
    {
        // Anything but a ranking page becomes null, and Init then asks the server.
        givenPage_ = param as WorldRaidRankingResp;
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        rankingList_.Show();
        Listen<QelNotify.TimeEvent>(OnTimeEvent);
        Listen<WorldRaidSeasonInfo>(OnSeasonInfo);
        Init();
    }

    public override void OnHideUI()
    {
        // Undoes the Listen calls of OnShowUI, which makes them anew at each showing.
        ListenNoMore();
        rankingList_.Hide();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(TitleText, SortingOrder, OnClose, HelpIndex);

    public void OnClose() => Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView);

    public void SetTab(bool isIndividual)
    {
        var tab = isIndividual ? TabType.Individual : TabType.Season;
        // The tab already shown isn't fetched again. Init relies on this: it sets tabType_ before
        // it switches the first toggle on, so a report from that toggle ends here and starts no
        // second request.
        if (tab == tabType_) return;
        (tabType_, pageIndex_) = (tab, 0);
        RequestRankingList(tabChange: true);
    }

    public void OnNextPage() => TurnTo(pageIndex_ + 1);

    public void OnPrevPage() => TurnTo(pageIndex_ - 1);

    /// <summary>
    /// The season is asked for anew because it may have ended while the window stood open. The
    /// dungeon is set before the view changes, so that the entry view finds it chosen.
    /// </summary>
    public void OnReady() => Logic.WhileOnSeason(notify: false, static () =>
    {
        if (Logic.OpenDungeon is not { } dungeon) return;
        Dungeon.instance.SetDungeonReady(dungeon.Index, false);
        Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.BattleEntryView);
    });

    public void OnBossInfo() => UIManager.OpenUI(eUIType.lobby_Raid_BossInfoPopup, DungeonType.WorldRaid);

    public void OnRewardInfo()
    {
        if (Logic.OpenDungeon is not { } dungeon) return;
        UIManager.OpenUI<uPVPReward>(eUIType.lobby_PVPRewardInfoPopup, window =>
        {
            if (window != null) window.Init(dungeon.eDungeonType);
        });
    }

    /// <summary>
    /// The paging state is reset before any request, since the request reads the tab and page from
    /// the fields. A page given at opening isn't drawn here; whoever gave it has to see to that, as
    /// ISample.Fill does.
    /// </summary>
    private void Init()
    {
        isFirstRankingRequest_ = true;
        pageIndex_ = 0;
        prevPageIndex_ = -1;
        tabType_ = TabType.Individual;
        tabs_[0].IsOn = true;
        SetBossInfo();
        if (!Logic.IsOnSeason()) WorldRaidNews.ShowSeasonClosed();
        else if (givenPage_ is null) RequestRankingList(tabChange: false);
    }

    private void SetBossInfo()
    {
        // Without a boss for the open tab the whole panel keeps what it had; the remaining time is
        // then first written by the next tick.
        if (Logic.GetBossRaidTableOfTabNum(Logic.OpenDungeonTabNum) is not { } row) return;
        var boss = RaidBoss.Of(row.DungeonIndex01);
        bossImage_.ShowBoss(boss);
        marks_.DyeSheet(BossColours.Of(boss.Dungeon));
        marks_.Show(boss.Unit);
        bossTitle_.text = boss.Title;
        bossName_.text = boss.Name;
        bossDesc_.text = boss.Description;
        bossHP_.text = boss.Health;
        uRaid_BossSkillSlot.SetBossSkills(skillSlots_, boss);
        SetReward(boss.Dungeon);
        SetRemainTime();
    }

    private void SetReward(DungeonTable dungeon)
    {
        if (!rewardScroll_.IsReady) rewardScroll_.Setup(OnCallback_ScrollItemSetup);
        // The rewards are replaced before the scroll gets its size, because its slots are filled
        // by index from this list. The scroll itself is set up only once, however often the window
        // is shown.
        rewards_ = RaidInfoHelper.GetRewardList(DungeonType.WorldRaid, dungeon);
        MeasureDrops();
        rewardScroll_.Clear();
        rewardScroll_.SetScrollSize(rewards_.Count, false);
    }

    void ISizeChanged.OnSizeChanged() => MeasureDrops();

    /// <summary>On a wide screen there is room for more of them.</summary>
    private void MeasureDrops()
    {
        // At a width of 1280 one drop needs 122 and gets the least, 200; three get 274; eight need
        // 654 and are held to 470. At 1500 the limit rises by 220 to 690, so the eight fit. The
        // limit never falls below MostDrops, which keeps Clamp's bounds in order.
        float most = MostDrops + MathF.Max(0, SceneObject.Rect.Rect.Width - UsualWidth);
        drops_.MinWidth = drops_.PreferredWidth = Math.Clamp(rewards_.Count * DropWidth + DropsEdge, LeastDrops, most);
    }

    private void OnCallback_ScrollItemSetup(int index, uItemGuideSlot slot)
    {
        var (item, count, _) = rewards_[index];
        // A count is passed on only from 2 up. The item must not be null here.
        if (count > 1) slot.Init(item!.Index, count);
        else slot.Init(item!.Index);
    }

    private void SetRemainTime() => remainTimeText_.text = RemainTime;

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        // Ticks of other intervals are passed over, so the text is written once for each tick of
        // interval 1.
        if (tick.interval == 1) SetRemainTime();
    }

    public static void OnSeasonInfo(WorldRaidSeasonInfo news)
    {
        if (news.eSeasonType == WorldRaidSeasonInfo.SeasonType.End) WorldRaidNews.ShowSeasonClosed();
    }

    private void OnTab(int tab) => SetTab(tab == 0);

    /// <summary>
    /// Pages outside 0 to 9 are ignored without a word. The old page is kept before the answer is
    /// known, so that an empty answer can lead back to it.
    /// </summary>
    private void TurnTo(int page)
    {
        if (page is < 0 or > MAXPAGE) return;
        (prevPageIndex_, pageIndex_) = (pageIndex_, page);
        RequestRankingList(tabChange: false);
    }

    /// <summary>
    /// A refused request counts as one without rows. From index 2, the next arrow sets 3 and keeps
    /// 2; if no rows come, the index returns to 2, the page stays as drawn and a note appears. A
    /// new tab, or the first answer after Init, is drawn even when empty, so the player gets no
    /// note about missing pages there.
    /// </summary>
    private void RequestRankingList(bool tabChange) => Logic.RequestRankingList(pageIndex_, tabType_, hasRows =>
    {
        // The answer may come after the window was hidden or is gone; then it touches nothing and
        // asks for no reward either.
        if (this == null || !IsShow) return;
        // The floor covers the first request, when the previous index is still -1.
        if (!tabChange && !hasRows) pageIndex_ = Math.Max(0, prevPageIndex_);
        if (tabChange || hasRows || isFirstRankingRequest_) ShowPage();
        else Dialog.Note(Texts.NoMorePages);
        isFirstRankingRequest_ = false;
        // Asked after each answer for as long as the reward waits; a successful reward answer
        // clears the mark.
        if (Logic.PrevSeasonReward) Logic.RequestWorldRaidSeasonReward();
    });

    private void ShowPage()
    {
        rankingList_.Init(tabType_);
        pageText_.text = Utill.GetNumericString(pageIndex_ + 1);
    }
}
