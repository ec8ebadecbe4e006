using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Event = Qel.Logics.Event;
using Item = Qel.Logics.Item;

/// <summary>Cards of rewards that are bought with an event's coins. A card whose rewards are all taken brings a last one.</summary>
[Template("event/kor/event_payback/payback_popup")]
public class uEventPopup_PayBack : EventWindow, ILook
{
    private const int TitleText = 11000568, HowTitle = 11000594, HowText = 11000595, HowRead = 11000596;
    private const float MenuHeight = 312;

    [Ui] private Host host_;
    [Ui] private InfiniteScroll<uEventPopup_PayBack_MenuSlot> menuScroll_;
    [Ui] private InfiniteScroll<uEventPopup_PayBack_EventSlot> missions_;
    [Ui] private uEventPopup_PayBack_EventSlot completeReward_;
    [Ui] private QelText eventTitle_, periodText_, payBackCoinText_;
    [Ui] private uItemCard coin_;

    private int selected_;
    private string colour_ = "";

    /// <summary>That of the card that is shown.</summary>
    protected override string Colour => colour_;

    Box ILook.Look() => Page(Row(
        Column(ListOf(out menuScroll_).Height(MenuHeight), Widget(out host_)).Width(260),
        Column(
            Row(
                Heading(out eventTitle_).Edged(),
                Label(out periodText_).Edged(),
                Space(),
                Widget(out coin_).Size(48),
                Value(out payBackCoinText_).Edged(),
                IconButton("question", OnPayBackPointInfo)
            ),
            ListOf(out missions_), Divider(), EventLine.BelowList(Widget(out completeReward_).Height(92))).Tight()).Loose()
        .InCompany("meadow_stage", "m_bard_fire_402")).PageAmid("meadow_kite");

    /// <summary>Below the menu.</summary>
    public class Host : FestivalFigure
    {
        protected override float Size => 280;
        protected override float Sunk => 8;
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(TitleText.zorSystemString(), SortingOrder, true, OnClose, 0);

    public void OnPayBackPointInfo() => uPopupCommon.OpenUI(PopupType.Title, HowText, title: HowTitle, confirm: HowRead);

    protected override void RegistEvent()
    {
        selected_ = 0;
        Listen<SelectPayBackEventMenu>(choice =>
        {
            selected_ = choice.eventInfo_?.EventIndex ?? selected_;
            Init();
        });
        Listen<RefreshPayBackEvent>(_ => Event.instance.RequestEventList(Redraw));
        EverySecond(Init);
    }

    protected override void Init()
    {
        if (Event.instance.GetEventInfo(EventData.Payback, true) is not { } main) return;
        host_.Show(main);
        List<EventInfo> groups = [.. (Event.instance.GetSubEventInfoList(main.EventIndex) ?? []).OrderBy(static info => info.EventIndex)];
        var shown = groups.Find(info => info.EventIndex == selected_) ?? groups.FirstOrDefault();
        menuScroll_.Show(groups, (entry, info) => entry.Init(info, info == shown));
        if (shown is not null) SetContents(shown);
    }

    private void SetContents(EventInfo info)
    {
        var (admin, rows) = (EventAdminTable.GetData(info.EventIndex), Event.instance.GetEventDataTableList(info.EventIndex));
        if (colour_ != EventScenes.ColourOf(admin.eEventData))
        {
            colour_ = EventScenes.ColourOf(admin.eEventData);
            Dress();
        }
        (eventTitle_.text, periodText_.text) = (admin.EventTitle.zorMissionString(), EventLooks.Period(info));
        coin_.ShowReward(admin.EventDataValue02, 0);
        payBackCoinText_.text = EventLooks.Owned(admin.EventDataValue02);
        var (missions, last) = (rows.FindAll(row => row.EventGroup != rows.Count), rows.Find(row => row.EventGroup == rows.Count));
        missions_.Show(missions, (line, row) => line.Init(admin, row));
        completeReward_.SceneObject.SetActive(last is not null);
        if (last is not null) completeReward_.InitLast(admin, last, missions);
    }
}

[Template("event/kor/event_payback/payback_mainmenuslot")]
public class uEventPopup_PayBack_MenuSlot : EventMenuSlot
{
    protected override string Ground(EventInfo info, bool isChosen) => "tile-" + EventScenes.ColourOf((EventData)info.EventType);

