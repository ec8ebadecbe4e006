/*
 * Holds the settings that the offerwall kit is given when it starts and connects. Setup copies the
 * two SDK keys from EditionConfig and derives the debug switch from the edition's name.
 * OfferKitSystem reads them when it connects, so Setup has to run before that for the keys to
 * arrive. A reset of the World empties them again.
 */
using DesignConfig;
using Host;

namespace Telmo;

/// <summary>Keys and switches of the publisher's kits in this edition.</summary>
public static class BuildSettings
{
    private static readonly string[] editions = ["dev_kor", "dev_jpn", "dev_tw", "stage_tw", "live_kor", "live_jpn", "live_tw"];

    public static string pim_GCMSenderID { get; set; } = "";
    public static string pim_FCMSenderID { get; set; } = "";
    public static int pim_ServiceID { get; set; }
    public static string offerKit_and_SDKKey { get; set; } = "";
    public static string offerKit_ios_SDKKey { get; set; } = "";
    public static string offerKit_GCMSenderID { get; set; } = "";
    public static bool offerKit_DebugMode { get; set; }
    public static string PUB_AppID { get; set; } = "";

    static BuildSettings() => World.OnReset(static () =>
    {
        Clear();
        (offerKit_and_SDKKey, offerKit_ios_SDKKey, offerKit_DebugMode) = ("", "", false);
    });

    public static string GetVersionString() => EditionConfig.Config.edition;

    /// <param name="ver">Only for the log.</param>
    public static void Setup(string ver)
    {
        // An edition outside the list leaves the earlier values standing, which are empty after a
        // reset.
        if (!editions.Contains(GetVersionString()))
        {
            QelDebug.LogError("Telmo.BuildSettings.Setup : Incorrect client version : " + ver);
            return;
        }
        Clear();
        (offerKit_and_SDKKey, offerKit_ios_SDKKey) = (EditionConfig.Config.offerKit_and_SDKKey, EditionConfig.Config.offerKit_ios_SDKKey);
        // "stage_tw" turns debugging on, "live_tw" turns it off.
        offerKit_DebugMode = !GetVersionString().StartsWith("live", StringComparison.Ordinal);
    }

    private static void Clear()
    {
        pim_GCMSenderID = pim_FCMSenderID = offerKit_GCMSenderID = PUB_AppID = "";
        pim_ServiceID = 0;
    }
}
