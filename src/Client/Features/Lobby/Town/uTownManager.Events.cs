using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify;
using QelNotify.Lobby;
using TimeEvent = QelNotify.TimeEvent;

// Attendance, missions and other events, each shown while it is on.
public partial class uTownManager
{
    [Ui] private SceneObject openEventMenuObj_;
    [Ui] private SceneObject day7AttendanceBtn_;
    [Ui] private SceneObject day7AttendanceSpecialBtn_;
    [Ui] private SceneObject connectRewardBtn_;
    [Ui] private SceneObject dailyMissionBtn_;
    [Set] private QelText dailyCount_ = null!;
    [Set] private UIProgressbar dailyBar_ = null!;
    [Ui] private SceneObject guideMissionBtn_;
    [Ui] private SceneObject sealSummonBtn_;
    [Ui] private SceneObject sealEquipSummonBtn_;
    [Ui] private SceneObject rouletteBtn_;
    [Ui] private SceneObject summerEventBtn_;
    [Ui] private SceneObject sealAccessoriesSummonBtn_;
    [Ui] private SceneObject? afterHourPackageBtn_;
    [Ui] private SceneObject offerwallBtn_;
    [Set] private SceneObject costumeWheelBtn_ = null!, knightsBtn_ = null!;

    public void OnOpenEventMenu() => openEventMenuObj_.SetActive(!openEventMenuObj_.ActiveSelf);
    public void OnKnightAge() => ContentHelper.OnKnightAge();
    public void OnAttendance7() => ContentHelper.OnAttendance7(null);
    public void OnAttendance7_Special() => ContentHelper.OnAttendanceSpecial(null);
    public void OnAttendance28() => ContentHelper.OnAttendance28(null);
    public void OnConnectReward() => ContentHelper.OnConnectionReward();
    public void OnEventPopup() => ContentHelper.OnEventPopup();
    public void OnDailyMission() => ContentHelper.OnDailyMission();
    public void OnGuideMission() => ContentHelper.OnGuideMission();
    public void OnAccumSealHeroSummonEvent() => ContentHelper.OnAccumSummonEvent(EventData.SealSummonNum);
    public void OnAccumSealEquipSummonEvent() => ContentHelper.OnAccumSummonEvent(EventData.SealEquipSummonNum);
    public void OnAccumSealAccessoriesSummonEvent() => ContentHelper.OnAccumSummonEvent(EventData.SealAccessoriesSummonNum);
    public void OnRouletteEvent() => ContentHelper.OnRouletteEvent();
    public void OnSummerEvent() => ContentHelper.OnSummerEvent();
    public void OnNotice() { }
    public void OnGuidePopup() => ContentHelper.OnGuidePopup();
    public void OnOfferwall() => ContentHelper.OnOfferwall();
    public void OnAfterHourPackagePopup() => CashShop.instance.ShowAfterHourPackagePopup();
    public void OnCostumeRoulette() => ContentHelper.OnCostumeRoulette();

    private void CheckEventBtn()
    {
        day7AttendanceBtn_.SetActive(TownEvents.HasWeeklyAttendance);
        day7AttendanceSpecialBtn_.SetActive(TownEvents.HasSpecialAttendance);
        connectRewardBtn_.SetActive(TownEvents.IsOn(EventData.PlayTime));
        dailyMissionBtn_.SetActive(TownEvents.IsOn(EventData.GuideMission) && ContentHelper.IsReachedContents(TownContents.DailyMission));
        guideMissionBtn_.SetActive(TownEvents.IsOn(EventData.DevelopGuide));
        sealSummonBtn_.SetActive(TownEvents.IsOn(EventData.SealSummonNum));
        sealEquipSummonBtn_.SetActive(TownEvents.IsOn(EventData.SealEquipSummonNum));
        rouletteBtn_.SetActive(TownEvents.IsOn(EventData.RouletteEvent));
        sealAccessoriesSummonBtn_.SetActive(TownEvents.IsOn(EventData.SealAccessoriesSummonNum));
        costumeWheelBtn_.SetActive(ContentHelper.IsReachedContents(TownContents.Roulette_Costume));
        knightsBtn_.SetActive(ContentHelper.IsReachedContents(TownContents.Knightage));
        summerEventBtn_.SetActive(false);
        CheckAfterHourPackage();
        ShowDailyTasks();
    }

    private void ShowDailyTasks()
    {
        var (done, all) = TownEvents.DailyTasks;
        dailyCount_.text = $"{done}/{all}";
        dailyBar_.Value = all == 0 ? 0 : (float)done / all;
    }

    private void CheckAfterHourPackage()
    {
        if (afterHourPackageBtn_ != null) afterHourPackageBtn_.SetActive(CashShop.instance.CheckConditionAfterHourPackagePopup());
    }

    private void Listen()
    {
        TimeEvent.Regist(OnTimeEvent);
        DailyReset.Regist(OnDailyReset);
        EventDateCheck.Regist(OnEvents);
        Attendance_Event_Newbie.Regist(OnEvents);
        RefreshTownMenuButton.Regist(OnEvents);
        PurchaseCashShopItem.Regist(OnPurchase);
    }

    private void StopListening()
    {
        TimeEvent.UnRegist(OnTimeEvent);
        DailyReset.UnRegist(OnDailyReset);
        EventDateCheck.UnRegist(OnEvents);
        Attendance_Event_Newbie.UnRegist(OnEvents);
        RefreshTownMenuButton.UnRegist(OnEvents);
        PurchaseCashShopItem.UnRegist(OnPurchase);
    }

    private static void OnTimeEvent(IMessenger message)
    {
        if (message is TimeEvent { interval: BadgeInterval }) Notification.RequestAlramstatistic(false, null);
    }

    private void OnDailyReset(IMessenger message)
    {
        CheckEventBtn();
        Notification.BroadNotificationUpdate(eNotificationType.DailyMission_ExistReward);
    }

    private void OnEvents(IMessenger message) => CheckEventBtn();

    private void OnPurchase(IMessenger message)
    {
        if (message is PurchaseCashShopItem bought && CashShop.instance.IsAfterHourPackage(bought.cashShopTableIndex))
            CheckAfterHourPackage();
    }
}
