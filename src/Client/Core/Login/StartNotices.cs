using System.Collections;
using Host;

/// <summary>What has happened to the player's saved game before there was a screen to say it on. It is told at the log-in.</summary>
public static class StartNotices
{
    // Texts of the login table.
    private const int StoreRestored = 50_005_001, StoreLost = 50_005_002, KeyLost = 50_005_003;
    private const int AccountRestored = 50_005_004, AccountLost = 50_005_005, AccountUnreadable = 50_005_006;

    private static readonly Queue<(int Text, object?[] Values)> waiting = [];

    static StartNotices() => World.OnReset(waiting.Clear);

    public static IEnumerable<int> Waiting => waiting.Select(static notice => notice.Text);

    /// <param name="copyTime">Of the copy that has taken the store's place, if there was one.</param>
    public static void OnStoreDamaged(string folder, DateTime? copyTime) =>
        waiting.Enqueue((copyTime is null ? StoreLost : StoreRestored, [folder, copyTime?.ToLocalTime().ToString("yyyy-MM-dd HH:mm")]));

    public static void OnServerKeyLost(string folder) => waiting.Enqueue((KeyLost, [folder]));

    public static void OnAccountDamaged(string folder, bool restored) =>
        waiting.Enqueue((restored ? AccountRestored : AccountLost, [folder]));

    public static void OnAccountUnreadable(string folder) => waiting.Enqueue((AccountUnreadable, [folder]));

    /// <summary>One after the other, each until the player has closed it.</summary>
    public static IEnumerator Show()
    {
        while (waiting.TryDequeue(out var notice))
        {
            bool closed = false;
            uPopupCommon.OpenUI(PopupType.Default, string.Format(notice.Text.zorLoginString(), notice.Values), _ => closed = true);
            while (!closed) yield return null;
        }
    }
}
