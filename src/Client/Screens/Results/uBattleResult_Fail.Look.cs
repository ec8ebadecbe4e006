using Host;
using static Kit;

public partial class uBattleResult_Fail : ILook
{
    private const int Guides = 3;
    private static readonly string[] reasons = ["other", "allDead", "timeOver"];

    [Ui] private List<SceneObject> objectFailText;
    [Ui] private SceneObject ObjectResultBoard, buttons, buttonRetry, revivalInfo, gearAdvice, eggAdvice;
    [Ui] private Button buttonRevival;
    [Ui] private QelText textDungeonName, revivalCost, revivalCount;
    [Ui] private Image revivalIcon;
    [Ui] private uBattleResult_FailGuideSlot[] guideSlots;

    Box ILook.Look() => Column(
        Space(),
        Row(Triumph.Calm(ResultTexts.DefeatText).Width(Triumph.Width).Over(Place(out effectPos))).Center().Height(Triumph.Height),
        Column(Column(
            Heading(out textDungeonName).Center(),
            Row(Several(out objectFailText, reasons.Length, static (out text, i) => Label(reasons[i]).As(out text).Hidden())).Center(),
            Note("advice").Center(),
            Row(Several(out guideSlots, Guides)).Center(),
            Row(
                Way(OnHerodetails, "hero", Note("toHeroes")),
                Way(OnInventory, "bag", Note("toBag").As(out gearAdvice), Note("toEggs").As(out eggAdvice).Hidden()),
                Way(OnClick_GoToContent, "armour", Note("toGear"))
            ).Center())
            .On("window").Padded(20).As(out ObjectResultBoard).As(out PopIn _)),
        Row(Row(
            Button(OnClose).Neutral().Width(170), Button(OnRetry).Main().As(out buttonRetry).Width(220),
            Row(
                    Row(Label(out revivalCount)).On("glass").Pad(14, 8).Hug(),
                    Button(OnClick_Revival).WithPrice(out revivalCost, out revivalIcon).Neutral().As(out buttonRevival)
                )
                .Hug()
                .As(out revivalInfo))
            .Center()
            .As(out buttons)).Height(56),
        Space()).Width(860).Height(688).Shaded(0.4f);

    /// <summary>A card that leads to where the party gets stronger.</summary>
    private static Box Way(Action go, string icon, params Box[] why) =>
        Plate([Space(), Picture(icon, 84), Heading(go.Method.Name).Center(), .. why.Select(static note => note.Center()), Space()])
            .Width(uBattleResult_FailGuideSlot.Width)
            .Height(172)
            .OnClick(go)
            .Named(go.Method.Name);
}
