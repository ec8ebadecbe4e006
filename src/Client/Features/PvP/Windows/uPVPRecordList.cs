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

    /// <summary>Of a row's five cards.</summary>
    private const float PartyWidth = 396;

    private static DungeonType Mode => Dungeon.instance.BattleDungeonType;
    private static Qel.Repositories.CompetitionPvP Games => CompetitionPvP.instance.Repository;

    Box ILook.Look() => Column(
        Row(
                Note("result").Center().Width(146),
                Layers(Note(ContestTexts.ScoreText).As(out objHeaderScore)).Width(116),
                Space().Width(56),
                Note("opponent").Grow(),
                Note("power").Width(120),
                Note("party").Width(PartyWidth),
                Note("when").Right().Width(100)
            )
            .Pad(14, 0),
        Column(ListOf(out list).OrEmpty(out emptyListString, "empty", "cup")).Before(out place)).Tight();

    public void Init()
    {
        Looks.ShowPlace(place, Mode == DungeonType.Competition ? "meadow_scales" : "meadow_hill", view: Looks.LargeView);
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
    [Ui] private QelText textTime, textName, textLevel, textBattlePower, textScore;
    [Ui] private SceneObject winMark, loseMark, upMark, downMark;
    [Ui] private Image imageGroup, ground;
    [Ui] private PartyLine partySlots;

    public int BattleIdx { get; private set; }

    Box ILook.Look() => Strip(
        Layers(DuelCards.Outcome(won: true).As(out winMark), DuelCards.Outcome(won: false).As(out loseMark)).Width(146),
        Layers(
                Label("up").Tint(QelColor.UpDeltaColor).As(out upMark),
                Label("down").Tint(HudLooks.Danger).As(out downMark),
                Value(out textScore)
            )
            .Width(116),
        Picture(out imageGroup, "cup", 56), Column(Value(out textName), Note(out textLevel)).Tight().Left().Grow(),
        Picture("sword", 24), Value(out textBattlePower).Width(86),
        PartyLine.Look(out partySlots, 76),
        Note(out textTime).Right().Width(100)).Height(90).As(out ground);

    public void SetLogOccupy(PvPLogRecord record)
    {
        var other = record.UserProfile ?? new();
        textScore.SceneObject.SetActive(false);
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
        (textName.text, textLevel.text) = (other.NickName.AsPlain(), DuelTexts.Level(other.Level));
        (textBattlePower.text, textScore.text) = (Utill.GetNumericString(other.BattlePower), ContestTexts.Points(own?.Score ?? 0));
        partySlots.Show(listHeroes);
        SetElapsedTime((own ?? other).RegTime);
    }

    private void ShowResult(bool? won)
    {
        winMark.SetActive(won == true);
        loseMark.SetActive(won == false);
        ground.Color = won switch
        {
            true => uGuildWar_RecordSlot.WonGround,
            false => uGuildWar_RecordSlot.LostGround,
            _ => Color.White,
        };
    }

    public void SetElapsedTime(DateTime timeRegist) => textTime.text = TimeHelper.GetAgoText(timeRegist);
}
