/*
 * Shows the player's past world raid battles in a window, one row each. OnOpenUI either takes a
 * ready answer as its parameter or has the list ask for one; both ways end in OnGrandArenaGameLog,
 * which stores the battles and their best score and calls Refresh. Refresh sizes the scroll, whose
 * callback fills a row from recordList_ and best_, so both are set before it runs. A row's search
 * button opens the team viewer for its battle.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>The player's last battles in the world raid.</summary>
[Template("uis/kor/lobby/worldraid_rank_record_info"), Window(eUIType.lobby_WorldRaid_Rankrecord_Info, UILoadInfo.ParamFlag.main)]
public partial class uWorldRaidRecord : UIBase, ILook
{
    private const float ListWidth = 812;

    [Ui] private uWorldRaidRecordList listRecord_;
    [Ui] private PageBackdrop hall_;
    [Ui] private QelText bossName_;

    Box ILook.Look()
    {
        hall_ = PageBackdrop.Behind(ground: new(-424, -250), width: 3);
        return OpenPage(Row(
            Column(Space(), Row(Row(Heading(out bossName_).Center()).On("glass").Pad(22, 8).Hug()).Center()).Grow(),
            Column(Heading("title"), Widget(out listRecord_)).On("window").Pad(20).Width(ListWidth)));
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        hall_.Cover(eUIType.lobby_BattlePartyEntry);
        var raid = Qel.Logics.WorldRaid.instance;
        // With no table row for the open dungeon's tab, the window still opens, but no boss or
        // name is set here.
        if (raid.GetBossRaidTableOfTabNum(raid.OpenDungeonTabNum) is not { } row) return;
        var boss = RaidBoss.Of(row.DungeonIndex01);
        hall_.ShowBoss(boss);
        bossName_.text = boss.Name;
    }

    /// <param name="param">The battles, if the server isn't to be asked for them.</param>
    public override IEnumerator OnOpenUI(object? param)
    {
        // A null parameter, or one of another type, also leads to the request.
        if (param is WorldRaidGameLogResp given) listRecord_.OnGrandArenaGameLog(given);
        else listRecord_.Show();
        yield return base.OnOpenUI(param);
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(uWorldRaid.TitleText, SortingOrder, OnClose, uWorldRaid.HelpIndex);

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }
}

public class uWorldRaidRecordList : uFrameBase, ILook
{
    [Ui] private InfiniteScroll<uWorldRaidRecordListSlot> scroll_;
    [Ui] private SceneObject emptyObject_;

    private List<WorldRaidGameLog> recordList_ = [];
    private long best_;

    Box ILook.Look() =>
        Column(ListOf(out scroll_).OrEmpty(out emptyObject_, uWorldRaid_RankingList.NoRecordsText, "cup"));

    public override void Show()
    {
        base.Show();
        // Drops the old rows and hides the empty mark until the answer comes, so that neither
        // stale battles nor a premature "no records" is seen. Before the first Setup there are no
        // rows to drop.
        if (scroll_.IsReady) scroll_.SetScrollSize(0, false);
        emptyObject_.SetActive(false);
        Qel.Logics.WorldRaid.instance.RequestWorldRaidGameLog(OnGrandArenaGameLog);
    }

    public void OnGrandArenaGameLog(WorldRaidGameLogResp answer)
    {
        // The answer comes by callback, perhaps after this list is gone; then nothing may be
        // drawn.
        if (this == null) return;
        recordList_ = answer.LogList ?? [];
        // DefaultIfEmpty puts in a 0 when there are no battles, because Max throws on an empty
        // sequence of numbers. Scores of 300, 900 and 500 give 900.
        best_ = recordList_.Select(static log => log.MyScore).DefaultIfEmpty().Max();
        Refresh();
    }

    public override void Refresh()
    {
        // The callback reads both fields when it is called, not when it is set up, so a later
        // answer needs no second Setup.
        if (!scroll_.IsReady) scroll_.Setup((index, slot) => slot.Init(recordList_[index], best_));
        emptyObject_.SetActive(recordList_.Count == 0);
        if (Qel.Logics.WorldRaid.instance.OpenDungeon is { } dungeon) this.DyeSheet(BossColours.Of(dungeon));
        scroll_.Clear();
        scroll_.SetScrollSize(recordList_.Count, false);
        scroll_.SetScrollPosition(0);
    }
}

[Template("uis/kor/lobby/worldraidrecordlistslot")]
public class uWorldRaidRecordListSlot : QelUIScenelet, ILook
{
    [Ui] private QelText playTime_, score_, time_;
    [Ui] private PartyLine heroSlots_;
    [Ui] private Image share_, shine_;
    [Ui] private SceneObject bestMark_;

    private WorldRaidGameLog? gameLog_;

    Box ILook.Look() =>
        Parchment.Line(
                Column(
                        Row(Note("score"), Label("best").Tint(Parchment.Golden).As(out bestMark_)),
                        Heading(out score_),
                        Filling(out share_, Color.Hex("F2A32C")).Height(14)
                    )
                    .Flush()
                    .Left()
                    .Grow(),
                Column(Row(Picture("hourglass", 22), Value(out time_).Hug()).Tight(), Note(out playTime_)).Tight().Left().Width(110),
                PartyLine.Look(out heroSlots_, 72),
                IconButton("search", OnDetail)
            )
            .Height(96)
            .Gilded(out shine_!);

    /// <param name="best">The most damage of all these battles.</param>
    public void Init(WorldRaidGameLog log, long best)
    {
        // Equal scores share the mark: of 900, 900 and 400 the first two are best. With a best of
        // 0 no row gets it.
        bool isBest = log.MyScore == best && best > 0;
        bestMark_.SetActive(isBest);
        shine_.ShineFor(isBest ? 1 : 0);
        // The bar shows the share of the best score: 450 of 900 fills 0.5. Without the cast,
        // whole-number division would give 0 there. A best of 0 gives an empty bar instead of
        // dividing by it.
        share_.Fill = best > 0 ? (float)log.MyScore / best : 0;
        gameLog_ = log;
        playTime_.text = TimeHelper.GetAgoText(log.GameEndTime);
        (time_.text, score_.text) = (TimeHelper.GetClockText(log.PlayTime), Utill.GetNumericString(log.MyScore));
        // The row has room for the first deck only; a missing list, deck or party becomes an empty
        // line.
        heroSlots_.Show(log.DeckInfoList?.FirstOrDefault()?.PartyList ?? []);
    }

    public void OnDetail()
    {
        if (gameLog_ is { } log) uWorldRaid_TeamViewer.Open(viewer => viewer.Init(log));
    }
}
