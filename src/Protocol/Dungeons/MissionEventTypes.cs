/*
 * Gives names to the numeric ids of two mission message families. In MissionEventType a request
 * has an even id and its response the next odd one, as with 702 and 703. The same numbers stand as
 * literals in the Message attributes of the mission messages, so a change here must be made there
 * too.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Reserved: nothing is sent under these ids.</summary>
[Constants]
public static partial class PubMissionEventType
{
    public const int PubMissionReq = 2500;
    public const int PubMissionResp = 2501;
    public const int PubMissionStartReq = 2502;
    public const int PubMissionStartResp = 2503;
    public const int PubMissionCompleteReq = 2504;
    public const int PubMissionCompleteResp = 2505;
}

[Constants]
public static partial class MissionEventType
{
    public const int MissionListReq = 700;
    public const int MissionListResp = 701;
    public const int MissionStartReq = 702;
    public const int MissionStartResp = 703;
    public const int MissionEndReq = 704;
    public const int MissionEndResp = 705;
    public const int MissionResetReq = 706;
    public const int MissionResetResp = 707;
    public const int MissionRegistrationReq = 708;
    public const int MissionRegistrationResp = 709;
}
