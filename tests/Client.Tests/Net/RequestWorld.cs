using Client.Tests.Player;
using Halvex;
using Qel.Shared;

namespace Client.Tests.Net;

/// <summary>A player whose requests the test answers one by one.</summary>
public abstract class RequestWorld : PlayerWorld
{
    protected RequestWorld() => LogIn(new() { Profile = new() { Nickname = "Old", Level = 10 } });

    /// <summary>How often <see cref="Call"/> was called back.</summary>
    protected int Calls { get; private set; }

    protected void Call() => Calls++;

    /// <summary>Answers the one request that is waiting, and gives it. What the answer sets off can be asked for afterwards.</summary>
    protected T Reply<T>(Response answer) where T : Request
    {
        var request = Assert.Single(Asked<T>());
        answer.InResponseOf(request).Post();
        Deliver();
        Step();
        return request;
    }

    protected static T No<T>(int code) where T : Response, new() => new() { ResultCode = code };

    protected void KeepSilent()
    {
        Asked<Request>();
        WaitForEvent.ExpireAll();
        Deliver();
        Step();
    }
}
