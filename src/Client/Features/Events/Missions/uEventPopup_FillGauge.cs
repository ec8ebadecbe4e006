using System.Numerics;
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>Missions whose points fill a moon, a lantern or a star. A full one pays once, and can be emptied for gold.</summary>
[Template("event/kor/event_fullmoon01/event_fullmoon02")]
[Template("event/kor/event_halloween01/event_halloween02")]
[Template("event/kor/event_feiren01/event_feiren02")]
public partial class uEventPopup_FillGauge : EventWindow, ILook
{
    private const EventData Kind = EventData.Mission_FullMoon;
    private const int BonusText = 20000117, ResetTitle = 11000031, ResetQuestion = 11000092;
    /// <summary>The last of the drawings "moon0", "moon1" and so on, on which nothing is dark any more.</summary>
    private const int FullMoon = 20;

    private const float GaugeSize = 216, HostSize = 168, HostAside = 36, MoonSize = 194;

    private static readonly Vector2 moonInSky = new(-27, -18);
    private static readonly Color glass = new(0.4f, 0.52f, 1, 0.86f), night = new(0.07f, 0.09f, 0.34f, 0.6f);

    [Ui] private InfiniteScroll<uEventPopup_FillGaugeSlot> missionList_;
    [Ui] private Image emptyImage_, moonImage_, place_, host_;
    [Ui] private QelText title_, point_, period_, appliedText;
    [Ui] private uItemCard itemSlot_;
    [Ui] private Button rewardBtn_;
    [Ui] private UIProgressbar way_;
    [Ui] private PriceTag resetCost_;

    private int reward_;

    private Event.FillGaugeEventType Dressing => UIType switch
    {
        eUIType.lobby_EventPopup_Halloween => Event.FillGaugeEventType.Halloween,
        eUIType.lobby_EventPopup_Feiren => Event.FillGaugeEventType.Feiren,
        _ => Event.FillGaugeEventType.FullMoon,
    };

    protected override string Colour => EventScenes.ColourOf(Dressing);

    Box ILook.Look() => EventPopup(PopupSize.Full, Title(out title_), Row(
        Column(
            Column(
                    Place(
                        Picture(out emptyImage_).At(Alignment.MiddleLeft, 14, 4, GaugeSize, GaugeSize),
                        Picture(out moonImage_).At(Alignment.MiddleLeft, 14, 4, GaugeSize, GaugeSize),
                        Picture(out host_).At(Alignment.LowerRight, HostAside, 0, HostSize * 1.375f, HostSize)
                    ).Clipped().Grow()
                )
                .On("well")
                .Grow()
                .Before(out place_),
            Row(
                    Column(Row(Heading(out point_), Space(), Note(out period_)), Gauge(out way_).Height(42)).Tight().Grow(),
                    Widget(out itemSlot_).Size(84)
                )
                .On("inset")
                .Pad(14, 6),
            Row(Note(out appliedText).Grow(), IconButton("search", OnRewardInfo)),
            Button(OnReward, "Events.claim").Main().As(out rewardBtn_),
            CostButton(out resetCost_, OnReset, "Events.again").Hidden()).Width(380),
        ListOf(out missionList_)).Loose());

    public void OnReward() => Event.instance.RequestEventReward(Kind, 1, static () => FullMoonEventRefresh.TempInstance.BroadCast());

    public void OnRewardInfo() => EventLooks.ShowContents(reward_);

    public void OnReset()
    {
        if (Event.instance.GetEventState(Kind) != EventState.Rewarded || Event.instance.GetEventProgress(Kind) is not { } record) return;
        int price = EventFullMoon.GetResetCost(record);
        AskForGold(EventLooks.Say(ResetTitle, record.TurnCount + 2), EventLooks.Say(ResetQuestion, Utill.GetNumericString(price)), price,
            () => Event.instance.RequestEventReset((short)Kind, () => Event.instance.RequestEventList(Redraw)));
    }

    protected override void RegistEvent() => Listen<FullMoonEventRefresh>(_ => Event.instance.RequestEventProgress((short)Kind, () =>
    {
        Redraw();
        if (this != null && IsShow) moonImage_.Glow(true, GlintManager.eEffectTag.FullMoonFill);
    }));

