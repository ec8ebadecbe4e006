/*
 * Builds the control tree of the defeat window and fills the fields that the rest of the class
 * works with. Look takes the background picture first, then sets the sheet from Board at the right
 * and the button row beneath it, and Way makes the cards inside the sheet. The controls reach
 * their fields through out parameters while the tree is built, so code that shows a reason, a
 * guide or a price depends on Look having run.
 */
using Host;
using static Kit;

public partial class uBattleResult_Fail : ILook
{
    /// <summary>
    /// The number of guide slots built, and through guideSlots.Length also the number of guides
    /// that SetDungeonInfo asks for.
    /// </summary>
    private const int Guides = 3;
    /// <summary>
    /// WayWidth shares out what the rims and the two gaps leave to three cards: (680 - 40 - 20) /
    /// 3, about 206.7.
    /// </summary>
    private const float Apart = 10, Rim = 20, SheetWidth = 680, WayWidth = (SheetWidth - 2 * Rim - 2 * Apart) / 3;
    /// <summary>
    /// The order is tied to SetFailText, which picks a label by position: 0 other, 1 allDead, 2
    /// timeOver.
    /// </summary>
    private static readonly string[] reasons = ["other", "allDead", "timeOver"];

    [Ui] private List<SceneObject> objectFailText;
    [Ui] private SceneObject ObjectResultBoard, buttons, buttonRetry, revivalInfo, gearAdvice, eggAdvice;
    [Ui] private Button buttonRevival;
    [Ui] private QelText textDungeonName, revivalCost, revivalCount;
    [Ui] private Image revivalIcon, field_;
    [Ui] private uBattleResult_FailGuideSlot[] guideSlots;

    // The left stays free for the beaten party.
    Box ILook.Look()
    {
        field_ = PartyField.Lay();
        return Whole(Column(
            Row(
                    Space(),
                    Column(
                            Space(),
                            Row(ResultHeading.Plain(ResultTexts.DefeatText).Width(ResultHeading.Width).Over(Place(out effectPos)))
                                .Center()
                                .Height(ResultHeading.Height),
                            Board()
                        )
                        .Width(SheetWidth)
                )
                .Grow(),
            Row(Row(
                        Button(OnClose).Neutral().Width(170),
                        Space(),
                        Row(
                                Row(Picture("heart", 26), Label(out revivalCount)).On("pill").Pad(14, 8).Tight().Hug(),
                                Button(OnClick_Revival).WithPrice(out revivalCost, out revivalIcon).As(out buttonRevival)
                            )
                            .Hug()
                            .As(out revivalInfo),
                        Button(OnRetry).Main().As(out buttonRetry).Width(220)
                    )
                    .As(out buttons))
                .Height(56)
        )).Shaded(0.4f);
    }

    /// <summary>
    /// The reason labels and the egg advice start hidden; SetFailText and UpdateDefeatScene decide
    /// which of them appear.
    /// </summary>
    private Box Board() => Column(Column(
            Heading(out textDungeonName).Center(),
            Row(
                Picture("skull", 24),
                Row(Several(out objectFailText, reasons.Length, static (out text, i) => Label(reasons[i]).As(out text).Hidden())).Hug()
            ).Center().Tight(),
            Note("advice").Center(),
            Row(
                Way(OnHerodetails, "hero", Note("toHeroes")),
                Way(OnInventory, "bag", Note("toBag").As(out gearAdvice), Note("toEggs").As(out eggAdvice).Hidden()),
                Way(OnClick_GoToContent, "map", Note("toMap"))
            ).Center(),
            Column(Several(out guideSlots, Guides)).Tight())
        .On("window").Padded(Rim).As(out ObjectResultBoard).As(out PopIn _));

    /// <summary>A card that leads to where the party gets stronger.</summary>
    private static Box Way(Action go, string icon, params Box[] why) =>
        Plate([Space(), Picture(icon, 68), Heading(go.Method.Name).Center(), .. why.Select(static note => note.Center()), Space()])
            .Width(WayWidth)
            .Height(142)
            .OnClick(go)
            .Named(go.Method.Name);
}
