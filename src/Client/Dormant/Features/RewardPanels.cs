using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

// The prizes of each period as a panel of its own.

/// <summary>What a won, a lost and a drawn round bring.</summary>
[Template("uis/kor/lobby/guildwar_rewardattendlist")]
public partial class uGuildWar_RewardAttendList : uFrameBase, ILook
{
    private const int FirstOutcomeText = Texts.FirstOutcome, Outcomes = 3;

    [Ui] private uPVPRewardPopup_RewardSlot[] cards_;

    Box ILook.Look() =>
        Panel(Row(Several(out cards_, Outcomes, static (out card, i) => Plate(Value(out _).Says(FirstOutcomeText + i), Widget(out card)))))
            .Width(620)
            .Height(230);

    public override void Show()
    {
        base.Show();
        foreach (var (i, card) in cards_.Index()) card.Init(WarRules.RoundPrize(i + 1)?.RewardItemIndex ?? 0);
    }
}

public abstract partial class WarPrizePanel(PvPRewardTimeType period) : uFrameBase, ILook
{
    [Ui] private uGuildWar_RewardInfoMySlot own;
    [Ui] private uPVPReward_List listReward;

    Box ILook.Look() => Panel(Widget(out own), Widget(out listReward).Grow()).Width(900).Height(520);

    public override void Show()
    {
        base.Show();
        own.Init(uGuildWar_RewardInfoMySlot.OwnPrize(period));
        GuildWarRewardTabEvent.OnChangeType(PvPContentsType.GuildWar, period);
    }
}

[Template("uis/kor/lobby/guildwar_rewardcontributelist")]
public class uGuildWar_RewardContributeList() : WarPrizePanel(PvPRewardTimeType.Weekly);

[Template("uis/kor/lobby/guildwar_rewardseasonlist")]
public class uGuildWar_RewardSeasonList() : WarPrizePanel(PvPRewardTimeType.Season);
