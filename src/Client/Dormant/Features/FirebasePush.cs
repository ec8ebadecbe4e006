using System.Collections;

/// <summary>The outside component that brings messages from the publisher.</summary>
public interface IRemoteMessaging
{
    event Action? TokenReceived;
    event Action<RemoteMessage>? MessageReceived;

    /// <summary>Makes sure that all is there that the component needs; answers with "Available" or with what is wrong.</summary>
    void CheckAndFixDependencies(Action<string> answer);

    /// <summary>Breakdowns of the game are reported from now on.</summary>
    void CollectCrashes();
}

public sealed record RemoteMessage(string From, IReadOnlyDictionary<string, string> Data);

/// <summary>Notices on phones: messages of the publisher are only logged, those of the game are shown by the system.</summary>
public class FirebasePush : IPushNotiAdapter
{
    private const string Available = "Available";

    private readonly Func<iLocalPush> makeNoti;
    private iLocalPush? noti;

    /// <summary>The system's own notices.</summary>
    public interface iLocalPush
    {
        int Push(int id, int days, int hours, int minutes, int seconds, string message);
        void Cancel(int id);
        void CancelAll();
        void ClearBadge();
    }

    public FirebasePush(IRemoteMessaging kit, Func<iLocalPush> makeNoti)
    {
        this.makeNoti = makeNoti;
        Log("FB push Init start");
        Log("FB push Init Try");
        kit.CheckAndFixDependencies(status =>
        {
            Log($"FB push Init {status}");
            if (status != Available)
            {
                Host.Log.Error($"Could not resolve all Firebase dependencies: {status}");
                return;
            }
            FirebaseUseOn = true;
            kit.TokenReceived += OnTokenReceived;
            kit.MessageReceived += OnMessageReceived;
            kit.CollectCrashes();
        });
    }

    public bool FirebaseUseOn { get; private set; }

    // What the token is stays between the kit and its servers.
    private static void OnTokenReceived() => QelDebug.LogWarning("Received a registration token");

    private static void OnMessageReceived(RemoteMessage message)
    {
        QelDebug.LogWarning("Received a new message from: " + message.From);
        foreach (var (key, value) in message.Data) Log($"Recv Data: {key} : {value}");
    }

    public override void Init() => noti = makeNoti();
    public override void CleanUp() => noti = null;

    public override void LocalPush_AfterTime(eLocalPushID id, int days, int hours, int minutes, int seconds)
    {
        if (noti is null || !localPushStringIndex.TryGetValue(id, out int text)) return;
        Log($"Noti FB local push {id}");
        noti.Push((int)id, days, hours, minutes, seconds, text.zorSystemString());
    }

    public override void LocalPush_Cancel(eLocalPushID id)
    {
        if (noti is null) return;
        Log($"Noti FB local push Cancel!! {id}");
        noti.Cancel((int)id);
    }

    public override void LocalPush_CancleAll() => noti?.CancelAll();
    public override void LocalPush_SaveInfo(eLocalPushID id, DateTime due) { }
    public override void ClearBadge() => noti?.ClearBadge();
    public override IEnumerator CoGetRemotePushPolicies() { yield return null; }

    private static void Log(string text) => QelDebug.Log("[[FirebasePush]] " + text);
}
