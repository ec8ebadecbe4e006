using BattleSystem.Events;
using Host;

namespace BattleSystem.Servers;

/// <summary>The one gate for everything that changes a battle: events wait here, in their order, until the view drains them.</summary>
public class BattleServer
{
    private readonly Queue<Base> queue = [];
    private readonly Dictionary<double, Base> keyDic = [];
    private IEventProc? battleGame;

    /// <summary>This client moves the monsters and the flow of the battle.</summary>
    public bool MasterServer { get; set; }

    /// <summary>This is the battle in which a room works out damage and deaths for its members.</summary>
    public virtual bool IsReferee => false;

    public virtual void Init(IEventProc game)
    {
        Discard();
        battleGame = game;
    }

    public virtual void Destroy()
    {
        Discard();
        battleGame = null;
    }

    public virtual void Request(Base evt)
    {
        if (evt.key > 0 && !keyDic.TryAdd(evt.key, evt)) evt.Destroy();
        else queue.Enqueue(evt);
    }

    /// <summary>Delivers all that waits, and whatever is requested meanwhile.</summary>
    public virtual void Update()
    {
        while (battleGame != null && queue.TryDequeue(out var request))
        {
            double key = request.key;
            var result = OnProcess(request);
            if (result != request)
            {
                Free(key);
                request.Destroy();
            }
            if (result == null) continue;
            battleGame.OnBattleEventProc(result);
            Free(key);
            result.Destroy();
        }
    }

    /// <summary>What is delivered for a request: itself, another event or nothing.</summary>
    public virtual Base? OnProcess(Base evt) => evt;

    /// <summary>A key that no waiting event has.</summary>
    public double GetDicKey()
    {
        double key;
        do key = Dice.Value;
        while (keyDic.ContainsKey(key));
        return key;
    }

    private void Free(double key)
    {
        if (key > 0) keyDic.Remove(key);
    }

    private void Discard()
    {
        while (queue.TryDequeue(out var evt)) evt.Destroy();
        keyDic.Clear();
    }
}
