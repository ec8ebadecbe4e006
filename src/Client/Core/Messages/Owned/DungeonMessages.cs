using Qel.Shared;
using QelMessenger;

namespace Qel.Events.Dungeon;

/// <summary>The labyrinth has paid the player.</summary>
public class MazeRewardsCame : Messenger<MazeRewardsCame>
{
    public Rewards? rewards;
    public Action? closed;

    public static void Tell(Rewards rewards, Action? closed)
    {
        (TempInstance.rewards, TempInstance.closed) = (rewards, closed);
        TempInstance.BroadCast();
    }

    protected override void OnReset() => (rewards, closed) = (null, null);
}

/// <summary>Heroes are back from an errand.</summary>
public class ErrandDone : Messenger<ErrandDone>
{
    public Mission? mission;
    public Rewards? rewards;

    /// <summary>Goes on once the heroes were seen as they were before.</summary>
    public Action? shown;

    public static void Tell(Mission mission, Rewards? rewards, Action shown)
    {
        (TempInstance.mission, TempInstance.rewards, TempInstance.shown) = (mission, rewards, shown);
        TempInstance.BroadCast();
    }

    protected override void OnReset() => (mission, rewards, shown) = (null, null, null);
}

/// <summary>A scroll has brought an errand.</summary>
public class ErrandFound : Messenger<ErrandFound>
{
    public int slot;

    public static void Tell(int slot)
    {
        TempInstance.slot = slot;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => slot = 0;
}
