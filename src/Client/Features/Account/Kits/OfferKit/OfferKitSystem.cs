/*
 * Owns the offerwall kit and the objects that work with it, which are kept by type and made on
 * demand. OnStart attaches the handlers and wakes these objects; OnDestroyed undoes both.
 * OnRedirectConnect blocks the interface and waits while connectionTr is pending, and OnConnected
 * ends that wait by setting it to complete. Whether the kit can be used is read from its own
 * IsConnected, not from connectionTr.
 */
using System.Collections;
using Host;

namespace Telmo.OfferKit;

/// <summary>Connects the offerwall kit, at the start and again after a lost connection.</summary>
public class OfferKitSystem : QelScenelet, IRedirect
{
    private static IOfferKit? kit;

    private readonly Dictionary<Type, IEntity> entities_ = [];
    private eTransaction connectionTr;

    static OfferKitSystem() => World.OnReset(static () =>
    {
        kit = null;
        Useable = false;
    });

    public static OfferKitSystem Instance { get; private set; } = null!;

    /// <summary>From the component's start to its end.</summary>
    public static bool Useable { get; private set; }

    public static IOfferKit Kit { get => kit ??= new NoOffers(); set => kit = value; }

    public static bool IsConnected => Kit.IsConnected;

    public static Cohort GetCohort => GetEntity<Cohort>();
    public static Funnel GetFunnel => GetEntity<Funnel>();
    public static Placement GetPlacement => GetEntity<Placement>();

    public eRedirect RedirectType => eRedirect.offerKit;
    public bool Redirected => IsConnected;
    public bool RedirectPlay { get; set; }

    public static T GetEntity<T>() where T : class, IEntity, new()
    {
        // Only makes and stores the object; its OnCreate is called from OnStart. Instance has to
        // be set, which OnCreated does.
        if (!Instance.entities_.TryGetValue(typeof(T), out var entity)) Instance.entities_[typeof(T)] = entity = new T();
        return (T)entity;
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnStart()
    {
        Useable = true;
        // The handler hangs on the object that Kit returns now, so another kit has to be set
        // before this point to be heard.
        Kit.Connected += OnConnected;
        TellSettings();
        GetCohort.OnCreate();
        GetFunnel.OnCreate();
        GetPlacement.OnCreate();
    }

    protected override void OnDestroyed()
    {
        // Without OnStart there is no handler to take off.
        if (!Useable) return;
        Kit.Connected -= OnConnected;
        foreach (var entity in entities_.Values) entity.OnDestroy();
        Useable = false;
    }

    public void OnRedirectPlay() { }

    public IEnumerator OnRedirectConnect()
    {
        const float AnswerTime = 20; // seconds
        if (!Useable || IsConnected) yield break;
        QelDebug.Log($"<color=orange>OfferKitSystem</color>.<color=lightblue>OnRedirectConnect - {connectionTr}</color>");
        if (connectionTr != eTransaction.none) yield break;
        UIBlocking.On(true);
        QelRedirector.AddProcess();
        try
        {
            QelDebug.Log("OfferKit Connect");
            // Has to come before Connect: NoOffers answers inside that call, and setting pending
            // afterwards would overwrite complete and keep the player waiting for the full 20
            // seconds.
            connectionTr = eTransaction.pending;
            Kit.Connect(Hardware.Kind == DeviceKind.IPhone ? BuildSettings.offerKit_ios_SDKKey : BuildSettings.offerKit_and_SDKKey);
            // Without offers the game goes on all the same.
            yield return Qel.Steps.WaitFor("The offerwall kit's connection", AnswerTime, () => connectionTr != eTransaction.pending);
        }
        finally
        {
            connectionTr = eTransaction.none;
            UIBlocking.Off();
            QelRedirector.CompleteProcess();
        }
    }

    public void OnRedirectDisconnect()
    {
        // Makes Redirected false, and Placement drops its waiting entries on its next pass.
        Kit.IsConnected = false;
        connectionTr = eTransaction.none;
    }

    private void OnConnected(bool success)
    {
        QelDebug.Log(success ? "OfferKit Connect Success" : "OfferKit Connect Failure");
        // A failure counts as complete too, as it only has to end the wait.
        connectionTr = eTransaction.complete;
        if (success) TellSettings();
    }

    private static void TellSettings()
    {
        Kit.SetGcmSender(BuildSettings.offerKit_GCMSenderID);
        Kit.SetDebugEnabled(BuildSettings.offerKit_DebugMode);
    }
}
