using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class FriendEventType
{
    public const int FriendAddReq = 3100;
    public const int FriendAddResp = 3101;
    public const int FriendInviteListReq = 3102;
    public const int FriendInviteListResp = 3103;
    public const int FriendInviteAcceptReq = 3104;
    public const int FriendInviteAcceptResp = 3105;
    public const int FriendInviteRejectAllReq = 3106;
    public const int FriendInviteRejectAllResp = 3107;
    public const int FriendRemoveReq = 3108;
    public const int FriendRemoveResp = 3109;
    public const int FriendListReq = 3110;
    public const int FriendListResp = 3111;
    public const int FriendSendPointReq = 3114;
    public const int FriendSendPointResp = 3115;
    public const int FriendShowReq = 3116;
    public const int FriendShowResp = 3117;
    public const int FriendSuggestionReq = 3118;
    public const int FriendSuggestionResp = 3119;
    public const int FriendContextReq = 3120;
    public const int FriendContextResp = 3121;
    public const int FriendSendPointAllReq = 3122;
    public const int FriendSendPointAllResp = 3123;
}

[Constants]
public static partial class ChattingEventType
{
    public const int ChattingReq = 2100;
    public const int ChattingRes = 2101;
    public const int ChattingNoti = 2102;
    public const int ChattingSubscribeReq = 2110;
    public const int ChattingSubscribeResp = 2111;
    public const int ChattingUnsubscribeReq = 2112;
    public const int ChattingUnsubscribeResp = 2113;
    public const int ChattingMessageListReq = 2114;
    public const int ChattingMessageListResp = 2115;
}
