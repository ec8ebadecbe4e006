/*
 * Shows one step of a summon event, either as a pillar or, for the last step, as a free-standing
 * prize. Init stores the step and the callback, reads the step's state and the summons so far, and
 * fills the parts of EventLine; OnClaim hands the step back to the window. The last slot shares
 * all of this and replaces just the layout and the place where the reward appears.
 */
using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>The reward for a number of summons: a pillar with the way to it at its foot.</summary>
[Template("uis/kor/lobby/eventpopup_sealsummon_slot")]
public class uEventPopup_SealSummon_Slot : EventLine
{
    private const int TopTier = 5, SummonsText = 60196080;
    private const float Width = 178, Height = 352, CardSize = 94;

    /// <summary>
    /// Counts from 1, and serves both to look up the state and to claim.
    /// </summary>
    private int step_;
    private Action<int>? claim_;

    protected override bool GlowsWhenDue => true;

    protected override string Ground(bool isDue) => isDue ? "festoon-due" : "festoon";

    protected override Box Arrange(Parts parts) =>
        Column(
                parts.Title.Tint(Theme.Cream).Edged().Center().Height(32),
                Place(parts.Reward.At(Alignment.MiddleCenter, 0, 0, CardSize, CardSize)).Height(CardSize + 12),
                SmallLetters(parts.About).Tint(Theme.Cream).Center().Height(46),
                parts.Count.Sized(Letters.Large).Center(),
                parts.Gauge.Height(24),
                parts.Action.Height(50),
                Row(parts.Icon, parts.SecondReward).Hidden())
            .On("festoon").Pad(14, 18).Tight().Center().Width(Width).Height(Height);

    public void Init(EventDataTable row, int step, Action<int> claim)
    {
        (step_, claim_) = (step, claim);
        // One call gives both the state of the step, which decides the button, and the number of
        // summons for the gauge.
        var state = Event.instance.GetEventState(
            EventAdminTable.GetData(row.ConnectEvent).eEventData,
            step,
            TimeHelper.GetUtcNow(),
            out int summons
        );
        var (name, hero) = (EventLooks.NameOf(row.RewardItem01), EventLooks.HeroOf(row.RewardItem01));
        // Rewards that are heroes get stars before the name: tier 4 shows 4, while tier 5 and
        // above show HeroBookMaxEvolve.
        if (hero is not null)
            name =
                $"<color=#9CB571>{EventLooks.Say(Texts.Stars, hero.Tier < TopTier ? hero.Tier : HeroConst.HeroBookMaxEvolve)}</color> {name}";
        Show(EventLooks.Say(SummonsText, row.CountTimes), name, row.RewardItem01, row.RewardItemNum01, OfferFor(state));
        // A reward that is no hero has no tier, and the comparison with null is false, so it gets
        // no shine.
        Prize.Shine(hero?.Tier >= TopTier, GlintManager.eEffectTag.AccumSummonSlot_Effect);
        // The count stops at the goal: 130 summons for a goal of 100 show as 100 of 100.
        ShowProgress(Math.Min(summons, row.CountTimes), row.CountTimes);
    }

    public override void OnClaim() => claim_?.Invoke(step_);
}

/// <summary>The last of them, whose reward stands free beside the others.</summary>
public class uEventPopup_SealSummon_Last : uEventPopup_SealSummon_Slot
{
    [Ui] private MainPrize prize_;

    /// <summary>
    /// Points the shine that Init sets at the free-standing prize, since the usual reward card is
    /// hidden here.
    /// </summary>
    protected override Component Prize => prize_;

    protected override float CountRoom => 64;

    protected override string Ground(bool isDue) => "";

    protected override Box Arrange(Parts parts) =>
        MainPrize.Stand(
            parts.Title,
            Widget(out prize_).Grow(),
            SmallLetters(parts.About).Tint(Theme.Cream).Center().Height(24),
            Row(parts.Gauge.Height(16), parts.Count.Right()).Height(22),
            parts.Action.Height(48),
            Row(parts.Icon, parts.Reward, parts.SecondReward).Hidden()
        );

    protected override void ShowPrize(int item, int count, bool isTaken) => prize_.Show(item, count, isTaken);
}
