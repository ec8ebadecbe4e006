/*
 * Fills the panel of a picked spot with its name, power, a line of flavour, the enemies and the
 * drops, looked up by the spot's index each time Init is called.
 */
using Host;
using Qel.Shared;
using static Kit;
using Maze = Qel.Logics.Maze;

/// <summary>What waits on a spot of the maze, and what it can bring.</summary>
public class uMazeSpotInfo : QelUIScenelet, ILook
{
    private const int FirstFlavourText = 3628, FlavourTexts = 4;

    [Ui] private QelText title_, battlePoint_, desc_;
    [Ui] private MonsterCards monsters_;
    [Ui] private DropCards rewards_;

    Box ILook.Look() => Row(
        Column(Heading(out title_), Row(Picture("sword", 22), Label(out battlePoint_)).Tight(), Note(out desc_)).Tight().Left().Width(260),
        Column(Note("StagePanel.enemies"), Widget(out monsters_)).Gap(12).Width(396),
        Column(Note("StagePanel.drops"), Widget(out rewards_)).Gap(12).Grow());

    /// <summary>
    /// A player's spot has the power of its guard, or 0 without guard data; others take the
    /// dungeon's standard.
    /// </summary>
    public static int PowerOf(MazeSpotTable spot) =>
        spot.eSpotType == SpotType.Player
            ? Maze.instance.GetPvpSpotData(spot.Index)?.BattlePoint ?? 0
            : DungeonTable.GetData(spot.DungeonIndex).StandardBattlePower;

    public void Init(int spotIndex)
    {
        var spot = MazeSpotTable.GetData(spotIndex);
        (title_.text, battlePoint_.text) = (spot.SpotName.zorLevelString(), Utill.GetNumericString(PowerOf(spot)));
        // Draws one of the texts 3628 to 3631 anew for each call.
        desc_.text = (FirstFlavourText + Dice.Range(0, FlavourTexts)).zorSystemString();
        monsters_.Show(spot);
        rewards_.Show(DungeonTable.GetData(spot.DungeonIndex));
    }
}
