using Qel.Shared;
using Maze = Qel.Logics.Maze;

public partial class uMaze : ISample
{
    void ISample.Fill()
    {
        (Maze.instance.MazeSetIndex, Maze.instance.MoveCount) = (1, 9);
        Init();
        ShowSpotInfo(101);
    }
}
