/*
 * Covers the friend list from invitation to removal, and the daily exchange of points. Each
 * request has an even number and its response the next one. Other players are named by FriendId,
 * and the invitation, friend and suggestion lists all use the same Friend record. Many answers
 * declare no fields, so a client has to rely on what it asked for or fetch the list again.
 */
using Halvex;

namespace Qel.Shared;

[Message(3100)] public partial class FriendAddReq : Request
{
    public partial long FriendId { get; set; }
}

[Message(3101)] public partial class FriendAddResp : Response;
[Message(3102)] public partial class FriendInviteListReq : Request;

[Message(3103)] public partial class FriendInviteListResp : Response
{
    /// <summary>
    /// Holds full Friend records rather than FriendInvite, which has only an id and a time, so
    /// names and levels can be shown without another request.
    /// </summary>
    public partial List<Friend>? FriendInviteList { get; set; }
}

[Message(3104)] public partial class FriendInviteAcceptReq : Request
{
    public partial long FriendId { get; set; }
    /// <summary>
    /// One message serves both replies: true accepts the invitation, false turns it down.
    /// FriendInviteRejectAllReq needs no ids because it covers them all.
    /// </summary>
    public partial bool Accepted { get; set; }
}

[Message(3105)] public partial class FriendInviteAcceptResp : Response;
[Message(3106)] public partial class FriendInviteRejectAllReq : Request;
[Message(3107)] public partial class FriendInviteRejectAllResp : Response;

[Message(3108)] public partial class FriendRemoveReq : Request
{
    public partial long FriendId { get; set; }
}

[Message(3109)] public partial class FriendRemoveResp : Response
{
    public partial short DeleteCount { get; set; }
}

[Message(3110)] public partial class FriendListReq : Request;

[Message(3111)] public partial class FriendListResp : Response
{
    public partial List<Friend>? FriendList { get; set; }
}

[Message(3114)] public partial class FriendSendPointReq : Request
{
    public partial long FriendId { get; set; }
    /// <summary>
    /// Independent of Recv, so one request can give points, take them, or do both when the two are
    /// true. Friend.IsPointSend and IsPointRecvCheck show what has been done already today.
    /// </summary>
    public partial bool Send { get; set; }
    public partial bool Recv { get; set; } // take this friend's points
}

[Message(3115)] public partial class FriendSendPointResp : Response;

/// <summary>Shows a hero off to all friends.</summary>
[Message(3116)] public partial class FriendShowReq : Request
{
    public partial long HeroId { get; set; }
}

[Message(3117)] public partial class FriendShowResp : Response
{
    public partial int NumFriends { get; set; }
    public partial int FriendCoin { get; set; }
}

[Message(3118)] public partial class FriendSuggestionReq : Request;

[Message(3119)] public partial class FriendSuggestionResp : Response
{
    /// <summary>
    /// The same record as in FriendListResp, though these players are only proposed as friends.
    /// </summary>
    public partial List<Friend>? FriendList { get; set; }
}

[Message(3120)] public partial class FriendContextReq : Request;

/// <summary>What the player did today, against the daily limits.</summary>
[Message(3121)] public partial class FriendContextResp : Response
{
    public partial short ShowCount { get; set; }
    /// <summary>
    /// Kept apart from DeleteStartTime, so the counts of showing and deleting each have their own
    /// start.
    /// </summary>
    public partial DateTime ShowStartTime { get; set; }
    public partial short DeleteCount { get; set; }
    public partial DateTime DeleteStartTime { get; set; }
}

[Message(3122)] public partial class FriendSendPointAllReq : Request;

[Message(3123)] public partial class FriendSendPointAllResp : Response
{
    public partial int TotalPoint { get; set; }
}
