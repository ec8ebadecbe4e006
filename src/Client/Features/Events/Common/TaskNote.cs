/*
 * Arranges the parts that EventLine hands over into one row: the icon on a dyed medal, the texts
 * above the gauge, then rewards and action. Ground names the leaf by whether the line is due, and
 * subclasses colour the medal through ShowMedal.
 */
using Host;
using static Kit;

/// <summary>A goal on a leaf of a notebook, beside a coloured sign.</summary>
public abstract class TaskNote : EventLine
{
    private const float MedalSize = 62, SignSize = 48;

    /// <summary>
    /// ShowMedal takes the remainder by the length, so number 7 gets the second colour. The number
    /// must not be negative.
    /// </summary>
    private static readonly Color[] medals =
    [
        Color.Hex("F27A5C"), Color.Hex("5CA0F0"), Color.Hex("5CC48A"), Color.Hex("F2B23E"), Color.Hex("A87CEC"), Color.Hex("F088B0"),
    ];

    [Ui] private Image medal_;

    protected override string Ground(bool isDue) => isDue ? "tasknote-due" : "tasknote";

    protected override Box Arrange(Parts parts) => Row(
            Row(parts.Icon.Size(SignSize)).Center().On("dyed").Size(MedalSize).As(out medal_),
            Column(
                parts.Title.Tint(Parchment.Ink), parts.About.Tint(Parchment.Faded),
                Row(parts.Gauge, parts.Count.Tint(Parchment.Ink))).Tight().Left().Grow(),
            parts.Reward.Size(RewardSize), parts.SecondReward.Size(RewardSize), parts.Action)
        .Gap(14).On("tasknote").Pad(13, 6).Height(RewardSize + 16);

    /// <summary>Neighbours have other colours.</summary>
    protected void ShowMedal(int number) => medal_.Color = medals[number % medals.Length];
}
