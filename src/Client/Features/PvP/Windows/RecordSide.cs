using Host;
using static Kit;

/// <summary>Beside the lines of a record: the player's leader at the place of the battles, and in short how they went.</summary>
public class RecordSide : Component, ILook
{
    private const float Width = 268, FigureSize = 430, Raised = 138, FootHeight = 142, SealSize = 42;

    /// <summary>Room between the leader and the list.</summary>
    private const float Gap = 16, SheetPad = 20;

    [Ui] private Image place_, figure_, well_;
    [Ui] private SceneObject stand_, outcomes_;
    [Ui] private QelText name_, standing_, won_, lost_;
    [Ui] private WaxSeal victories_, defeats_;

    Box ILook.Look() => Place(
            Place(ShopLooks.Shadow().At(Alignment.LowerCenter, 0, FootHeight + 4, 200, 44),
                    Picture(out figure_).At(Alignment.LowerCenter, 0, Raised, FigureSize, FigureSize))
                .Clipped()
                .Inside(4, 4, 4, 4)
                .As(out stand_),
            Column(
                    Value(out name_).Tint(Theme.Gold).Center(),
                    Note(out standing_).Tint(Theme.Cream).Center(),
                    Row(Outcome(Widget(out victories_), Heading(out won_), "uGuildWar_InfoPanel.won"),
                        Outcome(Widget(out defeats_), Heading(out lost_), "uGuildWar_InfoPanel.lost")).As(out outcomes_)
                )
                .Tight()
                .Center()
                .On("tooltip")
                .Pad(10, 8)
                .AtFoot(FootHeight, 8, 8))
        .On("well")
        .As(out well_)
        .Before(out place_)
        .Width(Width);

    /// <param name="name">Of the player, or of his guild.</param>
    /// <param name="standing">The player's rank, or what else there is to say.</param>
    public void Show(string place, string name, string standing)
    {
        Looks.ShowPlace(place_, place, Looks.Undimmed, PictureKinds.TallLandmark);
        var leader = Qel.Logics.Hero.instance.GetHero(Qel.Logics.User.instance.LeaderHeroId);
        figure_.SceneObject.SetActive(leader is not null);
        if (leader is not null)
        {
            int skin = leader.Skin >= 1 ? leader.Skin : UnitTable.GetData(leader.HeroUnit).Skin;
            Looks.Show(figure_, PictureKinds.Fighter.Of("ready", skin));
            var beside = GetComponentInParent<UIBase>()!.GetComponentInChildren<FigureBesidePage>();
            if (beside != null) beside.Take(this, skin);
        }
        name_.text = name.AsPlain();
        standing_.text = standing;
        outcomes_.SetActive(false);
    }

    /// <summary>Follows once it is known.</summary>
    public void Count(int won, int lost)
    {
        outcomes_.SetActive(true);
        (won_.text, lost_.text) = ($"{won}", $"{lost}");
        victories_.Show(true, "cup");
        defeats_.Show(false, "sword");
    }

    /// <summary>On a wide screen his picture isn't needed: he stands beside the page himself, and only the words remain there.</summary>
    /// <param name="beyond">How much wider than usual the page is.</param>
    /// <returns>By how much the page gets narrower.</returns>
    internal float StandApart(bool isApart, float beyond)
    {
        const float Foot = FootHeight + 16;
        SceneObject.GetOrAddComponent<LayoutElement>().IgnoresLayout = isApart;
        foreach (var part in Transform.Children)
            if (part.Name is "place" or "dusk" or "frame") part.SceneObject.SetActive(!isApart);
        stand_.SetActive(!isApart);
        well_.Enabled = !isApart;
        if (!isApart) return 0;
        SceneObject.Rect.Hold(Alignment.LowerRight, SheetPad + beyond + Width + Gap, -SheetPad, Width, Foot);
        return Width + Gap;
    }

    private static Box Outcome(Box seal, Box number, Words what) =>
        Row(seal.Size(SealSize), Column(number.Tint(Theme.Cream), Note(what)).Flush().Left().Hug()).Gap(7).Center().Grow();
}