    protected override void Init()
    {
        if (
            Event.instance.GetEventInfo(Kind, true) is not { } info
            || Event.instance.GetFirstEventDataTable(info.EventIndex) is not { } row
        )
            return;
        var state = Event.instance.GetEventState(Kind);
        if (Event.instance.GetEventProgress(Kind) is not { } record) return;
        int points = EventFullMoon.Unclaimed(record, row), bonus = Event.instance.GetFillGaugeBonus();
        (title_.text, period_.text) = (EventAdminTable.GetData(info.EventIndex).EventTitle.zorMissionString(), EventLooks.Period(info));
        point_.text = $"{Utill.GetNumericString(points)}/{Utill.GetNumericString(row.CountTimes)}";
        appliedText.text = bonus > 0 ? EventLooks.Say(BonusText, bonus) : EventLooks.NameOf(row.RewardItem01);
        var scene = EventScenes.Of(Dressing);
        Looks.ShowPlace(place_, scene.Place, Looks.Undimmed);
        host_.ShowPresenter(scene);
        way_.Value = Math.Clamp((float)points / Math.Max(1, row.CountTimes), 0, 1);
        SetMoonInfo((float)points / Math.Max(1, row.CountTimes));
        emptyImage_.Shine(true, GlintManager.eEffectTag.FullMoon);
        itemSlot_.ShowReward(reward_ = row.RewardItem01, row.RewardItemNum01, state == EventState.Rewarded);
        itemSlot_.Glow(state == EventState.Rewardable);
        rewardBtn_.Interactable = state == EventState.Rewardable;
        rewardBtn_.SceneObject.SetActive(state != EventState.Rewarded);
        resetCost_.SceneObject.SetActive(state == EventState.Rewarded);
        resetCost_.Show(eResrouceType.Gold, EventFullMoon.GetResetCost(record));
        missionList_.Show(Event.instance.GetMissionEventList(Dressing), (line, mission) => line.Init(mission, bonus));
    }

    /// <summary>A lantern or a star is lit from below. The moon is the one in the sky: the dark leaves it.</summary>
    private void SetMoonInfo(float share)
    {
        share = Math.Clamp(share, 0, 1);
        bool isMoon = Dressing == Event.FillGaugeEventType.FullMoon;
        var shape = Theme.Icon(
            isMoon ? $"moon{(int)(share * FullMoon)}"
            : Dressing == Event.FillGaugeEventType.Halloween ? "lampion"
            : "star"
        );
        (emptyImage_.Sprite, moonImage_.Sprite, moonImage_.Enabled) = (shape, shape, !isMoon);
        (emptyImage_.Grey, emptyImage_.Color) = isMoon ? (0, night) : (1, glass);
        if (isMoon) emptyImage_.SceneObject.Rect.Hold(Alignment.MiddleCenter, moonInSky.X, moonInSky.Y, MoonSize, MoonSize);
        (moonImage_.Type, moonImage_.FillWay, moonImage_.Fill) = (ImageType.Filled, FillWay.Bottom, share);
    }
}

[Template("event/kor/event_fullmoon01/event_fillgaugeslot")]
public class uEventPopup_FillGaugeSlot : EventLine
{
    private const int PointsText = 11000018, BonusText = 20000118;

    private EventData kind_;

    /// <summary>So that the few lines fill their list.</summary>
    protected override float RewardSize => 96;

    /// <param name="bonus">In percent.</param>
    public void Init(EventInfo mission, int bonus)
    {
        var state = Event.instance.GetEventState(kind_ = (EventData)mission.EventType);
        if (
            Event.instance.GetFirstEventDataTable(mission.EventIndex) is not { } row
            || Event.instance.GetEventProgress(kind_) is not { } record
        )
            return;
        string points =
            EventLooks.Say(PointsText, row.RewardItemNum02)
            + (bonus > 0 ? ", " + EventLooks.Say(BonusText, row.RewardItemNum02 * bonus / 100f) : "");
        Show(EventLooks.Mission(row.EventTitle), points, row.RewardItem01, row.RewardItemNum01,
            OfferFor(state) is Offer.Wait && Event.WayOf(kind_) is not null ? Offer.Go : OfferFor(state));
        ShowDeed(kind_);
        ShowProgress(EventFullMoon.Unclaimed(record, row), row.CountTimes);
    }

    public override void OnGo() => Leave(Event.GoToDeed(kind_));

    public override void OnClaim()
    {
        var kind = kind_;
        Event.instance.RequestEventReward(kind, 1, () =>
        {
            FullMoonEventRefresh.TempInstance.eventType = (int)kind;
            FullMoonEventRefresh.TempInstance.BroadCast();
        });
    }
}
