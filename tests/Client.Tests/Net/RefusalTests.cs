/*
 * Starts the request coroutines that reflection finds in the client, refuses each with the result
 * codes that the server's sources name or leaves it unanswered, and checks that the player reads
 * one proper message and can still press buttons. The constructor builds a small game and binds
 * handlers that refuse the first request of a run and grant those after it. Fault plays one task
 * with one answer: it clears away what the task before left, runs the task and judges the
 * messages, the blocking and the log. Fault and the handlers share the fields code, asked,
 * askedAgain and refusal, which are set anew for each run.
 */
using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using Halvex;
using Host;
using Qel.Shared;

namespace Client.Tests.Net;

/// <summary>Whatever becomes of a request, the player reads why and can go on.</summary>
public partial class RefusalTests : ClientWorld
{
    private readonly Hub hub = new();
    private readonly TcpServer room = new("SilentRoom");
    /// <summary>
    /// What the first request of a run is refused with, or null to leave it unanswered.
    /// </summary>
    private int? code;
    private Response? refusal;
    /// <summary>
    /// The type of the first request of a run. While it is null nothing was asked yet, and once it
    /// is set the handlers grant what comes.
    /// </summary>
    private Type? asked;
    private bool askedAgain;

    public RefusalTests()
    {
        GameStart.Define();
        LoadTables();
        var game = new SceneObject("game");
        game.AddComponent<Qel.CoroutineSystem>();
        game.AddComponent<QelLogic>();
        game.AddComponent<DrawingManager>();
        game.AddComponent<UserProfileManager>();
        game.AddComponent<NetDevice>();
        game.AddComponent<UIBlocking>();
        game.AddComponent<UIAlertMessage>();
        game.AddComponent<Qel.Scene.SceneManager>().StartScene = eScene.None;
        Step();
        // Needs the NetDevice added above, so it comes after the step.
        Connect();
        QelRedirector.redirects.Add(NetDevice.instance!.SingleGameRedirect);
        hub.Attach(new SingleThreadFlow("room").Add(room));
        hub.Start();
        room.Listen("127.0.0.1", 0);
        Qel.Logics.Dungeon.instance.battleDungeonType_ = DungeonType.Raid;
        // Argument hands out this product to tasks that take one.
        Qel.Logics.Billing.instance.includeExpiredProducts.Add(new(new()));
        Qel.Logics.GuildWar.MyAttackParty.AddRange([new(), new(), new()]);
        new ProbeReq().Bind(static (ProbeReq probe) => new ProbeResp { Id = probe.Id }.InResponseOf(probe).Post());
        // What is meant for the server of a room is answered here too: that server only keeps its link.
        new Request().Bind((Request request) =>
        {
            Response? answer = AnswerTo(request);
            askedAgain |= request.GetType() == asked;
            if (asked is not null) answer.Result = true; // what follows the refusal goes well
            else if (code is null) answer = null;
            else (refusal, answer.ResultCode) = (answer, code.Value);
            // Set only after the answer is chosen, so the first request is refused and a second
            // one granted. The comparison for askedAgain also comes before it, or the first
            // request would count as its own repetition.
            asked ??= request.GetType();
            answer?.InResponseOf(request).Post();
        });
        new MultiplayGameEventReq().Bind((MultiplayGameEventReq request) =>
        {
            // This answer is no Response, so the handler above can't make it and refusal stays
            // null. The rule is the same: the first is refused or left alone, later ones are
            // granted.
            var answer = (MultiplayGameEvenAck)EventFactory.Global.Create(request.GetTypeId() + 1)!;
            (answer.Result, answer.ResultCode) = (asked is not null, code ?? 0);
            if (answer.Result || code is not null) answer.InResponseOf(request).Post();
            asked ??= request.GetType();
        });
    }

    public override void Dispose()
    {
        hub.Stop();
        base.Dispose();
    }

