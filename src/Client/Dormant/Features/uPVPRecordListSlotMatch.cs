using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>A past duel in short, without the parties. No screen holds one.</summary>
[Template("uis/kor/lobby/pvprecordlistslotmatch")]
public partial class uPVPRecordListSlotMatch : Component, ILook
{
    [Ui] private QelText userName, level, timeText, partyBattlePoint;
    [Ui] private ToggleBG winMark;

    public PvPLogRecord? LogRecord { get; private set; }

    Box ILook.Look() => Strip(
        Either(out winMark, Heading(ResultTexts.VictoryText).Center(), Heading(ResultTexts.DefeatText).Tint(Theme.Muted).Center())
            .Width(120),
        Column(Value(out userName), Note(out level)).Tight().Left().Grow(),
        Picture("sword", 24), Value(out partyBattlePoint).Width(110), Note(out timeText).Right().Width(110)).Width(700).Height(88);

    public void SetLoginfo(PvPLogRecord record)
    {
        var other = (LogRecord = record).UserProfile ?? new();
        SceneObject.SetActive(true);
        winMark.OnToggle(record.Result);
        (userName.text, level.text) = (Qel.Objects.PvPPlayer.NameOf(other.Id, other.Nickname).AsPlain(), DuelTexts.Level(other.Level));
        (partyBattlePoint.text, timeText.text) = (Utill.GetNumericString(record.BattlePower), TimeHelper.GetAgoText(record.Time));
    }
}
