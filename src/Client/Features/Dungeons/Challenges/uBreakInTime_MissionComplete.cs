/*
 * Shows the mission icon and text of the selected episode on a result sheet, with a gleam at the
 * slot that holds them. Init hands over to that slot, which reads the row at
 * SelectBreakInTimeEpisodeIndex, so an episode has to be selected before. OnShowUI and OnHideUI
 * switch the gleam on and off.
 */
using Host;
using Qel.Logics;
using static Kit;

/// <summary>Says that the mission of the chosen episode is done. Nothing in the game opens it yet.</summary>
[Template("uis/kor/lobby/breakintime_missioncomplete")]
public partial class uBreakInTime_MissionComplete : UIBase, ILook
{
    [Ui] private uBreakInTime_MissionHeroSlot heroSlot_;

    private readonly Gleam effect_ = new(GlintManager.eEffectTag.ItemRewardEffect2);

    Box ILook.Look() => ResultSheet(Title("title"), OnClose, Widget(out heroSlot_));

    /// <summary>
    /// OnShowUI does not fill the slot, so whoever opens the window has to call this as well.
    /// </summary>
    public void Init() => heroSlot_.Init();

    public override void OnShowUI()
    {
        base.OnShowUI();
        effect_.Set(true, heroSlot_.Transform);
    }

    public override void OnHideUI()
    {
        // Switched off before the base hides the window, in the reverse order of OnShowUI.
        effect_.Set(false, heroSlot_.Transform);
        base.OnHideUI();
    }

    public void OnClose() => UIManager.CloseUI(this);
}

public class uBreakInTime_MissionHeroSlot : QelUIScenelet, ILook
{
    [Ui] private Image missionIcon_;
    [Ui] private QelText missionText;

    Box ILook.Look() =>
        Strip(
                Figure(out missionIcon_, 168).Before("hall_tales", Looks.Undimmed),
                Heading(out missionText).Tint(Theme.Cream).Grow(),
                Picture("check", 84)
            )
            .Loose();

    public void Init()
    {
        var row = BreakInTimeTable.GetData(Dungeon.instance.SelectBreakInTimeEpisodeIndex);
        // Without a QelIcon the picture stays as it is and just the text is set.
        QelIcon?.At(uItemCard.SmallSpriteFolder).Get($"{row.MissionIcon}", uItemCard.DefaultIcon, missionIcon_);
        missionText.text = row.MissionText.zorMissionString();
    }
}
