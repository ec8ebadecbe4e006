using System.Collections;
using Halvex;

namespace Server;

/// <summary>Who answers which request. None stays without an answer, since silence would block the player for a minute.</summary>
internal sealed class RequestHandlers(Realm realm, Action<Type>? unanswered)
{
    /// <summary>The most entries that a list in a request may have: more than a full bag.</summary>
    private const int LongestList = 2000;

    private readonly Dictionary<Type, Func<Player, Event, Event?>> handlers = [];
    private readonly HashSet<Type> missed = [];

    public IEnumerable<Type> RequestTypes => handlers.Keys;

    public void Add(Type request, Func<Player, Event, Event?> handler)
    {
        if (!handlers.TryAdd(request, handler)) throw new InvalidOperationException($"Two features answer {request.Name}.");
    }

    /// <summary>What the handler changed is on the disk when this returns, or undone if the answer is a refusal.</summary>
    public Event? Answer(Player player, Event request)
    {
        realm.RunJobs();
        // Nobody is a game master here.
        if (request is GMRequest) return Refusal(request, ResultCode.IllegalCondition);
        if (!handlers.TryGetValue(request.GetType(), out var handler))
        {
            if (missed.Add(request.GetType())) realm.Log($"{request.GetType().Name} isn't answered yet.");
            unanswered?.Invoke(request.GetType());
            return Refusal(request, ResultCode.NotReady);
        }
        if (HasOverlongList(request)) return Refusal(request, ResultCode.ReachedLimit);
        try
        {
            return realm.Change(() =>
            {
                var answer = Confirm(player, handler(player, request));
                player.Report(new Answered(request, answer));
                return answer;
            });
        }
        catch (RefusedException e)
        {
            if (e.Code == ResultCode.NotReady) unanswered?.Invoke(request.GetType());
            return Refusal(request, e.Code, e.Answer);
        }
        catch (Exception e)
        {
            realm.Fault($"{request.GetType().Name} of player {player.Id} failed: {e}");
            return Refusal(request, ResultCode.InternalError);
        }
    }

    /// <summary>The answer to a request has the next id, with two exceptions. Nobody waits for a request that has none.</summary>
    public static Response? Refusal(Event request, int code, Response? answer = null)
    {
        answer ??= request switch
        {
            ItemMixReq { MixTypeValue: (short)MixType.EventItemMix } => new ItemMixResp(),
            ItemMixReq => new StoneMixResp(),
            GuildWarDefensePartySelectReq => new GuildWarDefensePartyListSelectResp(),
            _ => EventFactory.Global.Create(request.GetTypeId() + 1) as Response,
        };
        if (answer is not null) (answer.Result, answer.ResultCode) = (false, code);
        return answer;
    }

    private static bool HasOverlongList(Event request) => request.GetType().GetProperties()
        .Any(field => field.PropertyType.IsGenericType && field.GetValue(request) is IList { Count: > LongestList });

    private static Event? Confirm(Player player, Event? answer)
    {
        if (answer is not Response response) return answer;
        if (response is { HasResult: true, Result: false }) throw Refuse(response.ResultCode, response);
        (response.Result, response.UserId) = (true, player.Id);
        return response;
    }
}
