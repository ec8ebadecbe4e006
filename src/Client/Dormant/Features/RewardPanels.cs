using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

// The prizes of each period as a panel of its own.

/// <summary>What a won, a lost and a drawn round bring.</summary>
[Template("uis/kor/lobby/guildwar_rewardattendlist")]
public partial class uGuildWar_RewardAttendList : uFrameBase, ILook
{
    private const int FirstOutcomeText = Texts.FirstOutcome;
    private const float PrizeSize = 1.35f;

    /// <summary>Gold for a victory, red for a defeat, blue for a draw.</summary>
    private static readonly string[] grounds = ["tile-sun", "tile-ember", "tile-night"];

    [Ui] private uPVPRewardPopup_RewardSlot[] cards_;

    Box ILook.Look() =>
        Column(Title("uGuildWar_RewardPopup.round"), Row(Several(out cards_, grounds.Length, Outcome)).Gap(18).Grow())
            .On("window")
            .Pad(26, 18)
            .Width(880)
            .Height(430);

    private static Box Outcome(out uPVPRewardPopup_RewardSlot card, int i) =>
        Column(
                Title(out _).Says(FirstOutcomeText + i).Edged(),
                Layers(Place(ShopLooks.Rays(300, i == 0 ? 0.7f : 0.25f)), Row(Widget(out card)).Center()).Grow()
            )
            .On(grounds[i])
            .Pad(14)
            .Grow();

    public override void Show()
    {
        base.Show();
        foreach (var (i, card) in cards_.Index())
        {
            var (item, count) = WarRules.RoundPrize(i + 1) is { } row ? PrizeRules.RewardsOf(row).FirstOrDefault() : default;
            card.SetRewardSlot(item, count);
            card.Transform.LocalScale = new(PrizeSize);
        }
    }
}

public abstract partial class WarPrizePanel(PvPRewardTimeType period, string title) : uFrameBase, ILook
{
    [Ui] private OwnWarPrize own;
    [Ui] private uPVPReward_List listReward;

    Box ILook.Look() =>
        Column(Title("uGuildWar_RewardPopup." + title), Row(Widget(out own), Widget(out listReward).Grow()).Grow())
            .On("window")
            .Pad(24, 18)
            .Width(1000)
            .Height(590);

    public override void Show()
    {
        base.Show();
        own.Show(period);
        GuildWarRewardTabEvent.OnChangeType(PvPContentsType.GuildWar, period);
    }
}

[Template("uis/kor/lobby/guildwar_rewardcontributelist")]
public class uGuildWar_RewardContributeList() : WarPrizePanel(PvPRewardTimeType.Weekly, "week");

[Template("uis/kor/lobby/guildwar_rewardseasonlist")]
public class uGuildWar_RewardSeasonList() : WarPrizePanel(PvPRewardTimeType.Season, "season");
