/*
 * Sets up a sample run with nine moves left and two spots cleared, then shows the page with a
 * spot's panel open.
 */
using Qel.Shared;
using Maze = Qel.Logics.Maze;

public partial class uMaze : ISample
{
    private const int Fork = 102, OtherWay = 109;

    object? ISample.Parameter()
    {
        (Maze.instance.MazeSetIndex, Maze.instance.MoveCount) = (1, 9);
        var spots = Maze.instance.SpotList;
        // The box types run 0, 0, 0, 0, 1, 2, so that all three kinds appear.
        foreach (var (i, spot) in spots.Index().Take(6)) (spot.BoxId, spot.BoxType) = (1, (sbyte)(i * i / 10));
        // The way forks behind the second spot.
        spots[0].Clear = spots[1].Clear = true;
        Maze.instance.LastClearId = spots[1].Index;
        spots[1].SubSpot01 = OtherWay;
        Maze.instance.SetMazeSpotObjectList(spots);
        return null;
    }

    void ISample.Fill()
    {
        Init();
        ShowSpotInfo(Fork);
    }
}
