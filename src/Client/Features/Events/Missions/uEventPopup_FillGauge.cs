/*
 * Draws an event in which missions bring points that fill one large picture, and handles its
 * reward and its reset. Subclasses choose the look through members such as Dressing, Shape and
 * Light, order the boxes in Arrange, and draw the filling in Fill and the list in ShowMissions.
 * Init reads state and progress and sets the whole window from them. The window's own claim and
 * those of the mission lines both broadcast FullMoonEventRefresh, on which the progress is
 * requested again and the window redrawn.
 */
using System.Numerics;
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>Missions whose points fill a moon, a lantern or a star. A full one pays once, and can be emptied for gold.</summary>
public abstract partial class uEventPopup_FillGauge : EventWindow, ILook
{
    /// <summary>
    /// Whatever the dressing, the gauge's state, progress, claim and reset go through this one
    /// kind; Dressing selects the look and the missions.
    /// </summary>
    private const EventData Kind = EventData.Mission_FullMoon;
    private const int ToGoText = 60197901, BonusText = 20000117, ResetTitle = 11000031, ResetQuestion = 11000092;

    private const float CloudWidth = 190;

    /// <summary>The size of the halo, as a share of what shines.</summary>
    private const float HaloSize = 2.6f;

    private static readonly Color Glass = new(0.56f, 0.52f, 0.8f, 0.9f);

    [Ui] private Image halo_, emptyImage_, moonImage_, surface_, host_;
    [Ui] private QelText title_, point_, period_, appliedText, claimWords_;
    [Ui] private GaugePrize prize_;
    [Ui] private Button rewardBtn_;
    [Ui] private PriceTag resetCost_;

    /// <summary>How far the cards' shadows reach over the list.</summary>
    protected const float BeyondList = 10;

    /// <summary>
    /// All parts have the type Box, so Look has to pass them in this order: a swap would compile
    /// and put things in the wrong place.
    /// </summary>
    protected readonly record struct Parts(Box Scene, Box Points, Box Period, Box Prize, Box About, Box Action);

    /// <summary>
    /// Set by Init together with the prize, so that OnRewardInfo opens the contents of the item on
    /// show.
    /// </summary>
    private int reward_;

    protected abstract Event.FillGaugeEventType Dressing { get; }

    /// <summary>What is filled: how far from the scene's middle, and how large.</summary>
    protected abstract (float X, float Y, float Size) Shape { get; }

    /// <summary>
    /// False leaves out the bright edge that Init draws at the level of a partly filled shape.
    /// </summary>
    protected virtual bool HasSurface => true;

    /// <summary>Who presents the event stands on a cloud there.</summary>
    protected virtual bool IsInSky => false;

    /// <summary>What it throws on all that is around it.</summary>
    protected abstract Color Light { get; }

    /// <summary>What it hangs on, behind it.</summary>
    protected virtual Box? Holder => null;

    /// <summary>Who presents the event, seen from the scene's lower right corner.</summary>
    protected abstract (float Aside, float Size) Host { get; }

    protected override string Scenery => EventScenes.Of(Dressing).Place;
    protected override string Colour => EventScenes.ColourOf(Dressing);

    /// <summary>
    /// Later pictures lie over earlier ones: the halo and the holder at the back, then the dark
    /// picture, the lit one at the same spot and size, and the bright edge over both. The claim and
    /// reset buttons share the last box, where Init shows one of them.
    /// </summary>
    Box ILook.Look() => EventPopup(PopupSize.Full, Title(out title_), Arrange(new(
        Column(
                Place(
                    Picture(out halo_).At(Alignment.MiddleCenter, Shape.X, Shape.Y, Shape.Size * HaloSize, Shape.Size * HaloSize),
                    Holder,
                    Picture(out emptyImage_).At(Alignment.MiddleCenter, Shape.X, Shape.Y, Shape.Size, Shape.Size),
                    Picture(out moonImage_).At(Alignment.MiddleCenter, Shape.X, Shape.Y, Shape.Size, Shape.Size),
                    Picture(out surface_)
                        .At(Alignment.MiddleCenter, Shape.X, Shape.Y, Shape.Size * 0.9f, Shape.Size * 0.22f),
                    Picture(out host_).At(Alignment.LowerRight, Host.Aside, 0, Host.Size * 1.1f, Host.Size),
                    IsInSky ? Cloud() : null
                ).Grow()
            ),
        Heading(out point_), Note(out period_), Prize(out prize_),
        Row(Note(out appliedText).Grow(), IconButton("search", OnRewardInfo)),
        Column(
            Button(OnReward, out claimWords_, "Events.claim").Main().Large().As(out rewardBtn_),
            CostButton(out resetCost_, OnReset, "Events.again").Hidden()))));

