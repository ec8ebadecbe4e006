/*
 * Lets the player choose whose chances to read: it filters ProbabilityTable, builds one category
 * per CategoryGroup at the left and leaves the details to uPercent_Popup_List at the right.
 * Choosing a category either unfolds its entries and turns on the first, or, with a single row,
 * picks that row at once. Either way a PercentPopup_Slot of level Large carries a ProbabilityTable
 * index to the list. The list answers through Presented, which changes the picture of the guest.
 */
using Host;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>The published chances: kinds of summons at the left, what they give at the right.</summary>
[Template("uis/kor/lobby/cashshop_percentage_popup"), Window(eUIType.lobby_SummonPercent_Popup)]
public class uCashShop_Percent_Popup : UIBase, ILook
{
    /// <summary>
    /// A key for Global.Int, not a count of minutes; CheckTime passes the value found there to the
    /// event's check.
    /// </summary>
    private const int MinutesAfterEventKey = 2200;

    [Ui] private ToggleGroup toggleGroupCategory_;
    [Ui] private uPercent_Popup_List rightMainList_;
    [Ui] private Image guest_;

    private readonly List<uPercent_Popup_CategorySlot> listSlots_ = [];

    private const float HostWidth = 256, HostHeight = 540, HostShare = 0.68f;

    Box ILook.Look() => Popup(PopupSize.Full, Title("title"), OnClose,
        Row(
                Bystander(out guest_, EventScenes.Summoner.Place, HostWidth, HostHeight, share: HostShare),
                Column(Scroll(Column().Tight().Pad(5, 5).As(out toggleGroupCategory_))).On("inset").Pad(8).Width(262),
                Widget(out rightMainList_).Grow()
            )
            .Gap(14)
            .Grow());

    /// <summary>
    /// Init and Presented come before the first toggle is turned on, since that toggle sets off the
    /// broadcast which makes the list open a box and call Presented.
    /// </summary>
    public override void OnShowUI()
    {
        base.OnShowUI();
        rightMainList_.Init();
        rightMainList_.Presented = Present;
        listSlots_.HideAll();
        // Rows with TabNum 0 pass without a time check, and negative ones drop out. A heading
        // whose two lists have both run out is left as a lone TabNum 0 row, so its category goes
        // too.
        var categories = ProbabilityTable
            .table_.Values.Where(static row => row.Index > 0 && (row.TabNum == 0 || row.TabNum > 0 && CheckTime(row)))
            .GroupBy(static row => row.CategoryGroup, static (_, rows) => rows.ToList())
            .Where(static rows => rows is not [{ TabNum: 0 }])
            .ToList();
        for (int i = 0; i < categories.Count; i++)
            listSlots_.Pooled(i, toggleGroupCategory_.Transform).Init(toggleGroupCategory_, categories[i]);
        if (categories.Count > 0) listSlots_[0].toggle.TurnOnAnew();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);

    /// <summary>The best hero who may come, or who summons where only things do.</summary>
    private void Present(ListGroupType kind, int index) =>
        guest_.ShowPicture(
            PictureKinds.Standing.Of(kind == ListGroupType.Hero ? UnitTable.GetData(index).Skin : EventScenes.Summoner.Host)
        );

    /// <summary>Chances that belong to a product or an event are shown while that lasts.</summary>
    private static bool CheckTime(ProbabilityTable row) => row.eLinkTable switch
    {
        LinkTable.CashShop => CashShopTable.table_.FindData(row.TableIndex) is { } product
            ? Qel.Logics.CashShop.instance.IsValidCheckTime(product, 0) : Missing(nameof(CashShopTable), row),
        LinkTable.EventAdmin => EventAdminTable.table_.FindData(row.TableIndex) is { } happening
            ? Qel.Logics.Event.IsValidCheckTime(happening, Global.Int(MinutesAfterEventKey)) : Missing(nameof(EventAdminTable), row),
        _ => true,
    };

