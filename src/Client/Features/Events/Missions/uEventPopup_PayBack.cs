/*
 * Sells gifts for an event's coins, on cards that a menu lets the player choose between. A menu
 * slot broadcasts its choice, the window keeps the chosen index, and Init looks up the events
 * again and hands the shown one to SetContents, which fills the gift fields and the last gift.
 * Both kinds of gift go through PayBackGift: Fill must run before a claim, because it stores the
 * event, row and cost that OnClaim uses. The answer to a claim broadcasts a refresh, on which the
 * window requests the event list and redraws.
 */
using System.Numerics;
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Event = Qel.Logics.Event;
using Item = Qel.Logics.Item;

/// <summary>Cards of rewards that are bought with an event's coins. A card whose rewards are all taken brings a last one.</summary>
[Template("event/kor/event_payback/payback_popup"), Window(eUIType.lobby_EventPopup_Payback, UILoadInfo.ParamFlag.main)]
public class uEventPopup_PayBack : EventWindow, ILook
{
    private const int TitleText = 11000568, HowTitle = 11000594, HowText = 11000595, HowRead = 11000596;
    private const float MenuHeight = 246, EntryHeight = 88;

    [Ui] private FestivalFigure host_;
    [Ui] private InfiniteScroll<uEventPopup_PayBack_MenuSlot> menuScroll_;
    [Ui] private InfiniteScroll<uEventPopup_PayBack_EventSlot> missions_;
    [Ui] private uEventPopup_PayBack_LastSlot completeReward_;
    [Ui] private QelText eventTitle_, periodText_, payBackCoinText_;
    [Ui] private uItemCard coin_;

    /// <summary>
    /// The EventIndex of the chosen card. As long as it matches none of the groups, Init shows the
    /// first one.
    /// </summary>
    private int selected_;
    /// <summary>
    /// The colour that the window was last dressed in, kept so that SetContents can tell when
    /// another card needs a new look.
    /// </summary>
    private string colour_ = "";

    protected override string Colour => colour_;

    Box ILook.Look() => Page(Row(
        Column(ListOf(out menuScroll_).Height(MenuHeight), Widget(out host_)).Width(260),
        Column(
            Row(
                new Box("indent").Width(2),
                Row(Heading(out eventTitle_).Tint(Theme.Cream).Edged().Hug()).On("ribbon").Pad(44, 2).Hug().Height(48),
                Label(out periodText_).Tint(Parchment.Ink),
                Space(),
                Widget(out coin_).Size(48),
                Value(out payBackCoinText_).Tint(Parchment.Ink),
                IconButton("question", OnPayBackPointInfo)
            ),
            ListOf(out missions_).WithoutTray(), EventLine.BelowList(Widget(out completeReward_).Height(EntryHeight)))
            .Gap(4).On("stampsheet").Pad(18, 14)).Loose()
        .WithFigureBeside("meadow_stage", "m_bard_fire_402")).PageBeforePlace("meadow_kite");

    public override void SetBaseUI() => uContentTopFrame.SetContent(TitleText.zorSystemString(), SortingOrder, true, OnClose, 0);

    public void OnPayBackPointInfo() => uPopupCommon.OpenUI(PopupType.Title, HowText, title: HowTitle, confirm: HowRead);

    protected override void RegistEvent()
    {
        selected_ = 0;
        Listen<SelectPayBackEventMenu>(choice =>
        {
            // A message that carries no event leaves the choice as it was.
            selected_ = choice.eventInfo_?.EventIndex ?? selected_;
            Init();
        });
        // Redraw is passed as the callback, so that the window is drawn from the list that was
        // just requested and not from the one before the claim.
        Listen<RefreshPayBackEvent>(_ => Event.instance.RequestEventList(Redraw));
        // Init runs again every second to keep the period and the coins current, so whatever it
        // does must bear repetition and keep the player's choice.
        EverySecond(Init);
    }

    protected override void Init()
    {
        if (Event.instance.GetEventInfo(EventData.Payback, true) is not { } main) return;
        host_.Show(main);
        // Sorting by EventIndex fixes the order of the menu and decides which card is the default.
        // A missing list counts as an empty one, which leaves the menu without entries and the
        // contents untouched.
        List<EventInfo> groups = [.. (Event.instance.GetSubEventInfoList(main.EventIndex) ?? []).OrderBy(static info => info.EventIndex)];
        // With groups 11, 12 and 13, a choice of 12 shows 12, while a choice of 0 finds nothing
        // and falls back to 11.
        var shown = groups.Find(info => info.EventIndex == selected_) ?? groups.FirstOrDefault();
        menuScroll_.Show(groups, (entry, info) => entry.Init(info, info == shown));
        if (shown is not null) SetContents(shown);
    }

