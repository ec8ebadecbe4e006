using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

public partial class uTownNavi
{
    [Ui] private List<SceneObject?> day7AttendanceBtns_;
    [Ui] private List<SceneObject?> day7AttendanceSpecialBtns_;
    [Ui] private List<SceneObject?> connectRewardBtns_;
    [Ui] private List<SceneObject?> dailyMissionBtns_;
    [Ui] private List<SceneObject?> guideMissionBtns_;
    [Set] private SceneObject costumeWheelBtn_ = null!;
    [Ui] private List<SceneObject?>? afterHourPackageBtns_;

    public void OnEventPopup() => ContentHelper.OnEventPopup();
    public void OnDailyMission() => ContentHelper.OnDailyMission();
    public void OnConnectReward() => ContentHelper.OnConnectionReward();
    public void OnGuideMission() => ContentHelper.OnGuideMission();
    public void OnAttendance7() => ContentHelper.OnAttendance7(null);
    public void OnAttendance7_Special() => ContentHelper.OnAttendanceSpecial(null);
    public void OnAttendance28() => ContentHelper.OnAttendance28(null);
    public void OnGuidePopup() => ContentHelper.OnGuidePopup();
    public void OnCostumeRoulette() => ContentHelper.OnCostumeRoulette();
    public void OnAfterHourPackagePopup() => CashShop.instance.ShowAfterHourPackagePopup();

    private void CheckEventBtn()
    {
        Show(day7AttendanceBtns_, TownEvents.HasWeeklyAttendance);
        Show(day7AttendanceSpecialBtns_, TownEvents.HasSpecialAttendance);
        Show(connectRewardBtns_, TownEvents.IsOn(EventData.PlayTime));
        Show(dailyMissionBtns_, TownEvents.IsOn(EventData.GuideMission) && ContentHelper.IsReachedContents(TownContents.DailyMission));
        costumeWheelBtn_.SetActive(ContentHelper.IsReachedContents(TownContents.Roulette_Costume));
        Show(guideMissionBtns_, TownEvents.IsOn(EventData.DevelopGuide));
        CheckAfterHourPackage();
    }

    private void CheckAfterHourPackage() => Show(afterHourPackageBtns_, CashShop.instance.CheckConditionAfterHourPackagePopup());

    private static void Show(List<SceneObject?>? buttons, bool shown)
    {
        foreach (var button in buttons ?? [])
            if (button != null) button.SetActive(shown);
    }
}
