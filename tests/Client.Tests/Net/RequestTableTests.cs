/*
 * Starts the request coroutines of ProtocolLobby one after another with made-up arguments and
 * answers them within the process. A task is wrong if it logs an expired wait, a surrender or an
 * exception, and the tasks that ask nothing have to be exactly those listed in silent. The bound
 * handler notes each request in asked, which is cleared for every task together with the log.
 * Sample builds the arguments and serves RefusalTests too.
 */
using System.Collections;
using System.Linq.Expressions;
using System.Reflection;
using Halvex;
using Host;
using Qel.Objects;
using Qel.Shared;

namespace Client.Tests.Net;

/// <summary>All requests to the lobby, each started once and answered within the same flow.</summary>
public class RequestTableTests : ClientWorld
{
    // They need a window, a full party, friends or a connection first, or never ask for more than is there.
    private static readonly string[] silent =
    [
        "GameEnd", "ItemUseSelectTicket", "OnMazeEndReq", "PartiesSave", "PartySave", "RecieveMailRewardAll", "RequestAllFriendSendPoint",
        "RequestCostumeCombine", "RequestGrandArenaEnd", "RequestGrandArenaPartySave", "RequestGuildWarFieldInfo",
        "RequestWorldRaidEnd", "RequestWorldRaidPartySave", "RequsetChattingSubscribe",
    ];

    private readonly List<Type> asked = [];

    /// <summary>
    /// Builds a value with just enough in it for a request to be sent. Other types than those
    /// handled first need a constructor without parameters, or CreateInstance throws.
    /// </summary>
    internal static object? Sample(Type type)
    {
        if (type == typeof(string)) return "text";
        if (type == typeof(object)) return "name";
        // Compiles a callback with the delegate's own parameters that does nothing and returns the
        // default of its return type.
        if (typeof(Delegate).IsAssignableFrom(type))
            return Expression.Lambda(type, Expression.Default(type.GetMethod("Invoke")!.ReturnType), type.GetMethod("Invoke")!.GetParameters().Select(static p => Expression.Parameter(p.ParameterType))).Compile();
        if (type.IsPrimitive) return type == typeof(bool) ? true : Convert.ChangeType(2, type);
        // Takes the second value, as the first is often the one for nothing; an enum with a single
        // value would throw here.
        if (type.IsEnum) return Enum.GetValues(type).GetValue(1);
        var sample = Activator.CreateInstance(type)!;
        switch (sample)
        {
            case ExchangeItem item: item.type = eExchangeType.Hero; break;
            case Qel.Logics.Item.RequestEquipInfo info: info.equip_ = new(); break;
            case Qel.Objects.Guild guild: guild.Info = new(); break;
        }
        // A list gets one sample of its element type, so code that looks at the first entry finds
        // one.
        if (sample is IList list) list.Add(Sample(type.GetGenericArguments()[0]));
        return sample;
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Every_request_is_sent_and_takes_the_answer_that_follows_it(bool granted)
    {
        var game = new SceneObject("game");
        game.AddComponent<Qel.CoroutineSystem>();
        game.AddComponent<QelLogic>();
        game.AddComponent<DrawingManager>();
        game.AddComponent<UserProfileManager>();
        game.AddComponent<NetDevice>();
        game.AddComponent<Qel.Scene.SceneManager>().StartScene = eScene.None;
        Step();
        new ProbeReq().Bind(static (ProbeReq probe) => new ProbeResp { Id = probe.Id }.InResponseOf(probe).Post());
        new Request().Bind((Request request) =>
        {
            asked.Add(request.GetType());
            // Stones are mixed with the request for items, but have an answer of their own.
            bool stones = request is ItemMixReq { MixTableIndex: 0 };
            // The id after the request's own is that of its answer.
            var answer = stones ? new StoneMixResp() : (Response)EventFactory.Global.Create(request.GetTypeId() + 1)!;
            answer.Result = granted; // and nothing else: a server may leave out whatever it likes
            answer.InResponseOf(request).Post();
        });

        var wrong = new List<string>();
        var quiet = new List<string>();
        var tasks = typeof(ProtocolLobby).GetMethods()
            .Where(static m => m.ReturnType == typeof(IEnumerator) && m.Name is not ("CheckRedirector" or "RequestMultiplayLogoff")).ToArray();
        foreach (var task in tasks)
        {
            asked.Clear();
            Logged.Clear();
            // The first parameter is the running coroutine, which is passed in the call below.
            object?[] arguments = [.. task.GetParameters().Skip(1).Select(static p => Sample(p.ParameterType))];
            Coroutine.Start(t => (IEnumerator)task.Invoke(null, [t, .. arguments])!);
            Step(5);
            // Each request has been answered by now, so a wait that is still open is for an answer
            // of another type. Expiring it puts that into the log, where the check below finds it.
            WaitForEvent.ExpireAll();
            Step(2);
            if (asked.Count == 0) quiet.Add(task.Name);
            if (Logged.FirstOrDefault(static l => l.Contains("expired") || l.Contains("gave up") || l.Contains("Exception")) is { } missing) wrong.Add($"{task.Name}: {missing}");
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
        // The names are compared in ordinal order, so silent has to be kept sorted that way. A
        // task that starts or stops asking has to be taken from the list or added to it.
        Assert.Equal(silent, quiet.Order(StringComparer.Ordinal));
        // Guards the search itself: if the filter found hardly any methods, the checks above would
        // say little.
        Assert.InRange(tasks.Length, 200, 300);
    }
}
