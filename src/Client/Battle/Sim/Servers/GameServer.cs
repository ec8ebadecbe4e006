using BattleSystem.Events;
using Host;

namespace BattleSystem.Servers;

/// <summary>The server of the running battle.</summary>
public class GameServer : BattleServer
{
    public static GameServer? Instance { get; private set; }

    static GameServer() => World.OnReset(static () => Instance = null);

    /// <summary>Requests an event of the running battle; without one, the event goes back to its pool.</summary>
    public static void Post(Base evt)
    {
        if (Instance != null) Instance.Request(evt);
        else evt.Destroy();
    }

    public override void Init(IEventProc game)
    {
        base.Init(game);
        Instance = this;
    }

    public override void Destroy()
    {
        if (Instance == this) Instance = null;
        base.Destroy();
    }
}
