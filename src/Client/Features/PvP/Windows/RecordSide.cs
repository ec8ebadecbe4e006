using Host;
using static Kit;

/// <summary>Beside the lines of a record: the player's leader at the place of the battles, and in short how they went.</summary>
public class RecordSide : Component, ILook
{
    private const float Width = 268, FigureSize = 440, Raised = 122, FootHeight = 142, SealSize = 42;

    [Ui] private Image place_, figure_;
    [Ui] private QelText name_, standing_, won_, lost_;
    [Ui] private Seal victories_, defeats_;

    Box ILook.Look() => Place(
            Place(ShopLooks.Shadow().At(Alignment.LowerCenter, 0, FootHeight + 4, 200, 44),
                    Picture(out figure_).At(Alignment.LowerCenter, 0, Raised, FigureSize, FigureSize)).Clipped().Inside(4, 4, 4, 4),
            Column(
                    Value(out name_).Tint(Theme.Gold).Center(),
                    Note(out standing_).Tint(Theme.Cream).Center(),
                    Row(Count(Widget(out victories_), Heading(out won_), "uGuildWar_InfoPanel.won"),
                        Count(Widget(out defeats_), Heading(out lost_), "uGuildWar_InfoPanel.lost"))
                )
                .Tight()
                .Center()
                .On("tooltip")
                .Pad(10, 8)
                .AtFoot(FootHeight, 8, 8))
        .On("well")
        .Before(out place_)
        .Width(Width);

    /// <param name="name">Of the player, or of his guild.</param>
    /// <param name="standing">His rank, or what else there is to say.</param>
    public void Show(string place, string name, string standing, int won, int lost)
    {
        Looks.ShowPlace(place_, place, Looks.Undimmed, Looks.TallView);
        var leader = Qel.Logics.Hero.instance.GetHero(Qel.Logics.User.instance.LeaderHeroId);
        figure_.SceneObject.SetActive(leader is not null);
        if (leader is not null)
            Looks.Show(figure_, IconAtlases.Ready(leader.Skin >= 1 ? leader.Skin : UnitTable.GetData(leader.HeroUnit).Skin));
        name_.text = name.AsPlain();
        standing_.text = standing;
        won_.text = $"{won}";
        lost_.text = $"{lost}";
        victories_.Show(true, "cup");
        defeats_.Show(false, "sword");
    }

    private static Box Count(Box seal, Box number, Words what) =>
        Row(seal.Size(SealSize), Column(number.Tint(Theme.Cream), Note(what)).Flush().Left().Hug()).Gap(7).Center().Grow();
}
