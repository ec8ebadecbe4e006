/*
 * Shows one unit as a large figure with its name on a plate, in front of the place of the current
 * battle. Show fills everything from the unit's table row and the dungeon that Dungeon.instance
 * names.
 */
using Host;
using static Kit;

/// <summary>Who has done most of what the statistics tell, where it was done.</summary>
public class BattleStar : Component, ILook
{
    public const float Width = 270;
    private const float FigureSize = 330;

    [Ui] private Image place_, figure_, crown_;
    [Ui] private QelText name_;

    Box ILook.Look() => Place(
            Picture(out figure_).At(Alignment.LowerCenter, 0, 30, FigureSize, FigureSize),
            Row(Picture(out crown_, "crown", 24), Value(out name_).Tint(Theme.Gold)).On("tooltip").Pad(10, 4).Tight().Center()
                .AtFoot(44, 10, 10))
        .On("well")
        .Before(out place_)
        .Width(Width);

    /// <param name="hasWon">False where nobody did anything.</param>
    public void Show(int unit, int skin, bool hasWon)
    {
        var row = UnitTable.GetData(unit);
        // A skin below 1 means none was chosen, and the unit's own skin from its row is used.
        Looks.Show(figure_, IconAtlases.Cheering(skin >= 1 ? skin : row.Skin));
        name_.text = row.Name.zorLevelString();
        crown_.SceneObject.SetActive(hasWon);
        // If the table has no such dungeon, the background stays as it was.
        if (DungeonTable.table_.FindData(Qel.Logics.Dungeon.instance.BattleDungeonIndex) is { } dungeon)
            Looks.ShowPlace(place_, dungeon.DungeonResources, Looks.Undimmed, Looks.TallView);
    }
}
