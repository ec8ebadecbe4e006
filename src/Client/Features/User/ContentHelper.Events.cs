using Qel.Shared;
using FillGaugeEventType = Qel.Logics.Event.FillGaugeEventType;

namespace Qel.Helpers;

/// <summary>Popups of events, missions and attendance. Most first fetch what they show, and open when that has come.</summary>
public static partial class ContentHelper
{
    private const int FirstGuide = 50001;

    public static bool OnDailyMission() => SetOut() && IsOpen(1002) && OpenWithAchievements(eUIType.lobby_EventPopup_DailyMission);
    public static bool OnGuideMission() => SetOut() && OpenWithAchievements(eUIType.lobby_EventPopup_GuideMission);

    public static bool OnConnectionReward() => OpenWithEvents(static () => UIManager.OpenUI(eUIType.lobby_EventPopup_ConnectionReward));

    public static bool OnEventPopup(Action? opened = null) => OpenWithEvents(() => UIManager.OpenUI(eUIType.lobby_EventPopup, (UIBase? _) =>
    {
        Logics.Banner.OnContents(TownContents.Event);
        opened?.Invoke();
    }));

    public static bool OnAccumSummonEvent(EventData eventData) => OpenWithEvents(() =>
    {
        var popup = eventData switch
        {
            EventData.HeroSummonNum or EventData.SealSummonNum => eUIType.lobby_EventPopup_AccumHeroSummonEvent,
            EventData.EquipSummonNum or EventData.SealEquipSummonNum => eUIType.lobby_EventPopup_AccumEquipSummonEvent,
            EventData.SealAccessoriesSummonNum => eUIType.lobby_EventPopup_AccumAccessoriesSummonEvent,
            _ => eUIType.max,
        };
        if (popup == eUIType.max) QelDebug.Log($"Not exist eventData in SummonEvent : {eventData}");
        else UIManager.OpenUI(popup, new uEventPopup_SealSummon.Param { eventData_ = eventData });
    });

    public static bool OnRouletteEvent() => OpenWithProgress(EventData.RouletteEvent, eUIType.lobby_EventPopup_Roulette);
    public static bool OnBlueMarbleEvent() => OpenWithProgress(EventData.BlueMarbleEvent, eUIType.lobby_EventPopup_BlueMarble);
    public static bool OnDrawingBoardEvent() => OpenWithProgress(EventData.DrawingBoardEvent, eUIType.lobby_EventPopup_Drawing);

    public static bool OnPaybackEvent()
    {
        Logics.Event.instance.RequestEventList(static () => OpenFromEvents(eUIType.lobby_EventPopup_Payback));
        return true;
    }

    public static bool OnFillGaugeEvent()
    {
        Logics.Event.instance.RequestEventList(static () =>
        {
            if (Logics.Event.instance.GetEventInfo(EventData.Mission_FullMoon, true) is not { } info) return;
            OpenFromEvents(Logics.Event.instance.GetFillGaugeEventType(info.EventIndex) switch
            {
                FillGaugeEventType.Feiren => eUIType.lobby_EventPopup_Feiren,
                FillGaugeEventType.Halloween => eUIType.lobby_EventPopup_Halloween,
                _ => eUIType.lobby_EventPopup_FullMoon,
            });
        });
        return true;
    }

    public static bool OnSummerEvent() => OpenFromEvents(eUIType.lobby_EventPopup_ItemMixEvent);

    /// <summary>The board as it was last fetched.</summary>
    public static bool OnAttendance()
    {
        CloseChat();
        UIManager.OpenUI(eUIType.lobby_EventPopup_AttendanceMonthly);
        CloseNavigator();
        return false;
    }

    public static bool OnAttendance7(Action? callback) => OpenAttendance(eUIType.lobby_EventPopup_AttendanceWeekly, callback);
    public static bool OnAttendance28(Action? callback) => OpenAttendance(eUIType.lobby_EventPopup_AttendanceMonthly, callback);

    public static bool OnAttendanceSpecial(Action? callback)
    {
        if (!SetOut()) return false;
        UIManager.OpenUI(eUIType.lobby_EventPopup_AttendanceSpecial, (object?)callback);
        CloseNavigator();
        return true;
    }

    public static bool OnMailBox()
    {
        CloseChat();
        ClientCoroutine.Start(ProtocolLobby.RequestMail, static () =>
        {
            UIManager.OpenUI(eUIType.lobby_MailBox);
            CloseNavigator();
        });
        return true;
    }

    public static bool OnGuidePopup()
    {
        UIManager.OpenUI(eUIType.lobby_Guide_Popup, (object)FirstGuide);
        CloseNavigator();
        return true;
    }

    /// <summary>Does nothing: this edition has no offer wall.</summary>
    public static bool OnOfferwall() => false;

    public static bool OnURLPercentRate()
    {
        UIManager.OpenUI(eUIType.lobby_SummonPercent_Popup);
        return true;
    }

    private static bool OpenWithAchievements(eUIType popup)
    {
        ClientCoroutine.Start(ProtocolLobby.AchievementRecordReq, () => Logics.Event.instance.RequestEventList(() =>
        {
            UIManager.OpenUI(popup);
            CloseNavigator();
        }));
        return true;
    }

    private static bool OpenWithEvents(Action open)
    {
        if (!SetOut()) return false;
        Logics.Event.instance.RequestEventList(() =>
        {
            open();
            CloseNavigator();
        });
        return true;
    }

    private static bool OpenWithProgress(EventData kind, eUIType popup)
    {
        Logics.Event.instance.RequestEventProgress((short)kind, () => OpenFromEvents(popup));
        return true;
    }

    /// <summary>Opens a popup in the place of the one that lists all events.</summary>
    private static bool OpenFromEvents(eUIType popup)
    {
        UIManager.OpenUI(popup);
        if (UIManager.GetUI(eUIType.lobby_EventPopup) != null) UIManager.CloseUI(eUIType.lobby_EventPopup);
        return true;
    }

    private static bool OpenAttendance(eUIType popup, Action? callback)
    {
        if (!SetOut()) return false;
        ClientCoroutine.Start(ProtocolLobby.AttendanceReq, () =>
        {
            UIManager.OpenUI(popup, (object?)callback);
            CloseNavigator();
        });
        return true;
    }
}
