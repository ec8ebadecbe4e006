/*
 * Declares the references to the parts of a card that the rest of the class shows, hides and
 * fills. They are nullable, so code has to test a part before using it, as the gauge and selection
 * methods do by returning early. Parts that belong together are grouped in small nested classes.
 */
using Host;

// What a template may have. Each of them may be missing.
public partial class uItemCard
{
    [Set] private RawImage? rawimgPortrait_;
    [Set] private Image? imgPortrait_;
    [Set] private Image? imgPictogram_;
    [Set] private Image? imgIconType_;
    [Set] private Image? imgIconOptionType_;
    [Set] private Image? imgTierBg_;
    [Set] private Image? imgTierFrame_;
    [Set] private ImageGradient? imgGradient_;
    [Set] private GradientGraphic? imgTierGradient_;
    [Set] private FrameImageObjects? frameImageObject_;
    [Set] private Image? imgTierMax_;
    [Set] private ToggleBG? tierToggleBG_;
    [Set] private ToggleBG? mythologyToggleBG_;
    [Set] private Image? imgRank_;
    [Set] private Image? imgStars_;
    [Set] private Image? imgStarsEmpty_;
    [Set] private uGrid? transcendStarGrid_;
    [Set] private SceneObject? transcendStarObj_;
    [Set] private uGrid? limitTranscendStarGrid_;
    [Set] private SceneObject? limitTranscendStarObj_;
    [Set] private Image? imgIconBg_;
    [Set] private QelText? textLevel_;
    [Set] private QelText? textNickName_;
    [Set] private QelText? textName_;
    /// <summary>
    /// Counts as an amount only while it is enabled, active and not empty; its width follows its
    /// text, up to the width of a small card less both edges.
    /// </summary>
    [Set] private QelText? textCount_;
    [Set] private Image? weaponFrame_;
    [Set] private Image? equipPortrait_;
    [Set] private QelText? equipName_;
    [Set] private QelText? textLimit_;
    /// <summary>
    /// The group can be null as well as each object in it, so both need a test.
    /// </summary>
    [Set] private StatusObjects? setStatus;
    [Set] private SceneObject? rankObject;
    [Set] private SceneObject? bottomObject;
    /// <summary>
    /// Parent of the selection glint; without it a card shows no selection.
    /// </summary>
    [Set] private SceneObject? objectCheck;
    [Set] private SceneObject? objectUnable;
    [Set] private SceneObject? objectSeal;
    [Set] private ToggleBG? sealToggleBg;
    /// <summary>
    /// The selection glint is laid on this, so that it surrounds the card.
    /// </summary>
    [Set] private UIRect? frameTrans;
    [Set] private SceneObject? objectEquip;
    [Set] private SceneObject? objectLearningBook;
    [Set] private SceneObject? objectNewMark;
    [Set] private SceneObject? firstReward;
    [Set] private SceneObject? eventReward;
    [Set] private SceneObject? saleReward;
    [Set] private SceneObject? objectLimit;
    /// <summary>
    /// Parent of the life gauge; without it the gauge methods do nothing.
    /// </summary>
    [Set] private Transform? gaugeTrans;
    [Set] private Transform? reddotTrans;
    /// <summary>
    /// While active it takes the lowest line and lifts the amount by one line. With letters of 20 a
    /// line is 21 high (20 * 1.06, rounded), so the plate behind both is 42.
    /// </summary>
    [Set] private QelText? probText_;
    [Set] private ToggleBG? equipTranscendToggleBg_;
    [Set] private SceneObject? saleTag_;
    [Set] private SceneObject? freeTag_;
    [Set] private SceneObject? haveSkinTag_;
    [Set] private SceneObject? eventHeroTag_;
    [Set] private QelText? eventItemValue_;
    [Set] private SceneObject? eventValueTag_;
    [Set] private SceneObject? eventBonusTag_;
    [Set] private SceneObject? buffFrame_;
    [Set] private SceneObject? heroBuffObj_;

    public class StatusObjects
    {
        [Set] public SceneObject? objectLock;
        [Set] public SceneObject? objectLeader;
        [Set] public SceneObject? objectParty;
        [Set] public SceneObject? objectCreature;
    }

    /// <summary>
    /// Like the status group, this is a plain class and no component, so it lives only as long as
    /// the card that holds it.
    /// </summary>
    public class FrameImageObjects
    {
        [Set] public Image? frameBg_;
        [Set] public Image? frameLeft_;
        [Set] public Image? frameTop_;
        [Set] public Image? frameBottom_;
        [Set] public Image? frameBottom2_;
        [Set] public Image? frameBattleType_;
    }
}
