/*
 * Shows one page of the collection at a time, with a stage for the chosen hero or item on the
 * pages that present one. OnOpenUI keeps the parameter, OnShowUI hands it to Init, and Init sets
 * the layout, makes the page on its first visit and starts it. The pages derive from
 * uIllustratedBook_BaseUI, share the one menu and call Present to fill the stage.
 */
using System.Collections;
using Host;
using Qel;
using static Kit;
using HeroLogic = Qel.Logics.Hero;

/// <summary>The collection, open at one of its four pages. Three of them have a menu above.</summary>
[Template("uis/kor/lobby/illustratedbook_new"), Window(eUIType.lobby_Illustratedbook, UILoadInfo.ParamFlag.main)]
public partial class uIllustratedBook : UIBase, ILook
{
    public enum eIllustratedBookType { Hero, Item, LearningBook, Relations }

    public const int HelpIndex = 7000;
    private const float DrawnSize = 270, Wide = 1232, Usual = 836;
    private const int HeroTitle = 40030, ItemTitle = 40032, RelationsTitle = 40033;

    /// <summary>Where the book opens.</summary>
    public class Param : QelDataPool<Param>
    {
        public eIllustratedBookType type;
        public int value;
        public int scrollPos;

        /// <summary>
        /// The popup sets only the type and relies on zero for the other two.
        /// </summary>
        protected override void OnReset() => (type, value, scrollPos) = (eIllustratedBookType.Hero, 0, 0);
    }

    [Ui] private BookMenu left_;
    [Ui] private Transform right_;
    [Ui] private PageBackdrop hall_;
    [Ui] private SceneObject stage_;
    [Ui] private Image drawn_;
    [Ui] private QelText title_, name_;
    [Ui] private LayoutElement sheet_;

    /// <summary>
    /// The pages made so far. Each is made once and afterwards only shown or hidden.
    /// </summary>
    private readonly Dictionary<eIllustratedBookType, uIllustratedBook_BaseUI> contents_ = [];
    private eIllustratedBookType currentBookType_;
    /// <summary>
    /// Holds the parameter from OnOpenUI until OnShowUI has used it. It is null at other times, and
    /// showing the window again then leaves the page as it was.
    /// </summary>
    private Param? param_;

    Box ILook.Look()
    {
        var page = HeroPage.Beside(
            out hall_,
            Column(
                    Layers(
                            Place(
                                Radiance.At(0, -30, 420),
                                Picture(out drawn_).At(Alignment.MiddleCenter, 0, -30, DrawnSize, DrawnSize)
                            )
                        )
                        .Grow(),
                    HeroPage.Plate(out title_, out name_)
                )
                .As(out stage_),
            Widget(out left_),
            Layers(Place(out right_)).Grow()
        );
        // The width is set on the parent of the menu, not on the menu itself, because Init hides
        // the menu for the relations page while the sheet must keep its width.
        sheet_ = left_.Transform.Parent!.SceneObject.GetOrAddComponent<LayoutElement>();
        return page;
    }

    /// <summary>Shows a unit on the dais, for which pages with long lines have no room.</summary>
    internal void Present(UnitTable unit)
    {
        // The flat picture serves only items without a model, so its parent is hidden here in case
        // such an item was shown before.
        drawn_.Transform.Parent!.SceneObject.SetActive(false);
        var looks = uIllustratedBook_HeroSlot.LooksOf(unit);
        (title_.text, name_.text) = (looks.Title.zorLevelString(), unit.Name.zorLevelString());
        hall_.ShowHero(looks);
    }

    /// <summary>A piece turns in the light; one without a model is drawn.</summary>
    internal void Present(ItemTable piece)
    {
        const float Size = 1.3f, Rise = 0.3f;
        // Decides between two ways of showing: a modelled piece goes to the hall and the flat
        // picture is hidden, otherwise the hall shows only its dais and the picture is drawn over
        // it.
        bool isModelled = IconAtlases.IsModelled(piece);
        drawn_.Transform.Parent!.SceneObject.SetActive(!isModelled);
        title_.text = Qel.Helpers.ItemHelper.GetEquipTextIndexOfItemSubType(piece.eSubType).zorSystemString();
        name_.text = piece.ItemName.zorLevelString();
        var worth = Qel.Helpers.HeroHelper.GetHeroTierColor(EquipItemTable.GetData(piece.TypeValue).ItemTier);
        // The tier colour is moved 30 percent towards white and made opaque; a channel of 0.5
        // becomes 0.65.
        if (isModelled) hall_.ShowThing(piece.Icon, Size, Rise, Color.Lerp(worth, Color.White, 0.3f) with { A = 1 });
        else hall_.ShowDais();
        if (!isModelled) Looks.Show(drawn_, IconAtlases.Treasure(piece));
    }

    public static int GetContentsName(eIllustratedBookType type) => type switch
    {
        eIllustratedBookType.Hero => HeroTitle,
        eIllustratedBookType.Item => ItemTitle,
        eIllustratedBookType.LearningBook => LevelTexts.LearningBook,
        eIllustratedBookType.Relations => RelationsTitle,
        _ => 0,
    };

