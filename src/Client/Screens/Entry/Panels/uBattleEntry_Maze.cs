using Host;
using Qel;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using Maze = Qel.Logics.Maze;

/// <summary>The picked spot of the maze in the entry window. It costs a move.</summary>
[Template("uis/kor/lobby/battle_entry_maze")]
[EntryPanel(DungeonType.Maze)]
public partial class uBattleEntry_Maze : StagePanel, ILook
{
    private const int NobodyThereText = 50_016_000;

    private static MazeSetTable? Set => TableHelper.GetMazeSetTable(Maze.instance.MazeSetIndex);

    protected override (string, bool) Cost => ($"{Maze.instance.MoveCount} / {Set?.MazeMoveLimit}", Maze.instance.MoveCount > 0);

    private static bool IsDeserted =>
        Maze.instance.CurrentSpotType == SpotType.Player && Maze.instance.GetPvpSpotData(Maze.instance.MazeSpotId)?.PlayerProfile is null;

    Box ILook.Look() => Frame(Paragraph("wounds").Tint(Theme.Muted), eResrouceType.MoveCount);

    public override void Init(DungeonType dungeonType, int dungeonIndex)
    {
        var spot = MazeSpotTable.GetData(Maze.instance.MazeSpotId);
        Show(
            DungeonTable.GetData(spot.DungeonIndex),
            Set?.MazeName.zorLevelString() ?? "",
            spot.SpotName.zorLevelString(),
            uMazeSpotInfo.PowerOf(spot),
            foes: Foe.At(spot)
        );
        SetEnterButton(!IsDeserted, repeats: null);
        if (Flag.IsOn(eFlag.continuousBattle))
            StartTask(ContinuousBattle.instance.CoMazeContinuousBattleLobby(EntryStart.RepeatWait, OnGameStart));
    }

    public override void OnGameStart()
    {
        if (IsDeserted) Dialog.Note(NobodyThereText);
        else if (Flag.IsOn(eFlag.continuousBattle) && Flag.IsOn(eFlag.battle_retry)) Party.instance.CheckPartyHeroIsDevStep(ReqGameStart);
        else EntryStart.CheckParty(DungeonType.Maze, ReqGameStart);
    }

    private static void ReqGameStart()
    {
        if (Maze.instance.CurrentSpotType == SpotType.Player) ChallengeGuard();
        ClientCoroutine.Start(ProtocolLobby.OnMazeStartReq, (Action?)null);
    }

    private static void ChallengeGuard()
    {
        OccupyPvP.CleanUp();
        OccupyPvP.instance.AddPVPPlayer(Maze.instance.GetPvpSpotData(Maze.instance.MazeSpotId)!.PlayerProfile!);
        OccupyPvP.instance.SelectPVPPlayer(0);
    }
}
