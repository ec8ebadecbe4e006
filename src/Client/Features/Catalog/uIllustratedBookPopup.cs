using Host;
using Qel.Scene;
using static Kit;
using BookType = uIllustratedBook.eIllustratedBookType;

/// <summary>The four books of the collection.</summary>
[Template("uis/kor/lobby/illustratedbook_menu")]
public class uIllustratedBookPopup : UIBase, ILook
{
    private const int TitleText = 40024;

    [Ui] private uNotification learningDot_, relationsDot_;

    Box ILook.Look() => OpenPage(Space(), Row(
        Book(BookType.Hero, "meadow_roofs/m_knight_wood_103+m_mage_fire_305", "HeroInfo.heroBook", OnHeroClick),
        Book(BookType.Item, "hall_kings/m_lancer_fire_208", "HeroInfo.itemBook", OnEquipClick),
        Book(BookType.LearningBook, "meadow_moss/m_golem_fire_2016", "HeroInfo.learningBook", OnLearningBookClick)
            .WithDot(out learningDot_),
        Book(BookType.Relations, "meadow_tea/m_bard_wood_404+m_ranger_wood_501", "HeroInfo.relationsBook", OnRelationShipClick)
            .WithDot(out relationsDot_))
        .Loose().Center(), Space());

    private static Box Book(BookType type, string scene, Words about, Action open) =>
        Column(
                Scene(scene, 248),
                Heading(Words.Of(eZorStringType.Level, uIllustratedBook.GetContentsName(type))),
                Row(Note(about).Sized(Letters.Body).Center().Grow()).Pad(16, 0).Height(70),
                Button(open, "HeroInfo.open").Main()
            )
            .Center()
            .On("window")
            .Padded()
            .Width(286)
            .Height(366);

    public override void OnShowUI()
    {
        base.OnShowUI();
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
        var page = uIllustratedBook.Param.Pop();
        page.type = type;
        UIManager.OpenUI(eUIType.lobby_Illustratedbook, page);
    }
}
