using System.Collections;
using Halvex;
using Host;

/// <summary>Reports events to the attribution kit and asks it for the advertising id.</summary>
public static class AdjustHelper
{
    private const float AnswerTime = 5; // seconds

    public static void Event(string name)
    {
        string token = AdjustTokenContainer.Container.GetTokenByEventName(name);
        if (token.Length > 0) AttributionKit.Kit.Track(new(token));
    }

    /// <summary>A product that has a token is reported twice, once with what it brought in.</summary>
    public static void Purchase(string itemId, double price, string currencyCode)
    {
        string token = AdjustTokenContainer.Container.GetTokenByEventName(itemId);
        if (token.Length > 0) AttributionKit.Kit.Track(new(token) { revenue = price, currency = currencyCode, transactionId = itemId });
        Event(itemId);
    }

    public static void DungeonStart(int index) => EventOfStage(DungeonTable.GetData(index).TJFEnter);

    public static void DungeonComplete(int index, bool success)
    {
        if (success) EventOfStage(DungeonTable.GetData(index).TJFComplete);
    }

    /// <summary>Nobody's login waits longer than some seconds for the id.</summary>
    public static IEnumerator GetAdid(Coroutine coroutine, Action<string> callback)
    {
        string? adid = null;
        AttributionKit.Kit.GetAdid(id => adid = id);
        for (float due = Clock.RealTime + AnswerTime; adid is null && Clock.RealTime < due;) yield return coroutine.WaitForSeconds(0.05);
        if (adid is null) QelDebug.LogError("The attribution kit doesn't name an advertising id.");
        callback(adid ?? "");
    }

    private static void EventOfStage(string name)
    {
        if (name.Length > 0) Event(name);
    }
}
