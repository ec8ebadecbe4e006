/*
 * Shows up to two hot times, each with its bonus and the time until it begins or ends. Fill sets
 * the host, subscribes to the daily reset and to time events, and draws once; Show then hands each
 * slot its hot time or null. HotTimes also tells uEventPopup_Main whether the hot time entry
 * belongs in the menu.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>Today's hours of more gold and experience.</summary>
[Template("event/kor/hottime/hottime")]
public class uEventPopup_HotTime : uEventPopupItem, ILook
{
    [Ui] private uEventPopup_HotTimeSlot[] hotTimeList_;
    [Ui] private Image host_;

    /// <summary>
    /// Taken without the show check, so that hours still to come and hours already over are
    /// included. The query runs again on each enumeration and so follows a renewed event list.
    /// </summary>
    public static IEnumerable<EventInfo> HotTimes =>
        Event
            .instance.GetEventInfoList(isShowCheck: false)
            .Where(static info => EventCalendar.IsHotTime((EventData)info.EventType))
            .OrderBy(static info => info.StartTime);

    Box ILook.Look() => Presented(
        Ground(Column(Head(), Space(), Row([.. Several(out hotTimeList_, 2), Space()]))),
        out host_
    );

    protected override void Fill(EventAdminTable row)
    {
        host_.ShowPresenter(EventScenes.Of(row));
        // A new day has new hours, so the list is requested first and Show runs as the callback.
        Listen<DailyReset>(_ => Event.instance.RequestEventList(Show));
        Listen<TimeEvent>(_ => Show());
        Show();
    }

    private void Show()
    {
        // The callback can come after the window has destroyed this panel; a destroyed component
        // equals null.
        if (this == null) return;
        foreach (var (index, line) in hotTimeList_.Index()) line.Init(HotTimes.ElementAtOrDefault(index), index);
    }
}

public class uEventPopup_HotTimeSlot : Component, ILook
{
    private const int FirstText = 9999606, NextText = 9999607, ExpText = 9999654, GoldText = 9999655, BeginsText = 9999659;
    private const int MoreText = 9999660;
    private const float Width = 300;

    [Ui] private Image icon_;
    [Ui] private QelText title_, hotTimeSubTitle_, increaseText_, time_;

    Box ILook.Look() =>
        Strip(
                Picture(out icon_, "coin", 64),
                Column(Note(out title_), Value(out hotTimeSubTitle_).Tint(Theme.Gold), Label(out time_)).Tight().Left().Grow(),
                Heading(out increaseText_).Hug()
            )
            .Width(Width)
            .Height(116);

    /// <summary>
    /// Null means that there are fewer hot times than slots, and hides the slot.
    /// </summary>
    public void Init(EventInfo? info, int index)
    {
        SceneObject.SetActive(info is not null);
        if (info is null) return;
        var (now, isExp) = (TimeHelper.GetUtcNow(), info.EventType == (short)EventData.HotTimeExp);
        Looks.Show(icon_, Theme.Icon(isExp ? "potion" : "coin"));
        title_.text = (index == 0 ? FirstText : NextText).zorSystemString();
        hotTimeSubTitle_.text = (isExp ? ExpText : GoldText).zorSystemString();
        // The rate is a factor, and its distance from 1 is shown: 1.5 gives 50%, and so does 0.5,
        // since the sign is dropped.
        increaseText_.text = EventLooks.Say(MoreText, $"{Math.Abs(info.EventRate - 1) * 100:0.##}%");
        // Both bounds belong to the hot time, so at the exact start or end the remaining time is
        // shown.
        time_.text = now < info.StartTime ? EventLooks.Say(BeginsText, TimeHelper.GetRemainText(info.StartTime - now))
            : now > info.EndTime ? Texts.EventEnded.zorSystemString() : TimeHelper.GetLeftText(info.EndTime - now);
    }
}
