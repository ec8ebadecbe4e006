/*
 * Draws the four books side by side, each with a small scene, a title, a note and a button. The
 * buttons all end in OpenIllustratedBook, which fills a pooled parameter and opens the collection
 * window with it. Showing the popup sets the dots of the learning and relations books, and closing
 * it changes to the town view.
 */
using Host;
using Qel.Scene;
using static Kit;
using BookType = uIllustratedBook.eIllustratedBookType;

/// <summary>The four books of the collection.</summary>
[Template("uis/kor/lobby/illustratedbook_menu"), Window(eUIType.lobby_IllustratedbookPopup, UILoadInfo.ParamFlag.main)]
public class uIllustratedBookPopup : UIBase, ILook
{
    private const int TitleText = 40024;

    [Ui] private uNotification learningDot_, relationsDot_;

    Box ILook.Look() => OpenPage(Space(), Row(
        Book(BookType.Hero, "meadow_roofs", ["m_knight_wood_103", "m_mage_fire_305"], "HeroInfo.heroBook", OnHeroClick),
        Book(BookType.Item, "hall_kings", ["m_lancer_fire_208"], "HeroInfo.itemBook", OnEquipClick),
        Book(BookType.LearningBook, "meadow_moss", ["m_golem_fire_2016"], "HeroInfo.learningBook", OnLearningBookClick)
            .WithDot(out learningDot_),
        Book(BookType.Relations, "meadow_tea", ["m_bard_wood_404", "m_ranger_wood_501"], "HeroInfo.relationsBook", OnRelationShipClick)
            .WithDot(out relationsDot_))
        .Loose().Center(), Space());

    /// <summary>
    /// Standing figures are taller than the view, 292 against 216. They hang from its upper edge
    /// and are clipped, so their lower part is cut off.
    /// </summary>
    private const float ViewWidth = 248, ViewHeight = 216, Tall = 292;

    /// <summary>A group's members at their place, large enough to be known.</summary>
    private static Box View(string place, string[] who)
    {
        var figures = new Box[who.Length];
        for (int i = 0; i < who.Length; i++)
        {
            // Creatures are told only by "golem" in the picture's name. They are shown whole in a
            // square of 216, while others are 292 high and, at 352 to 512, about 201 wide. A
            // creature with another name would be treated as a standing figure.
            bool isCreature = who[i].Contains("golem", StringComparison.Ordinal);
            float height = isCreature ? ViewHeight : Tall, width = isCreature ? height : height * 352 / 512;
            // Spreads the figures 104 apart around the middle: a single one stands at 0, two stand
            // at -52 and 52.
            figures[i] = new Box("figure")
                .As(out Image image)
                .At(Alignment.UpperCenter, (i - (who.Length - 1) / 2f) * 104, -8, width, height);
            Looks.Show(image, isCreature ? PictureKinds.Whole.Of(who[i]) : PictureKinds.Standing.Of(who[i]));
        }
        return Layers(Place(figures).Clipped())
            .Width(ViewWidth)
            .Height(ViewHeight)
            .Before(place, Looks.Undimmed, PictureKinds.TallLandmark);
    }

    /// <summary>
    /// The heading comes from GetContentsName, so a book bears the same title here as above its
    /// opened page.
    /// </summary>
    private static Box Book(BookType type, string place, string[] who, Words about, Action open) =>
        Column(
                View(place, who),
                Heading(Words.Of(eZorStringType.Level, uIllustratedBook.GetContentsName(type))),
                Row(Note(about).Sized(Letters.Body).Center().Grow()).Pad(16, 0).Height(52),
                Button(open, "HeroInfo.open").Main()
            )
            .Center()
            .On("window")
            .Padded()
            .Width(286)
            .Height(412);

    public override void OnShowUI()
    {
        base.OnShowUI();
        // These are the kinds that the learning and relations pages broadcast after a reward is
        // taken, so the kinds here and there must stay the same.
        learningDot_.SetCheckData(eNotificationType.Book_LearningReward);
        relationsDot_.SetCheckData(eNotificationType.Book_ConnectionReward);
    }

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(TitleText, SortingOrder, true, OnClose, uIllustratedBook.HelpIndex);
    }

    public void OnHeroClick() => OpenIllustratedBook(BookType.Hero);
    public void OnEquipClick() => OpenIllustratedBook(BookType.Item);
    public void OnLearningBookClick() => OpenIllustratedBook(BookType.LearningBook);
    public void OnRelationShipClick() => OpenIllustratedBook(BookType.Relations);
    public void OnClose() => SceneManager.instance!.ChangeView(eMainViewType.TownView);

    private static void OpenIllustratedBook(BookType type)
    {
        // The window takes over the parameter and returns it to the pool in OnShowUI, so it must
        // not be used here after OpenUI. Value and scroll position stay at their reset value of 0.
        var page = uIllustratedBook.Param.Pop();
        page.type = type;
        UIManager.OpenUI(eUIType.lobby_Illustratedbook, page);
    }
}
