/*
 * Lists the rows of the help table as chapters and shows the web page of one row beside them.
 * OnCreateUI splits the table by GroupID, OnOpenUI keeps the wanted key, and OnShowUI fills the
 * slots and opens that entry. Opening turns on a slot's toggle; the slot then reports its index
 * through SelectMainCategory, and OnSelectMainCategory loads the page. The handlers must therefore
 * be registered before OpenEntry runs.
 */
using System.Collections;
using System.Numerics;
using Host;
using Qel.Helpers;
using QelMessenger;
using QelNotify.Lobby;

/// <summary>
/// The guide to the game: what there is to read at the left, the chosen page beside it. It opens with the key of a row
/// of the help table, and without one shows no page yet.
/// </summary>
[Template("uis/kor/lobby/guide_popup"), Window(eUIType.lobby_Guide_Popup)]
public partial class uGuidePopup : UIBase
{
    /// <summary>
    /// OpenEntry turns away keys of 0 or less, so this one opens nothing.
    /// </summary>
    private const int NoEntry = -1;

    [Ui] private ToggleGroup toggleGroup_;
    [Ui] private ScrollRectEx chapters;
    [Ui] private UIRect webViewParent_;
    [Ui] private GuidePage webViewObject_;

    /// <summary>
    /// Slot i shows row i of categoryTableList_. It can be the shorter of the two, as slots that
    /// could not be created are not added.
    /// </summary>
    private readonly List<uGuidePopup_CategorySlot> categoryList_ = [];
    private List<HelpUrlTable> categoryTableList_ = [];
    private readonly Dictionary<int, List<HelpUrlTable>> helpUrlTableMenuDic_ = [];
    private int viewHelpUrlIndex_ = NoEntry;

    public override IEnumerator OnCreateUI(object? param)
    {
        // Rows with an Index of 0 or less are left out, since such keys are refused when an entry
        // is opened or selected.
        var listed = HelpUrlTable.table_.Values.Where(static row => row.Index > 0).ToList();
        // TabNum 0 marks a chapter, a higher one a page of the chapter with the same GroupID.
        // Chapters are sorted by GroupID, while pages keep the order of the table.
        categoryTableList_ = [.. listed.Where(static row => row.TabNum == 0).OrderBy(static row => row.GroupID)];
        foreach (var group in listed.Where(static row => row.TabNum > 0).GroupBy(static row => row.GroupID))
            helpUrlTableMenuDic_[group.Key] = [.. group];
        yield break;
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        // Anything but an int, null included, clears the key of the opening before.
        viewHelpUrlIndex_ = param is int key ? key : NoEntry;
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        SelectMainCategory.Regist(OnSelectMainCategory);
        SetCategoryScrollPosition.Regist(OnSetCategoryScrollPosition);
        webViewObject_.SetVisibility(false);
        ShowCategories();
        OpenEntry(viewHelpUrlIndex_);
    }

    public override void OnHideUI()
    {
        StopListening();
        webViewObject_.SetVisibility(false);
        base.OnHideUI();
    }

    public override void OnDestroyUI() => StopListening();

    private void StopListening()
    {
        SelectMainCategory.UnRegist(OnSelectMainCategory);
        SetCategoryScrollPosition.UnRegist(OnSetCategoryScrollPosition);
    }

    private void ShowCategories()
    {
        // Slots are made at the first showing and filled anew at each later one.
        if (categoryList_.Count == 0)
            foreach (var _ in categoryTableList_)
                if (UIManager.CreateUIObject<uGuidePopup_CategorySlot>(toggleGroup_.Transform) is { } made) categoryList_.Add(made);
        // A chapter without pages gets null here, which its Init takes as being a page itself.
        for (int i = 0; i < categoryList_.Count; i++)
            categoryList_[i]
                .Init(toggleGroup_, categoryTableList_[i], helpUrlTableMenuDic_.GetValueOrDefault(categoryTableList_[i].GroupID));
        // With no toggle left on, opening an entry is a change again and so raises OnToggle.
        toggleGroup_.TurnAllOff();
    }

    private void OpenEntry(int key)
    {
        if (key <= 0 || HelpUrlTable.table_.FindData(key) is not { } row) return;
        // A chapter's key is looked up by Index, a page's chapter by GroupID: a row with TabNum 2
        // and GroupID 3 leads to the chapter of group 3.
        int category = categoryTableList_.FindIndex(c => row.TabNum == 0 ? c.Index == key : c.GroupID == row.GroupID);
        if (category < 0 || category >= categoryList_.Count) return;
        // A chapter with pages chooses its first page as it opens; SelectMenu below then moves on
        // to the wanted one.
        categoryList_[category].Open();
        if (row.TabNum == 0) return;
        if (!helpUrlTableMenuDic_.TryGetValue(row.GroupID, out var menus))
        {
            QelDebug.LogError($"HelpUrlTableList is null! [ GroupID : {row.GroupID} ]");
            return;
        }
        // The position in this list is also that of the page's slot, because the chapter makes its
        // slots in the same order.
        int menu = menus.FindIndex(m => m.Index == key);
        if (menu >= 0) categoryList_[category].SelectMenu(menu);
        else QelDebug.LogError($"Not exist is in HelpUrlTableList! [ GroupID : {row.GroupID}, index : {key} ]");
    }

    private void OnSelectMainCategory(IMessenger message)
    {
        int key = ((SelectMainCategory)message).tableIndex;
        if (key <= 0)
        {
            QelDebug.LogError("not exist HelpUrlTable index or less than 0!");
            return;
        }
        // Hidden before the row is looked up, so that an unknown key leaves the place empty and
        // not the page before it.
        webViewObject_.SetVisibility(false);
        if (HelpUrlTable.table_.FindData(key) is null)
        {
            QelDebug.LogError($"HelpUrlTable is not exist! [ index : {key} ]");
            return;
        }
        webViewObject_.LoadURL(ContentHelper.GetHelpURL(key));
        webViewObject_.SetVisibility(true);
    }

    /// <summary>Brings the pages of a chapter into sight, below its name at the upper edge.</summary>
    private void OnSetCategoryScrollPosition(IMessenger message)
    {
        if (((SetCategoryScrollPosition)message).rectTransform is not { } pages) return;
        var view = chapters.Viewport.Rect;
        // Y grows upwards, so this is how far the last page hangs below the viewport. At 0 or less
        // the pages end in sight and nothing moves.
        float below = view.Y - pages.AreaIn(chapters.Viewport).Y;
        if (below <= 0) return;
        var chapter = ((UIRect)pages.Parent!).AreaIn(chapters.Viewport);
        // The way up until the chapter's upper edge is AroundPanels below that of the viewport.
        float above = view.Y + view.Height - chapter.Y - chapter.Height - Looks.AroundPanels;
        // The longer way wins: if a chapter is too tall for the viewport, its last page comes into
        // sight and its name leaves at the top.
        float up = MathF.Max(below, above);
        // The last chapter may be too short to come up that far: then there is free room below it.
        var list = chapters.Content!.GetComponent<LayoutGroup>()!;
        // Where the list's lower edge will lie above the viewport's after the move. With the edge
        // at -50 and a move of 200 it is 150, and the bottom padding grows by that much.
        float foot = chapters.Content.AreaIn(chapters.Viewport).Y + up - view.Y;
        if (foot > 0) list.Padding = list.Padding with { Bottom = list.Padding.Bottom + foot };
        chapters.Content.AnchoredPosition += new Vector2(0, up);
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }
}
