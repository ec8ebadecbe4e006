using Qel.Shared;

/// <summary>What several screens know of the player's day and of the battle that runs.</summary>
public static class UserInfoData
{
    /// <summary>Real time at which the player's spirits came, from which the times of the first events count.</summary>
    public static float startUpTime_;

    /// <summary>The attendance of the last answer.</summary>
    public static AttendanceData? attendanceData_;

    /// <summary>The next battle is decided at once and not played.</summary>
    public static bool isImmediatelyBattle_;

    /// <summary>After each battle the next dungeon begins by itself.</summary>
    public static bool TestPlayMode;

    /// <summary>The item that the player is after in this battle.</summary>
    public static int collectItemIndex_;

    static UserInfoData() => Host.World.OnReset(static () =>
    {
        startUpTime_ = 0;
        attendanceData_ = null;
        isImmediatelyBattle_ = TestPlayMode = false;
        collectItemIndex_ = 0;
    });

    public static void ResetUserInfoData()
    {
        Qel.Logics.Battle.instance.ClearRewards();
        var time = TimeControlManager.instance;
        if (time != null) time.Clear();
    }
}
