using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Whom the player has attacked and who has attacked him, the newest first.</summary>
public class uPVPRecordList : uFrameBase, ILook
{
    [Ui] private InfiniteScroll<uPVPRecordListSlot> list;
    [Ui] private SceneObject emptyListString, objHeaderScore;
    [Ui] private Image place;

    private List<PvPLogRecord> recordList = [];

    /// <summary>A row's seal with its word, and its five cards.</summary>
    internal const float OutcomeWidth = 164, PartyWidth = 336, PowerWidth = 112, ScoreWidth = 100;

    /// <summary>Hears how many of these battles were won and lost.</summary>
    public Action<int, int>? Counted { get; set; }

    /// <summary>Where the listed battles are fought.</summary>
    public static string Place => Mode == DungeonType.Competition ? "meadow_scales" : "meadow_hill";

    private static DungeonType Mode => Dungeon.instance.BattleDungeonType;
    private static Qel.Repositories.CompetitionPvP Games => CompetitionPvP.instance.Repository;

    Box ILook.Look() => Column(
        WideAsEntries(
            Row(
                    Note("result").Width(OutcomeWidth),
                    Note("opponent").Grow(),
                    Layers(Note(ContestTexts.ScoreText).As(out objHeaderScore)).Left().Width(ScoreWidth),
                    Note("party").Width(PartyWidth),
                    Note("power").Right().Width(PowerWidth)
                )
                .Pad(18, 0)
        ),
        Column(ListOf(out list).OrEmpty(out emptyListString, "empty", "cup")).Before(out place)).Tight();

    public void Init()
    {
        Looks.ShowPlace(place, Place, view: PictureKinds.LandmarkAtRight);
        ShowRows(0);
        emptyListString.SetActive(false);
        if (Mode == DungeonType.PVP)
            ClientCoroutine.Start(ProtocolLobby.RequestPVPLogList, (Action<PvPLogResp>)OnReceiveLogList);
        else if (Mode == DungeonType.Competition && CompetitionPvP.instance.RefreashLog)
            ClientCoroutine.Start(task => CompetitionPvP.RequestLogs(task, CompetitionLogShow));
        else
            Refresh();
    }

    public void OnReceiveLogList(PvPLogResp answer)
    {
        recordList = [.. (answer.List ?? []).OrderByDescending(static record => record.Time)];
        Refresh();
    }

    public void CompetitionLogShow() => Refresh();

    public override void Refresh()
    {
        if (this == null) return;
        int count = Mode switch { DungeonType.PVP => recordList.Count, DungeonType.Competition => Games.PvPLog.Count, _ => 0 };
        ShowRows(count);
        emptyListString.SetActive(count == 0);
        int won =
            Mode == DungeonType.PVP
                ? recordList.Count(static record => record.Result)
                : Games.PvPLog.Values.Count(static players =>
                    players.Exists(static one => one.UserId == Qel.Logics.User.MyId && one.Team == one.WinsTeam)
                );
        Counted?.Invoke(won, count - won);
    }

    private void ShowRows(int count)
    {
        if (!list.IsReady) list.Setup(OnCallback_ScrollItemSetup);
        list.SetScrollSize(count, false);
        objHeaderScore.SetActive(Mode != DungeonType.PVP);
    }

    private void OnCallback_ScrollItemSetup(int index, uPVPRecordListSlot slot)
    {
        if (Mode == DungeonType.PVP) slot.SetLogOccupy(recordList[index]);
        else if (Games.PvPLog.ElementAtOrDefault(index) is (var game, { } players))
        {
            if (!Games.PvPLog_hero.TryGetValue(game, out var heroes))
                QelDebug.LogError($"Cannot find battle log in PVP hero logs (battle id: {game})");
            slot.SetLogCompetition(game, players, heroes?.FindAll(static hero => hero.UserId != Qel.Logics.User.MyId) ?? []);
        }
    }
}

