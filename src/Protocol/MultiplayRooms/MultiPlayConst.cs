/*
 * Collects time limits, intervals and sizes for rooms as compile-time constants, which are copied
 * into the code that uses them, so every project that reads one must be rebuilt after a change.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Times and sizes of rooms.</summary>
[Constants]
public static partial class MultiPlayConst
{
    /// <summary>
    /// The names give no units and the values run from 1 to 3600, so check the unit where a
    /// constant is read before changing it.
    /// </summary>
    public const int LoginTimeOut = 10;
    public const int ReLoginTimeOut = 60;
    public const int InviteTimeOut = 15;
    public const int EnterTimeOut = 4;
    public const int LoadingTimeOut = 100;
    public const int EnterCutSceneTimeOut = 50;
    public const int BattleWaitTimeOut = 30;
    /// <summary>
    /// A count, unlike the timeouts around it.
    /// </summary>
    public const int BattleWaitCount = 1;
    public const int TimeOutCheckRepeatTime = 1;
    public const int MultiPlayReadyTimeOut = 3600;
    public const int CompetitonPvPReadyTimeOut = 10;
    public const int SimulatorChangeInterval = 3000;
    public const int UpdateMultiplaySyncTime = 100;
    public const int UpdateMultiplayEndCheckTime = 1;
    public const int UpdateMultiplayPingTime = 3;
    public const int DisconnectDelayTime = 3;
    public const int ReserveDestroyRoomTime = 3;
    public const int ReservedDestroyRoomMaxCount = 30;
    public const int RaidMemberCount = 3;
    public const int CompetitionMemberCount = 2;
    public const int GuildwarMemberCount = 1;
    public const int UserInviteMax = 100;
    public const int UserInviteTimeOut = 30;
    public const int GuildRaidSyncTime = 3;
    public const int GuildRaidMemberCount = 3;
}
