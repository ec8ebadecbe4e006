/*
 * Gives the common exchange window its summer look: the colour, the crest, the scene and a row of
 * four counters. The counters are bound when the window is laid out and filled in ShowMaterials.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>The exchange of a summer festival, which always counts the same four things.</summary>
[Template("event/kor/event_summer01/summer_popup")]
public class uEventPopup_SummerEvent : ExchangeWindow, ILook
{
    /// <summary>
    /// Indexes of the items that are counted, in the order in which ShowMaterials fills the texts.
    /// </summary>
    private const int candyIndex = 12001, tubeIndex = 12006, beachBallIndex = 12007, parasolIndex = 12005;

    [Ui] private QelText candyCount_, tubeCount_, beachBallCount_, parasolCount_;

    Box ILook.Look() =>
        Exchange(Grid(
            4,
            Tile("ball", out beachBallCount_),
            Tile("candy_pink", out candyCount_),
            Tile("stamp_red", out tubeCount_),
            Tile("dice", out parasolCount_)
        ));

    protected override string Colour => "sea";
    protected override string Crest => "ball";

    protected override EventScenes.Scene SceneOf(EventAdminTable row) =>
        new("meadow_bottle", Host: 408, "bringing", "basket_apple_gem_blue");

    /// <summary>
    /// The recipes are not looked at, so a recipe with another material gets no counter. The two
    /// lists pair by position, and a new counter has to stand at the same place in both.
    /// </summary>
    protected override void ShowMaterials(List<ItemMixTable> recipes) =>
        (candyCount_.text, tubeCount_.text, beachBallCount_.text, parasolCount_.text) = (
            EventLooks.Owned(candyIndex),
            EventLooks.Owned(tubeIndex),
            EventLooks.Owned(beachBallIndex),
            EventLooks.Owned(parasolIndex)
        );
}