    protected override void Choose(EventInfo info)
    {
        SelectPayBackEventMenu.TempInstance.eventInfo_ = info;
        SelectPayBackEventMenu.TempInstance.BroadCast();
    }
}

[Template("event/kor/event_payback/event_popup_payback_slot")]
public class uEventPopup_PayBack_EventSlot : EventLine
{
    private const int ShortText = 11000597, Question = 11000598;

    /// <summary>From here on a stamp stands for several.</summary>
    private const int MostPlaces = 10;
    private const float CardWidth = 500, LargestStamp = 40, Rim = 3;

    [Ui] private Image[] stamps_;

    private EventAdminTable admin_ = null!;
    private EventDataTable eventDataTable_ = null!;
    private int price_;

    /// <summary>So that a card's few lines fill it.</summary>
    protected override float RewardSize => 82;

    /// <summary>The progress is printed as stamps on a card.</summary>
    protected override Box Arrange(Parts parts) =>
        Strip(
                parts.Icon,
                Column(
                        Row(parts.Title.Hug(), parts.About.Grow()),
                        Row([.. Several(out stamps_, MostPlaces, Stamp), parts.Count, Row(parts.Gauge).Hidden()]).Gap(2)
                    )
                    .Gap(6)
                    .Left()
                    .Grow(),
                parts.Reward.Size(RewardSize),
                parts.SecondReward.Size(RewardSize),
                parts.Action
            )
            .Pad(14, 5)
            .Height(RewardSize + 10);

    protected override int NotYetText => price_ > 0 ? ShortText : base.NotYetText;

    public void Init(EventAdminTable admin, EventDataTable row) =>
        Fill(admin, row, row.CountTimes, ItemRow.Owned(admin.EventDataValue02), row.CountTimes);

    public void InitLast(EventAdminTable admin, EventDataTable row, List<EventDataTable> missions) =>
        Fill(admin, row, 0, missions.Count(mission => IsTaken(admin, mission)), missions.Count);

    public override void OnClaim()
    {
        var (admin, row, price) = (admin_, eventDataTable_, price_);
        if (price == 0) Claim(admin, row, 0);
        else Dialog.Ask(Question, () => Claim(admin, row, price));
    }

    private static bool IsTaken(EventAdminTable admin, EventDataTable row) =>
        Event.instance.GetEventProgress(admin.eEventData) is { } record && Event.IsPaybackRewardComplete(record, row.Index);

    private static void Claim(EventAdminTable admin, EventDataTable row, int price) =>
        Event.instance.RequestEventReward(
            admin.eEventData,
            row.EventGroup,
            (EventRewardResp answer) =>
            {
                if (answer.Result && price > 0)
                    Item.instance.RemoveItem(admin.EventDataValue02, price);
                if (answer.Result)
                    uRewardPopup.Open(EventLooks.RewardTitle, answer.Rewards);
                RefreshPayBackEvent.TempInstance.BroadCast();
            }
        );

    private void Fill(EventAdminTable admin, EventDataTable row, int price, long has, int needs)
    {
        (admin_, eventDataTable_, price_) = (admin, row, price);
        var offer = IsTaken(admin, row) ? Offer.Done : has >= needs ? Offer.Claim : Offer.Wait;
        Show(
            EventLooks.Mission(row.EventTitle, row.CountTimes),
            EventLooks.NameOf(row.RewardItem01),
            row.RewardItem01,
            row.RewardItemNum01,
            offer
        );
        ShowProgress(offer == Offer.Done ? needs : has, needs);
        TintCount(offer);
        int places = Math.Clamp(needs, 1, MostPlaces);
        long printed = offer == Offer.Done ? places : Math.Min(has, needs) * places / Math.Max(needs, 1);
        float size = MathF.Min(LargestStamp, CardWidth / places) - 2 * Rim - 2;
        foreach (var (i, stamp) in stamps_.Index())
        {
            stamp.Transform.Parent!.SceneObject.SetActive(i < places);
            stamp.Color = i < printed ? Color.White : Theme.Ink with { A = 0.45f };
            var wish = stamp.SceneObject.GetOrAddComponent<LayoutElement>();
            wish.MinWidth = size;
            wish.PreferredWidth = size;
            wish.MinHeight = size;
            wish.PreferredHeight = size;
        }
    }

    private static Box Stamp(out Image stamp, int i) => Row(Picture(out stamp, "stamp", 34)).On("inset").Pad(Rim).Hug();
}
