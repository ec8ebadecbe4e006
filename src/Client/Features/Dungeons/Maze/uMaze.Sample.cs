using Qel.Shared;
using Maze = Qel.Logics.Maze;

public partial class uMaze : ISample
{
    object? ISample.Parameter()
    {
        (Maze.instance.MazeSetIndex, Maze.instance.MoveCount) = (1, 9);
        foreach (var (i, spot) in Maze.instance.SpotList.Index().Take(6)) (spot.BoxId, spot.BoxType) = (1, (sbyte)(i * i / 10));
        return null;
    }

    void ISample.Fill()
    {
        Init();
        ShowSpotInfo(101);
    }
}
