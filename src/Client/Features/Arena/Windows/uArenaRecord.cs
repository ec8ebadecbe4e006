/*
 * Shows the player's matches and the season's ranking in one window, with his name, rank and tally
 * at the side. Init picks a tab, and OnToggle then hides one list and shows the other, which asks
 * the server anew each time. The record list counts wins and losses whenever it refreshes and
 * reports them to the side panel through Counted. Each match is drawn by a slot that works out
 * from the round results whether the third round was fought.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The player's last matches on one tab, and the season's ranking on the other.</summary>
[Template("uis/kor/lobby/lobby_grandarena_rankrecord_info"), Window(eUIType.lobby_Grandarena_Rankrecord_Info, UILoadInfo.ParamFlag.main)]
public partial class uArenaRecord : ClosingWindow, ILook
{
    /// <summary>
    /// The values double as indexes into toggleList_. End is no tab but the bound that Init checks
    /// against.
    /// </summary>
    public enum Tab { Record, Ranking, End }

    private const int Help = 4040;
    private const string Place = "meadow_stage";

    [Ui] private List<Toggle> toggleList_;
    [Ui] private uArenaRecordList listRecord_;
    [Ui] private uArenaRankingList listRanking_;
    [Ui] private RecordSide side_;

    Box ILook.Look() =>
        PageAt(
            Place,
            Row(
                    Widget(out side_),
                    TabbedList(
                            Tabs(out toggleList_, OnToggle, ["uPVPRecord.record", "uPVPRecord.ranking"]),
                            Layers(Widget(out listRecord_), Widget(out listRanking_).Hidden())
                        )
                        .Grow()
                )
                .Gap(16)
                .WithFigureBeside(Place, "m_lancer_fire_208")
        );

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Must be connected before the record list is filled, or its tally passes unheard.
        listRecord_.Counted = side_.Count;
        side_.Show(
            Place,
            Qel.Logics.User.instance.Profile.Nickname,
            ResultTexts.Rank(ContentHelper.GetUsersRank(PvPContentsType.GrandArena))
        );
    }

    /// <summary>
    /// Ignores a value outside the tabs. Switching on a toggle that is already on would raise no
    /// change, so OnToggle is then called directly to load the list.
    /// </summary>
    public void Init(Tab tab)
    {
        if (tab is < 0 or >= Tab.End) return;
        if (toggleList_[(int)tab].IsOn) OnToggle((int)tab);
        else toggleList_[(int)tab].IsOn = true;
    }

    public void OnToggle(int tab)
    {
        // While the season is being settled neither list is loaded: the player gets a note and the
        // window closes.
        if (Arena.instance.CheckAdjustTime())
        {
            Dialog.Note(Arena.SettlingText);
            OnClose();
            return;
        }
        (uFrameBase shown, uFrameBase hidden) =
            (Tab)tab == Tab.Record ? (listRecord_, listRanking_) : ((uFrameBase)listRanking_, (uFrameBase)listRecord_);
        // The two lists lie in the same layers, so one has to go before the other appears.
        hidden.Hide();
        shown.Show();
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(LevelTexts.GrandArena, SortingOrder, OnClose, Help);
}

/// <summary>
/// The list of matches. Everything goes through Fill, both the server's answer and samples, so that
/// rows, empty notice and tally always change together.
/// </summary>
public class uArenaRecordList : uFrameBase, ILook
{
    [Ui] private InfiniteScroll<uArenaRecordListSlot> list;
    [Ui] private SceneObject emptyObject_;

    private List<GrandArenaGameLog> recordList_ = [];

    /// <summary>Hears how many of these matches were won and lost.</summary>
    public Action<int, int>? Counted { get; set; }

    Box ILook.Look() => Column(
        WideAsEntries(
            Row(
                    Note("uPVPRecordList.result").Width(uPVPRecordList.OutcomeWidth),
                    Note("uPVPRecordList.opponent").Grow(),
                    Note("rounds").Width(uArenaRecordListSlot.RoundsWidth),
                    Note(ContestTexts.ScoreText).Right().Width(uArenaRecordListSlot.ScoreWidth)
                )
                .Pad(18, 0)
        ),
        Column(ListOf(out list).OrEmpty(out emptyObject_, "empty", "cup"))
            .Before("meadow_stage", view: PictureKinds.LandmarkAtRight)).Tight();

    public override void Show()
    {
        base.Show();
        // Clears the old rows and reports a tally of 0 and 0 while the answer is under way.
        Fill([]);
        // Fill has just switched the empty notice on; it must not claim that there are no matches
        // before the server has answered.
        emptyObject_.SetActive(false);
        Arena.instance.RequestGrandArenaGameLog(answer =>
        {
            // An answer that comes after the window is gone is dropped, and one without a list
            // counts as no matches.
            if (this != null) Fill(answer.LogList ?? []);
        });
    }

    public void Fill(List<GrandArenaGameLog> records)
    {
        recordList_ = records;
        Refresh();
    }

    public override void Refresh()
    {
        // The callback reads recordList_ at the time of drawing, so a single setup serves each
        // later list.
        if (!list.IsReady) list.Setup((index, slot) => slot.Init(recordList_[index]));
        emptyObject_.SetActive(recordList_.Count == 0);
        list.SetScrollSize(recordList_.Count, false);
        // Whatever isn't marked 1 counts as lost: of the eight sample matches, 0, 2, 4 and 6 are
        // won, which reports 4 and 4.
        int won = recordList_.Count(static match => match.IsWinner == 1);
        Counted?.Invoke(won, recordList_.Count - won);
    }
}

/// <summary>
/// One match: outcome, opponent, rounds and score. Slots are reused, so Init sets each part for
/// both outcomes.
/// </summary>
[Template("uis/kor/lobby/arenarecordlistslot")]
public class uArenaRecordListSlot : QelUIScenelet, ILook
{
    internal const float RoundsWidth = 318, ScoreWidth = 96;

    private const float RoundSize = 40;

    [Ui] private QelText playTime_, level_, name_, battlePower_, score_, scoreDelta_;
    [Ui] private Transform portrait_;
    [Ui] private Image edge_;
    [Ui] private WaxSeal seal_;
    /// <summary>
    /// The first tells a won match from a lost one; the second covers the last round's mark when
    /// that round wasn't fought.
    /// </summary>
    [Ui] private ToggleBG resultToggle_, round3noBattleToggle_;
    [Ui] private List<ToggleBG> roundResultToggles_;

    Box ILook.Look() => Parchment.Line(
        Widget(out seal_),
        Parchment.Outcome(
            Either(out resultToggle_, Parchment.Won(), Parchment.Lost()),
            Note(out playTime_),
            uPVPRecordList.OutcomeWidth - 68
        ),
        Card(out portrait_, 72),
        Column(Row(Note(out level_), Value(out name_)).Tight(), Row(Picture("sword", 24), Label(out battlePower_)).Tight())
            .Flush()
            .Left()
            .Grow(),
        Row(Several(out roundResultToggles_, ArenaRules.Rounds, (out round, i) =>
        {
            var outcome = Either(out round, Mark(true, "cup"), Mark(false, "sword"));
            // The last round has three states, so its pair of marks is wrapped in a second toggle:
            // on shows "unfought", off shows the won or lost mark within.
            if (i == ArenaRules.Rounds - 1)
                outcome = Either(out round3noBattleToggle_, Label("unfought").Tint(Parchment.Faded).Center(), outcome);
            return Column(outcome.Height(RoundSize), Note($"round{i + 1}").Tint(Parchment.Faded).Center()).Tight().Center().Width(100);
        })).Gap(6).Width(RoundsWidth),
        Column(Value(out score_).Right(), Label(out scoreDelta_).Right()).Flush().Right().Width(ScoreWidth))
        .Pad(18, 6)
        .Height(88)
        .WithOutcome(out edge_);

    private static Box Mark(bool isVictory, string sign) => Row(WaxSeal.Small(isVictory, sign, RoundSize)).Center();

    public void Init(GrandArenaGameLog log)
    {
        (playTime_.text, level_.text, name_.text) = (TimeHelper.GetAgoText(log.GameTime), DuelTexts.Level(log.TLevel), log.TName.AsPlain());
        (battlePower_.text, score_.text) = (Utill.GetNumericString(log.TBattlePower), Utill.GetNumericString(log.MyScore));
        // The three parts format gain, loss and zero: 17 becomes (+17), -14 becomes (-14) and 0
        // becomes (0).
        scoreDelta_.text = $"({log.MyScoreDelta:+0;-0;0})";
        scoreDelta_.Color = log.MyScoreDelta > 0 ? Parchment.Better : Parchment.Worse;
        DuelCards.ShowLeaderImage(portrait_, log.TImage);
        resultToggle_.OnToggle(log.IsWinner == 1);
        seal_.Show(log.IsWinner == 1, log.IsWinner == 1 ? "cup" : "sword");
        edge_.ShowOutcome(log.IsWinner == 1);
        // Sets the third mark too, even if the line below covers it.
        foreach (var (mark, round) in roundResultToggles_.Zip([log.Round1, log.Round2, log.Round3])) mark.OnToggle(round == 1);
        // Equal results in the first two rounds decide the match, so no third was fought. Results
        // 1, 1 or 0, 0 show "unfought", while 1, 0 leaves the third mark visible.
        round3noBattleToggle_.OnToggle(log.Round1 == 1 == (log.Round2 == 1));
    }
}
