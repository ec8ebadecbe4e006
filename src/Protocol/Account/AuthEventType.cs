using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class AuthEventType
{
    public const int AuthRequest = 100;
    public const int AuthResponse = 101;
    public const int AuthReq = 102, AuthResp = 103;
    public const int AuthCheckReq = 104, AuthCheckResp = 105;
    public const int NicknameCheckReq = 106, NicknameCheckResp = 107;
    public const int AccountCreateReq = 108, AccountCreateResp = 109;
    public const int LogOut = 110;
    public const int AccountDeleteReq = 111, AccountDeleteResp = 112;
    public const int AccountMarkDeleteReq = 113, AccountMarkDeleteResp = 114;
}