    private static void Connect()
    {
        // The context is a private field, so it is fetched by name and moved to the established
        // state by hand, without a server. Renaming the field breaks this line at run time, not at
        // compile time.
        var link = (ClientContext)typeof(NetDevice).GetField("sessionClientContext", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(NetDevice.instance)!;
        link.OnConnected(1);
        link.OnFullyEstablished();
    }

    /// <summary>All that the server's code can answer, and one that no client knows.</summary>
    private static IEnumerable<int> Codes => Directory.EnumerateFiles(Path.Combine(Sources.Root, "src", "Server"), "*.cs", SearchOption.AllDirectories)
        .SelectMany(static file => NamedCode().Matches(File.ReadAllText(file))).Select(static match => match.Groups[1].Value).Distinct()
        .Select(static name => (int?)typeof(ResultCode).GetField(name)?.GetRawConstantValue()).OfType<int>().Append(4711).Distinct();

    /// <summary>Whatever the game asks of a server, but for the connection itself, which comes back or ends in a dialog of its own.</summary>
    private static IEnumerable<MethodInfo> Tasks => typeof(ProtocolLobby).Assembly.GetTypes()
        .Where(static type => !type.IsAssignableTo(typeof(IRedirect)) && type != typeof(AuthNetwork) && type != typeof(Qel.Scene.SessionRenewal))
        .SelectMany(static type => type.GetMethods(BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(static method => method.ReturnType == typeof(IEnumerator) && !method.ContainsGenericParameters && !method.Name.Contains('<')
            && method.GetParameters() is [{ ParameterType: var first }, ..] && first == typeof(Coroutine)
            && method.Name is not (nameof(ProtocolLobby.CheckRedirector) or nameof(NetDevice.TestReLogin) or "SkipGachaTutorial")); // they only wait

    /// <summary>
    /// Both languages are played because Korean has a check of its own: a message without any
    /// Hangul counts as untranslated.
    /// </summary>
    [Theory, InlineData(eLocalize.eng), InlineData(eLocalize.kor)]
    public void Every_refused_request_tells_its_player_why(eLocalize language)
    {
        StringTable.Init(language);
        StringTable.LoadStringTable();
        var wrong = new SortedSet<string>();
        // The null at the end stands for no answer. Tasks of an instance that doesn't exist here
        // are left out, as they can't be called.
        foreach (int? answer in Codes.Cast<int?>().Append(null))
        foreach (var task in Tasks.Where(static task => task.IsStatic || OwnerOf(task) is not null))
        {
            // An echo of the task before may still come in, so a fault has to show twice.
            if (Fault(task, answer, language) is not null && Fault(task, answer, language) is { } fault) wrong.Add($"{task.DeclaringType!.Name}.{task.Name}, {(answer is { } known ? ResultCode.GetName(known) : "no answer")}: {fault}");
        }
        // Faults are gathered first, so one run lists them all.
        Assert.True(wrong.Count == 0, $"{wrong.Count} faults\n{string.Join("\n", wrong)}");
    }

    private static Response AnswerTo(Request request)
    {
        if (request is ItemMixReq { MixTableIndex: 0 }) return new StoneMixResp();
        // The answer normally has the id after its request. If 10 and 11 were both requests, the
        // loop would go on to 12 for either.
        int id = request.GetTypeId() + 1;
        while (EventFactory.Global.Create(id) is Request) id++; // two requests may share an answer
        return (Response)EventFactory.Global.Create(id)!;
    }

    private void EnterRoom()
    {
        var (link, game) = (NetDevice.instance!.MultiplayClient, NetDevice.instance.MultiGameRedirect);
        // A task may have closed the link or ended the redirect, so both are checked before each
        // run and only restored where needed.
        if (link.Connected && game.Redirected) return;
        link.Connect("127.0.0.1", room.LocalEndPoint!.Port);
        PlayUntil(() =>
        {
            game.OnRedirectPlay();
            return game.Redirected;
        });
    }

    /// <summary>
    /// Addresses have to lead to the silent room, or a login would fail before it asks anything.
    /// All else may be a plain sample.
    /// </summary>
    private object? Argument(ParameterInfo parameter)
    {
        int port = room.LocalEndPoint!.Port;
        if (parameter.Name is "host") return "127.0.0.1";
        if (parameter.Name is "port") return port;
        if (parameter.ParameterType == typeof(MultiplayInvitation)) return new MultiplayInvitation { ServerIP = "127.0.0.1", ServerPort = port };
        if (parameter.ParameterType == typeof(Qel.Logics.InviteInfo)) return new Qel.Logics.InviteInfo(new(), "127.0.0.1", port);
        if (parameter.ParameterType == typeof(Qel.Logics.Billing.Product)) return Qel.Logics.Billing.instance.includeExpiredProducts[0];
        return RequestTableTests.Sample(parameter.ParameterType);
    }

    /// <summary>
    /// FlattenHierarchy also finds an instance property inherited from a base class. The result is
    /// null for static tasks and where no instance exists.
    /// </summary>
    private static object? OwnerOf(MethodInfo task) => task.IsStatic ? null
        : task.DeclaringType!.GetProperty("instance", BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy)?.GetValue(null);

    /// <summary>
    /// Returns null if all is well, otherwise the fault in words. The leftovers of the task before
    /// are stopped, expired and stepped through before the messages are counted, so that its late
    /// messages aren't blamed on this one.
    /// </summary>
    private string? Fault(MethodInfo task, int? answer, eLocalize language)
    {
        (code, asked, askedAgain, refusal) = (answer, null, false, null);
        // What the task before has set off.
        Qel.CoroutineSystem.StopAll();
        Qel.Scene.SceneManager.instance!.StopAllTasks();
        WaitForEvent.ExpireAll();
        Step();
        UIBlocking.Clear();
        EnterRoom();
        NetDevice.instance!.SingleGameRedirect.OnRedirectPlay(); // the server knows the battle whose end it is told
        Qel.Logics.Chat.instance.ChatReqCount = 0; // who writes a lot has to wait
        Logged.Clear();
        int told = ShownMessages.Count;
        object?[] arguments = [.. task.GetParameters().Skip(1).Select(Argument)];
        Coroutine.Start(running => (IEnumerator)task.Invoke(OwnerOf(task), [running, .. arguments])!);
        Step(2);
        // A login has to connect over a real socket first, which takes an unknown number of
        // frames.
        if (task.Name.Contains("Login")) PlayUntil(() => asked is not null);
        Step(2);
        // Lets the waits run out at once instead of in real time.
        if (answer is null)
        {
            WaitForEvent.ExpireAll();
            Step(2);
        }
        // A task that asked nothing can't be judged. One that repeated its request after silence
        // was granted the second time, so it has no failure to tell of.
        if (asked is null || answer is null && askedAgain) return null;
        if (UIBlocking.IsBlock) return "input stays blocked";
        // Saying nothing is right only for a refusal that RefusalTexts doesn't count as a failure,
        // or when the log says that nobody waited for the answer.
        if (ShownMessages.Count == told) return refusal is not null && RefusalTexts.IsNoFailure(refusal) || Logged.Any(static line => line.Contains("Nobody waits")) ? null : "silence";
        if (ShownMessages.Count > told + 1) return "said twice";
        // A code without words of its own is named, and so is that of a coupon.
        string words = ShownMessages.Last.Replace($"{refusal?.GetType().Name}: {answer}", "").Replace($"-({answer})", "");
        // The naming of a bare code was cut out above, so any code still found in the words is a
        // fault.
        return ShownMessages.Last.Length == 0 || Code().IsMatch(words) || language == eLocalize.kor && !Hangul().IsMatch(ShownMessages.Last) ? $"says '{ShownMessages.Last}'" : null;
    }

    [GeneratedRegex(@"ResultCode\.(\w+)")]
    private static partial Regex NamedCode();

    /// <summary>
    /// Finds what a player shouldn't read: two digits in a row, a class name ending in Resp, or a
    /// placeholder such as {0} that was never filled.
    /// </summary>
    [GeneratedRegex(@"\d{2}|Resp\b|\{\d")]
    private static partial Regex Code();

    [GeneratedRegex("[가-힣]")]
    private static partial Regex Hangul();
}
