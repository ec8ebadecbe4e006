/*
 * Shows the rewards for a number of summons and claims them, for whichever summon event eventData_
 * names. OnOpenUI sets that event before the base class goes on, and Init then reads the event and
 * its progress and gives the goals to the derived window's Show, together with Claim as the
 * callback. A successful claim broadcasts a refresh, which OnRefresh answers with a plain Init or,
 * if the reset flag is on, with a new request for the progress.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using Event = Qel.Logics.Event;
using Notification = Qel.Logics.Notification;

/// <summary>Rewards for so many summons of one kind. When all are taken, the next turn begins.</summary>
public abstract partial class uEventPopup_SealSummon : EventWindow, ILook
{
    private const int CountText = 50020001, HeroTip = 9999746, EquipTip = 9999745;
    private const int SealedHeroTip = 60120006, SealedEquipTip = 60120007, SealedAccessoryTip = 60120008;
    private const int NewRoundText = 1300474;

    [Ui] private QelText title_, period_, accumCount_, tipDesc_, turnCount_;

    /// <summary>
    /// Decides what the window shows, from texts and colour to badge and shop. It keeps this
    /// default if the window is opened without a Param.
    /// </summary>
    private EventData eventData_ = EventData.SealSummonNum;

    public class Param
    {
        public EventData eventData_ = EventData.SealSummonNum;
    }

    /// <summary>
    /// Keeps the shop's summon, the tip and the badge of an event together; a new kind of event
    /// needs an arm here, or it is treated as the sealed hero summon.
    /// </summary>
    private (TreasureType Summon, int Tip, eNotificationType Badge) About => eventData_ switch
    {
        EventData.HeroSummonNum => (TreasureType.Hero, HeroTip, eNotificationType.AccumHeroSummonEvent_ExistReward),
        EventData.EquipSummonNum => (TreasureType.Equip, EquipTip, eNotificationType.AccumEquipSummonEvent_ExistReward),
        EventData.SealEquipSummonNum => (TreasureType.SealEquip, SealedEquipTip, eNotificationType.AccumSealEquipSummonevent_ExistReward),
        EventData.SealAccessoriesSummonNum => (
            TreasureType.SealAccessories,
            SealedAccessoryTip,
            eNotificationType.AccumSealAccessoriesSummonevent_ExistReward
        ),
        _ => (TreasureType.SealHero, SealedHeroTip, eNotificationType.AccumSealHeroSummonEvent_ExistReward),
    };

    protected override string Scenery => EventScenes.Summoner.Place;
    protected override string Colour => EventKind.Of(eventData_).Colour;

    Box ILook.Look() => EventPopup(PopupSize.Full, Title(out title_), Arrange(
        Row(Tag(Label(out turnCount_)), Heading(out accumCount_), Space(), Label(out period_)).On("glass").Pad(14, 6),
        Row(
            Row(Label(out tipDesc_).Grow()).On("glass").Pad(16, 4).Height(46).Grow(),
            Button(OnGoToGacha, "Events.summon").WithIcon("book"))));

    /// <summary>Each kind of summon has a window of its own form.</summary>
    protected abstract Box Arrange(Box head, Box foot);

    /// <summary>
    /// Steps count from 1 in the order of the table, and claim expects that same number back.
    /// </summary>
    protected abstract void Show(EventInfo info, List<(EventDataTable Row, int Step)> goals, Action<int> claim);

    public override IEnumerator OnOpenUI(object? param)
    {
        // Has to come before the base call, so that the opening already works with the requested
        // event.
        if (param is Param given) eventData_ = given.eventData_;
        return base.OnOpenUI(param);
    }

    public void OnGoToGacha()
    {
        DrawingManager.instance!.SelectDrawingType(About.Summon);
        // The summon is selected first; the window closes if the shop reports that it opened, and
        // otherwise stays.
        if (ContentHelper.OnGachaShop()) OnClose();
    }

    protected override void RegistEvent()
    {
        Listen<DailyReset>(_ => OnDailyReset(eventData_));
        Listen<RefreshSealSummonEvent>(_ => OnRefresh());
        EverySecond(SetPeriodText);
    }

    protected override void Init()
    {
        // Switched off at each drawing, so that a later refresh doesn't take an old reset for a
        // new one.
        Flag.Off(eFlag.event_sealsummon_reset);
        if (Event.instance.GetEventInfo(eventData_, true) is not { } info) return;
        // Without a record the window shows an empty one instead of failing.
        var record = Event.instance.GetEventProgress(eventData_) ?? new();
        title_.text = EventAdminTable.GetData(info.EventIndex).EventTitle.zorMissionString();
        tipDesc_.text = About.Tip.zorSystemString();
        accumCount_.text = EventLooks.Say(CountText, record.Progress);
        // TurnCount is that of finished turns, so 0 is shown as round 1.
        turnCount_.text = EventLooks.Say(Texts.Round, record.TurnCount + 1);
        Show(info, [.. Event.instance.GetEventDataTableList(info.EventIndex).Select(static (row, i) => (row, i + 1))], Claim);
        SetPeriodText();
    }

    private void SetPeriodText() => period_.text = Event.instance.GetEventInfo(eventData_, true) is { } info ? EventLooks.Period(info) : "";

    private void Claim(int step)
    {
        // The event can end while the window is open, so it is looked up again before anything is
        // requested.
        if (Event.instance.GetEventInfo(eventData_, true) is null)
        {
            Dialog.Note(EndedText);
            OnClose();
            EventDateCheck.TempInstance.BroadCast();
            return;
        }
        Event.instance.RequestEventReward(eventData_, step, () =>
        {
            Notification.BroadNotificationUpdate(About.Badge);
            RefreshSealSummonEvent.TempInstance.step = step;
            RefreshSealSummonEvent.TempInstance.BroadCast();
        });
    }

    private void OnRefresh()
    {
        // After a reset the progress at hand belongs to the finished turn, so the redraw waits
        // until the new one has arrived.
        if (!Flag.IsOn(eFlag.event_sealsummon_reset)) Init();
        else Event.instance.RequestEventProgress((short)eventData_, () =>
        {
            Dialog.Note(NewRoundText);
            Redraw();
        });
    }
}
