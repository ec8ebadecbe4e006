/*
 * Checks when the notification dot lights and goes out. One badge is made for each test; it is
 * told what to watch by AutoRegist, AutoRegistCheckList or SetCheckData, and then Notification
 * broadcasts changes. The badge keeps what it watches in checkList_ and its state is read with
 * GetNewMarkState. Registration comes before the broadcast, except where catching up is the point.
 */
using Host;
using Qel.Logics;
using Qel.Shared;

namespace Client.Tests.Popups;

public class BadgeTests : SampleWorld
{
    private readonly uNotification badge;

    public BadgeTests() => badge = UIManager.CreateUIObject<uNotification>(UIManager.instance!.SafeArea)!;

    /// <summary>Marks the menu as newly opened, which lights its dot.</summary>
    private static void Open(TownContents content, bool isOn = true) => Notification.instance.SetOpenTownContentsNoti(content, isOn);

    private static void OpenEverything()
    {
        // With -1 no menu waits for a cleared dungeon, so a closed menu can't keep the dot dark.
        foreach (var row in TownContentsTable.table_.Values) row.NeedDungeon = -1;
    }

    [Fact]
    public void Shows_what_is_new_and_forgets_it_when_it_was_seen()
    {
        OpenEverything();
        badge.AutoRegist(TownContents.HeroInfo);
        Assert.False(badge.GetNewMarkState());
        // Another menu's news must not light this badge.
        Open(TownContents.Inventory);
        Assert.False(badge.GetNewMarkState());
        Open(TownContents.HeroInfo);
        Assert.True(badge.GetNewMarkState());
        Open(TownContents.HeroInfo, false);
        Assert.False(badge.GetNewMarkState());
    }

    [Fact]
    public void A_hidden_badge_catches_up_unless_its_screen_says_what_it_watches()
    {
        OpenEverything();
        badge.AutoRegist(TownContents.HeroInfo);
        badge.SceneObject.SetActive(false);
        // The badge is inactive during this change and learns of it when it is switched on again.
        Open(TownContents.HeroInfo);
        badge.SceneObject.SetActive(true);
        Assert.True(badge.GetNewMarkState());

        Open(TownContents.HeroInfo, false);
        // An explicit list replaces the automatic one, and the repeated entry is kept once. From
        // here on, switching the badge on no longer looks up the state, so the change it slept
        // through stays unseen.
        badge.SetCheckData([eNotificationType.Hero_MenuOpen, eNotificationType.Hero_MenuOpen]);
        Assert.Single(badge.checkList_);
        badge.SceneObject.SetActive(false);
        Open(TownContents.HeroInfo);
        badge.SceneObject.SetActive(true);
        Assert.False(badge.GetNewMarkState());
    }

    [Fact]
    public void A_forced_dot_stays_until_somebody_looks_again()
    {
        badge.AutoRegistCheckList(uNotification.RegistAllCheckListType.Attendance);
        Notification.BroadNotificationUpdateForce(eNotificationType.Attendance_ExistReward, true);
        Assert.True(badge.GetNewMarkState());
        // A forced false doesn't put the dot out. The plain update below does, because it looks up
        // the real state, and no reward is waiting.
        Notification.BroadNotificationUpdateForce(eNotificationType.Attendance_ExistReward, false);
        Assert.True(badge.GetNewMarkState());
        Notification.BroadNotificationUpdate(eNotificationType.Attendance_ExistReward);
        Assert.False(badge.GetNewMarkState());
    }

    /// <summary>
    /// Compares two mappings from a menu, one to its opening notice and one to its check list.
    /// Menus that lack either are skipped. Distinct is needed because GetValues repeats a value
    /// that has several names.
    /// </summary>
    [Fact]
    public void A_menu_that_opens_lights_the_dot_of_its_own_button() => Assert.All(Enum.GetValues<TownContents>().Distinct(), content =>
    {
        var kind = Notification.GetMenuOpenType(content);
        var type = uNotification.GetRegistAllCheckListType(content);
        if (kind == eNotificationType.None || type == uNotification.RegistAllCheckListType.None) return;
        badge.AutoRegistCheckList(type);
        Assert.Contains(kind, badge.checkList_);
    });
}
