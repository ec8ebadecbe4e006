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

    private const int AlreadyRunning = 60040001, NoServers = 60040002, NoAccess = 60192500, NoKey = 60192501, ReadOnlyDisk = 60192900;

    private static readonly Queue<(int Text, object?[] Values, Action? Told)> waiting = [];

    private static (int Text, string Detail)? obstacle;

    static StartNotices() => World.OnReset(static () =>
    {
        waiting.Clear();
        obstacle = null;
    });

    public static IEnumerable<int> Waiting => waiting.Select(static notice => notice.Text);

    /// <param name="copyTime">Of the copy that has taken the store's place, if there was one.</param>
    /// <param name="told">Called when the player has closed the notice; until then the next start has to bring it again.</param>
    public static void OnStoreDamaged(string folder, DateTime? copyTime, Action told) =>
        waiting.Enqueue(
            (copyTime is null ? StoreLost : StoreRestored, [folder, copyTime is { } time ? TimeHelper.GetDateText(time) : null], told)
        );

    public static void OnServerKeyLost(string folder, Action told) => waiting.Enqueue((KeyLost, [folder], told));

    public static void OnAccountDamaged(string folder, bool restored) =>
        waiting.Enqueue((restored ? AccountRestored : AccountLost, [folder], null));

    public static void OnAccountUnreadable(string folder) => waiting.Enqueue((AccountUnreadable, [folder], null));

    public static void OnAlreadyRunning() => obstacle = (AlreadyRunning, "");

    public static void OnNoServers(string reason) => obstacle = (NoServers, reason);

    /// <param name="folder">Holds all the player's files.</param>
    public static void OnNoAccess(string folder) => obstacle = (NoAccess, folder);

    /// <param name="folder">Holds all the player's files.</param>
    public static void OnReadOnlyDisk(string folder) => obstacle = (ReadOnlyDisk, folder);

    public static void OnFullDisk() => obstacle = (LoginTexts.NoSpace, "");

    /// <param name="file">One of the two that make a guest known to his host's servers.</param>
    public static void OnNoKey(string file) => obstacle = (NoKey, file);

    /// <summary>Tells why the game can't go on, which ends it. False if it can.</summary>
    public static bool ShowObstacle()
    {
        if (obstacle is not var (text, detail)) return false;
        Utill.Exit(string.Format(text.zorLoginString(), detail));
        return true;
    }

    /// <summary>One after the other, each until the player has closed it.</summary>
    public static IEnumerator Show()
    {
        while (waiting.TryDequeue(out var notice))
        {
            Clock.IsLoading = false;
            bool closed = false;
            uPopupCommon.OpenUI(PopupType.Default, string.Format(notice.Text.zorLoginString(), notice.Values), _ => closed = true);
            while (!closed) yield return null;
            notice.Told?.Invoke();
        }
    }
}
