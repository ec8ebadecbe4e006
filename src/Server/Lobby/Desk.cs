using Halvex;
using Qel.Shared;
using Server.Players;

namespace Server.Lobby;

/// <summary>Who answers which request. Each feature signs in for its own.</summary>
internal sealed class Desk
{
    private readonly Dictionary<Type, Func<Player, Request, Event?>> answers = [];

    public void On<T>(Func<Player, T, Event?> answer) where T : Request => answers.Add(typeof(T), (player, request) => answer(player, (T)request));

    /// <summary>For requests whose answer only confirms.</summary>
    public void On<T, TAnswer>(Action<Player, T> act) where T : Request where TAnswer : Response, new() =>
        On<T>((player, request) =>
        {
            act(player, request);
            return new TAnswer { Result = true };
        });

    public bool Knows(Request request) => answers.ContainsKey(request.GetType());

    public Event? Answer(Player player, Request request) => answers[request.GetType()](player, request);
}

/// <summary>Ends a request with a result code.</summary>
internal sealed class RefusedException(int code) : Exception($"refused with {code}")
{
    public int Code => code;
}

internal interface IFeature
{
    void Open(Desk desk);
}
