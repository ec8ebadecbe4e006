using Host;
using Qel;
using Qel.Shared;
using static Kit;

/// <summary>Whom the player has attacked and who has attacked him, the newest first.</summary>
public class uPVPRecordList : uFrameBase, ILook
{
    [Ui] private InfiniteScroll<uPVPRecordListSlot> list;
    [Ui] private SceneObject emptyListString;

    private List<PvPLogRecord> recordList = [];

    Box ILook.Look() => Column(ListOf(out list).OrEmpty(out emptyListString, "empty"));

    public void Init()
    {
        Fill([]);
        emptyListString.SetActive(false);
        ClientCoroutine.Start(ProtocolLobby.RequestPVPLogList, (Action<PvPLogResp>)OnReceiveLogList);
    }

    public void OnReceiveLogList(PvPLogResp answer)
    {
        if (this != null) Fill([.. (answer.List ?? []).OrderByDescending(static record => record.Time)]);
    }

    private void Fill(List<PvPLogRecord> records)
    {
        if (!list.IsReady) list.Setup((index, slot) => slot.SetLogOccupy(recordList[index]));
        recordList = records;
        list.SetScrollSize(records.Count, false);
        emptyListString.SetActive(records.Count == 0);
    }
}

[Template("uis/kor/lobby/pvprecordlistslot")]
public class uPVPRecordListSlot : QelUIScenelet, ILook
{
    private const int MinutesText = 1099, HoursText = 1100, DaysText = 1101;

    [Ui] private QelText textTime, textName, textLevel, textBattlePower;
    [Ui] private SceneObject winMark, loseMark, upMark, downMark;
    [Ui] private PartyLine partySlots;

    Box ILook.Look() => Strip(
        Layers(Heading(ResultTexts.VictoryText).Center().As(out winMark), Heading(ResultTexts.DefeatText).Tint(Theme.Muted).Center().As(out loseMark)).Width(120),
        Layers(Label("up").Tint(QelColor.UpDeltaColor).As(out upMark), Label("down").Tint(HudLooks.Danger).As(out downMark)).Width(130),
        Column(Value(out textName), Note(out textLevel)).Tight().Left().Grow(),
        Picture("sword", 24), Value(out textBattlePower).Width(110),
        PartyLine.Look(out partySlots, 68),
        Note(out textTime).Right().Width(110)).Height(88);

    public void SetLogOccupy(PvPLogRecord record)
    {
        var other = record.UserProfile ?? new();
        winMark.SetActive(record.Result);
        loseMark.SetActive(!record.Result);
        upMark.SetActive(record.ScoreDelta > 0);
        downMark.SetActive(record.ScoreDelta < 0);
        (textName.text, textLevel.text) = (Qel.Objects.PvPPlayer.NameOf(other.Id, other.Nickname).AsPlain(), DuelTexts.Level(other.Level));
        textBattlePower.text = Utill.GetNumericString(record.BattlePower);
        partySlots.Show(record.GameRecord?.EnemyHeroBriefs ?? []);
        SetElapsedTime(record.Time);
    }

    public void SetElapsedTime(DateTime timeRegist)
    {
        var ago = Qel.Helpers.TimeHelper.GetUtcNow() - timeRegist;
        textTime.text = ago.Days > 0 ? ResultTexts.Format(DaysText, ago.Days)
            : ago.Hours > 0 ? ResultTexts.Format(HoursText, ago.Hours)
            : ResultTexts.Format(MinutesText, Math.Max(1, ago.Minutes));
    }
}