    private Box Cloud()
    {
        // RaycastTarget is off, so the cloud doesn't catch taps.
        var cloud = new Box("cloud").As(out Image soft);
        (soft.Sprite, soft.RaycastTarget) = ("particle/cloud", false);
        // Centres the cloud on the presenter, whose picture is 1.1 times as wide as high: at a
        // size of 300 that is 330, so the cloud moves in by (330 - 190) / 2 = 70.
        return cloud.At(Alignment.LowerRight, Host.Aside - (Host.Size * 1.1f - CloudWidth) / 2, 4, CloudWidth, CloudWidth / 2);
    }

    /// <summary>
    /// An override may frame the prize differently, but still has to set the widget, because Init
    /// fills it.
    /// </summary>
    protected virtual Box Prize(out GaugePrize prize) => Widget(out prize);

    /// <summary>Each of these events has a window of its own form.</summary>
    protected abstract Box Arrange(Parts parts);

    protected abstract void ShowMissions(List<EventInfo> missions, int bonus);

    /// <summary>
    /// The gauge has a single reward, so the step is 1. Nothing is drawn here; the window redraws
    /// when it hears the broadcast.
    /// </summary>
    public void OnReward() => Event.instance.RequestEventReward(Kind, 1, static () => FullMoonEventRefresh.TempInstance.BroadCast());

    public void OnRewardInfo() => EventLooks.ShowContents(reward_);

    public void OnReset()
    {
        // Asked again at the tap: a gauge that isn't Rewarded or has no progress can't be reset,
        // and the tap is ignored.
        if (Event.instance.GetEventState(Kind) != EventState.Rewarded || Event.instance.GetEventProgress(Kind) is not { } record) return;
        int price = EventFullMoon.GetResetCost(record);
        // The same price goes into the question and the payment. The reset, the new event list and
        // the redraw are chained as callbacks, each waiting for the one before.
        AskForGold(EventLooks.Say(ResetTitle, record.TurnCount + 1), EventLooks.Say(ResetQuestion, Utill.GetNumericString(price)), price,
            () => Event.instance.RequestEventReset((short)Kind, () => Event.instance.RequestEventList(Redraw)));
    }

    protected override void RegistEvent() => Listen<FullMoonEventRefresh>(_ => Event.instance.RequestEventProgress((short)Kind, () =>
    {
        Redraw();
        // The answer comes later, when the window may be gone or hidden, so both are checked
        // before the glow.
        if (this != null && IsShow) moonImage_.Glow(true, GlintManager.eEffectTag.FullMoonFill);
    }));

    protected override void Init()
    {
        // Info, row and progress all have to be there before anything is drawn; otherwise the
        // window keeps its former contents.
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
        // The popup has to hold a FestivalGround among its children, or this call throws.
        GetComponentInChildren<FestivalGround>()!.Show(Scenery);
        host_.ShowPicture(PictureKinds.WholePresenter.Of(scene.Pose, scene.Model));
        // 150 of 600 points give 0.25. The cast comes first because whole numbers would divide to
        // 0, Math.Max guards against a CountTimes of 0, and the clamp keeps surplus points from
        // overfilling the shape.
        float share = Math.Clamp((float)points / Math.Max(1, row.CountTimes), 0, 1);
        Fill(emptyImage_, moonImage_, share);
        (halo_.Sprite, halo_.Additive, halo_.Color) = ("particle/glow", 1, Light with { A = 0.6f + 0.4f * share });
        // Light plays along the edge of what is full.
        (surface_.Sprite, surface_.PreserveAspect, surface_.Additive) = ("particle/glow", false, 1);
        surface_.Color = Color.Hex("FFE9A8") with { A = 0.9f };
        // An empty or a full shape has no level inside it, so the edge shows only in between.
        surface_.Enabled = HasSurface && share is > 0 and < 1;
        // At a share of 0.25 and a Size of 200 the edge lies 50 below the middle of the shape; at
        // 0.5 it crosses the middle.
        surface_.Rect.AnchoredPosition = new(Shape.X, Shape.Y + (share - 0.5f) * Shape.Size);
        emptyImage_.Shine(true, GlintManager.eEffectTag.FullMoon);
        prize_.Show(reward_ = row.RewardItem01, row.RewardItemNum01, state == EventState.Rewarded);
        prize_.Glow(state == EventState.Rewardable);
        rewardBtn_.Interactable = state == EventState.Rewardable;
        // Reads the Interactable that was set just above, so the order matters. A button that
        // can't be pressed tells how many points are missing, never less than 0.
        claimWords_.text = rewardBtn_.Interactable
            ? Captions.Of("Events.claim")
            : EventLooks.Say(ToGoText, Utill.GetNumericString(Math.Max(0, row.CountTimes - points)));
        // Claim and reset take turns: the first shows until the reward is taken, the second from
        // then on.
        rewardBtn_.SceneObject.SetActive(state != EventState.Rewarded);
        resetCost_.SceneObject.SetActive(state == EventState.Rewarded);
        resetCost_.Show(eResrouceType.Gold, EventFullMoon.GetResetCost(record));
        ShowMissions(Event.instance.GetMissionEventList(Dressing), bonus);
    }

