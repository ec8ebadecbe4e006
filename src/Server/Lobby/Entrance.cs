using System.Security.Cryptography;
using System.Text;
using Qel.Shared;
using Server.Players;

namespace Server.Lobby;

/// <summary>Logins. A secret is bound to its player at first use; afterwards only the same secret opens that account.</summary>
internal sealed class Entrance(PlayerStore players)
{
    public (AuthResponse Answer, Player? Player) Answer(AuthRequest request) => request switch
    {
        AuthReq login => Enter(login),
        AuthCheckReq again => EnterAgain(again),
        AccountCreateReq => (new AccountCreateResp { ResultCode = ResultCode.NotReady }, null),
        _ => (new AuthResp { ResultCode = ResultCode.InvalidParameter }, null),
    };

    private (AuthResponse, Player?) Enter(AuthReq login)
    {
        if (login.Secret.Length == 0) return (new AuthResp { ResultCode = ResultCode.InvalidParameter }, null);
        string hash = PlayerStore.Hash(login.Secret);
        var player = players.Find(p => p.AccountId == login.Id && (login.Id.Length > 0 || p.LoginHash == hash));
        if (player is not null && !Same(player.LoginHash, hash)) return (new AuthResp { ResultCode = ResultCode.InvalidParameter }, null);
        bool isNew = player is null;
        player ??= players.Add();
        (player.LoginHash, player.AccountId) = (hash, login.Id);
        string token = PlayerStore.NewToken();
        player.TokenHash = PlayerStore.Hash(token);
        return (Welcome(new AuthResp { AuthToken = token, Newbie = isNew }, player), player);
    }

    private (AuthResponse, Player?) EnterAgain(AuthCheckReq again)
    {
        var player = players.Find(again.UserId);
        if (player is null || !Same(player.TokenHash, PlayerStore.Hash(again.AuthToken)))
            return (new AuthCheckResp { ResultCode = ResultCode.InvalidParameter }, null);
        return (Welcome(new AuthCheckResp { AuthToken = again.AuthToken }, player), player);
    }

    private AuthResponse Welcome(AuthResponse answer, Player player)
    {
        var now = DateTime.UtcNow;
        player.Profile.LastLoginTime = player.User.LastLogonTime = now;
        players.Save(player);
        answer.Result = true;
        answer.UserId = player.Id;
        answer.UserType = player.User.UserType;
        answer.ServerTime = now;
        return answer;
    }

    private static bool Same(string a, string b) =>
        a.Length > 0 && CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(a), Encoding.ASCII.GetBytes(b));
}
