using Halvex;
using Qel.Shared;
using Server;
using Server.Lobby;

namespace Qel.Bench.Pacing;

/// <summary>A new player at a server of his own, without sockets. Only requests change what he owns, and only what he does moves the clock.</summary>
internal sealed class Seat : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("player-bench-").FullName;
    private readonly ServerClock clock = new(new FirstEvening());
    private readonly Realm realm;
    private readonly DateTime began;

    public Seat(int seed)
    {
        ProtocolRegistry.RegisterAll(EventFactory.Global);
        realm = new(new() { DataFolder = folder, PatchFolder = folder, Clock = clock, Seed = seed, Fault = static text => throw new InvalidOperationException(text) });
        began = realm.Now;
        Me = LogIn();
    }

    /// <summary>For reading. Take a record anew after each request.</summary>
    public Player Me { get; }

    public TimeSpan Played { get; private set; }

    public int Day => (realm.Now.Date - began.Date).Days + 1;

    /// <summary>Null when it is refused. That takes no time: a person sees that the button is dim.</summary>
    public T? Try<T>(Event request, double seconds) where T : Response
    {
        realm.Store.Rollback();
        if (realm.Handlers.Answer(Me, request) is not T { Result: true } answer) return null;
        Spend(seconds);
        return answer;
    }

    public bool Try(Event request, double seconds) => Try<Response>(request, seconds) is not null;

    public T Ask<T>(Event request, double seconds = 0) where T : Response =>
        Try<T>(request, seconds) ?? throw new InvalidOperationException($"{request.GetType().Name} was refused.");

    public void Spend(double seconds)
    {
        Played += TimeSpan.FromSeconds(seconds);
        clock.Advance(TimeSpan.FromSeconds(seconds));
    }

    public void ComeBackAfter(TimeSpan pause)
    {
        realm.Store.Rollback();
        new Entrance(realm).Leave(Me);
        clock.Advance(pause);
        LogIn();
    }

    public void Dispose()
    {
        realm.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private Player LogIn() => realm.Players[new Entrance(realm).Answer(new AuthReq { Secret = nameof(Seat) }).UserId];

    private sealed class FirstEvening : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => new(2027, 1, 6, 18, 0, 0, TimeSpan.Zero);
    }
}
