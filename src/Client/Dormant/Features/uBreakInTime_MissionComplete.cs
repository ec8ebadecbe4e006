/*
 * A result window with a single slot that shows the picture, name and mission text of an episode.
 * Init fills the slot from the episode that Dungeon holds as chosen, so the choice has to be made
 * before it is called. Showing the window does not fill it, but only switches on the reward effect
 * around the slot, and hiding it switches that off.
 */
using Host;
using Qel.Logics;
using static Kit;

/// <summary>Says that the mission of the chosen episode is done. Nothing in the game opens it yet.</summary>
[Template("uis/kor/lobby/breakintime_missioncomplete"), Window(eUIType.lobby_BreakInTime_MissionPopup)]
public partial class uBreakInTime_MissionComplete : UIBase, ILook
{
    [Ui] private uBreakInTime_MissionHeroSlot heroSlot_;

    /// <summary>
    /// Kept for the life of the window, so that OnHideUI switches off the same effect that OnShowUI
    /// switched on.
    /// </summary>
    private readonly SwitchedEffect effect_ = new(GlintManager.eEffectTag.ItemRewardEffect2);

    Box ILook.Look() => ResultSheet(Title("title"), OnClose, Widget(out heroSlot_));

    public void Init() => heroSlot_.Init();

    public override void OnShowUI()
    {
        base.OnShowUI();
        effect_.Set(true, heroSlot_.Transform);
    }

    public override void OnHideUI()
    {
        // The effect goes before the window does, the reverse of the order in OnShowUI.
        effect_.Set(false, heroSlot_.Transform);
        base.OnHideUI();
    }

    public void OnClose() => UIManager.CloseUI(this);
}

public class uBreakInTime_MissionHeroSlot : QelUIScenelet, ILook
{
    private const float Picture = 224, StampSize = 104;

    [Ui] private Image missionIcon_;
    [Ui] private QelText missionText, episode_;

    Box ILook.Look() =>
        Row(
                Figure(out missionIcon_, Picture).Before("hall_tales", Looks.Undimmed).Over(Stamp(), Alignment.LowerRight, inset: -14),
                Column(
                        Space(),
                        Label(out episode_).Tint(Parchment.Faded),
                        PaperLooks.Rule(),
                        Heading(out missionText).Sized(Letters.Title).Tint(Parchment.Ink),
                        Space()
                    )
                    .Gap(12)
                    .Grow()
            )
            .Gap(34)
            .On("paper")
            .Pad(24, 20);

    /// <summary>
    /// Reads the chosen episode anew at each call, so it must be called again after another choice.
    /// </summary>
    public void Init()
    {
        var row = BreakInTimeTable.GetData(Dungeon.instance.SelectBreakInTimeEpisodeIndex);
        // Without an icon source the picture is left as it is, and the texts are still set.
        QelIcon?.At(uItemCard.SmallSpriteFolder).Get($"{row.MissionIcon}", uItemCard.DefaultIcon, missionIcon_);
        (missionText.text, episode_.text) = (row.MissionText.zorMissionString(), row.EpisodeName.zorLevelString());
    }

    /// <summary>A wax seal with a tick: the mission is done.</summary>
    private static Box Stamp()
    {
        // The tick takes 56 percent of the seal, about 58 of 104, so that a rim of wax shows
        // around it.
        var stamp = Layers(
                new Box("wax").On("seal").Tint(Parchment.ColourOf(true)).Size(StampSize),
                Row(Kit.Picture("check", StampSize * 0.56f)).Center())
            .Size(StampSize);
        // Turning the outer box by 12 degrees tilts the wax and the tick together.
        stamp.Element.Transform.LocalAngles = new(0, 0, 12);
        return stamp;
    }
}
