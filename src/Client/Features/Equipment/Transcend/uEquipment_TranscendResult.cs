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
    private const float ChangesEarlier = 0.5f, StarSize = 58, StarLight = 120, NewStar = 1.25f;
    private static readonly Color light = Color.Hex("A866FF");

    [Ui] private QelText prevMaxUpgrade_, curMaxUpgrade_;
    [Ui] private SceneObject reach_;
    [Ui] private uEquipment_Transcend_Option option_;
    [Ui] private List<Image> transcendStarList_, newStarList_;

    public uEquipment_TranscendResult() => waitTime_ = 1.4f;

    protected override (GlintManager.eEffectTag, eUISound) Fanfare => (GlintManager.eEffectTag.EquipTranscendResult, eUISound.HeroEvolveUp);

    protected override bool ShowsStarsLarge => true;

    Box ILook.Look()
    {
        newStarList_ = [];
        return Sheet(
            "title",
            light,
            1.2f,
            Row(Several(out transcendStarList_, MostStars, Star)).Gap(18).Center().On("shade").Pad(10, 20),
            Gain(Label("cap"), Value(out prevMaxUpgrade_), Picture("next", 26), Value(out curMaxUpgrade_).Tint(QelColor.UpDeltaColor)),
            Column(Label("reach").Tint(PieceResult.Faint), Gained(Widget(out option_), 64)).Tight().As(out reach_)
        );
    }

    /// <summary>With the light that the newest has.</summary>
    private Box Star(out Image star, int _)
    {
        var box = Picture(out star, "star", StarSize).Over(Picture(out Image shine, size: StarLight, name: "shine"));
        Looks.Show(shine, "particle/glow");
        (shine.Additive, shine.Color) = (1, light with { A = 0.6f });
        newStarList_.Add(shine);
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
        reach_.SetActive(option_.SceneObject.ActiveSelf);
        PieceResult.ShowStars(transcendStarList_, piece);
        foreach (var (index, star) in transcendStarList_.Index())
        {
            bool isNew = index == step - 1;
            star.SceneObject.SetActive(index < Math.Max(piece.Evolve, step));
            newStarList_[index].SceneObject.SetActive(isNew);
            star.Transform.LocalScale = new(isNew ? NewStar : 1);
        }
    }

    protected override IEnumerator Shine(Piece piece)
    {
        yield return new WaitForSecondsQelTime(waitTime_ - ChangesEarlier);
        PieceTexts.ShowAtStep(itemSlot_.Card, piece, piece.Transcend);
        yield return new WaitForSecondsQelTime(waitTime_);
    }
}