    public override IEnumerator OnOpenUI(object? param)
    {
        // A missing parameter or one of another type becomes null, which OnShowUI takes as nothing
        // to open.
        param_ = param as Param;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        hall_.Cover(eUIType.lobby_IllustratedbookPopup);
        if (param_ is null) return;
        Init(param_.type, param_.value, param_.scrollPos);
        // The parameter goes back to its pool only after Init has read it. The reference is
        // dropped at once, because the pool may hand the same object to another caller.
        param_.PushSelf();
        param_ = null;
    }

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        uContentTopFrame.SetContent(GetContentsName(currentBookType_), SortingOrder, true, OnClose, HelpIndex);
    }

    /// <param name="arg">The group of heroes to begin with.</param>
    public void Init(eIllustratedBookType type, int arg, int scrollPos)
    {
        currentBookType_ = type;
        left_.SceneObject.SetActive(type != eIllustratedBookType.Relations);
        // Only heroes and items use the stage. The other two pages get its room: the sheet is then
        // 1232 wide instead of 836.
        bool presents = type is eIllustratedBookType.Hero or eIllustratedBookType.Item;
        stage_.SetActive(presents);
        sheet_.MinWidth = sheet_.PreferredWidth = presents ? Usual : Wide;
        if (!presents) hall_.ShowDais();
        // A page's list measures its room only once.
        Layouts.Rebuild((UIRect)sheet_.Transform.Parent!);
        // Comes after the width is set and the layout rebuilt, so that a new page's list finds its
        // final room. The last arm serves Relations.
        if (!contents_.TryGetValue(type, out var page)) contents_[type] = page = type switch
        {
            eIllustratedBookType.Hero => UIManager.CreateUIObject<uIllustratedBook_Hero>(right_)!,
            eIllustratedBookType.Item => UIManager.CreateUIObject<uIllustratedBook_Item>(right_)!,
            eIllustratedBookType.LearningBook => UIManager.CreateUIObject<uIllustratedBook_LearningBook>(right_)!,
            _ => UIManager.CreateUIObject<uIllustratedBook_Relations>(right_)!,
        };
        // Leaves just the wanted page active; the others keep their state while hidden.
        foreach (var other in contents_.Values) other.SceneObject.SetActive(other == page);
        // Runs on each visit, for a new page as for a kept one. The menu still holds the groups
        // and callback of the page before, so a page that uses it must call Show.
        page.Init(left_, arg, scrollPos);
    }

    /// <summary>
    /// Leads back to the choice of books, not to the view behind them.
    /// </summary>
    public void OnClose()
    {
        UIManager.CloseUI(this);
        UIManager.OpenUI(eUIType.lobby_IllustratedbookPopup);
    }
}

/// <summary>A page of the collection.</summary>
public abstract class uIllustratedBook_BaseUI : QelUIScenelet
{
    protected const int HeroGroup = 1, MonsterGroup = 2;

    /// <summary>Begins afresh, also when the page has been seen before.</summary>
    public abstract void Init(BookMenu menu, int tapNumber, int scrollPos);

    /// <summary>
    /// Found through the parents, which works because the book makes its pages beneath right_.
    /// Inactive parents are searched as well.
    /// </summary>
    protected uIllustratedBook Book => this.GetComponentInParent<uIllustratedBook>(includeInactive: true)!;

    /// <summary>
    /// Lazy: each pass walks the whole table again, so a caller that needs the groups repeatedly
    /// should keep a list.
    /// </summary>
    protected static IEnumerable<UnitGroupTable> GroupsOf(int type) => UnitGroupTable.table_.Values.Where(group => group.GroupType == type);

    /// <summary>
    /// A unit has two group fields and can therefore appear under two menu entries.
    /// </summary>
    protected static bool IsIn(UnitTable unit, int group) => unit.Group01 == group || unit.Group02 == group;

    /// <summary>
    /// Runs the action at once when InitCollectionList is true, otherwise after the catalog
    /// request. The action must therefore be ready to run late, when its page may be gone.
    /// </summary>
    protected static void WithHeroCatalog(Action then)
    {
        if (HeroLogic.instance.InitCollectionList) then();
        else ClientCoroutine.Start(ProtocolLobby.RequestHeroCatalog, then);
    }

    /// <summary>
    /// The callback is handed over only while the scroll is not ready, so a later one is ignored;
    /// it must read the page's current list and not capture one. The new size is set before the row
    /// is shown, so that the row is looked up in the new list.
    /// </summary>
    protected static void Fill<T>(InfiniteScroll<T> scroll, int count, InfiniteScroll<T>.CallbackSetupItem fill, int row = 0)
        where T : Component
    {
        if (!scroll.IsReady) scroll.Setup(fill);
        scroll.Clear();
        scroll.SetScrollSize(count, false);
        scroll.ShowRow(row);
    }
}
