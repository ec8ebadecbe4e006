/*
 * Shows one past duel as a line of parchment: outcome, time, opponent and battle power. Look lays
 * the marks for won and lost on top of each other, and SetLoginfo fills everything from a record
 * and switches on the mark that applies. It can be called again with another record, as each part
 * is set anew.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>A past duel in short, without the parties. No screen holds one.</summary>
[Template("uis/kor/lobby/pvprecordlistslotmatch")]
public partial class uPVPRecordListSlotMatch : Component, ILook
{
    private const float Width = 690, OutcomeWidth = 120;

    [Ui] private QelText userName, level, timeText, partyBattlePoint;
    [Ui] private SceneObject winMark, loseMark;
    [Ui] private WaxSeal seal;
    [Ui] private Transform portrait;
    [Ui] private Image edge;

    /// <summary>
    /// The record shown last, or null before the first call of SetLoginfo.
    /// </summary>
    public PvPLogRecord? LogRecord { get; private set; }

    Box ILook.Look() => Parchment.Line(
        Widget(out seal),
        Parchment.Outcome(Layers(Parchment.Won().As(out winMark), Parchment.Lost().As(out loseMark)), Note(out timeText), OutcomeWidth),
        Card(out portrait, 72),
        Column(Value(out userName), Note(out level)).Flush().Left().Grow(),
        Row(Picture("sword", 28), Heading(out partyBattlePoint).Hug()).Tight().Right().Width(150))
        .Pad(18, 6)
        .Height(92)
        .Width(Width)
        .WithOutcome(out edge);

    public void SetLoginfo(PvPLogRecord record)
    {
        // Keeps the record and takes the opponent from it. A missing profile is replaced by an
        // empty one, so that the name and level can still be read.
        var other = (LogRecord = record).UserProfile ?? new();
        SceneObject.SetActive(true);
        winMark.SetActive(record.Result);
        loseMark.SetActive(!record.Result);
        seal.Show(record.Result, record.Result ? "cup" : "sword");
        edge.ShowOutcome(record.Result);
        // Whoever stood foremost is the face of his party.
        var foremost = record.GameRecord?.EnemyHeroBriefs?.Find(static hero => hero?.HeroId > 0);
        // Empty places have no brief or an ID of 0 and are passed over: IDs 0, 0, 501 show hero
        // 501. If nobody is found, the portrait is hidden and no card is filled.
        if (portrait.ShowIf(foremost is not null)) uItemCardFunc.InitHero(DuelCards.In(portrait), foremost!);
        (userName.text, level.text) = (Qel.Objects.PvPPlayer.NameOf(other.Id, other.Nickname).AsPlain(), DuelTexts.Level(other.Level));
        (partyBattlePoint.text, timeText.text) = (Utill.GetNumericString(record.BattlePower), TimeHelper.GetAgoText(record.Time));
    }
}
