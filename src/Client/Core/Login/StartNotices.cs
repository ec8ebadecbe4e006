using System.Collections;
using Host;
using Qel.Helpers;

/// <summary>
/// What has happened to the player's saved game before there was a screen to say it on. It is told at the log-in, or at once if there
/// will be none.
/// </summary>
public static class StartNotices
{
    // Texts of the login table.
    private const int StoreRestored = 50_005_001, StoreLost = 50_005_002, KeyLost = 50_005_003;
    private const int AccountRestored = 50_005_004, AccountLost = 50_005_005, AccountUnreadable = 50_005_006;

    private const int AlreadyRunning = 60040001, NoServers = 60040002, NoKeys = 60192401;

    private static readonly Queue<(int Text, object?[] Values)> waiting = [];

    private static (int Text, string Reason)? obstacle;

    static StartNotices() => World.OnReset(static () =>
    {
        waiting.Clear();
        obstacle = null;
    });

    public static IEnumerable<int> Waiting => waiting.Select(static notice => notice.Text);

    /// <param name="copyTime">Of the copy that has taken the store's place, if there was one.</param>
    public static void OnStoreDamaged(string folder, DateTime? copyTime) =>
        waiting.Enqueue(
            (copyTime is null ? StoreLost : StoreRestored, [folder, copyTime is { } time ? TimeHelper.GetDateText(time) : null])
        );

    public static void OnServerKeyLost(string folder) => waiting.Enqueue((KeyLost, [folder]));

    public static void OnAccountDamaged(string folder, bool restored) =>
        waiting.Enqueue((restored ? AccountRestored : AccountLost, [folder]));

    public static void OnAccountUnreadable(string folder) => waiting.Enqueue((AccountUnreadable, [folder]));

    public static void OnNoServers(string reason, bool areInUse) => obstacle = (areInUse ? AlreadyRunning : NoServers, reason);

    /// <summary>The keys of a server elsewhere can't be read.</summary>
    public static void OnNoKeys(string folder) => obstacle = (NoKeys, folder);

    /// <summary>Tells why the game can't go on, which ends it. False if it can.</summary>
    public static bool ShowObstacle()
    {
        if (obstacle is not var (text, reason)) return false;
        Utill.Exit(string.Format(text.zorLoginString(), reason));
        return true;
    }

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
