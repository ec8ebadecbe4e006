/// <summary>A difficulty of the maze.</summary>
[Table(19)]
public partial class MazeSetTable
{
    public partial int Index { get; set; }
    [Default("labyrinth")] public partial string MazeResource { get; set; }
    /// <summary>
    /// The two bounds belong together, so a change to one has to keep Min at or below Max; the
    /// defaults are 1 and 5.
    /// </summary>
    [Default(1)] public partial int MazeSetIndexMin { get; set; }
    [Default(5)] public partial int MazeSetIndexMax { get; set; }
    [Default(5690)] public partial int MazeName { get; set; }
    [Default(1)] public partial short MazeGroup { get; set; }
    [Default(5)] public partial sbyte MazeMoveLimit { get; set; }
    /// <summary>
    /// An sbyte, like MazeMoveLimit, so 127 is the largest number that it can hold.
    /// </summary>
    [Default(50)] public partial sbyte DavoravMaxUnitCount { get; set; }
    [Default("contents")] public partial string IconFolder { get; set; }
    [Default("bg_maze_01")] public partial string Icon { get; set; }
    [Default(50)] public partial int RecommandPowerRating { get; set; }
    public partial sbyte FogType { get; set; }
    [Default(1)] public partial sbyte RecommandedTeam { get; set; }

    /// <summary>
    /// The enum is GroupType, not one named after the column, and the cast doesn't check the
    /// number.
    /// </summary>
    public GroupType eMazeGroup => (GroupType)MazeGroup;
}
