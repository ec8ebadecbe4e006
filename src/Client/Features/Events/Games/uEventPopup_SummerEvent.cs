/*
 * Adds a row of three counts to the exchange that ExchangeWindow builds: Look makes the tiles and
 * ShowMaterials writes into them how many the player owns.
 */
using Host;
using static Kit;

/// <summary>The exchange of a summer festival, which always counts the same three materials.</summary>
[Template("event/kor/event_summer01/summer_popup")]
public class uEventPopup_SummerEvent : ExchangeWindow, ILook
{
    private const int tubeIndex = 12006, beachBallIndex = 12007, parasolIndex = 12005;

    [Ui] private QelText tubeCount_, beachBallCount_, parasolCount_;

    Box ILook.Look() =>
        Exchange(Grid(3, Tile("card", out tubeCount_), Tile("gem", out beachBallCount_), Tile("dice", out parasolCount_)));

    /// <summary>
    /// The recipes are not consulted, so another material needs its own constant, field and tile.
    /// </summary>
    protected override void ShowMaterials(List<ItemMixTable> recipes) =>
        (tubeCount_.text, beachBallCount_.text, parasolCount_.text) = (
            EventLooks.Owned(tubeIndex),
            EventLooks.Owned(beachBallIndex),
            EventLooks.Owned(parasolIndex)
        );
}
