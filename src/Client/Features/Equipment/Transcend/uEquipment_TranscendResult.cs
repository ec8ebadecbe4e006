using System.Collections;
using Host;
using static Kit;
using Piece = Qel.Objects.EquipItem;

[Template("uis/kor/lobby/equipment_transcend_result"), Window(eUIType.lobby_EquipItemTranscendResult)]
public class uEquipment_TranscendResult : EquipResultWindow, ILook
{
    public class Param
    {
        public long heroId, serial;
        public Action? callback;
    }

    private const float ChangesEarlier = 0.5f;
    private static readonly Color light = Color.Hex("A866FF");

    [Ui] private QelText prevMaxUpgrade_, curMaxUpgrade_;
    [Ui] private SceneObject reach_;
    [Ui] private uEquipment_Transcend_Option option_;
    [Ui] private GreatStars greatStars_;

    public uEquipment_TranscendResult() => waitTime_ = 1.4f;

    protected override (GlintManager.eEffectTag, eUISound) Fanfare => (GlintManager.eEffectTag.EquipTranscendResult, eUISound.HeroEvolveUp);

    protected override bool ShowsStarsLarge => true;

    Box ILook.Look() =>
        Sheet(
            "title",
            light,
            1.2f,
            Widget(out greatStars_),
            Gain(Label("cap"), Value(out prevMaxUpgrade_), Picture("next", 26), Value(out curMaxUpgrade_).Tint(QelColor.UpDeltaColor)),
            Column(Label("reach").Tint(PieceResult.Faint), Gained(Widget(out option_), 64)).Tight().As(out reach_)
        );

    public override object Parameter() => new Param { serial = EquipSamples.Piece(12, 2) };

    public override IEnumerator OnOpenUI(object? param)
    {
        var given = param as Param ?? new();
        (heroId_, serial_, callback_) = (given.heroId, given.serial, given.callback);
        yield break;
    }

    protected override void SetItemInfo(Piece piece)
    {
        int step = piece.Transcend, before = Math.Max(step - 1, 0);
        PieceTexts.ShowAtStep(itemSlot_.Card, piece, before);
        (prevMaxUpgrade_.text, curMaxUpgrade_.text) = (piece.UpgradeLimit(before), piece.UpgradeLimit(step));
        option_.Init(piece, step, uEquipment_Transcend_Option.GetUpLevelOptionIndex(step), true);
        reach_.SetActive(option_.SceneObject.ActiveSelf);
        greatStars_.Show(piece, step, step - 1);
    }

    protected override IEnumerator Shine(Piece piece)
    {
        yield return new WaitForSecondsQelTime(waitTime_ - ChangesEarlier);
        PieceTexts.ShowAtStep(itemSlot_.Card, piece, piece.Transcend);
        yield return new WaitForSecondsQelTime(waitTime_);
    }
}
