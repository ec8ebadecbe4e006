/*
 * Gives names to the ids of the attendance, daily reward and achievement messages, with requests
 * on even ids and responses one higher. The attendance and achievement numbers are repeated as
 * literals in the Message attributes of their classes, so change both together.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class AttendanceEventType
{
    public const int AttendanceReq = 2400;
    public const int AttendanceResp = 2401;
    public const int AttendanceCheckReq = 2402;
    public const int AttendanceCheckResp = 2403;
}

/// <summary>Reserved: nothing is sent under these ids.</summary>
[Constants]
public static partial class DailyRewardEventType
{
    public const int DailyRewardListReq = 900;
    public const int DailyRewardListResp = 901;
    public const int DailyRewardRewardReq = 902;
    public const int DailyRewardRewardResp = 903;
}

[Constants]
public static partial class AchievementRecordEventType
{
    /// <summary>
    /// Only the request and response pairs are listed; the notification AchievementCompleted has id
    /// 410 and no constant here.
    /// </summary>
    public const int AchievementRecordReq = 2200;
    public const int AchievementRecordResp = 2201;
    public const int AchievementInventoryReq = 2202;
    public const int AchievementInventoryResp = 2203;
    public const int AchievementRewardReq = 2204;
    public const int AchievementRewardResp = 2205;
    public const int AchievementAllRewardReq = 2206;
    public const int AchievementAllRewardResp = 2207;
}
