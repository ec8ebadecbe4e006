/*
 * Carries game masters' commands for contents: arena scores and ranks, dungeon openings, resets,
 * guild settings and raid tickets. They share the bases GMRequest and GMResponse with the account
 * commands. Commands that only trigger something, such as the ticket resets, have no fields, and
 * their answers add none of their own to the base. Odd and even ids do not separate requests from
 * answers: 9955 is a request, and so is 9966.
 */
using Halvex;

namespace Qel.Shared;

[Message(9929)] public partial class GMPvPScoreAddReq : GMRequest
{
    public partial int Count { get; set; }
}

[Message(9930)] public partial class GMPvPScoreAddResp : GMResponse
{
    public partial int Count { get; set; }
    public partial int Remaining { get; set; }
}

[Message(9939)] public partial class GMContentResetReq : GMRequest
{
    /// <summary>
    /// A byte left unset is 0, which is none of the GMContentReset values, so set it explicitly.
    /// </summary>
    public partial byte Content { get; set; } // a GMContentReset
}

[Message(9940)] public partial class GMContentResetResp : GMResponse;

[Message(9945)] public partial class GMOpenRequstDayOfWeekDungeonsReq : GMRequest
{
    /// <summary>
    /// Text and not a DungeonType value as in GMHeroDungeonOpenReq; the answer has a field of the
    /// same name and type.
    /// </summary>
    public partial string OpenRequstDayOfWeekDungeons { get; set; }
}

[Message(9946)] public partial class GMOpenRequstDayOfWeekDungeonsResp : GMResponse
{
    public partial string OpenRequstDayOfWeekDungeons { get; set; }
}

[Message(9949)] public partial class GMOccupyPvpRankReq : GMRequest
{
    public partial int TargetRank { get; set; }
}

[Message(9950)] public partial class GMOccupyPvpRankResp : GMResponse
{
    /// <summary>
    /// Reported apart from TargetRank, so show this value and do not assume that the wanted rank
    /// was reached.
    /// </summary>
    public partial int MyRank { get; set; }
}

[Message(9951)] public partial class GMCompetitionPvpScoreReq : GMRequest
{
    public partial int Score { get; set; }
}

[Message(9952)] public partial class GMCompetitionPvpScoreResp : GMResponse
{
    /// <summary>
    /// The request sets only a score; the rank that goes with it is known to the server and comes
    /// back here.
    /// </summary>
    public partial int Rank { get; set; }
    public partial int Score { get; set; }
}

[Message(9955)] public partial class GMHeroDungeonOpenReq : GMRequest
{
    public partial sbyte DungeonType { get; set; } // a DungeonType
}

[Message(9956)] public partial class GMHeroDungeonOpenResp : GMResponse
{
    /// <summary>
    /// These three are ints, while DungeonType in the request is an sbyte, so do not pass one on as
    /// the other without a range check.
    /// </summary>
    public partial int DungeonBackup { get; set; }
    public partial int DungeonCur { get; set; }
    public partial int DungeonNext { get; set; }
}

[Message(9961)] public partial class GMGuildRejoinTimeReq : GMRequest;
[Message(9962)] public partial class GMGuildRejoinTimeResp : GMResponse;

[Message(9966)] public partial class GMGuildLevelReq : GMRequest
{
    /// <summary>
    /// A short, so 32767 is the highest level that can be asked for.
    /// </summary>
    public partial short Level { get; set; }
}

[Message(9967)] public partial class GMGuildLevelResp : GMResponse
{
    public partial short Level { get; set; }
}

[Message(9968)] public partial class GMGuildRaidTicketResetReq : GMRequest;
[Message(9969)] public partial class GMGuildRaidTicketResetResp : GMResponse;

[Message(9973)] public partial class GMGrandArenaScoreReq : GMRequest
{
    public partial int AddScore { get; set; }
}

[Message(9974)] public partial class GMGrandArenaScoreResp : GMResponse
{
    public partial int MyRank { get; set; }
    /// <summary>
    /// A long, although AddScore is an int: repeated additions can bring a total past the int
    /// range, so do not narrow it.
    /// </summary>
    public partial long MyScore { get; set; }
}

[Message(9975)] public partial class GMWorldRaidTicketResetReq : GMRequest;
[Message(9976)] public partial class GMWorldRaidTicketResetResp : GMResponse;
