namespace Host;

/// <summary>Knows of the work that other threads do for the game, so that a script can hold game time back until it is done.</summary>
public static class Background
{
    private static readonly List<Func<bool>> jobs = [];

    public static bool IsBusy
    {
        get
        {
            ForgetFinished();
            return jobs.Count > 0;
        }
    }

    public static void Follow(Func<bool> isRunning)
    {
        ForgetFinished();
        jobs.Add(isRunning);
    }

    internal static void Clear() => jobs.Clear();

    private static void ForgetFinished() => jobs.RemoveAll(static isRunning => !isRunning());
}
