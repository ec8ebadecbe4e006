/*
 * Runs the event window: a menu of the listed events and a panel created for the chosen one.
 * RefreshScroll reads the list, picks an event and hands it to Select, which stores it, replaces
 * the panel and writes the period. A pressed menu entry doesn't call the window but broadcasts
 * SelectEventMenu, which the window listens to. Table is derived from eventInfo_, so that field
 * has to be set before the panel, button or period is refreshed.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using Event = Qel.Logics.Event;
using Promotion = Qel.Logics.Promotion;

/// <summary>All events that are on: a menu at the left, and the chosen one's panel beside it.</summary>
[Template("uis/kor/lobby/lobby_eventpopup"), Window(eUIType.lobby_EventPopup)]
public class uEventPopup_Main : EventWindow, ILook
{
    /// <summary>
    /// WeekDays bounds the rule in IsListed: with attendance of type OB, the seven-day event is
    /// left out at a count of 6 and listed at 7.
    /// </summary>
    private const int NoEventsText = 1020017, WeekDays = 7;

    [Ui] private InfiniteScroll<uEventPopup_Main_MenuSlot> menuScroll_;
    [Ui] private Transform rawImage_;
    [Ui] private SceneObject emptyText_, goToBtn_;

    private EventInfo? eventInfo_;
    private SceneObject? panel_;
    /// <summary>
    /// The component on panel_; null if nothing is chosen or the created object doesn't carry one,
    /// so uses of it are guarded.
    /// </summary>
    private uEventPopupItem? poster_;

    /// <summary>The events in the order of the menu.</summary>
    internal static List<EventInfo> Listed => Event.instance.GetValidEventInfoList().FindAll(IsListed);

    private EventAdminTable? Table => eventInfo_ is null ? null : EventAdminTable.GetData(eventInfo_.EventIndex);

    /// <summary>
    /// The window's own button appears only for the mileage event, whose panel hides its button. It
    /// borrows size and padding from uEventPopupItem to sit in the same corner.
    /// </summary>
    Box ILook.Look() => EventPopup(PopupSize.Full, Title("title"), Row(
        ListOf(out menuScroll_).Width(334),
        Place(out rawImage_).OrEmpty(out emptyText_, NoEventsText, "gift")
            .Over(Button(OnGoToContents, "Events.summon").Main().Large().Width(uEventPopupItem.WayWidth).Height(uEventPopupItem.WayHeight)
                .As(out goToBtn_).Hidden(), Alignment.LowerLeft, inset: uEventPopupItem.Padding)));

    public override void OnHideUI()
    {
        // Destroys the panel and forgets the event, so a closed window keeps no stale choice.
        Select(null);
        base.OnHideUI();
    }

    public void OnGoToContents() => Event.GoToContents(Table);

    protected override void RegistEvent()
    {
        Promotion.PlacementShow("Facebook_popup");
        Listen<SelectEventMenu>(choice =>
        {
            // A press on the event already shown is ignored; it would otherwise rebuild the panel,
            // perhaps with another picture.
            if (choice.eventInfo_ is { } info && info.EventIndex != eventInfo_?.EventIndex) RefreshScroll(info.EventIndex);
        });
        // Attendance can change which events are listed and what waits in them, so the menu is
        // rebuilt while keeping the choice if it is still there.
        Listen<Attendance_Event_Newbie>(_ => RefreshScroll(eventInfo_?.EventIndex));
        EverySecond(() =>
        {
            SetPeriodText();
            menuScroll_.Refresh();
        });
    }

    protected override void Init()
    {
        RefreshScroll(null);
        menuScroll_.SetScrollPosition(0);
    }

    /// <summary>A player who has come back has a board of his own, and the hot times are only listed while there are some.</summary>
    private static bool IsListed(EventInfo info) => info.EventIndex >= 1 && (EventData)info.EventType switch
    {
        EventData.Login_7Days => UserInfoData.attendanceData_ is not { Type: AttendanceType.OB, Cnt: < WeekDays },
        EventData.Special_7Days => Event.IsRemainSpecialLogin(),
        EventData.HotTimeEvent => uEventPopup_HotTime.HotTimes.Any(),
        _ => true,
    };

    private void RefreshScroll(int? wanted)
    {
        var events = Listed;
        // A null or vanished index matches nothing and falls back to the first event; with an
        // empty list the choice is null, and Select clears the panel.
        var chosen = events.Find(info => info.EventIndex == wanted) ?? events.FirstOrDefault();
        menuScroll_.Show(events, (entry, info) => entry.Init(info, info == chosen));
        emptyText_.SetActive(events.Count == 0);
        Select(chosen);
    }

    private void Select(EventInfo? info)
    {
        eventInfo_ = info;
        // Without a chosen event Table is null, the comparison is false and the button hides.
        goToBtn_.SetActive(Table?.eEventData == EventData.MileageEvent);
        // The panel comes before the period, because SetPeriodText writes into the new poster_.
        SetImage();
        SetPeriodText();
    }

    private void SetImage()
    {
        // Both fields are cleared at once, since the early returns below would otherwise leave the
        // timer writing to a destroyed panel.
        if (panel_ != null) Destroy(panel_!);
        (panel_, poster_) = (null, null);
        // A row can name several pictures, parted by commas or semicolons: "guide; lanterns,"
        // gives guide and lanterns. No event or no name leaves the place empty.
        if (
            Table?.EventImage.Split([',', ';'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) is not [_, ..] names
        )
            return;
        // One name is drawn at random on every call, so choosing an event again may show another
        // panel.
        string name = names[PseudoRandom.Next(names.Length)], path = $"event/{UILocalization.UILocalizeType}/{name}/{name}";
        panel_ = UIManager.CreateUIObject(path, rawImage_);
        if (panel_ == null)
        {
            QelDebug.LogError($"Failed to create ui <color=orange>{path}</color>");
            return;
        }
        panel_!.Fill(rawImage_.SceneObject);
        // As first sibling it is drawn before, and thus behind, whatever else lies in rawImage_.
        panel_!.Transform.SetAsFirstSibling();
        poster_ = panel_.GetComponent<uEventPopupItem>();
        if (poster_ != null) poster_.Init(Table.Index);
    }

    private void SetPeriodText()
    {
        // False without a row, for closed events, and for the monthly and hot time kinds. An event
        // with neither start nor end date has no period either, except the full moon kind, which
        // shows one even then.
        bool isShown =
            Table
            is { eLiveCheck: not LiveCheck.Close, eEventData: not (EventData.Login_28Days or EventData.HotTimeEvent) }
                and not {
                    EventStartDate: EventCalendar.NoBound,
                    EventEndDate: EventCalendar.NoBound,
                    eEventData: not EventData.Mission_FullMoon
                };
        // Also protects the lines below, which need a chosen event. The tag is built hidden, so it
        // simply stays so.
        if (!isShown) return;
        // These two kinds renew daily, so the time to the next reset is shown instead of the
        // event's end.
        string left = Table!.eEventData is EventData.GuideMission or EventData.PlayTime
            ? TimeHelper.GetLeftText(Event.GetRemainTimeToDailyReset())
            : EventLooks.Period(eventInfo_!);
        if (poster_ != null) poster_.ShowPeriod(left);
        // Once the end has come, the list is requested again so that the window can be redrawn
        // from it.
        if (eventInfo_!.EndTime <= TimeHelper.GetUtcNow()) Event.instance.RequestEventList(Redraw);
    }
}

/// <summary>An event in a menu.</summary>
public abstract class EventMenuSlot : Component, ILook
{
    [Ui] private Image icon_;
    [Ui] private QelText title_;
    [Ui] private SceneObject ground_, chosen_;

    private EventInfo eventInfo_ = null!;

    protected virtual float Height => 62;

    /// <summary>
    /// Below and Marked are called while the entry is being built, before Init, so overrides may
    /// bind fields there but can't use the event.
    /// </summary>
    Box ILook.Look() => Marked(Strip(Picture(out icon_, "star", 40),
            Column(Label(out title_).Sized(Letters.Large).KeepSize(), Below()).Flush().Left().Grow())
        .Height(Height).As(out ground_).As(out Button _).OnClick(OnToggle)
        .Over(new Box("chosen") { FillsWidth = true, FillsHeight = true }.On("selected").As(out chosen_).Hidden(), inset: -3));

    public virtual void Init(EventInfo info, bool isChosen)
    {
        (eventInfo_, title_.text) = (info, EventAdminTable.GetData(info.EventIndex).EventTitle.zorMissionString());
        Looks.Show(icon_, uEventPopupItem.SignOf((EventData)info.EventType));
        // The ground also carries the button, so its picture has to catch presses after each
        // change of look.
        Looks.Panel(ground_, Ground(info, isChosen)).RaycastTarget = true;
        chosen_.SetActive(isChosen);
    }

    /// <summary>
    /// What a press means is left to the subclass, which gets the event of the last Init.
    /// </summary>
    public void OnToggle() => Choose(eventInfo_);

    protected virtual Box? Below() => null;

    /// <summary>
    /// Asked on each Init, unlike Below and Marked, so the look can follow the event and the
    /// choice.
    /// </summary>
    protected virtual string Ground(EventInfo info, bool isChosen) => isChosen ? "well" : "card";

    protected virtual Box Marked(Box entry) => entry;

    protected abstract void Choose(EventInfo info);
}

[Template("uis/kor/lobby/eventpopup_main_menuslot")]
public class uEventPopup_Main_MenuSlot : EventMenuSlot
{
    private const float BadgeSize = 28;

    [Ui] private QelText desc_, waiting_;
    [Ui] private SceneObject badge_;

    protected override float Height => 84;

    public override void Init(EventInfo info, bool isChosen)
    {
        base.Init(info, isChosen);
        desc_.text = EventAdminTable.GetData(info.EventIndex).EventSubTitle.zorMissionString();
        // Counted on each Init; the badge shows only above zero, so an event without gifts has
        // none.
        int gifts = WaitingGifts.Of(info);
        badge_.SetActive(gifts > 0);
        waiting_.text = NumberTexts.Of(gifts);
    }

    protected override Box Below() => Note(out desc_).Sized(Letters.Body).KeepSize();

    /// <summary>A menu's entry with the number of gifts that wait.</summary>
    protected override Box Marked(Box entry) => entry.Over(
        Row(Label(out waiting_).Sized(Letters.Small).Center().Grow()).On("badge").Size(BadgeSize).As(out badge_).Hidden(),
        Alignment.UpperRight,
        inset: -3
    );

    protected override void Choose(EventInfo info)
    {
        // The message is a shared instance, so the event has to be set before the broadcast; the
        // window reads it from there.
        SelectEventMenu.TempInstance.eventInfo_ = info;
        SelectEventMenu.TempInstance.BroadCast();
    }
}