    /// <summary>
    /// Answers false so that CheckTime hides a row whose product or event isn't found, while the
    /// other rows still appear.
    /// </summary>
    private static bool Missing(string table, ProbabilityTable row)
    {
        QelDebug.Log($"Cannot find {table} (Index: {row.TableIndex})");
        return false;
    }
}

/// <summary>A kind of summons, which unfolds its lists of chances while it is chosen.</summary>
[Template("uis/kor/lobby/percent_popup_categoryslot")]
public class uPercent_Popup_CategorySlot : QelScenelet, ILook
{
    [Ui] private Toggle toggle_;
    [Ui] private ToggleGroup toggleGroup_;
    [Ui] private SceneObject arrowObjects_;

    private readonly List<uPercent_Popup_MenuSlot> menuList_ = [];
    private List<ProbabilityTable> listProbability_ = [];

    public Toggle toggle => toggle_;

    Box ILook.Look() => Column(
        Box.Tab(out toggle_, nameof(toggle_)).Says(Texts.Heroes).OnChange(OnToggle).Height(52)
            .Over(Picture("down", 22).As(out arrowObjects_), Alignment.MiddleRight, inset: 14),
        Column().Tight().Pad(10, 0).As(out toggleGroup_).Hidden()).Tight();

    /// <param name="rows">The first names the category; alone, it is its own list.</param>
    public void Init(ToggleGroup group, List<ProbabilityTable> rows)
    {
        (toggle_.Group, listProbability_) = (group, rows);
        toggle_.SetTitle(rows[0].CategoryTitle);
        arrowObjects_.SetActive(rows.Count > 1);
        menuList_.HideAll();
        // Row 0 is the heading, so row i fills entry i - 1: four rows give three entries.
        for (int i = 1; i < rows.Count; i++) menuList_.Pooled(i - 1, toggleGroup_.Transform).Init(toggleGroup_, rows[i]);
    }

    public void OnToggle(bool isOn)
    {
        toggleGroup_.SceneObject.SetActive(isOn && listProbability_.Count > 1);
        if (!isOn) return;
        // Both ways end in a Large broadcast: turning on the first entry runs its OnToggle, while
        // a lone row sends its own index from here.
        if (listProbability_.Count > 1) menuList_[0].toggle.TurnOnAnew();
        else PercentPopup_Slot.BroadCast(PercentPopup_Slot.SlotLevel.Large, listProbability_[0].Index, false);
    }
}

/// <summary>
/// An entry below a category, standing for one row of ProbabilityTable. The entries of a category
/// share the ToggleGroup that Init hands them.
/// </summary>
[Template("uis/kor/lobby/percent_popup_menuslot")]
public class uPercent_Popup_MenuSlot : QelScenelet, ILook
{
    [Ui] private Toggle toggle_;
    [Ui] private QelText title_;
    [Ui] private SceneObject chosen_;

    private int index;

    public Toggle toggle => toggle_;

    Box ILook.Look()
    {
        var mark = Row(Space(), Picture("next", 22)).On("stripe-left").Tint(Theme.Gold with { A = 0.5f }).Pad(8, 0).As(out chosen_);
        var entry = Row(Label(out title_).Grow()).On("inset").Pad(14, 0).As(out Image ground).As(out toggle_).OnChange(OnToggle)
            .Covered(mark.Hidden());
        // Puts the mark beneath the title, which it would otherwise cover.
        chosen_.Transform.SetAsFirstSibling();
        // Lets the ground catch touches across the entry, not just where the title is.
        ground.RaycastTarget = true;
        return entry.Height(42);
    }

    public void Init(ToggleGroup group, ProbabilityTable row)
    {
        (toggle_.Group, index) = (group, row.Index);
        title_.SetSystemString(row.CategoryTitle);
    }

    /// <summary>
    /// Also runs for the entry that is turned off, which loses its gold and its mark but sends
    /// nothing.
    /// </summary>
    public void OnToggle(bool isOn)
    {
        title_.Color = isOn ? Theme.Gold : Theme.Muted;
        chosen_.SetActive(isOn);
        if (isOn) PercentPopup_Slot.BroadCast(PercentPopup_Slot.SlotLevel.Large, index, false);
    }
}
