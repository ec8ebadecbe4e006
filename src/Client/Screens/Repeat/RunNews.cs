using Host;
using Qel.Events.Run;
using Qel.Helpers;
using Qel.Shared;

/// <summary>Hears, from the game's start on, how a run of battles goes on, shows its pauses and leads to what comes next.</summary>
public sealed class RunNews : Component
{
    protected override void OnCreated()
    {
        Listen<RunPauses>(static pause => uBattleContinuousWait.ShowTime(pause.seconds, pause.isLobby));
        Listen<RunPauseOver>(static _ => uBattleContinuousWait.HideTime());
        Listen<RunGoesOn>(static _ => uBattleEnd.OnRetryProcess());
        Listen<RunEnds>(static _ => Leave());
        Listen<MazeRunEnds>(static _ => ContentHelper.OnMazeDungeon());
    }

    /// <summary>A defeat that the server must hear of is sent first.</summary>
    private static void Leave()
    {
        if (BattleContents.Current == DungeonType.Hero || !uBattleEnd.NeedGameEndProcess()) uBattleEnd.OnGotoLobbyScene(false);
        else uBattleEnd.OnBattleLose(static () => uBattleEnd.OnGotoLobbyScene(false));
    }
}
