/*
 * Tells how long raid matching stays open or when it opens next. SetRemainTime chooses the
 * schedule and ShowTimeText writes the line; while enabled, the component repeats this on each
 * TimeEvent with interval 1. If there is nothing to count, the text is emptied and its parent
 * switched off.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>How long the raid's matching stays open, or how long until it opens.</summary>
public class RaidHours : Component, ILook
{
    private const int ClosesText = 1300134, OpensText = 1300135;
    private const string openColorCode = "<color=#F5CE65>{0}</color>", closeColorCode = "<color=#FC474F>{0}</color>", NoTime = "-1";

    [Ui] private QelText remainTimeText_;

    Box ILook.Look() => Row(Label(out remainTimeText_).Center().Grow()).Height(26);

    public void SetRemainTime()
    {
        // An open raid without an end time, or one open all day, fails the first test, and isOpen
        // rules out the second, so the line is empty.
        bool isOpen = ContentHelper.CheckOpenTimeContents(TownContents.Raid, false);
        if (isOpen && ContentHelper.GetCurrentDailyScheduleTable(TownContents.Raid) is { EndSchedule: not NoTime } current
            && !OpeningHours.LastsAllDay(current))
            ShowTimeText(true, TimeHelper.GetUtcRemainTime(TimeHelper.ConvertToDateTimeEnd(current)));
        else if (!isOpen && ContentHelper.GetNextDailyScheduleTable(TownContents.Raid) is { StartSchedule: not NoTime } next)
            ShowTimeText(false, TimeHelper.GetUtcRemainTime(Qel.Logics.Content.GetNextScheduleTable(next)));
        else remainTimeText_.text = "";
        remainTimeText_.Transform.Parent!.SceneObject.SetActive(remainTimeText_.text.Length > 0);
    }

    /// <summary>
    /// The inner Format puts the time into the sentence, the outer one wraps it in colour. Whole
    /// days are taken off first: 1 day and 3 hours are written as 3 hours.
    /// </summary>
    public void ShowTimeText(bool isOpen, TimeSpan remainTime) =>
        remainTimeText_.text = string.Format(
            isOpen ? openColorCode : closeColorCode,
            string.Format(
                (isOpen ? ClosesText : OpensText).zorSystemString(),
                TimeHelper.GetRemainText(remainTime - TimeSpan.FromDays(remainTime.Days))
            )
        );

    protected override void OnEnabled() => Listen<QelNotify.TimeEvent>(OnTimeEvent);

    protected override void OnDisabled() => ListenNoMore();

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        if (tick.interval == 1) SetRemainTime();
    }
}
