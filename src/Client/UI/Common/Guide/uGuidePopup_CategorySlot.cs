/*
 * Shows one chapter in the guide's list, with an arrow and page slots below it if it has pages.
 * Init binds it to a table row and must come before Open or SelectMenu, which act through toggles.
 * When its toggle goes on, a single chapter reports its own index, while one with pages chooses
 * the first of them and leaves the report to that page's slot.
 */
using Host;
using QelNotify.Lobby;
using static Kit;

/// <summary>A chapter of the guide: one page, or several that are listed below it while it is open.</summary>
[Template("uis/kor/lobby/guide_popup_categoryslot")]
public class uGuidePopup_CategorySlot : QelScenelet, ILook
{
    [Ui] private Toggle toggle_;
    [Ui] private QelText title_;
    [Ui] private SceneObject arrowObjects_;
    [Ui] private SceneObject menus;
    [Ui] private ToggleGroup toggleGroup_;

    private readonly List<uGuidePopup_MenuSlot> menuList_ = [];
    private bool isSingle_ = true;
    private HelpUrlTable? helpUrlTable_;

    /// <param name="menus">The pages below it; nothing when it is a page itself.</param>
    public void Init(ToggleGroup toggleGroup, HelpUrlTable helpUrlTable, List<HelpUrlTable>? menus)
    {
        toggle_.Group = toggleGroup;
        helpUrlTable_ = helpUrlTable;
        title_.SetSystemString(helpUrlTable.Title);
        isSingle_ = menus is null or [];
        arrowObjects_.SetActive(!isSingle_);
        // All page slots are hidden first, so that none is left from an earlier Init if the
        // chapter now counts as single.
        foreach (var menu in menuList_) menu.SceneObject.SetActive(false);
        if (isSingle_) return;
        // Page slots are made once and then reused, so a later call needs at least as many pages
        // as there are slots.
        if (menuList_.Count == 0)
            foreach (var _ in menus!)
                if (UIManager.CreateUIObject<uGuidePopup_MenuSlot>(toggleGroup_.Transform) is { } made) menuList_.Add(made);
        for (int i = 0; i < menuList_.Count; i++)
        {
            menuList_[i].SceneObject.SetActive(true);
            menuList_[i].Init(toggleGroup_, menus![i]);
        }
    }

    public void Open() => toggle_.IsOn = true;

    public void OnToggle(bool isOn)
    {
        menus.SetActive(isOn && !isSingle_);
        PointArrow(isOn);
        if (!isOn) return;
        // This runs before SelectMenu can name another page, so the first page is requested on the
        // way to any other.
        if (!isSingle_) Choose(0);
        else if (helpUrlTable_ is { Index: > 0 }) SelectMainCategory.OnSelectCategory(helpUrlTable_.Index);
    }

    public void SelectMenu(int index)
    {
        Choose(index);
        // The message is one shared instance: its target has to be set before it is sent.
        SetCategoryScrollPosition.TempInstance.rectTransform = (UIRect)toggleGroup_.Transform;
        SetCategoryScrollPosition.TempInstance.BroadCast();
    }

    /// <summary>
    /// The index must be that of an existing slot in menuList_.
    /// </summary>
    private void Choose(int index)
    {
        // Even an entry that is chosen already shows its page again.
        toggleGroup_.TurnAllOff();
        menuList_[index].Choose();
    }

    /// <summary>
    /// The picture points down by itself; a quarter turn marks the closed chapter.
    /// </summary>
    private void PointArrow(bool down) => arrowObjects_.Transform.LocalAngles = new(0, 0, down ? 0 : 90);

    Box ILook.Look()
    {
        var look = Column(
            GuideLooks
                .Entry(out toggle_, out title_, Letters.Large, Picture("down", 20).As(out arrowObjects_))
                .Height(54)
                .OnChange(OnToggle),
            Column().Tight().Pad(16, 0).As(out toggleGroup_).As(out menus).Hidden()).Tight();
        PointArrow(down: false);
        return look;
    }
}
