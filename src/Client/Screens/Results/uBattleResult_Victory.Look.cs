/*
 * Lays out the victory window: ribbon and stars above the board, and the buttons below. Look
 * builds the tree and sets the fields through its out parameters, so the rest of the class can use
 * them only after it has run. The lit stars and the note on lost stars start hidden, and the
 * victory sequence turns them on as the result demands.
 */
using Host;
using Qel.Shared;
using static Kit;

public partial class uBattleResult_Victory : ILook
{
    /// <summary>
    /// Also the limit of heroes shown, since ShowHeroSlots pairs heroes with slots and drops the
    /// rest.
    /// </summary>
    private const int MostHeroes = 5;
    /// <summary>
    /// Extra height under the heading. The insets take it twice: 52 for the stars, and 32 for the
    /// ribbon once Raised is taken off.
    /// </summary>
    private const float BelowStars = 26;

    // A victory's column is tighter than those of other results, so the ribbon needn't hang as low.
    private const float Raised = 10;

    /// <summary>
    /// The state of gridButtons is also a lock: OnClose refuses to close the window while it is
    /// inactive.
    /// </summary>
    [Ui] private SceneObject gainStarObj, lostStars, gridButtons, buttonRetry, buttonNext;
    /// <summary>
    /// Holds the lit pictures only, in the order in which they are won; the first gainRank of them
    /// are turned on.
    /// </summary>
    [Ui] private List<SceneObject> objectClearStars;
    [Ui] private QelText textDungeonNum, textDungeonName, textTime, textUserLevel, textUserExp, textUserExpAdd;
    [Ui] private UIProgressbar progresssExp;
    [Ui] private List<uBattleResult_HeroCardSlot> heroSlots;
    [Ui] private RewardStrip rewards;
    [Ui] private uBattleHotTimeChecker hotTimeChecker;
    /// <summary>
    /// OnCreateUI hangs the buff list in here, so the layout must exist by then.
    /// </summary>
    [Ui] private Transform buffListPos;

    // The left stays free for the party.
    Box ILook.Look() => Whole(Column(
        Row(
            Column(Space(), Place(out buffListPos).Height(36).Width(236), Widget(out hotTimeChecker)).Left().Grow(),
            Column(
                Row(Place(
                    ResultHeading.Won(ResultTexts.VictoryText).Inside(top: 2 * (BelowStars - Raised)),
                    Place([.. Several(out objectClearStars, DungeonRules.MostStars, Star), Reason()])
                        .As(out gainStarObj)
                        .Inside(top: 2 * BelowStars),
                    Place(out effectPos).Inside()).Width(ResultHeading.Width)).Center().Height(ResultHeading.Height + BelowStars),
                Board()).Tight().Width(680)).Grow(),
        Row(
                Row(
                        Button(OnGoToTown).WithIcon("home").Neutral(),
                        Button(OnStatistic).WithIcon("list").Neutral(),
                        Space(),
                        Button(OnClose).Neutral(),
                        Button(OnRetry).Neutral().As(out buttonRetry),
                        Button(OnNext).Main().As(out buttonNext).Width(250)
                    )
                    .As(out gridButtons)
            )
            .Height(56)));

    /// <summary>
    /// The row of heroes has a fixed height, as its slots are hidden at first and come only after
    /// the reward popup; the board keeps their room until then.
    /// </summary>
    private Box Board() => Column(
        Row(Column(
                Note(out textDungeonNum),
                Heading(out textDungeonName).Sized(25f)).Flush().Left().Grow(),
            Row(Picture("hourglass", 24), Value(out textTime)).On("pill").Padded().Tight().Hug().Height(44)),
        Row(
            Value(out textUserLevel).Width(70),
            Gauge(out progresssExp),
            Label(out textUserExp).Right().Width(110),
            Label(out textUserExpAdd).Tint(QelColor.UpDeltaColor)
        ),
        Row(Several(out heroSlots, MostHeroes)).Center().Height(146),
        Panel(Widget(out rewards)).Pad(8)).On("window").Padded(20).As(out PopIn _);

    /// <summary>Beside the last star, which is the first to stay dark.</summary>
    private Box Reason() =>
        Row(Note("fallen").Tint(Theme.Cream).Center()).On("pill").Pad(12, 4).As(out lostStars).Hidden()
            .At(Alignment.MiddleCenter, 212, 54, 190, 50);

    /// <summary>One of the stars on the ribbon; the second stands above the others.</summary>
    private static Box Star(out SceneObject lit, int index)
    {
        float size = index == 1 ? 74 : 60;
        var star = Picture("star", size).As(out lit).As(out PopIn entrance).Hidden();
        entrance.from = 2.4f;
        // The dark star lies beneath and stays, so hiding the lit one is enough to show a star as
        // lost. Indexes 0, 1 and 2 stand at -78, 0 and 78 across; index 1 is 74 in size and 56 up,
        // the others 60 and 48.
        return new Box("place").Over(Picture("star-lost", size)).Over(star)
            .At(Alignment.MiddleCenter, (index - 1) * 78, index == 1 ? 56 : 48, size, size);
    }
}