    private void SetContents(EventInfo info)
    {
        var (admin, rows) = (EventAdminTable.GetData(info.EventIndex), Event.instance.GetEventDataTableList(info.EventIndex));
        // Dressing is kept for a change of colour, as this method is reached every second. The
        // field is set before Dress because Colour reads it.
        if (colour_ != EventKind.Of(admin.eEventData).Colour)
        {
            colour_ = EventKind.Of(admin.eEventData).Colour;
            Dress();
        }
        (eventTitle_.text, periodText_.text) = (admin.EventTitle.zorMissionString(), EventLooks.Period(info));
        coin_.ShowReward(admin.EventDataValue02, 0);
        payBackCoinText_.text = EventLooks.Owned(admin.EventDataValue02);
        // The last gift is recognised by a group number equal to the number of rows: of 7 rows,
        // groups 1 to 6 are gifts in fields and group 7 is the last one. The table has to keep to
        // this numbering; if no row matches, the last gift is hidden.
        var (missions, last) = (rows.FindAll(row => row.EventGroup != rows.Count), rows.Find(row => row.EventGroup == rows.Count));
        missions_.Show(missions, (field, row) => field.Init(admin, row));
        completeReward_.SceneObject.SetActive(last is not null);
        if (last is not null) completeReward_.Init(admin, last, missions);
    }
}

[Template("event/kor/event_payback/payback_mainmenuslot")]
public class uEventPopup_PayBack_MenuSlot : EventMenuSlot
{
    protected override float Height => 50;

    protected override string Ground(EventInfo info, bool isChosen) => "stampcard-" + EventKind.Of((EventData)info.EventType).Colour;

    protected override void Choose(EventInfo info)
    {
        // TempInstance is a shared message, so the event has to be put in before the broadcast.
        SelectPayBackEventMenu.TempInstance.eventInfo_ = info;
        SelectPayBackEventMenu.TempInstance.BroadCast();
    }
}

/// <summary>A gift of a stamp card, which is paid for with stamps or with a full card.</summary>
public abstract class PayBackGift : EventLine
{
    private const int ShortText = 11000597, Question = 11000598;
    private const float GreatStamp = 60;

    /// <summary>
    /// These three are set together by Fill and describe the gift now on show. They change whenever
    /// the slot is filled anew.
    /// </summary>
    private EventAdminTable admin_ = null!;
    private EventDataTable eventDataTable_ = null!;
    private int cost_;

    protected override float CountRoom => 60;

    /// <summary>
    /// A gift with a price says that coins are short. The last gift costs 0 and keeps the text of
    /// the base class.
    /// </summary>
    protected override int NotYetText => cost_ > 0 ? ShortText : base.NotYetText;

    public override void OnClaim()
    {
        // The values are copied because the slot may be refilled while the question is open, by
        // the timer or by another choice in the menu. The answer then still applies to the gift
        // that was asked about.
        var (admin, row, cost) = (admin_, eventDataTable_, cost_);
        if (cost == 0) Claim(admin, row, 0);
        else Dialog.Ask(Question, () => Claim(admin, row, cost));
    }

    /// <summary>
    /// An event without a progress record counts as not taken. The record is searched by the row's
    /// Index, whereas a claim names the gift by its EventGroup.
    /// </summary>
    protected static bool IsTaken(EventAdminTable admin, EventDataTable row) =>
        Event.instance.GetEventProgress(admin.eEventData) is { } record && Event.IsPaybackRewardComplete(record, row.Index);

    private static void Claim(EventAdminTable admin, EventDataTable row, int cost) =>
        Event.instance.RequestEventReward(
            admin.eEventData,
            row.EventGroup,
            (EventRewardResp answer) =>
            {
                // The coins leave the local inventory once the claim has succeeded, and before the
                // broadcast below, so that the redraw counts what is left. The last gift has no
                // cost and removes nothing.
                if (answer.Result && cost > 0)
                    Item.instance.RemoveItem(admin.EventDataValue02, cost);
                if (answer.Result)
                    uRewardPopup.Open(EventLooks.RewardTitle, answer.Rewards);
                // Sent after a refusal too, so that the window also catches up with the event list
                // when the claim did not go through.
                RefreshPayBackEvent.TempInstance.BroadCast();
            }
        );

    /// <summary>
    /// Takes the price apart from the condition: a field passes its coin price as both cost and
    /// needs, while the last gift passes a cost of 0 and counts traded gifts instead.
    /// </summary>
    protected Offer Fill(EventAdminTable admin, EventDataTable row, int cost, long has, int needs)
    {
        (admin_, eventDataTable_, cost_) = (admin, row, cost);
        // Being taken is tested first, so a traded gift stays done however many coins are left.
        // Otherwise, with 30 needed, 30 can be claimed and 29 must wait.
        var offer = IsTaken(admin, row) ? Offer.Done : has >= needs ? Offer.Claim : Offer.Wait;
        Show(
            EventLooks.Mission(row.EventTitle, row.CountTimes),
            EventLooks.NameOf(row.RewardItem01),
            row.RewardItem01,
            row.RewardItemNum01,
            offer
        );
        // A traded gift shows a full count, because paying for it may have brought the coins below
        // the price.
        ShowProgress(offer == Offer.Done ? needs : has, needs);
        TintCount(offer);
        return offer;
    }