[Template("uis/kor/lobby/pvprecordlistslot")]
public class uPVPRecordListSlot : QelUIScenelet, ILook
{
    [Ui] private QelText textTime, textName, textLevel, textBattlePower, textScore, textScoreDelta;
    [Ui] private WaxSeal seal;
    [Ui] private SceneObject winMark, loseMark, upMark, downMark;
    [Ui] private Image imageGroup, edge;
    [Ui] private PartyLine partySlots;

    public int BattleIdx { get; private set; }

    Box ILook.Look() => Parchment.Line(
        Widget(out seal),
        Parchment.Outcome(
            Layers(Parchment.Won().As(out winMark), Parchment.Lost().As(out loseMark)),
            Note(out textTime),
            uPVPRecordList.OutcomeWidth - 68
        ),
        Picture(out imageGroup, "cup", 52),
        Column(Value(out textName), Note(out textLevel)).Flush().Left().Grow(),
        Value(out textScore).Width(uPVPRecordList.ScoreWidth),
        PartyLine.Look(out partySlots, 64),
        Column(Row(Picture("sword", 24), Value(out textBattlePower).Hug()).Tight().Right(),
                Label("up").Tint(Parchment.Better).Sized(Letters.Small).Right().As(out upMark),
                Label("down").Tint(Parchment.Worse).Sized(Letters.Small).Right().As(out downMark),
                Note(out textScoreDelta).Right())
            .Flush()
            .Right()
            .Width(uPVPRecordList.PowerWidth)).Pad(18, 6).Height(88).WithOutcome(out edge);

    public void SetLogOccupy(PvPLogRecord record)
    {
        var other = record.UserProfile ?? new();
        textScore.SceneObject.SetActive(false);
        textScoreDelta.SceneObject.SetActive(false);
        imageGroup.ShowEmblem(QelIcon, OccupyPvP.GetPvpPrizeTable(rank: record.Score));
        ShowResult(record.Result);
        upMark.SetActive(record.ScoreDelta > 0);
        downMark.SetActive(record.ScoreDelta < 0);
        (textName.text, textLevel.text) = (Qel.Objects.PvPPlayer.NameOf(other.Id, other.Nickname).AsPlain(), DuelTexts.Level(other.Level));
        textBattlePower.text = Utill.GetNumericString(record.BattlePower);
        partySlots.Show(record.GameRecord?.EnemyHeroBriefs ?? []);
        SetElapsedTime(record.Time);
    }

    /// <param name="listHeroes">The opponent's.</param>
    public void SetLogCompetition(int battleIdx, List<PvPGameUserLog> listLogs, List<PvPGameHeroLog> listHeroes)
    {
        long me = Qel.Logics.User.MyId;
        var (own, other) = (listLogs.Find(line => line.UserId == me), listLogs.Find(line => line.UserId != me) ?? new());
        BattleIdx = battleIdx;
        imageGroup.ShowIf(false);
        ShowResult(own is null ? null : own.Team == own.WinsTeam);
        upMark.SetActive(false);
        downMark.SetActive(false);
        textScore.SceneObject.SetActive(own is not null);
        textScoreDelta.SceneObject.SetActive(true);
        textScoreDelta.text = "-";
        (textName.text, textLevel.text) = (other.NickName.AsPlain(), DuelTexts.Level(other.Level));
        (textBattlePower.text, textScore.text) = (Utill.GetNumericString(other.BattlePower), ContestTexts.Points(own?.Score ?? 0));
        partySlots.Show(listHeroes);
        SetElapsedTime((own ?? other).RegTime);
    }

    private void ShowResult(bool? won)
    {
        winMark.SetActive(won == true);
        loseMark.SetActive(won == false);
        seal.Show(won, won == true ? "cup" : "sword");
        edge.ShowOutcome(won);
    }

    public void SetElapsedTime(DateTime timeRegist) => textTime.text = TimeHelper.GetAgoText(timeRegist);
}
