using Host;

public partial class uGrid
{
    /// <summary>The active children in the grid's order, which also becomes their order in the tree.</summary>
    public List<Transform> ChildTransfomList => GetChildList(isAll: false, setSibling: true);

    public List<Transform> GetChildList(bool isAll, bool setSibling) => GetChildList(null, isAll, setSibling);

    /// <param name="isAll">Inactive children too.</param>
    /// <param name="setSibling">Gives the children the same order in the tree.</param>
    public List<Transform> GetChildList(List<Transform>? list, bool isAll, bool setSibling)
    {
        list ??= [];
        list.Clear();
        foreach (var child in Transform.Children)
            if (isAll || child.SceneObject.ActiveSelf) list.Add(child);
        switch (sorting)
        {
            case Sorting.None: break;
            case Sorting.Alphabetic: Order(list, SortByName); break;
            case Sorting.Horizontal: Order(list, SortHorizontal); break;
            case Sorting.Vertical: Order(list, SortVertical); break;
            case Sorting.Zburffer: Order(list, SortZburffer); break;
            case Sorting.Custom: if (onCustomSort is not null) Order(list, onCustomSort); break;
            default: Sort(list); break;
        }
        if (setSibling)
            for (int i = 0; i < list.Count; i++)
                if (list[i].SiblingIndex != i) list[i].SiblingIndex = i;
        return list;
    }

    public Transform? GetChild(int index)
    {
        var list = ChildTransfomList;
        return index >= 0 && index < list.Count ? list[index] : null;
    }

    public void AddChild(Transform? trans) => AddChild(trans, false);

    public void AddChild(Transform? trans, bool sort)
    {
        if (trans != null) this.AddChildObjectImmediate(trans!.SceneObject);
    }

    public static int SortByName(Transform a, Transform b) => string.Compare(a.Name, b.Name, StringComparison.CurrentCulture);
    public static int SortHorizontal(Transform a, Transform b) => a.LocalPosition.X.CompareTo(b.LocalPosition.X);
    public static int SortVertical(Transform a, Transform b) => b.LocalPosition.Y.CompareTo(a.LocalPosition.Y);
    public static int SortZburffer(Transform a, Transform b) => b.LocalPosition.Z.CompareTo(a.LocalPosition.Z);

    /// <summary>The order of a derived grid.</summary>
    protected virtual void Sort(List<Transform> list) { }

    // Equal ones stay in their order, so that a sorted grid doesn't change by being sorted again.
    private static void Order(List<Transform> list, Comparison<Transform> comparison)
    {
        for (int i = 1; i < list.Count; i++)
        {
            var moved = list[i];
            int at = i;
            for (; at > 0 && comparison(list[at - 1], moved) > 0; at--) list[at] = list[at - 1];
            list[at] = moved;
        }
    }
}
