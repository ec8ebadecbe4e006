using Halvex;

namespace Qel.Shared;

/// <summary>Base of everything that a client may ask before it is logged in.</summary>
[Message(100)]
public partial class AuthRequest : Event
{
    public partial string DeviceToken { get; set; } // "android", "ios" or "editor"
    public partial string ClientIp { get; set; }
    public partial string ClientVersion { get; set; }
    public partial string ClientOS { get; set; }
}

/// <summary>Base of the answers, with all that the client learns about its account.</summary>
[Message(101)]
public partial class AuthResponse : Event
{
    public partial long UserId { get; set; }
    public partial bool Result { get; set; }
    public partial int ResultCode { get; set; }
    public partial string DeviceToken { get; set; }
    [Secret] public partial string AuthToken { get; set; }
    public partial byte UserType { get; set; }
    public partial DateTime ServerTime { get; set; }
    public partial string ClientVersion { get; set; }
    public partial string ClientOS { get; set; }
    public partial GatewayInfo? GatewayInfo { get; set; }
    public partial string ExternalId { get; set; }
    public partial bool Newbie { get; set; }
    public partial string CountryCode { get; set; }
    public partial string AdId { get; set; }
}

/// <summary>A login by account id and the credential of a login kind.</summary>
[Message(102)]
public partial class AuthReq : AuthRequest
{
    public partial sbyte Type { get; set; } // an AuthType
    public partial string Id { get; set; }
    [Secret] public partial string Secret { get; set; }
    public partial IdentityVerificationSignature? VerificationSignature { get; set; }
    public partial int SvcID { get; set; }
    public partial string AppId { get; set; }
    public partial string CountryCode { get; set; }
    public partial string AdId { get; set; }
}

[Message(103)] public partial class AuthResp : AuthResponse;

/// <summary>A login with the token of an earlier one.</summary>
[Message(104)]
public partial class AuthCheckReq : AuthRequest
{
    public partial long UserId { get; set; }
    [Secret] public partial string AuthToken { get; set; }
    public partial string ExternalId { get; set; }
    public partial string CountryCode { get; set; }
    public partial string AdId { get; set; }
}

[Message(105)] public partial class AuthCheckResp : AuthResponse;

[Constants]
public static partial class AuthType
{
    public const sbyte Default = 0;
    public const sbyte TelmoPlatform = 10;
    public const sbyte ToastPlatform = 20;
    public const sbyte VrekmoorPlatform = 30;
}
