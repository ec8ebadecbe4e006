using Host;
using QelNotify.Lobby;

/// <summary>A chapter of the guide: one page, or several that are listed below it while it is open.</summary>
[Template("uis/kor/lobby/guide_popup_categoryslot", Frame.Bare, Width = 280, Height = GuideLooks.ChapterHeight)]
public class uGuidePopup_CategorySlot : QelScenelet, IDesigned
{
    [Ui] private Toggle toggle_;
    [Ui(In = nameof(toggle_))] private QelText title_;
    [Ui(In = nameof(toggle_), Shown = Shown.Yes)] private SceneObject arrowObjects_;
    [Ui(Shown = Shown.No)] private SceneObject menus;
    [Ui(On = nameof(menus))] private ToggleGroup toggleGroup_;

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
        foreach (var menu in menuList_) menu.SceneObject.SetActive(false);
        if (isSingle_) return;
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

    [Click(nameof(toggle_))]
    public void OnToggle(bool isOn)
    {
        menus.SetActive(isOn && !isSingle_);
        PointArrow(isOn);
        GuideLooks.Write(title_, isOn);
        if (!isOn) return;
        if (!isSingle_) Choose(0);
        else if (helpUrlTable_ is { Index: > 0 }) SelectMainCategory.OnSelectCategory(helpUrlTable_.Index);
    }

    public void SelectMenu(int index)
    {
        Choose(index);
        SetCategoryScrollPosition.TempInstance.rectTransform = (UIRect)toggleGroup_.Transform;
        SetCategoryScrollPosition.TempInstance.BroadCast();
    }

    private void Choose(int index)
    {
        // Also an entry that is chosen already shows its page again.
        toggleGroup_.TurnAllOff();
        menuList_[index].Choose();
    }

    private void PointArrow(bool down) => arrowObjects_.Transform.LocalAngles = new(0, 0, down ? 0 : 90);

    void IDesigned.Design()
    {
        GuideLooks.Column(SceneObject, 4);
        toggle_.SceneObject.AddComponent<LayoutElement>().PreferredHeight = GuideLooks.ChapterHeight;
        GuideLooks.Entry(toggle_, title_, 20, left: 18);
        Looks.Show(arrowObjects_.GetOrAddComponent<Image>(), Theme.Icon("down"));
        arrowObjects_.Put(toggle_.SceneObject, Alignment.MiddleRight, -14, 2, 20, 20);
        PointArrow(down: false);
        GuideLooks.Column(menus, 3, new(16, 0, 0, 6));
    }
}
