using QelMessenger;

namespace Qel.Events.Run;

/// <summary>The pause before the next battle of a run begins.</summary>
public class RunPauses : Messenger<RunPauses>
{
    public int seconds;

    /// <summary>The player is back at the entry, where the seconds are counted up.</summary>
    public bool isLobby;

    public static void Tell(int seconds, bool isLobby)
    {
        (TempInstance.seconds, TempInstance.isLobby) = (seconds, isLobby);
        TempInstance.BroadCast();
    }

    protected override void OnReset() => (seconds, isLobby) = (0, false);
}

public class RunPauseOver : Messenger<RunPauseOver>;

/// <summary>What the battle has shown of its run has had its time.</summary>
public class RunBattleOver : Messenger<RunBattleOver>;

/// <summary>On to the next battle.</summary>
public class RunGoesOn : Messenger<RunGoesOn>;

/// <summary>Nothing follows; the player leaves the battlefield.</summary>
public class RunEnds : Messenger<RunEnds>;

/// <summary>A run in the labyrinth ends; the player goes back to its map.</summary>
public class MazeRunEnds : Messenger<MazeRunEnds>;
