using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The player's last matches on one tab, and the season's ranking on the other.</summary>
[Template("uis/kor/lobby/lobby_grandarena_rankrecord_info")]
public partial class uArenaRecord : ClosingWindow, ILook
{
    public enum Tab { Record, Ranking, End }

    private const int Help = 4040;

    [Ui] private List<Toggle> toggleList_;
    [Ui] private uArenaRecordList listRecord_;
    [Ui] private uArenaRankingList listRanking_;

    Box ILook.Look() =>
        Page(
            TabbedList(
                Tabs(out toggleList_, OnToggle, ["uPVPRecord.record", "uPVPRecord.ranking"]),
                Layers(Widget(out listRecord_), Widget(out listRanking_).Hidden())
            ).InCompany("meadow_stage", "m_lancer_fire_208")
        );

    public void Init(Tab tab)
    {
        if (tab is < 0 or >= Tab.End) return;
        if (toggleList_[(int)tab].IsOn) OnToggle((int)tab);
        else toggleList_[(int)tab].IsOn = true;
    }

    public void OnToggle(int tab)
    {
        if (Arena.instance.CheckAdjustTime())
        {
            Dialog.Note(Arena.SettlingText);
            OnClose();
            return;
        }
        (uFrameBase shown, uFrameBase hidden) =
            (Tab)tab == Tab.Record ? (listRecord_, listRanking_) : ((uFrameBase)listRanking_, (uFrameBase)listRecord_);
        hidden.Hide();
        shown.Show();
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(LevelTexts.GrandArena, SortingOrder, OnClose, Help);
}

public class uArenaRecordList : uFrameBase, ILook
{
    [Ui] private InfiniteScroll<uArenaRecordListSlot> list;
    [Ui] private SceneObject emptyObject_;

    private List<GrandArenaGameLog> recordList_ = [];

    Box ILook.Look() => Column(
        Row(Note("uPVPRecordList.result").Center().Width(146), Space().Width(76), Note("uPVPRecordList.opponent").Grow(),
            Note("uPVPRecordList.power").Width(154), Note("rounds").Width(320), Note(ContestTexts.ScoreText).Center().Width(170),
            Note("uPVPRecordList.when").Right().Width(100)).Pad(14, 0),
        Column(ListOf(out list).OrEmpty(out emptyObject_, "empty", "cup")).Before("meadow_stage", view: Looks.LargeView)).Tight();

    public override void Show()
    {
        base.Show();
        Fill([]);
        emptyObject_.SetActive(false);
        Arena.instance.RequestGrandArenaGameLog(answer =>
        {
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
        if (!list.IsReady) list.Setup((index, slot) => slot.Init(recordList_[index]));
        emptyObject_.SetActive(recordList_.Count == 0);
        list.SetScrollSize(recordList_.Count, false);
    }
}

[Template("uis/kor/lobby/arenarecordlistslot")]
public class uArenaRecordListSlot : QelUIScenelet, ILook
{
    [Ui] private QelText playTime_, level_, name_, battlePower_, score_, scoreDelta_;
    [Ui] private Transform portrait_;
    [Ui] private Image ground_;
    [Ui] private ToggleBG resultToggle_, round3noBattleToggle_;
    [Ui] private List<ToggleBG> roundResultToggles_;

    Box ILook.Look() => Strip(
        Either(out resultToggle_, DuelCards.Outcome(won: true), DuelCards.Outcome(won: false)).Width(146),
        Card(out portrait_, 76),
        Column(Value(out name_), Note(out level_)).Tight().Left().Grow(),
        Picture("sword", 24), Value(out battlePower_).Width(120),
        Row(Several(out roundResultToggles_, ArenaRules.Rounds, (out round, i) =>
        {
            var outcome = Either(
                out round,
                Label(ResultTexts.VictoryText).Tint(WarLooks.Won).Center(),
                Label(ResultTexts.DefeatText).Tint(WarLooks.Theirs).Center()
            );
            if (i == ArenaRules.Rounds - 1)
                outcome = Either(out round3noBattleToggle_, Label("unfought").Tint(Theme.Muted).Center(), outcome);
            return Column(Note($"round{i + 1}").Center(), outcome).Flush().On("inset").Pad(6).Width(104);
        })).Tight().Hug(),
        Value(out score_).Right().Width(90), Value(out scoreDelta_).Width(70),
        Note(out playTime_).Right().Width(100)).Height(90).As(out ground_);

    public void Init(GrandArenaGameLog log)
    {
        (playTime_.text, level_.text, name_.text) = (TimeHelper.GetAgoText(log.GameTime), DuelTexts.Level(log.TLevel), log.TName.AsPlain());
        (battlePower_.text, score_.text) = (Utill.GetNumericString(log.TBattlePower), Utill.GetNumericString(log.MyScore));
        scoreDelta_.text = $"({log.MyScoreDelta:+0;-0;0})";
        scoreDelta_.Color = log.MyScoreDelta > 0 ? QelColor.UpDeltaColor : QelColor.DownDeltaColor;
        DuelCards.ShowLeaderImage(portrait_, log.TImage);
        resultToggle_.OnToggle(log.IsWinner == 1);
        ground_.Color = log.IsWinner == 1 ? uGuildWar_RecordSlot.WonGround : uGuildWar_RecordSlot.LostGround;
        foreach (var (mark, round) in roundResultToggles_.Zip([log.Round1, log.Round2, log.Round3])) mark.OnToggle(round == 1);
        round3noBattleToggle_.OnToggle(log.Round1 == 1 == (log.Round2 == 1));
    }
}
