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
    private int? code;
    private Response? refusal;
    private bool asked;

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
        Connect();
        Qel.Logics.GuildWar.MyAttackParty.AddRange([new(), new(), new()]);
        new ProbeReq().Bind(static (ProbeReq probe) => new ProbeResp { Id = probe.Id }.InResponseOf(probe).Post());
        new Request().Bind((Request request) =>
        {
            if (request is MultiplayRequest) return; // for the server of a room
            var answer = (Response)(request is ItemMixReq { MixTableIndex: 0 } ? new StoneMixResp() : EventFactory.Global.Create(request.GetTypeId() + 1)!);
            if (asked) answer.Result = true; // what follows the refusal goes well
            else if (code is null) answer = null;
            else (refusal, answer.ResultCode) = (answer, code.Value);
            asked = true;
            answer?.InResponseOf(request).Post();
        });
    }

    private static void Connect()
    {
        var link = (ClientContext)typeof(NetDevice).GetField("sessionClientContext", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(NetDevice.instance)!;
        link.OnConnected(1);
        link.OnFullyEstablished();
    }

    /// <summary>All that the server's code can answer, and one that no client knows.</summary>
    private static IEnumerable<int> Codes => Directory.EnumerateFiles(Path.Combine(Sources.Root, "src", "Server"), "*.cs", SearchOption.AllDirectories)
        .SelectMany(static file => NamedCode().Matches(File.ReadAllText(file))).Select(static match => match.Groups[1].Value).Distinct()
        .Select(static name => (int?)typeof(ResultCode).GetField(name)?.GetRawConstantValue()).OfType<int>().Append(4711).Distinct();

    /// <summary>Whatever the requests and the features' logics ask of the lobby.</summary>
    private static IEnumerable<MethodInfo> Tasks => typeof(ProtocolLobby).Assembly.GetTypes()
        .Where(static type => type == typeof(ProtocolLobby) || type.Namespace == "Qel.Logics" && !type.Name.Contains("Billing"))
        .SelectMany(static type => type.GetMethods(BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(static method => method.ReturnType == typeof(IEnumerator) && !method.ContainsGenericParameters && !method.Name.Contains('<')
            && method.GetParameters() is [{ ParameterType: var first }, ..] && first == typeof(Coroutine)
            && method.Name is not (nameof(ProtocolLobby.CheckRedirector) or "SkipGachaTutorial") // they only wait
            && !method.Name.Contains("Login")); // which need the server of a room

    [Theory, InlineData(eLocalize.eng), InlineData(eLocalize.kor)]
    public void Every_refused_request_tells_its_player_why(eLocalize language)
    {
        StringTable.Init(language);
        StringTable.LoadStringTable();
        var wrong = new SortedSet<string>();
        foreach (int? answer in Codes.Cast<int?>().Append(null))
        foreach (var task in Tasks.Where(static task => task.IsStatic || OwnerOf(task) is not null))
        {
            // An echo of the task before may still come in, so a fault has to show twice.
            if (Fault(task, answer, language) is not null && Fault(task, answer, language) is { } fault) wrong.Add($"{task.DeclaringType!.Name}.{task.Name}, {(answer is { } known ? ResultCode.GetName(known) : "no answer")}: {fault}");
        }
        Assert.True(wrong.Count == 0, $"{wrong.Count} faults\n{string.Join("\n", wrong)}");
    }

    private static object? OwnerOf(MethodInfo task) => task.IsStatic ? null
        : task.DeclaringType!.GetProperty("instance", BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy)?.GetValue(null);

    private string? Fault(MethodInfo task, int? answer, eLocalize language)
    {
        (code, asked, refusal) = (answer, false, null);
        // What the task before has set off.
        Qel.CoroutineSystem.StopAll();
        WaitForEvent.ExpireAll();
        Step();
        UIBlocking.Clear();
        Qel.Logics.Chat.instance.ChatReqCount = 0; // who writes a lot has to wait
        Logged.Clear();
        int told = Told.Count;
        object?[] arguments = [.. task.GetParameters().Skip(1).Select(static parameter => RequestTableTests.Sample(parameter.ParameterType))];
        Coroutine.Start(running => (IEnumerator)task.Invoke(OwnerOf(task), [running, .. arguments])!);
        Step(2);
        // The end of a battle waits until the server knows the battle again.
        for (int i = 0; i < 65 && !asked && task.Name.Contains("End"); i++) Step(2, 1);
        Step(2);
        if (answer is null)
        {
            WaitForEvent.ExpireAll();
            Step(2);
        }
        if (!asked) return null;
        if (UIBlocking.IsBlock) return "input stays blocked";
        if (Told.Count == told) return refusal is not null && RefusalTexts.IsNoFailure(refusal) || Logged.Exists(static line => line.Contains("Nobody waits")) ? null : "silence";
        if (Told.Count > told + 1) return "said twice";
        return Told.Last.Length == 0 || Code().IsMatch(Told.Last) || language == eLocalize.kor && !Hangul().IsMatch(Told.Last) ? $"says '{Told.Last}'" : null;
    }

    [GeneratedRegex(@"ResultCode\.(\w+)")]
    private static partial Regex NamedCode();

    [GeneratedRegex(@"\d{2}|Resp\b|\{\d")]
    private static partial Regex Code();

    [GeneratedRegex("[가-힣]")]
    private static partial Regex Hangul();
}
