using System.Text.RegularExpressions;
using Halvex;
using Qel.Shared;
using QelNotify;

namespace Client.Tests.Player;

/// <summary>A player who has logged in at noon, with design rows of the test's own; what is asked of the server stays here.</summary>
public abstract partial class PlayerWorld : ClientWorld
{
    protected static readonly DateTime Noon = new(2024, 5, 15, 12, 0, 0, DateTimeKind.Utc); // a Wednesday

    protected const long PlayerId = 7;

    private readonly ThreadlessFlow flow = new();
    private readonly List<Request> requests = [];
    private readonly List<(eResrouceType, long)> changes = [];

    protected PlayerWorld()
    {
        GameStart.Run();
        Step();
        Hub.Instance = new Hub();
        Hub.Instance.Attach(flow);
        flow.Start();
        new Request().Bind((Request request) => requests.Add(request));
        UserInforefresh.Regist(message => changes.Add((((UserInforefresh)message).type, ((UserInforefresh)message).value)));
        SetTime(Noon);
        StringTable.Init(eLocalize.eng);
        StringTable.UnloadAll(); // what another test has loaded
        StringTable.Init(eLocalize.eng);
        Logged.Clear();
    }

    protected static Qel.Logics.User Me => Qel.Logics.User.instance;

    protected static void SetTime(DateTime time) => AuthNetwork.CompleteAuth(new AuthResp { UserId = PlayerId, ServerTime = time });

    protected static void Set(params (int Key, double Value)[] globals)
    {
        foreach (var (key, value) in globals) GlobalTable.table_.AddData(key, new GlobalTable { Index = key, Value = value });
    }

    protected Qel.Shared.User LogIn(Qel.Shared.User record)
    {
        Me.SetUserInfo(record);
        changes.Clear();
        return record;
    }

    /// <summary>Lets what was posted come in.</summary>
    protected void Deliver()
    {
        while (flow.TryDispatchAll() > 0) { }
    }

    /// <summary>What was asked of the server since the last call.</summary>
    protected List<T> Asked<T>() where T : Request
    {
        Deliver();
        var found = requests.OfType<T>().ToList();
        requests.Clear();
        return found;
    }

    protected void Answer(Request request, Response answer)
    {
        answer.InResponseOf(request).Post();
        Asked<Request>(); // which lets it come in
        Step();
    }

    /// <summary>The resources that were announced since the last call.</summary>
    protected List<(eResrouceType Type, long Value)> Changes()
    {
        var found = changes.ToList();
        changes.Clear();
        return found;
    }

    /// <summary>The numbers of the System texts that were wanted since the last call, for messages to the player. None of them exists here.</summary>
    protected List<int> Told()
    {
        var found = Errors.Select(static line => MissingText().Match(line)).Where(static match => match.Success)
            .Select(static match => int.Parse(match.Groups[1].Value, null)).ToList();
        Logged.Clear();
        return found;
    }

    [GeneratedRegex(@"Index:(\d+)\|StringSystem")]
    private static partial Regex MissingText();

    public override void Dispose()
    {
        Hub.Instance.Stop();
        base.Dispose();
    }
}
