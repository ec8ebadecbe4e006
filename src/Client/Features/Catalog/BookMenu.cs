/*
 * Keeps a row of toggles, one for each group, of which one is lit at a time. Show fills the row,
 * lights a group and reports it through the callback; a later touch on a toggle takes the same way
 * through Choose, so the page hears of both alike. SetNotifications has to follow Show, since
 * filling a slot clears its check data.
 */
using Host;
using static Kit;

/// <summary>The groups of a page of the collection, of which one is chosen.</summary>
public class BookMenu : Component, ILook
{
    [Ui] private Transform menuGrid;

    /// <summary>
    /// Only grows: slots beyond the present groups are hidden and serve again when a later page has
    /// more.
    /// </summary>
    private readonly List<uIllustratedBook_MenuSlot> menuList_ = [];

    Box ILook.Look() => Row().Tight().Height(52).As(out menuGrid);

    /// <summary>Chooses the wanted group, or else the first, and tells the page so.</summary>
    public void Show(IReadOnlyList<(int Group, string Name)> groups, int wanted, Action<int> chosen)
    {
        while (menuList_.Count < groups.Count) menuList_.Add(Make());
        foreach (var (index, slot) in menuList_.Index())
        {
            slot.SceneObject.SetActive(index < groups.Count);
            if (index < groups.Count) slot.Init(groups[index].Group, groups[index].Name, Choose);
        }
        // With groups 3 and 5, a wanted 5 is chosen, while a wanted 0 falls back to 3. Without
        // groups the page is not called at all.
        if (groups.Count > 0) Choose(groups.Any(entry => entry.Group == wanted) ? wanted : groups[0].Group);

        void Choose(int group)
        {
            menuList_.ForEach(slot => slot.SetSelect(slot.GroupIndex == group));
            chosen(group);
        }
    }

    /// <summary>All share the width alike.</summary>
    private uIllustratedBook_MenuSlot Make()
    {
        var slot = UIManager.CreateUIObject<uIllustratedBook_MenuSlot>(menuGrid)!;
        // With no width of their own and equal flexible shares, the slots divide the row evenly,
        // however long their names are.
        var share = slot.SceneObject.GetOrAddComponent<LayoutElement>();
        (share.MinWidth, share.PreferredWidth, share.FlexibleWidth) = (0, 0, 1);
        return slot;
    }

    /// <summary>
    /// Hidden slots are served too, by the group they last had.
    /// </summary>
    public void SetNotifications(eNotificationType kind, Func<int, IEnumerable<UnitTable>> unitsOf) =>
        menuList_.ForEach(slot => slot.SetNotification(kind, [.. unitsOf(slot.GroupIndex).Select(static unit => (long)unit.Index)]));
}

[Template("uis/kor/lobby/illustratedbook_menuslot")]
public class uIllustratedBook_MenuSlot : Component, ILook
{
    [Ui] private ToggleBG toggle_;
    [Ui] private uNotification notification_;

    private Action<int>? clickCallback_;

    public int GroupIndex { get; private set; }

    Box ILook.Look() =>
        Box.Tab(out toggle_, "toggle").Height(48).Grow().OnClick(OnClick).Over(Widget(out notification_), Alignment.UpperRight);

    public void Init(int groupIndex, string groupName, Action<int> callback)
    {
        (GroupIndex, clickCallback_) = (groupIndex, callback);
        foreach (var text in toggle_.SceneObject.GetComponentsInChildren<Text>(includeInactive: true)) text.Content = groupName;
        notification_.ClearCheckData();
    }

    public void SetSelect(bool isOn) => toggle_.OnToggle(isOn);

    public void SetNotification(eNotificationType kind, List<long> keys) => notification_.SetCheckData(kind, keys);

    public void OnClick() => clickCallback_?.Invoke(GroupIndex);
}
