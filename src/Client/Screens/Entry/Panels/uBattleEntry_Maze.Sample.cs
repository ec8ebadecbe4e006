using Qel.Logics;
using Qel.Shared;
using Maze = Qel.Logics.Maze;

public partial class uBattleEntry_Maze : ISample
{
    void ISample.Fill()
    {
        (Maze.instance.MazeSetIndex, Maze.instance.MazeSpotId, Maze.instance.MoveCount) = (1, 101, 12);
        Init(DungeonType.Maze, 0);
    }
}
