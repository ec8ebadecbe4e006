using Host;
using static Kit;

/// <summary>What was found in the maze, told beside the player's hero, who is glad about it there.</summary>
internal static class MazeFinds
{
    public static Box Look(out Image maze, Action close, params ReadOnlySpan<Box> content) =>
        ResultSheet(PopupSize.Wide, Title("title"), close, Row(content).On("well").Padded().Before(out maze).Height(330));

    /// <param name="treasure">A thing that lies beside him, if any.</param>
    public static void ShowFinder(this Image maze, string? treasure = null)
    {
        string finder = IconAtlases.ModelOf($"{Qel.Logics.User.instance.Profile.Image}"), beside = treasure is null ? "" : $"+{treasure}";
        Looks.ShowPlace(maze, $"meadow_maze/{finder}?carries=none+rejoicing{beside}", view: PictureKinds.PrizeWinner);
        maze.Color = Color.White;
        if (maze is CoverImage wide) wide.Aside = FestivalGround.FromTheLeft;
    }
}