    /// <summary>A lantern or a star is lit from below.</summary>
    protected abstract void Fill(Image dark, Image lit, float share);

    /// <summary>
    /// Serves a subclass's Fill: both images get the same picture, and the lit one covers the dark
    /// one from the bottom up to the share. At 0.25 the lowest quarter shines.
    /// </summary>
    protected static void LightUp(Image dark, Image lit, string model, float share)
    {
        (dark.Sprite, lit.Sprite) = (PictureKinds.Goods.Of(model), PictureKinds.Goods.Of(model));
        (dark.Grey, dark.Color) = (0.45f, Glass);
        (lit.Type, lit.FillWay, lit.Fill) = (ImageType.Filled, FillWay.Bottom, Math.Clamp(share, 0, 1));
    }
}

/// <summary>What a full gauge brings.</summary>
public class GaugePrize : MainPrize
{
    protected override float Size => 128;
    protected override float PlateSize => 84;
}

/// <summary>
/// Shows one mission that feeds the gauge. Each mission is an event with its own kind, state and
/// progress, and Init keeps that kind for OnGo and OnClaim.
/// </summary>
[Template("event/kor/event_fullmoon01/event_fillgaugeslot")]
public class uEventPopup_FillGaugeSlot : EventLine
{
    private const int PointsText = 11000018, BonusText = 20000118;

    private EventData kind_;

    /// <summary>The points that a mission brings, beside a star.</summary>
    protected static Box Worth(Parts parts) =>
        Row(Picture("star", 22), parts.About.Sized(Letters.Body).Tint(Theme.Gold).Grow()).Tight();

    /// <summary>Large, so that the few lines fill their list.</summary>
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
        // RewardItemNum02 holds the points. The bonus stands apart in its own colour: 15 points at
        // 10 percent add 1.5, and 100f keeps that fraction.
        string points =
            EventLooks.Say(PointsText, row.RewardItemNum02)
            + (bonus > 0 ? $" <color=#8FE39A>{EventLooks.Say(BonusText, row.RewardItemNum02 * bonus / 100f)}</color>" : "");
        // A waiting mission offers the way there only if its deed has one; otherwise the offer
        // that belongs to its state stands.
        Show(EventLooks.Mission(row.EventTitle), points, row.RewardItem01, row.RewardItemNum01,
            OfferFor(state) is Offer.Wait && Event.DeedOf(kind_).Way is not null ? Offer.Go : OfferFor(state));
        ShowDeed(kind_);
        ShowProgress(EventFullMoon.Unclaimed(record, row), row.CountTimes);
    }

    public override void OnGo() => Leave(Event.GoToDeed(kind_));

    public override void OnClaim()
    {
        // Copied, because Init may give this line another mission before the answer comes.
        var kind = kind_;
        Event.instance.RequestEventReward(kind, 1, () =>
        {
            FullMoonEventRefresh.TempInstance.eventType = (int)kind;
            FullMoonEventRefresh.TempInstance.BroadCast();
        });
    }
}
