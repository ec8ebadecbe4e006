using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>What a player is told about events when he logs in. The gifts that wait there have their dots.</summary>
public static class EventNews
{
    private static string Key => "KnownEvents" + Qel.Logics.User.MyId;

    /// <summary>
    /// Opens the list at an event that has begun since the last time. To somebody new, all of them are as old as the town.
    /// </summary>
    public static void Tell()
    {
        var events = uEventPopup_Main.Listed.ConvertAll(static info => info.EventIndex);
        var known = QelPlayerPrefs.GetIntList(Key, null, true, 0);
        QelPlayerPrefs.SetIntList(Key, events);
        if (known is null || events.Except(known).FirstOrDefault() is not (> 0 and var begun)) return;
        Banner.instance.SetParams(TownContents.Event, begun);
        ContentHelper.OnEventPopup();
    }
}
