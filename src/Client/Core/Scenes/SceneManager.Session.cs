using Host;
using Qel.Patch;
using Qel.Thread;
using QelMessenger;

namespace Qel.Scene;

public partial class SceneManager
{
    /// <summary>Counts up with each log-out and restart: what began in an earlier session is of no interest any more.</summary>
    public static int Session { get; private set; }

    private const string MazeBonusGold = "MazeBonusGold";

    private void OnLogOut(IMessenger message) => TearDown(
        StopWork,
        () => Logics.Account.instance.LogOut(message),
        TellServer,
        static () => QelPlayerPrefs.DeleteKey(MazeBonusGold),
        static () => Logics.CashShop.instance?.DeleteUnShowAfterHourPackagePopupKey(),
        QelPlayerPrefs.Save,
        static () => NetDevice.instance!.Disconnect(),
        PatchSystem.ResetPatchSystem,
        () => ForceChangeScene(eScene.intro),
        UISystem.CleanUp);

    private void OnRestart(IMessenger message) => TearDown(
        BGMClipPlayer.Clear,
        StringTable.UnloadAll,
        StopWork,
        TellServer,
        static () => QelPlayerPrefs.DeleteKey(MazeBonusGold),
        QelPlayerPrefs.Save,
        static () => NetDevice.instance!.Disconnect(),
        static () => NetDevice.instance!.DisconnectMultiplay(),
        PatchSystem.ResetPatchSystem,
        () => ForceChangeScene(eScene.intro),
        UISystem.CleanUp,
        Halvex.QelRedirectWaitForEvent.ExpireAll);

    // Whatever fails on the way, the player gets back to the first scene.
    private void TearDown(params ReadOnlySpan<Action> steps)
    {
        Session++;
        foreach (var step in steps)
        {
            try { step(); }
            catch (Exception e) { Log.Exception(e, this); }
        }
    }

    private void StopWork()
    {
        CoroutineSystem.StopAll();
        QelRedirector.StopAll();
        var threads = ThreadSystem.Instance;
        if (threads != null) threads.Stop();
        if (currentScene != null) currentScene.StopAllTasks();
    }

    // Not by way of the hub: what is posted waits for the next frame, and by then the link is closed.
    private static void TellServer()
    {
        var device = NetDevice.instance;
        if (device != null && device.SessionClient.Connected)
            device.SessionClient.Send(new Shared.LogOut { UserId = Logics.User.MyId, DeviceToken = DeviceToken.Token });
    }
}
