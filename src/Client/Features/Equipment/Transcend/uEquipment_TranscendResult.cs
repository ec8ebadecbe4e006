using System.Collections;
using Host;
using static Kit;
using Piece = Qel.Objects.EquipItem;

[Template("uis/kor/lobby/equipment_transcend_result")]
public class uEquipment_TranscendResult : EquipResultWindow, ILook
{
    public class Param
    {
        public long heroId, serial;
        public Action? callback;
    }

    private const int MostStars = 6;
    private const float ChangesEarlier = 0.5f;

    [Ui] private QelText prevMaxUpgrade_, curMaxUpgrade_;
    [Ui] private uEquipment_Transcend_Option option_;
    [Ui] private List<SceneObject> transcendStarList_;

    public uEquipment_TranscendResult() => waitTime_ = 1.4f;

    protected override (GlintManager.eEffectTag, eUISound) Fanfare => (GlintManager.eEffectTag.EquipTranscendResult, eUISound.HeroEvolveUp);

    Box ILook.Look() => Sheet("title",
        Row(Several(out transcendStarList_, MostStars, Star)).Tight().Left(),
        Gained(BeforeAfter(Label("cap"), out prevMaxUpgrade_, out curMaxUpgrade_)), Gained(Widget(out option_)));

    /// <summary>As on the piece's card.</summary>
    private static Box Star(out SceneObject star, int _)
    {
        var box = Picture(out Image drawing, size: 52, name: "star").As(out star);
        Looks.Show(drawing, "icons/tier/violet_star");
        return box;
    }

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
        (prevMaxUpgrade_.text, curMaxUpgrade_.text) = (piece.UpgradeOfCap(before), piece.UpgradeOfCap(step));
        option_.Init(piece, step, uEquipment_Transcend_Option.GetUpLevelOptionIndex(step), true);
        foreach (var (index, star) in transcendStarList_.Index()) star.SetActive(index < step);
    }

    protected override IEnumerator Shine(Piece piece)
    {
        yield return new WaitForSecondsQelTime(waitTime_ - ChangesEarlier);
        PieceTexts.ShowAtStep(itemSlot_.Card, piece, piece.Transcend);
        yield return new WaitForSecondsQelTime(waitTime_);
    }
}
