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
    [Ui] private List<SceneObject?>? afterHourPackageBtns_;

    [Click] public void OnEventPopup() => ContentHelper.OnEventPopup();
    [Click(nameof(dailyMissionBtns_))] public void OnDailyMission() => ContentHelper.OnDailyMission();
    [Click(nameof(connectRewardBtns_))] public void OnConnectReward() => ContentHelper.OnConnectionReward();
    [Click(nameof(guideMissionBtns_))] public void OnGuideMission() => ContentHelper.OnGuideMission();
    [Click(nameof(day7AttendanceBtns_))] public void OnAttendance7() => ContentHelper.OnAttendance7(null);
    [Click(nameof(day7AttendanceSpecialBtns_))] public void OnAttendance7_Special() => ContentHelper.OnAttendanceSpecial(null);
    [Click] public void OnAttendance28() => ContentHelper.OnAttendance28(null);
    [Click] public void OnGuidePopup() => ContentHelper.OnGuidePopup();
    [Click] public void OnCostumeRoulette() => ContentHelper.OnCostumeRoulette();
    [Click(nameof(afterHourPackageBtns_))] public void OnAfterHourPackagePopup() => CashShop.instance.ShowAfterHourPackagePopup();

    private void CheckEventBtn()
    {
        Show(day7AttendanceBtns_, TownEvents.HasWeeklyAttendance);
        Show(day7AttendanceSpecialBtns_, TownEvents.HasSpecialAttendance);
        Show(connectRewardBtns_, TownEvents.IsOn(EventData.PlayTime));
        Show(dailyMissionBtns_, TownEvents.IsOn(EventData.GuideMission));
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
