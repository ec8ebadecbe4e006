using Host;
using Qel.Objects;
using static Kit;

/// <summary>A member of the party while the others are awaited: an hourglass turns beside whoever isn't ready yet.</summary>
public class ReadyMember : Component, ILook
{
    private const float Width = 150, Height = 136, SignSize = 50, Turn = 1.8f, ShareOfTurn = 0.35f;

    [Ui] private PlayerPortrait portrait_;
    [Ui] private SceneObject wait_, ready_;
    [Ui] private QelText name_;

    Box ILook.Look() => Column(
            PlayerPortrait.Look(out portrait_, Width, Height)
                .Over(Picture("hourglass", SignSize).As(out wait_), Alignment.LowerRight, inset: -8)
                .Over(Picture("check", SignSize).As(out ready_), Alignment.LowerRight, inset: -8),
            Value(out name_).Center()
        )
        .Gap(8)
        .Width(Width);

    public void Show(BattlePlayer player)
    {
        portrait_.Show(player.UserProfile.Image);
        name_.text = player.UserProfile.Nickname.AsPlain();
        wait_.SetActive(!player.IsReady);
        ready_.SetActive(player.IsReady);
    }

    /// <summary>The hourglass stands still while the sand runs, and then turns over.</summary>
    protected override void OnFrame()
    {
        if (!wait_.ActiveSelf) return;
        float passed = Clock.Time % Turn / Turn, turned = MathF.Max(0, (passed - 1 + ShareOfTurn) / ShareOfTurn);
        wait_.Transform.LocalAngles = new(0, 0, -180 * turned * turned * (3 - 2 * turned));
    }
}
