/*
 * Holds the link to the lobby server: sets its strategies, binds message types to their handlers
 * and reports each change of the link to the SessionClientContext. Connect and Disconnect tell the
 * context what was asked for, while OnSessionConnected and OnSessionDisconnected tell it what
 * happened. OnSessionConnected also completes connectionTr, on which the connecting coroutines of
 * this class wait.
 */
using Halvex;
using Qel.Scene;
using Qel.Shared;

/// <summary>The link to the lobby server.</summary>
public sealed partial class SessionClient : TcpClient
{
    private readonly SessionClientContext clientContext;
    /// <summary>
    /// Goes from none to pending in TryConnect, to complete when an outcome arrives, and back to
    /// none when the waiting coroutine ends. An attempt should start only from none.
    /// </summary>
    private eTransaction connectionTr;

    public SessionClient(SessionClientContext context) : base(nameof(SessionClient))
    {
        clientContext = context;
        ChannelStrategy = ClientLinkStrategy.SessionChannelStrategy();
        HeartbeatStrategy = ClientLinkStrategy.SessionHeartbeatStrategy();
        Accepts = PeerRules.IsFromLobbyServer;
    }

    /// <summary>How far the attempt to connect is.</summary>
    public eTransaction ConnectionTr => connectionTr;

    /// <summary>
    /// Zero while there is no session.
    /// </summary>
    public int Handle => Session?.Handle ?? 0;

    /// <summary>The last server that was reached isn't the one whose keys the player has.</summary>
    public bool IsStranger { get; private set; }

    public override void Connect(string address, int port)
    {
        // Chosen anew for every address and set before the base class connects, since the gateway
        // may name another host between attempts.
        Tls = ServerHosts.TlsFor(address);
        base.Connect(address, port);
        // Not reached if the base class throws; TryConnect catches that and counts it as a failed
        // attempt.
        clientContext.OnConnecting();
    }

    public override void Disconnect()
    {
        base.Disconnect();
        clientContext.OnDisconnect();
    }

    protected override void Setup()
    {
        base.Setup();
        // Types bound to Send go out over this link. The ones further down are pushes and answers
        // from the server, each led to the handler that applies it.
        Bind(new Request(), Send);
        Bind(new ProbeReq(), Send);
        Bind(new AccountCreateReq(), Send);
        Bind(new AccountMarkDeleteReq(), Send);
        Bind(new AuthReq(), Send);
        Bind(new AuthCheckReq(), Send);
        Bind(new LogOut(), Send);
        Bind(new NicknameCheckReq(), Send);

        Bind(new AuthResponse { Result = true }, OnAuthSuccess);
        Bind(new UserNotification(), AuthNetwork.OnUserNotification);
        Bind(new SystemNotification(), ProtocolNotify.OnSystemNotification);
        Bind(new EntryTicketAcquired(), ProtocolNotify.OnEntryTicketAcquired);
        Bind(new EntryTicketConsumed(), ProtocolNotify.OnEntryTicketConsumed);
        Bind(new NewMailReceived(), ProtocolNotify.OnNewMailReceived);
        Bind(new QuestCompleted(), ProtocolNotify.OnQuestCompleted);
        Bind(new QuestProgressUpdated(), ProtocolNotify.OnQuestProgressUpdate);
        Bind(new HeroLevelUp(), ProtocolNotify.OnHeroLevelUp);
        Bind(new UserLevelUp(), ProtocolNotify.OnUserLevelUp);
        Bind(new ShopResetEvent(), ProtocolNotify.OnShopResetEvent);
        Bind(new DailyMissionCompleted(), ProtocolNotify.OnDailyComleteEvent);
        Bind(new DailyResetEvent(), ProtocolNotify.OnDailyResetEvent);
        Bind(new AchievementCompleted(), ProtocolNotify.OnAchievementComplete);
        Bind(new RefreshResourceNoti(), ProtocolNotify.OnRefreshResourceNoti);
        // The push's content isn't read: it only prompts Buff to refresh.
        Bind(new UseGuildBuffClientNoti(), static (UseGuildBuffClientNoti _) => Qel.Logics.Buff.instance.Refresh());
        Bind(new UserPartyJoin(), ProtocolNotify.OnUserPartyJoin);
        Bind(new MultiplayGameHeroPartyChangeNoti(), ProtocolNotify.OnMultiPlayGameHeroPartyChangeNoti);
        Bind(new ChattingNoti(), ProtocolNotify.OnChattingNoti);
        Bind(new UserPartyInviteInfoNoti(), ProtocolNotify.OnUserPartyInviteInfoNoti);
        Bind(new GuildOutNoti(), static (GuildOutNoti push) => Qel.Logics.Guild.instance.OnGuildOutNoti(push));
        Bind(new GuildRaidBossHPNoti(), ProtocolNotify.OnGuildRaidBossHPNoti);
        // GuildWar binds its own notifications, so a new one for guild wars belongs there and not
        // in this list.
        Qel.Logics.GuildWar.BindGuildWarNotiEvent(this);
        Bind(new WorldRaidSeasonStartEvent(), ProtocolNotify.OnWorldRaidSeasonStart);
        Bind(new WorldRaidSeasonEndEvent(), ProtocolNotify.OnWorldRaidSeasonEnd);
    }

    protected override void OnSessionConnected(bool result, object? context)
    {
        base.OnSessionConnected(result, context);
        // A failure that still brings a LinkSession got as far as a server, whereas one without it
        // reached none. Each outcome sets this anew, so a later success clears it.
        IsStranger = !result && context is LinkSession;
        // Nobody waits any more for an outcome that comes too late.
        if (connectionTr == eTransaction.pending) connectionTr = eTransaction.complete;
        if (!result)
        {
            QelDebug.LogError("Session Connection error");
            clientContext.OnConnectionFailed();
            return;
        }
        // A link made in any way ends the series of failures, so the next loss starts counting
        // from zero.
        reconnectCount = 0;
        QelDebug.Log("Session Connected");
        // A successful outcome must carry a LinkSession, or the cast throws.
        clientContext.OnConnected(((LinkSession)context!).Handle);
    }

    protected override void OnSessionDisconnected(int handle, object? context)
    {
        // Ordinary waits expire first, before the base class and the context hear of the loss; the
        // redirect waits expire last, when the context already knows the link is gone. Keep the
        // two apart when adding steps.
        WaitForEvent.ExpireAll();
        base.OnSessionDisconnected(handle, context);
        QelDebug.Log("Session Disconnected");
        clientContext.OnDisconnected(handle);
        QelRedirectWaitForEvent.ExpireAll();
    }

    /// <summary>
    /// Sets Marked on the heartbeat strategy for Dev accounts only. If the session has gone by the
    /// time the answer is handled, the pattern doesn't match and nothing happens.
    /// </summary>
    private void OnAuthSuccess(AuthResponse answer)
    {
        // Developers stop at breakpoints.
        if (answer.UserType == UserType.Dev && Session?.HeartbeatStrategy is { } keepalive) keepalive.Marked = true;
    }
}