    protected static Color InkOf(EventData card) => card switch
    {
        EventData.Payback_Group_02 => Color.Hex("2C66BC"),
        EventData.Payback_Group_03 => Color.Hex("1E7E50"),
        EventData.Payback_Group_04 => Color.Hex("C0701A"),
        _ => Color.Hex("C8303E"),
    };

    /// <summary>
    /// The size picks the drawing: the 86 of a field lies above the limit of 60 and gets the great
    /// print, the 44 of the coupon gets the small one.
    /// </summary>
    protected static Box Print(out Image stamp, float size) =>
        new Box("print").On(size > GreatStamp ? "inkprint-great" : "inkprint").As(out stamp).Size(size);
}

/// <summary>A gift in a field of the card, with a place for the stamp that says that it was traded.</summary>
[Template("event/kor/event_payback/event_popup_payback_slot")]
public class uEventPopup_PayBack_EventSlot : PayBackGift
{
    private const float Width = 418, Height = 184, StampSize = 86, Slant = 0.3f;

    [Ui] private Image traded_;

    protected override float RewardSize => 134;

    protected override string Ground(bool isDue) => "gift-field";

    protected override Box Arrange(Parts parts) =>
        Row(
                parts.Icon,
                parts.Reward.Size(RewardSize), parts.SecondReward.Size(RewardSize),
                Column(
                    Row(
                        Column(
                                SmallLetters(parts.About).Sized(Letters.Large).Tint(Parchment.Ink),
                                parts.Title.Sized(Letters.Body).Tint(Parchment.Faded)
                            )
                            .Tight().Left().Grow(),
                        Place(parts.Count.Sized(Letters.Large).Center().Inside(), Print(out traded_, StampSize).Inside())
                            .On("stampfield-great").Size(StampSize)
                    ).Gap(6),
                    Space(),
                    Row(Space(), parts.Action, Row(parts.Gauge).Hidden())
                ).Tight().Left().Grow())
            .Gap(14).On("gift-field").Pad(16, 14).Width(Width).Height(Height);

    public void Init(EventAdminTable admin, EventDataTable row)
    {
        var offer = Fill(admin, row, row.CountTimes, ItemRow.Owned(admin.EventDataValue02), row.CountTimes);
        traded_.Color = InkOf(admin.eEventData);
        traded_.Enabled = offer == Offer.Done;
        if (traded_.Enabled) ShowCondition("");
        // The slant is in radians, about 17 degrees, and turns the stamp in the plane of the
        // screen.
        traded_.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, Slant);
    }
}

/// <summary>The last gift, for a full card: a coupon on which each traded one has left its stamp.</summary>
public class uEventPopup_PayBack_LastSlot : PayBackGift
{
    /// <summary>
    /// So many places are built with the look, before the number of gifts is known; Init then hides
    /// those that the card doesn't need.
    /// </summary>
    private const int MostPlaces = 12;
    private const float StampSize = 44;

    [Ui] private Image[] stamps_;

    protected override float RewardSize => 80;

    protected override string Ground(bool isDue) => "coupon-last";

    /// <summary>The end of the coupon can be torn off.</summary>
    protected override Box Arrange(Parts parts) =>
        Row(
                parts.Icon,
                parts.Reward.Size(RewardSize), parts.SecondReward.Size(RewardSize),
                Column(
                    Row(
                        SmallLetters(parts.About).Sized(Letters.Large).Tint(Parchment.Ink).Grow(),
                        parts.Title.Sized(Letters.Body).Tint(Parchment.Faded).Right()
                    ),
                    Row([.. Several(out stamps_, MostPlaces, Field), Space(), parts.Count.Right(), Row(parts.Gauge).Hidden()]).Gap(4)
                ).Flush().Left().Grow(),
                new Box("tear").Width(4),
                parts.Action)
            .Gap(14).On("coupon").Pad(14, 4).Height(88);

    public void Init(EventAdminTable admin, EventDataTable row, List<EventDataTable> missions)
    {
        // Counted afresh from the event's record at each filling, so the coupon keeps no count of
        // its own.
        int traded = missions.Count(mission => IsTaken(admin, mission));
        // With 4 of 6 gifts traded this shows 4 of 6 and waits; at 6 of 6 it can be claimed. The
        // cost of 0 lets OnClaim skip the question.
        Fill(admin, row, 0, traded, missions.Count);
        // Stamps fill the places from the first on by their number, not by which gift was traded.
        // The tilt depends on the index alone, so it stays the same at each redraw: places 0, 1
        // and 2 get -25, 12 and -1 degrees.
        foreach (var (i, stamp) in stamps_.Index())
        {
            // The parent is switched, so that the empty field disappears along with its stamp.
            stamp.Transform.Parent!.SceneObject.SetActive(i < missions.Count);
            (stamp.Enabled, stamp.Color) = (i < traded, InkOf(admin.eEventData));
            // Nobody stamps quite straight.
            stamp.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, float.DegreesToRadians(i * 37 % 50 - 25));
        }
    }

    private static Box Field(out Image stamp, int i) =>
        Place(Print(out stamp, StampSize).Inside(1, 1, 1, 1)).On("stampfield").Size(StampSize);
}
