using Qel.Shared;

namespace Qel.Objects;

/// <summary>A spot of the current run, and the ways that lead on from it.</summary>
public class MazeSpot : QelDataPool<MazeSpot>
{
    private Shared.MazeSpot? sharedSpot_;

    public List<int> LinkSpots { get; } = [];
    public int Index => sharedSpot_?.Index ?? 0;
    public bool IsClear => sharedSpot_ is { Clear: true };

    /// <summary>Whether the spot can be entered now.</summary>
    public bool IsOpen =>
        Logics.Maze.instance.LastLinkSpot.Contains(Index)
        && Logics.Maze.instance.SpotList.Exists(spot => spot.Index == Index && !spot.Clear);

    public void Set(Shared.MazeSpot record)
    {
        sharedSpot_ = record;
        LinkSpots.AddRange(record.Links());
        if (Index == Logics.Maze.instance.LastClearId) Logics.Maze.instance.LastLinkSpot = LinkSpots;
    }

    protected override void OnReset() => LinkSpots.Clear();
}
