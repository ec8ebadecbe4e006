using Host;
using Qel.Helpers;
using Qel.Logics;

namespace Client.Tests.Account;

/// <summary>What the phone is told to say while the game is closed.</summary>
public class NoticeTests : ClientWorld, IAndroidNotices
{
    private readonly List<string> phone = [];
    private readonly PushNoti notices;

    public NoticeTests()
    {
        var game = new SceneObject("game");
        game.AddComponent<GameOptionManager>();
        game.AddComponent<QelLogic>();
        Step();
        notices = PushNoti.instance;
        notices.notiAdapter = new FirebasePush(new Messaging(), () => new AndroidLocalPush(this, "qel"));
        notices.notiAdapter.Init();
    }

    [Fact]
    public void A_mission_tells_of_its_end()
    {
        notices.SetQuestLocalPush(2, new TimeSpan(1, 2, 3, 4) + TimeSpan.FromSeconds(0.9));
        notices.SetQuestLocalPush(0, TimeSpan.FromSeconds(30));
        GameOptionManager.instance!.GameOption.useLocalPushQuest = false;
        notices.SetQuestLocalPush(1, TimeSpan.FromSeconds(30));
        Assert.Equal(["cancel 2005", "2005 after 93784000", "cancel 2003", "2003 after 30000"], phone);
        // What was switched off is known all the same.
        phone.Clear();
        notices.SetLocalPushFromSave(eLocalPushID.End_Quest_Slot2);
        Assert.StartsWith("2004 after", Assert.Single(phone));
    }

    [Fact]
    public void Energy_is_full_after_the_missing_points()
    {
        GlobalTable.table_.UnLoad();
        GlobalTable.table_.AddData(1429, new GlobalTable { Index = 1429, Value = 6 });
        UserLevelTable.table_.UnLoad();
        UserLevelTable.table_.AddData(1, new UserLevelTable { UserLevel = 1, MaxEnergy = 10 });
        var now = TimeHelper.GetUtcNow();
        User.instance.SetUserInfo(new() { Profile = new() { Id = 1, Level = 1 }, Energy = 7, LastEnergyGen = now });
        User.instance.Id = 1;
        notices.SetAdventureWingFullLocalPush();
        Assert.Equal(now.AddMinutes(18), notices.DueOf(eLocalPushID.Full_AdventureWing), TimeSpan.FromSeconds(5));
    }

    void IAndroidNotices.SetNotification(int id, long delayMilliseconds, string title, string message, string ticker, int sound, string soundName, int vibrate, int lights,
        string largeIcon, string smallIcon, int color, string bundleIdentifier, string channel, IReadOnlyList<AndroidLocalPush.Action>? actions) => phone.Add($"{id} after {delayMilliseconds}");

    void IAndroidNotices.CancelPendingNotification(int id) => phone.Add($"cancel {id}");
    void IAndroidNotices.CancelPendingNotification() => phone.Add("cancel all");

    private sealed class Messaging : IRemoteMessaging
    {
        public event Action? TokenReceived { add { } remove { } }
        public event Action<RemoteMessage>? MessageReceived { add { } remove { } }
        public void CheckAndFixDependencies(Action<string> answer) => answer("Available");
        public void CollectCrashes() { }
    }
}
