/*
 * Reports that a timeline starts, ends, pauses, goes on or is skipped. Start and end share
 * TimeLineEvent, and pause and resume share TimeLinePauseEvent, so a listener reads the flag to
 * know which one came.
 */
using QelMessenger;

namespace QelNotify;

public class TimeLineEvent : Messenger<TimeLineEvent>
{
    public bool start_;
    public QelTimeline.eEventType eventType_;

    public static void OnStartTimeLine(QelTimeline.eEventType eventType) => Tell(true, eventType);
    public static void OnEndTimeLine(QelTimeline.eEventType eventType) => Tell(false, eventType);

    /// <summary>
    /// Writes flag and type together before the broadcast, so no start or end goes out with the
    /// type of an earlier one.
    /// </summary>
    private static void Tell(bool start, QelTimeline.eEventType eventType)
    {
        TempInstance.start_ = start;
        TempInstance.eventType_ = eventType;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        start_ = true;
        eventType_ = QelTimeline.eEventType.None;
    }
}

public class TimeLinePauseEvent : Messenger<TimeLinePauseEvent>
{
    public bool isPause_;

    public static void PauseTimeline()
    {
        TempInstance.isPause_ = true;
        TempInstance.BroadCast();
    }

    public static void ResumeTimeline()
    {
        TempInstance.isPause_ = false;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// The flag rests at true after a reset, so a resume depends on ResumeTimeline writing false.
    /// </summary>
    protected override void OnReset() => isPause_ = true;
}

public class TimeLineSkipEvent : Messenger<TimeLineSkipEvent>
{
    public static void SkipTimeline() => TempInstance.BroadCast();
}

public class UltimateShowCutScene : Messenger<UltimateShowCutScene>;
