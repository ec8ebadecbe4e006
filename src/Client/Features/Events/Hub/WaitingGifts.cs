/*
 * Counts the gifts waiting in an event, by a rule chosen from its kind. Of serves the badge of a
 * menu entry, and Exist asks the same question of the whole menu through uEventPopup_Main.Listed.
 * Nothing is stored here, so each read counts anew.
 */
using Qel.Helpers;
using Qel.Shared;
using Event = Qel.Logics.Event;
using Notification = Qel.Logics.Notification;

/// <summary>How many gifts of an event only have to be taken. What is won in a game or paid for isn't one.</summary>
internal static class WaitingGifts
{
    public static bool Exist => uEventPopup_Main.Listed.Exists(static info => Of(info) > 0);

    /// <summary>
    /// Events made of parts add the counts of their parts to their own. For a full moon kind the
    /// index picks the family: 10101 gives Halloween, whose list holds gauge-filling events with an
    /// index of at least 10101. Kinds not named here give 0.
    /// </summary>
    public static int Of(EventInfo info)
    {
        var kind = (EventData)info.EventType;
        return kind switch
        {
            EventData.GuideMission => OfToday,
            EventData.DevelopGuide => Notification.CountGuideMissionRewards(),
            EventData.Login_7Days => uEventPopup_AttendanceWeekly.IsDue ? 1 : 0,
            EventData.Login_28Days => uEventPopup_AttendanceMonthly.IsDue ? 1 : 0,
            EventData.Special_7Days => uEventPopup_AttendanceSpecial.IsDue ? 1 : 0,
            EventData.Mission_FullMoon => Notification.CountEventRewards(kind)
                + Sum(Event.instance.GetMissionEventList(Event.instance.GetFillGaugeEventType(info.EventIndex))),
            EventData.ServiceTransfer_Mission_Clear or EventData.MissionShop_All => Notification.CountEventRewards(kind)
                + Sum(Event.instance.GetSubEventInfoList(info.EventIndex)),
            EventData.PlayTime or EventData.HeroSummonNum or EventData.SealSummonNum or EventData.EquipSummonNum
                or EventData.SealEquipSummonNum or EventData.SealAccessoriesSummonNum => Notification.CountEventRewards(kind),
            _ => 0,
        };
    }

    /// <summary>The tasks count from the start, but open later.</summary>
    private static int OfToday => ContentHelper.IsReachedContents(TownContents.DailyMission) ? Notification.CountDailyMissionRewards() : 0;

    /// <summary>
    /// GetSubEventInfoList gives null if no row names the parent, which counts as no parts.
    /// </summary>
    private static int Sum(List<EventInfo>? parts) =>
        (parts ?? []).Sum(static part => Notification.CountEventRewards((EventData)part.EventType));
}
