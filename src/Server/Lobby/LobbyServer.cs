using Halvex;
using Qel.Shared;
using Server.Features;
using Server.Players;

namespace Server.Lobby;

/// <summary>
/// The lobby: knows who sits at which connection, lets the desk answer and never leaves a request
/// without an answer, since silence would block the player for a minute. Everything runs on its flow's thread.
/// </summary>
internal sealed class LobbyServer : TcpServer
{
    private readonly PlayerStore players;
    private readonly Action<string> log;
    private readonly Desk desk = new();
    private readonly Dictionary<int, Player> seated = [];
    private readonly HashSet<Type> unanswered = [];
    private readonly Entrance entrance;

    public LobbyServer(PlayerStore players, Action<string> log) : base("Lobby")
    {
        (this.players, this.log) = (players, log);
        entrance = new Entrance(players);
        Accepts = PeerRules.IsFromClient;
        IFeature[] features =
        [
            new Profiles(players), new Heroes(), new Parties(), new Inventory(), new Progress(),
            new Town(), new Events(), new Resources(Push), new Chat(PushToAll),
        ];
        foreach (var feature in features) feature.Open(desk);
    }

    protected override void Setup()
    {
        Bind(new Response(), Send);
        Bind(new AuthResponse(), Send);
        Bind(new PlayerNotification(), Send);
        Bind(new UserNotification(), Send);
        Bind(new ProbeResp(), Send);
        Bind(new NicknameCheckResp(), Send);
        Bind(new Request(), OnRequest);
        Bind(new AuthRequest(), OnAuthRequest);
        Bind(new ProbeReq(), probe => new ProbeResp { Id = probe.Id }.InResponseOf(probe).Post());
        Bind(new NicknameCheckReq(), check =>
            new NicknameCheckResp { Result = UserSuppliedNames.IsValidNickname(check.Nickname) && !players.IsNameTaken(check.Nickname) }.InResponseOf(check).Post());
        Bind(new LogOut(), bye => Leave(bye._Handle));
    }

    protected override void OnSessionDisconnected(int handle, object? context) => Leave(handle);

    private void OnAuthRequest(AuthRequest request)
    {
        AuthResponse answer;
        Player? player;
        try
        {
            (answer, player) = entrance.Answer(request);
        }
        catch (Exception e)
        {
            log($"A login failed: {e}");
            (answer, player) = (request is AuthCheckReq ? new AuthCheckResp() : new AuthResp(), null);
            answer.ResultCode = ResultCode.InternalError;
        }
        if (player is not null)
        {
            foreach (int other in seated.Where(s => s.Value == player && s.Key != request._Handle).Select(s => s.Key).ToArray())
            {
                seated.Remove(other);
                new UserNotification { _Handle = other, UserId = player.Id, Type = UserNotiType.DuplicateLogIn }.Post();
            }
            seated[request._Handle] = player;
            log($"Player {player.Id} came in.");
        }
        answer.InResponseOf(request).Post();
    }

    private void OnRequest(Request request)
    {
        if (!seated.TryGetValue(request._Handle, out var player))
        {
            Refuse(request, ResultCode.IllegalCondition);
            return;
        }
        if (!desk.Knows(request))
        {
            if (unanswered.Add(request.GetType())) log($"{request.GetType().Name} isn't answered yet.");
            Refuse(request, ResultCode.NotReady);
            return;
        }
        try
        {
            var answer = desk.Answer(player, request);
            // What is answered must survive a kill.
            if (player.Changed) players.Save(player);
            if (answer is Response response) response.UserId = player.Id;
            answer?.InResponseOf(request).Post();
        }
        catch (RefusedException e)
        {
            Refuse(request, e.Code);
        }
        catch (Exception e)
        {
            log($"{request.GetType().Name} of player {player.Id} failed: {e}");
            Refuse(request, ResultCode.InternalError);
        }
    }

    /// <summary>The answer to a request has the next id, with two exceptions. Nobody waits for a request that has none.</summary>
    private static void Refuse(Request request, int code)
    {
        var kind = request switch
        {
            ItemMixReq => new StoneMixResp(),
            GuildWarDefensePartySelectReq => new GuildWarDefensePartyListSelectResp(),
            _ => EventFactory.Global.Create(request.GetTypeId() + 1),
        };
        if (kind is not Response answer) return;
        answer.Result = false;
        answer.ResultCode = code;
        answer.InResponseOf(request).Post();
    }

    private void Leave(int handle)
    {
        if (!seated.Remove(handle, out var player)) return;
        player.Profile.LastLogoutTime = player.User.LastLogoffTime = DateTime.UtcNow;
        players.Save(player);
        log($"Player {player.Id} left.");
    }

    private void Push(Player player, Event push)
    {
        foreach (var (handle, who) in seated)
            if (who == player)
            {
                push._Handle = handle;
                push.Post();
            }
    }

    private void PushToAll(Func<Event> make)
    {
        foreach (int handle in seated.Keys)
        {
            var push = make();
            push._Handle = handle;
            push.Post();
        }
    }
}
