using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>So many summons and their reward: a pillar that fills from below, so that what is near is seen from afar.</summary>
[Template("uis/kor/lobby/eventpopup_sealsummon_slot")]
public class uEventPopup_SealSummon_Slot : EventLine
{
    private const int TopTier = 5;
    private const float Width = 148, Height = 356, CardSize = 116, TitleHeight = 62, Rim = 4;

    [Ui] private Image fill_, edge_;
    [Ui] private UIRect surface_;

    private int step_;
    private Action<int>? claim_;

    protected override bool GlowsWhenDue => true;

    protected override Box Arrange(Parts parts)
    {
        var pillar = Column(
                parts.Title.Sized(Letters.Body).Center().Edged().Height(50),
                Place(parts.Reward.At(Alignment.MiddleCenter, 0, 0, CardSize, CardSize)).Height(CardSize + 16),
                parts.About.Sized(Letters.Body).Tint(Theme.Cream).Center().Edged().Height(46),
                parts.Count.Sized(Letters.Large).Center().Edged(),
                parts.Action.Height(50),
                Row(parts.Icon, parts.Gauge, parts.Percent, parts.SecondReward).Hidden())
            .On("card").Pad(4, 8).Tight().Center().Width(Width).Height(Height)
            .Covered(Place(Place(
                new Box("fill").On("fill").As(out fill_).At(Alignment.LowerCenter, 0, 0, Width - 2 * Rim, Height - 2 * Rim),
                new Box("edge").As(out edge_).Across(0, 20)).As(out RectMask _).As(out surface_)));
        surface_.Parent!.SetAsFirstSibling();
        return pillar;
    }

    public void Init(EventDataTable row, int step, Action<int> claim)
    {
        (step_, claim_) = (step, claim);
        var state = Event.instance.GetEventState(
            EventAdminTable.GetData(row.ConnectEvent).eEventData,
            step,
            TimeHelper.GetUtcNow(),
            out int summons
        );
        var (name, hero) = (EventLooks.NameOf(row.RewardItem01), EventLooks.HeroOf(row.RewardItem01));
        if (hero is not null)
            name =
                $"<color=#9CB571>{EventLooks.Say(Texts.Stars, hero.Tier < TopTier ? hero.Tier : HeroConst.HeroBookMaxEvolve)}</color> {name}";
        Show(EventLooks.Mission(row.EventTitle, row.CountTimes), name, row.RewardItem01, row.RewardItemNum01, OfferFor(state));
        RewardCard.Shine(hero?.Tier >= TopTier, GlintManager.eEffectTag.AccumSummonSlot_Effect);
        ShowProgress(Math.Min(summons, row.CountTimes), row.CountTimes);
        var light = LightOf(EventAdminTable.GetData(row.ConnectEvent).eEventData);
        Fill(
            Math.Clamp((float)summons / Math.Max(1, row.CountTimes), 0, 1),
            state == EventState.Rewarded ? light with { A = 0.3f } : light
        );
    }

    public override void OnClaim() => claim_?.Invoke(step_);

    private static Color LightOf(EventData kind) => Color.Hex(kind switch
    {
        EventData.EquipSummonNum or EventData.SealEquipSummonNum => "FF8A3A",
        EventData.SealAccessoriesSummonNum => "5CD0A8",
        _ => "FFC050",
    });

    /// <summary>The title is reached only with the goal.</summary>
    private void Fill(float share, Color light)
    {
        const float Whole = Height - 2 * Rim;
        fill_.Color = light with { A = 0.62f * light.A };
        edge_.Color = light with { A = 0.6f * light.A };
        edge_.LowerColor = light with { A = 0 };
        surface_.Hold(Alignment.LowerCenter, 0, Rim, Width - 2 * Rim, share < 1 ? share * (Whole - TitleHeight) : Whole);
    }
}
