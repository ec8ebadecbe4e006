using System.Collections;
using Halvex;
using Host;
using Qel.Shared;

/// <summary>Logs the player in, at the start and again after a lost connection.</summary>
public sealed partial class AuthNetwork(SessionClientContext context)
{
    private readonly SessionClientContext clientContext = context;

    /// <summary>What the account adapter has chosen for the next login.</summary>
    public static Setting setting = new();

    static AuthNetwork() => World.OnReset(static () =>
    {
        setting = new();
        Startup = 0;
        LogonTime = DateTime.MinValue;
        IsPopupPleaseRestart = false;
    });

    /// <summary>Real time of the last login, at which the server said <see cref="LogonTime"/>.</summary>
    public static float Startup { get; private set; }

    /// <summary>The smallest date until the first login.</summary>
    public static DateTime LogonTime { get; internal set; }

    /// <summary>The player has been asked to restart since the connection was lost.</summary>
    public static bool IsPopupPleaseRestart { get; private set; }

    public static bool Authenticated
    {
        get
        {
            var device = NetDevice.instance;
            return device != null && device.AuthNetwork.Redirected;
        }
    }

    private static bool IsPlatform => IsPlatformType(setting.authType);

    public static void UseVrekmoorPlatform(string accessToken)
    {
        setting.authType = AuthType.VrekmoorPlatform;
        setting.countryCode = Vrekmoor.GetCountry();
        setting.accessToken = accessToken;
    }

    public static void UseDravikPlatform() => setting.authType = AuthType.Default;

    /// <summary>The first login. Whoever runs it looks afterwards whether the player is <see cref="Authenticated"/>.</summary>
    public IEnumerator StartUp()
    {
        QelDebug.Log("[[AuthNetwork]] StartUp");
        if (IsPlatform)
        {
            QelDebug.Log("[[AuthNetwork]] Start Playform Auth");
            bool finished = false;
            Coroutine.Start(task => Auth(task, _ => finished = true));
            while (!finished) yield return null;
        }
        else
        {
            QelDebug.Log($"[[AuthNetwork]] Start ETC platform auth : {setting.authType}");
            if (HasAuthToken())
            {
                QelDebug.Log("Found auth token");
                bool answered = false;
                Coroutine.Start(task => CheckAuthToken(task, _ => answered = true));
                while (!answered) yield return null;
            }
            if (!Authenticated) yield return AskForId();
        }
        if (Authenticated) QelNotify.Login.CompleteAuth.TempInstance.BroadCast();
    }

    private static IEnumerator AskForId()
    {
        var loading = QelAsync.Pop();
        UIManager.OpenUI(eUIType.login_InputIdPopup, loading);
        while (!loading.isDone) yield return null;
        var window = loading.obj as uInputIDPopup;
        loading.PushSelf();
        if (window == null)
        {
            QelDebug.LogError("The window for the account id can't be shown.");
            yield break;
        }
        while (!window.completeAuth) yield return null;
        UIManager.CloseUI(eUIType.login_InputIdPopup);
    }

    private static bool IsPlatformType(sbyte type) =>
        type is AuthType.TelmoPlatform or AuthType.ToastPlatform or AuthType.VrekmoorPlatform;

    public sealed class Setting
    {
        /// <summary>An AuthType.</summary>
        public sbyte authType;
        public string countryCode = "";
        public string accountId = "";
        public string accessToken = "";
        public string dravikToken = "";
        public int SvcID;
    }
}
