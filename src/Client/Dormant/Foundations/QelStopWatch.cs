/*
 * Keeps one start time per name: Play stores it, and Stop logs the time passed since then.
 */
using System.Globalization;
using Host;

/// <summary>Writes to the log how long something took, by name.</summary>
public static class QelStopWatch
{
    private static readonly Dictionary<string, double> dic_ = [];

    public static void Play(string name) => dic_[name] = Clock.Now;

    /// <summary>
    /// The start isn't removed, so a second Stop measures from the same Play.
    /// </summary>
    public static void Stop(string name) => QelDebug.Log(dic_.TryGetValue(name, out double start)
        ? $"<color=orange>[QelStopWatch]{name} : {((float)(Clock.Now - start)).ToString("G7", CultureInfo.CurrentCulture)}</color>"
        : $"<color=orange>[QelStopWatch] found failed : {name}</color>");
}
