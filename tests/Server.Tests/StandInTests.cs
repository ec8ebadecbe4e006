/*
 * Each test runs a whole server in this process and talks to it over real sockets: HTTP to the
 * gateway for addresses and patches, a Visitor for the lobby and for rooms. xUnit makes a new
 * instance for each test, so the constructor's temporary folder and server are that test's own,
 * and Dispose ends both. Come leads from the gateway to a lobby connection, OpenRoom from there to
 * an invitation, and Enters tries that on a separate link. A test that restarts has to dispose the
 * server before it opens the next, because one data folder takes one server. The tables are static
 * and outlive the instance.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text.Json;
using Server.Lobby;
using Server.Storage;

namespace Server.Tests;

public sealed class StandInTests : IDisposable
{
    /// <summary>
    /// Holds "patch", which is served, "data", which is the server's own, and a file beside them
    /// that must stay out of reach.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("standin").FullName;
    private readonly HttpClient web = new();
    /// <summary>
    /// Tests put a restarted server in its place, and one leaves it disposed, so StandIn.Dispose
    /// has to bear a second call.
    /// </summary>
    private StandIn server;

    public StandInTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "patch", "Data"));
        File.WriteAllText(Path.Combine(folder, "patch", "Data", "revisions.txt"), "1");
        // One level above the patch folder, just where "..%2Fsecret.txt" would lead if the decoded
        // path were joined unchecked.
        File.WriteAllText(Path.Combine(folder, "secret.txt"), "not yours");
        ServerWorld.LoadTables();
        server = Open();
    }

    public void Dispose()
    {
        // The server stops first, since its store lies in the folder that is deleted below.
        server.Dispose();
        web.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static CancellationToken Stop => TestContext.Current.CancellationToken;

    /// <summary>
    /// Built anew at each read: every start gets a fresh referee but the same folders, which is how
    /// a restarted server finds what the last one stored.
    /// </summary>
    private StandInOptions Options => new() { DataFolder = Path.Combine(folder, "data"), PatchFolder = Path.Combine(folder, "patch"), SamplePlayers = 0, Referees = new ScriptedReferee() };

    private StandIn Open() => StandIn.Start(Options);

    /// <summary>
    /// Reads the gateway's address at the time of the call, so after a restart it reaches the new
    /// server. The visitor is connected but not logged in.
    /// </summary>
    private async Task<Visitor> Come()
    {
        var answer = JsonSerializer.Deserialize<Dictionary<string, string>>(await web.GetStringAsync($"http://{server.Gateway}/gateway/qel/query?cli_ver=1&cli_os=android", Stop))!;
        return new Visitor(server, answer["server"]);
    }

    /// <summary>
    /// Logging in comes first because it sets host.Id, by which the realm is then changed. The win
    /// and the ticket are put straight into the player's state instead of being played for. The
    /// response only says that the room was made; the invitation with its address and party follows
    /// as a push.
    /// </summary>
    private MultiplayInvitation OpenRoom(Visitor host)
    {
        host.LogIn("first");
        server.Change(realm =>
        {
            realm.Players[host.Id].RecordWin(DungeonTable.GetData(10410), 3);
            realm.Players[host.Id].Grant([new Prize(ItemCode.RaidTicket, 1)], Reason.None);
        });
        Assert.True(host.Ask<MultiplayCreateResp>(new MultiplayCreateReq { BattleType = PartyBattleType.Raid, BattleIndex = 60101, Difficulty = 1 }).Result);
        return host.Next<MultiplayInvitationNoti>().MultiplayInvitation!;
    }

    /// <summary>
    /// Ask sends link.Id as the user, so that has to be set before.
    /// </summary>
    private static bool Enters(Visitor link, MultiplayInvitation way) => link.Ask<MultiplayLoginResp>(new MultiplayLoginReq { PartyId = way.PartyId }).Result;

    [Fact]
    public async Task The_web_side_serves_patches_and_nothing_beside_them()
    {
        Assert.Equal("1", await web.GetStringAsync($"http://{server.Gateway}/patch/Data/revisions.txt", Stop));
        // In turn: an encoded step upwards, a doubled slash that leaves a rooted path
        // (Path.Combine would drop the patch folder before it), a folder instead of a file, and a
        // path outside /patch.
        foreach (string path in (string[])["/patch/..%2Fsecret.txt", "/patch//etc/passwd", "/patch/Data", "/other"])
            Assert.Equal(HttpStatusCode.NotFound, (await web.GetAsync($"http://{server.Gateway}{path}", Stop)).StatusCode);
    }

    [Fact]
    public async Task Beyond_this_machine_everything_goes_through_TLS()
    {
        // Frees the data folder. The start that throws must leave it free too, as the next one
        // uses the same.
        server.Dispose();
        Assert.Throws<InvalidOperationException>(() => StandIn.Start(Options with { Address = IPAddress.Any }));

        using var key = ECDsa.Create();
        using var made = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256).CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
        // The detour through PKCS#12 is for Windows, whose TLS can't serve with a key that exists
        // only in memory.
        using var certificate = X509CertificateLoader.LoadPkcs12(made.Export(X509ContentType.Pfx), null);
        server = StandIn.Start(Options with { HostName = "localhost", Tls = new() { ServerCertificate = certificate } });
        // A self-signed certificate fails the usual chain check, so exactly this one is accepted
        // instead.
        using var secure = new HttpClient(new HttpClientHandler { ServerCertificateCustomValidationCallback = (_, shown, _, _) => certificate.Equals(shown) });
        var answer = JsonSerializer.Deserialize<Dictionary<string, string>>(await secure.GetStringAsync($"https://{server.Gateway}/gateway/qel/query", Stop))!;
        Assert.StartsWith("localhost:", answer["server"]);
        Assert.Equal("1", await secure.GetStringAsync(answer["patch"] + "/Data/revisions.txt", Stop));
        // The same port doesn't answer plain HTTP once TLS is on.
        await Assert.ThrowsAsync<HttpRequestException>(() => web.GetStringAsync($"http://{server.Gateway}/patch/Data/revisions.txt", Stop));

        var tls = new SslClientAuthenticationOptions { TargetHost = "localhost", RemoteCertificateValidationCallback = (_, shown, _, _) => certificate.Equals(shown) };
        using var host = new Visitor(server, answer["server"], tls);
        var way = OpenRoom(host);
        using var plain = new Visitor($"{way.ServerIP}:{way.ServerPort}");
        // Told, not asked, since the room hangs up instead of answering. Tell doesn't fill in the
        // user, so it's given here; the wait in Next sends the message.
        plain.Tell(new MultiplayLoginReq { UserId = host.Id, PartyId = way.PartyId });
        plain.Next<Halvex.LinkSessionDisconnected>();
        using var link = new Visitor($"{way.ServerIP}:{way.ServerPort}", tls: tls) { Id = host.Id };
        Assert.True(Enters(link, way));
    }

    [Fact]
    public async Task A_player_comes_back_as_the_same_after_a_restart()
    {
        long id;
        // The block closes the connection before the server restarts.
        using (var visitor = await Come())
        {
            var login = visitor.LogIn("kit token of one machine");
            Assert.True(login is { Result: true, Newbie: true, AuthToken.Length: > 0 } && login.ServerTime > DateTime.UtcNow.AddMinutes(-1));
            id = login.UserId;
            var profile = visitor.Ask<UserInfoResp>(new UserInfoReq()).User!.Profile!;
            Assert.StartsWith("_", profile.Nickname);
            Assert.Equal(5, visitor.Ask<HeroListResp>(new HeroListReq()).Heroes!.Count);

            profile.Nickname = "Marigold";
            Assert.True(visitor.Ask<PlayerInfoSetResp>(new PlayerInfoSetReq { Type = 2, Player = profile }).Result);
        }
        server.Dispose();
        server = Open();
        using var again = await Come();
        Assert.Equal(id, again.LogIn("kit token of one machine").UserId);
        var user = again.Ask<UserInfoResp>(new UserInfoReq()).User!;
        Assert.Equal("Marigold", user.Profile!.Nickname);
        Assert.Equal(-1, user.AdvDungeonId);
        // The store is closed before its file is read, so that the search sees what was written.
        // The login secret must not be found there as plain text.
        server.Dispose();
        Assert.DoesNotContain("kit token", File.ReadAllText(Path.Combine(folder, "data", "store", "realm.db")));
    }

    [Fact]
    public async Task Two_players_have_their_own_things()
    {
        using var one = await Come();
        using var two = await Come();
        Assert.NotEqual(one.LogIn("first").UserId, two.LogIn("second").UserId);
        // An id that neither player's heroes have.
        long foreign = 1_000_000;
        Assert.Equal(ResultCode.ErrHeroUnit, one.Ask<HeroLockResp>(new HeroLockReq { HeroId = foreign, Lock = true }).ResultCode);
        Assert.Equal(ResultCode.InvalidParameter, one.Ask<HeroPartySaveResp>(new HeroPartySaveReq { Heroes = [foreign] }).ResultCode);

        long hero = one.Ask<HeroListResp>(new HeroListReq()).Heroes![1].HeroId;
        Assert.True(one.Ask<HeroPartySaveResp>(new HeroPartySaveReq { Type = PartyType.Maze, Heroes = [hero] }).Result);
        var party = one.Ask<HeroPartyListResp>(new HeroPartyListReq()).HeroPartyList![0]; // for all contents the same
        // One hero saved, nine places returned: the rest is filled with zeros.
        Assert.Equal([hero, 0, 0, 0, 0, 0, 0, 0, 0], party.Heroes!);

        foreach (var visitor in new[] { one, two }) visitor.Ask<ChattingSubscribeResp>(new ChattingSubscribeReq { ChannelType = ChannelType.GeneralChattingRoom });
        one.Ask<ChattingRes>(new ChattingReq { ChannelType = ChannelType.GeneralChattingRoom, SubId = 1, Text = "Hello" });
        Assert.Equal("Hello", two.Next<ChattingNoti>().ChatMessage!.Text);
    }

    [Fact]
    public async Task Every_request_is_answered()
    {
        using var visitor = await Come();
        Assert.Equal(ResultCode.IllegalCondition, visitor.Ask<UserInfoResp>(new UserInfoReq()).ResultCode);
        visitor.LogIn("first");
        Assert.Equal(ResultCode.NotReady, visitor.Ask<GachaResp>(new GachaReq()).ResultCode);
        // The answer to ItemMixReq is a StoneMixResp, so the names of a pair needn't match.
        Assert.Equal(ResultCode.InvalidParameter, visitor.Ask<StoneMixResp>(new ItemMixReq()).ResultCode);
        Assert.Equal(ResultCode.GuildNoUser, visitor.Ask<GuildIGetInfoResp>(new GuildIGetInfoReq()).ResultCode);

        // Empty as they are, all get through: the server neither falls silent nor breaks.
        Type[] unawaited =
        [
            typeof(RefreshResource), typeof(MultiplayGameReady), typeof(UserPartyLoadingInfoReq), typeof(FriendlyPvPStart), typeof(FriendlyPvPEnd),
            typeof(GuildWarJoinMemberInfoReq), typeof(GMAchievementClearReq),
        ];
        // Found by reflection, so a new request type is tested without being added here: it must
        // be answered even with default values, or be listed above. The key is true for the
        // requests of rooms, false for those of the lobby.
        var ofRooms = typeof(Request).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Request)) && !type.IsAbstract)
            .Except(unawaited).ToLookup(static type => type.IsAssignableTo(typeof(MultiplayRequest)));
        foreach (var kind in ofRooms[false])
            Assert.True(visitor.Ask<Response>((Request)Activator.CreateInstance(kind)!).ResultCode != ResultCode.InternalError, kind.Name);

        // Only these are the room server's to answer, although the lobby gets them too.
        foreach (var kind in ofRooms[true]) visitor.Tell((Request)Activator.CreateInstance(kind)!);
        // A probe: had the lobby answered one of the room requests before it, Next would return
        // that answer first and the type wouldn't match.
        visitor.Tell(new MatchingConfigReq());
        Assert.IsType<MatchingConfigResp>(visitor.Next<Response>());
    }

    [Fact]
    public async Task A_room_admits_who_is_expected_and_sits_in_the_lobby_and_then_goes_by_the_connection()
    {
        using var host = await Come();
        using var stranger = await Come();
        stranger.LogIn("second");
        var way = OpenRoom(host);
        using var link = new Visitor($"{way.ServerIP}:{way.ServerPort}") { Id = host.Id };
        bool AsksFor(byte state) => link.Ask<MultiplayChangeStateResp>(new MultiplayChangeStateReq { MultiplayState = state }).Result;
        bool LogsInAs(long id)
        {
            link.Id = id;
            return Enters(link, way);
        }

        // Refused because nobody has logged in on this link yet. The stranger is refused next,
        // although logged in to the lobby, because the room doesn't expect them.
        Assert.False(AsksFor(MultiplayStateType.ReadyOn));
        Assert.False(LogsInAs(stranger.Id));
        Assert.True(LogsInAs(host.Id));
        // From here the link claims to be the stranger. The room keeps to the login made on this
        // connection, so the states are granted and the echo below carries the host's id.
        link.Id = stranger.Id;
        Assert.All([MultiplayStateType.ReadyOn, MultiplayStateType.Enter, MultiplayStateType.EnterComplated, MultiplayStateType.Battle], state => Assert.True(AsksFor(state)));
        link.Tell(new MultiplayGameSync { UserId = stranger.Id, Type = unchecked((sbyte)SyncType.ApplicationState), IntParam1 = 1 });
        Assert.True(link.Next<MultiplayGameSyncBroadcast>() is { SyncInfoLists: [{ IntParam1: 1 }] } echo && echo.UserId == host.Id);

        // Who has left the lobby can't be claimed any more.
        host.Tell(new LogOut());
        // Sends the log-out and waits for an answer to a later request on the same link, so the
        // lobby has dealt with the log-out before the next link tries.
        host.Ask<Response>(new UserInfoReq());
        using var late = new Visitor($"{way.ServerIP}:{way.ServerPort}") { Id = host.Id };
        Assert.False(late.Ask<MultiplayReLoginResp>(new MultiplayReLoginReq { PartyId = way.PartyId }).Result);
    }

    [Fact]
    public async Task A_room_refuses_its_own_member_from_another_address()
    {
        using var host = await Come();
        var way = OpenRoom(host);
        // A relay: the visitor connects to this listener, and its bytes go on to the room from a
        // socket bound to 127.0.0.2. The room thus sees the right member and party, but another
        // address than the host's.
        using var detour = new TcpListener(IPAddress.Loopback, 0);
        detour.Start();
        using var elsewhere = new TcpClient(new IPEndPoint(IPAddress.Parse("127.0.0.2"), 0));
        await elsewhere.ConnectAsync(IPAddress.Loopback, way.ServerPort, Stop);
        // The constructor returns once connected, which works before the accept below because the
        // listener's backlog completes the connection.
        using var thief = new Visitor(detour.LocalEndpoint.ToString()!) { Id = host.Id };
        using var near = await detour.AcceptTcpClientAsync(Stop);
        // Not awaited: both directions have to run while the login is tried.
        _ = near.GetStream().CopyToAsync(elsewhere.GetStream(), Stop);
        _ = elsewhere.GetStream().CopyToAsync(near.GetStream(), Stop);
        Assert.False(Enters(thief, way));

        // The failed attempt must not use up the member's place.
        using var link = new Visitor($"{way.ServerIP}:{way.ServerPort}") { Id = host.Id };
        Assert.True(Enters(link, way));
    }

    [Fact]
    public async Task The_town_hears_of_events_players_and_balances()
    {
        // Row 901 has no end and is live, 902 ended in 2020, 903 is closed, so 901 alone may be
        // listed. They are added before the visitor asks.
        foreach (var (row, end, live) in new[] { (901, "-1", LiveCheck.Live), (902, "2020-01-01", LiveCheck.Live), (903, "-1", LiveCheck.Close) })
            EventAdminTable.table_.AddData(row, new() { Index = row, EventData = 2, EventStartDate = "-1", EventEndDate = end, LiveCheck = (short)live });
        using var visitor = await Come();
        visitor.LogIn("first");
        var events = visitor.Ask<EventListResp>(new EventListReq());
        // The range leaves out whatever events the loaded tables bring along.
        Assert.Equal([901], events.EventList!.Where(static e => e.EventIndex is > 900 and < 1000).Select(static e => e.EventIndex));
        Assert.Contains(events.EventProgressList!, static e => e.EventType == 2);
        Assert.Equal(5, visitor.Ask<PlayerDetailResp>(new PlayerDetailReq { PlayerId = visitor.Id }).PlayerDetail!.PlayerProfile!.HeroProfiles!.Count);
        Assert.Equal(ResultCode.NotFoundKey, visitor.Ask<PlayerDetailResp>(new PlayerDetailReq { PlayerId = 12345 }).ResultCode);
        Assert.Equal(60, visitor.Ask<GetResourceStatisticsResp>(new GetResourceStatisticsReq()).ResEnergy);
        // Takes the added rows out of the static tables again, which later tests share.
        TableManager.UnloadAll();
    }

    [Fact]
    public async Task A_broken_archive_of_tables_doesnt_keep_the_server_from_starting()
    {
        server.Dispose();
        // Otherwise the tables loaded by the constructor would still be there, whatever became of
        // the archive.
        TableManager.UnloadAll();
        Directory.CreateDirectory(Path.Combine(folder, "patch", "Data", "patch"));
        File.WriteAllText(Path.Combine(folder, "patch", "Data", "patch", "1.zip"), "junk");
        server = Open();
        Assert.Equal("junk", await web.GetStringAsync($"http://{server.Gateway}/patch/Data/patch/1.zip", Stop));
    }

    [Theory]
    [InlineData("server-key.xml", "", false)]
    [InlineData("client-key.xml", "<RSAKeyValue><Modulus>AQ", false)]
    [InlineData("server-key.xml*", "junk", true)]
    public async Task A_damaged_key_comes_back_from_its_copy_or_is_made_anew(string files, string damage, bool lost)
    {
        var before = (server.ServerKey, server.ClientKey);
        string key = Path.Combine(Options.DataFolder, "server-key.xml"), first = File.ReadAllText(key);
        server.Dispose();
        foreach (string file in Directory.GetFiles(Options.DataFolder, files)) File.WriteAllText(file, damage);
        server = Open();
        // Both must equal lost: the report, and whether either key differs from before.
        Assert.Equal((lost, lost), (server.HasLostKey, before != (server.ServerKey, server.ClientKey)));
        using (var visitor = await Come()) Assert.True(visitor.LogIn("first").Result);

        Restart();
        Assert.Equal(lost, server.HasLostKey); // until the player has been told
        // Records which key the player has been told of; with that the report ends at the next
        // start.
        server.Change(realm => realm.Store.Get<KnownKey>().Told = server.ServerKey);
        Restart();
        Assert.False(server.HasLostKey);
        // Puts the first key back. In the lost case it differs from the one told, and even so no
        // loss may be reported.
        File.WriteAllText(key, first);
        Restart();
        Assert.False(server.HasLostKey);

        void Restart()
        {
            server.Dispose();
            server = Open();
        }
    }

    [Fact]
    public async Task Long_lists_are_refused_and_whoever_floods_the_lobby_is_cut_off_alone()
    {
        using var greedy = await Come();
        using var other = await Come();
        greedy.LogIn("greedy");
        other.LogIn("other");
        // The refusal is an ordinary answer; the connection stays open for the flood below.
        Assert.Equal(ResultCode.ReachedLimit, greedy.Ask<PlayerInfoListResp>(new PlayerInfoListReq { UserIdList = [.. new long[50_000]] }).ResultCode);
        // While this transaction lasts, no request has its turn.
        server.Change(_ =>
        {
            for (int i = 0; i < 2000; i++) greedy.Tell(new HeroListReq());
            // This wait also sends the 2000 requests. It runs inside the transaction, so cutting
            // the link off must not need a turn of its own.
            greedy.Next<Halvex.LinkSessionDisconnected>();
        });
        Assert.True(other.Ask<HeroListResp>(new HeroListReq()).Result);
    }

    [Fact]
    public async Task Who_asks_once_doesnt_wait_for_who_asks_a_lot()
    {
        const int Many = 500;
        using var greedy = await Come();
        using var other = await Come();
        greedy.LogIn("greedy");
        other.LogIn("other");
        // Counts the greedy player's served requests; before takes the count when the other's turn
        // comes. Its -1 would fail the range below if that never happened.
        int served = 0, before = -1;
        // Added after both logins, so that they aren't counted.
        server.Change(realm => realm.Listeners += (player, _) =>
        {
            if (player.Id == greedy.Id) served++;
            else before = served;
        });
        server.Change(_ =>
        {
            // The first of them has its turn already, and waits for this transaction.
            for (int i = 0; i < Many; i++) greedy.Tell(new HeroListReq());
            greedy.Send();
            // Of 500 requests one has left the queue, so 499 wait. Only when all have arrived is
            // the other's sent, which makes it 500 and certainly the last.
            Assert.True(SpinWait.SpinUntil(() => server.Waiting == Many - 1, 30_000));
            other.Tell(new HeroListReq());
            other.Send();
            Assert.True(SpinWait.SpinUntil(() => server.Waiting == Many, 30_000));
        });
        Assert.True(other.Next<HeroListResp>().Result);
        // Served in order of arrival, the other would come after all 500. Taking turns between
        // players lets it in after a few, with 20 as the margin.
        Assert.InRange(before, 0, 20);
    }

    /// <summary>
    /// The constructor's server still holds the folder.
    /// </summary>
    [Fact]
    public void Players_have_one_server_at_a_time() => Assert.Throws<FolderInUseException>(Open);

    [Fact]
    public async Task A_second_login_ends_the_first()
    {
        using var first = await Come();
        first.LogIn("same");
        using var second = await Come();
        second.LogIn("same");
        Assert.Equal(UserNotiType.DuplicateLogIn, first.Next<UserNotification>().Type);
        // The first connection stays open and gets answers, but counts as not logged in.
        Assert.Equal(ResultCode.IllegalCondition, first.Ask<UserInfoResp>(new UserInfoReq()).ResultCode);
    }
}
