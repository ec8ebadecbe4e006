/*
 * Turns a log-in request into an answer and keeps the player's stored login and presence in step
 * with it. Answer does the work inside one realm change: Enter finds or adds the player by id and
 * secret, EnterAgain checks the token that Enter handed out, and both finish in Welcome. A refusal
 * or a failure in there comes back as an answer with a result code, not as an exception. Leave
 * takes the presence away again.
 */
using System.Security.Cryptography;
using System.Text;

namespace Server.Lobby;

/// <summary>Logins. A secret is bound to its player at first use; afterwards only the same secret opens that account.</summary>
internal sealed class Entrance(Realm realm)
{
    /// <summary>A successful answer names the player, who is logged in from then on.</summary>
    public AuthResponse Answer(AuthRequest request)
    {
        realm.RunJobs();
        AuthResponse Refusal(int code)
        {
            // The refusal must be of the class that answers this kind of request; what is neither
            // a check nor a creation gets an AuthResp.
            AuthResponse answer = request switch { AuthCheckReq => new AuthCheckResp(), AccountCreateReq => new AccountCreateResp(), _ => new AuthResp() };
            answer.ResultCode = code;
            return answer;
        }
        try
        {
            return realm.Change(() => request switch
            {
                AuthReq login => Enter(login),
                AuthCheckReq again => EnterAgain(again),
                _ => throw Refuse(request is AccountCreateReq ? ResultCode.NotReady : ResultCode.InvalidParameter),
            });
        }
        catch (RefusedException e)
        {
            return Refusal(e.Code);
        }
        catch (Exception e)
        {
            realm.Fault($"A login failed: {e}");
            return Refusal(ResultCode.InternalError);
        }
    }

    public void Leave(Player player)
    {
        try
        {
            // The presence goes in a change of its own, so IsOnline is already false when
            // listeners hear of LoggedOut.
            realm.Change(() => realm.Store.Remove<Presence>(player.Id));
            realm.Change(() =>
            {
                player.Profile.LastLogoutTime = player.User.LastLogoffTime = realm.Now;
                player.Report(new LoggedOut());
            });
        }
        catch (Exception e)
        {
            realm.Fault($"The log-out of {player} failed: {e}");
        }
    }

    private AuthResponse Enter(AuthReq request)
    {
        Require(request.Secret.Length > 0);
        string hash = Hash(request.Secret), token = Convert.ToHexString(RandomNumberGenerator.GetBytes(24));
        // A typed id finds the player by itself, and a wrong secret is then refused below. With an
        // empty id the secret's hash must match too, so a secret nobody has used finds no one and
        // leads to a new player.
        var known = realm.Store.Keys<Login>().Select(id => realm.Players[id]).FirstOrDefault(player =>
            player.Own<Login>() is var login && login.AccountId == request.Id && (request.Id.Length > 0 || login.SecretHash == hash));
        Require(known is null || Same(known.Own<Login>().SecretHash, hash));
        var player = known ?? realm.Players.Add();
        // Replaces the whole record: each log-in with a secret brings a new token, and the one
        // before it no longer passes EnterAgain.
        realm.Store.Put(player.Id, new Login { AccountId = request.Id, SecretHash = hash, TokenHash = Hash(token) });
        return Welcome(new AuthResp { AuthToken = token, Newbie = known is null }, player);
    }

    private AuthResponse EnterAgain(AuthCheckReq request)
    {
        Require(realm.Store.Find<Login>(request.UserId) is { } login && Same(login.TokenHash, Hash(request.AuthToken)));
        return Welcome(new AuthCheckResp { AuthToken = request.AuthToken }, realm.Players[request.UserId]);
    }

    private AuthResponse Welcome(AuthResponse answer, Player player)
    {
        var now = realm.Now;
        // Own creates the Presence if there is none, and its existence is what makes IsOnline
        // true.
        player.Own<Presence>().Since = player.Profile.LastLoginTime = player.User.LastLogonTime = now;
        player.Report(new LoggedIn());
        // The player has no seat before he has his answer.
        realm.KeepPushesBack();
        (answer.Result, answer.UserId, answer.UserType, answer.ServerTime) = (true, player.Id, player.User.UserType, now);
        return answer;
    }

    private static string Hash(string secret) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    private static bool Same(string a, string b) => CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(a), Encoding.ASCII.GetBytes(b));
}

/// <summary>What a player may log in with. The secrets themselves are never stored.</summary>
[Saved("login")]
internal sealed class Login
{
    /// <summary>The id typed by players without a publisher account.</summary>
    public string AccountId { get; set; } = "";

    public string SecretHash { get; set; } = "";
    public string TokenHash { get; set; } = "";
}
