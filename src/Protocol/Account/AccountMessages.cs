using Halvex;

namespace Qel.Shared;

[Message(108)]
public partial class AccountCreateReq : AuthRequest
{
    public partial string Id { get; set; }
    public partial string Nickname { get; set; }
    public partial long UserId { get; set; }
    public partial byte UserType { get; set; }
}

[Message(109)]
public partial class AccountCreateResp : AuthResponse
{
    public partial string Id { get; set; }
}

/// <summary>The player leaves. Nothing answers it.</summary>
[Message(110)]
public partial class LogOut : Event
{
    public partial long UserId { get; set; }
    public partial string DeviceToken { get; set; }
}

[Message(111)]
public partial class AccountDeleteReq : Event
{
    public partial long UserId { get; set; }
}

[Message(112)]
public partial class AccountDeleteResp : Event
{
    public partial long UserId { get; set; }
    public partial bool Result { get; set; }
    public partial int ResultCode { get; set; }
}

[Message(113)]
public partial class AccountMarkDeleteReq : Event
{
    public partial long UserId { get; set; }
}

[Message(114)]
public partial class AccountMarkDeleteResp : Event
{
    public partial long UserId { get; set; }
    public partial bool Result { get; set; }
    public partial int ResultCode { get; set; }
}
