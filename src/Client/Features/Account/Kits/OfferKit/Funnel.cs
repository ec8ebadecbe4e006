/*
 * Sends a named event to the offerwall kit and sets a mark under that name in the preferences,
 * which makes later calls for it return early.
 */
using Host;

namespace Telmo.OfferKit;

/// <summary>Tells the kit once for each installation that the player has come by an event.</summary>
public class Funnel : IEntity
{
    private const string Memory = "Telmo.OfferKit.Funnel_";

    public void OnCreate() { }
    public void OnDestroy() { }

    public static void Event(string name) => Event(name, 0);

    public static void Event(string name, long value)
    {
        string key = Memory + name;
        // An event that comes while the kit isn't connected gets no mark, so its next occurrence
        // can still be reported.
        if (!OfferKitSystem.IsConnected || Preferences.GetInt(key) != 0) return;
        OfferKitSystem.Kit.TrackEvent("Funnel", name, value);
        Preferences.SetInt(key, 1);
        QelPlayerPrefs.Save();
    }

    public static void DungeonStart(DungeonTable row) => EventOfStage(row.TJFEnter);
    public static void DungeonComplete(DungeonTable row) => EventOfStage(row.TJFComplete);

    private static void EventOfStage(string name)
    {
        if (name.Length > 0) Event(name);
    }
}
