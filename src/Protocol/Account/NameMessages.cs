using Halvex;

namespace Qel.Shared;

[Message(106)]
public partial class NicknameCheckReq : Event
{
    public partial string Nickname { get; set; }
}

[Message(107)]
public partial class NicknameCheckResp : Event
{
    public partial bool Result { get; set; }
}

[Message(382)]
public partial class NameChangeReq : Request
{
    public partial string OriginName { get; set; }
    public partial string NewName { get; set; }
}

[Message(383)] public partial class NameChangeResp : Response;

[Message(384)]
public partial class NameChangeLogReq : Request
{
    public partial long TargetUserId { get; set; }
}

[Message(385)]
public partial class NameChangeLogResp : Response
{
    public partial List<NameChangeInfo>? LogList { get; set; }
}

/// <summary>One entry of a user's rename history.</summary>
[Record]
public partial class NameChangeInfo : Cell
{
    public partial long LogId { get; set; }
    public partial DateTime RegDate { get; set; }
    public partial long UserId { get; set; }
    public partial short NameChangeType { get; set; }
    public partial string OldName { get; set; }
    public partial string NewName { get; set; }
}

[Record]
public partial class UserNameInfo : Cell
{
    public partial long UserId { get; set; }
    public partial string NickName { get; set; }
}

[Constants]
public static partial class NameChangeType
{
    public const short CreateAccount = 1;
    public const short NicknameChangeItem = 2;
    public const short GMChange = 3;
}
