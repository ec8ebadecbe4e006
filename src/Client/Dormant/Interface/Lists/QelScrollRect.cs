/*
 * Shows a moving range of numbered entries in the content of a scroll view. OnCreated fills the
 * pool and measures an entry, Setup fills the children already there, and from then on each frame
 * adds an entry at one end or releases those far away. A change at the start also shifts the
 * content by one entry, and dragOffset remembers this so that a running drag is taken up anew.
 * Derived classes supply the number of entries and fill them.
 */
using System.Numerics;
using Host;

/// <summary>
/// An endless list whose entries stand in a row or column layout. Entries come and go at both ends, and
/// the content moves by one entry each time, so that nothing seems to jump.
/// </summary>
public class QelScrollRect : ScrollView
{
    private readonly QelScrollItemPool itemPool = new();
    private UIRect t = null!;
    private float itemSize;
    /// <summary>
    /// The first and last entry numbers in the content, both included. An end of -1 with a start of
    /// 0 means that there are none.
    /// </summary>
    private int oneOrMinusOne, itemStart, itemEnd = -1;
    private bool init;
    private Vector2 dragOffset;

    /// <summary>Fills an entry; false when there is none of that number.</summary>
    protected virtual bool OnRequestFillItem(int index, QelScrollItem item) => false;

    protected virtual int GetItemDataCount() => 0;

    /// <summary>Fills the entries that the content begins with.</summary>
    public void Setup()
    {
        (init, itemStart, itemEnd) = (true, 0, -1);
        foreach (var child in Content!.Children)
        {
            var item = child.GetComponent<QelScrollItem>()!;
            // itemEnd moves only on success, so a refused number is tried again with the next
            // child.
            if (OnRequestFillItem(itemEnd + 1, item))
            {
                itemEnd++;
                item.Show();
            }
            else
                item.Hide();
        }
    }

    public UIRect? NewItemAtEnd()
    {
        int count = GetItemDataCount();
        if (count <= 0 || itemEnd + 1 >= count) return null;
        var item = itemPool.Pop();
        if (!OnRequestFillItem(itemEnd + 1, item.GetComponent<QelScrollItem>()!))
        {
            // Nothing but the pool has changed so far, so giving the entry back undoes the
            // attempt.
            itemPool.PopCancel(item);
            return null;
        }
        itemEnd++;
        item.SetParent(Content, keepWorldPlace: false);
        item.SetAsLastSibling();
        return item;
    }

    public UIRect? NewItemAtStart()
    {
        if (itemStart <= 0) return null;
        itemStart--;
        var item = itemPool.Pop();
        OnRequestFillItem(itemStart, item.GetComponent<QelScrollItem>()!);
        item.SetParent(Content, keepWorldPlace: false);
        item.SetAsFirstSibling();
        Shift(1);
        return item;
    }

    /// <summary>
    /// Grows as an entry moves out past the start, at the left or the top. Entries towards the end
    /// have negative values.
    /// </summary>
    public float GetPos(UIRect item) =>
        Horizontal ? -item.LocalPosition.X - Content!.LocalPosition.X : item.LocalPosition.Y + Content!.LocalPosition.Y;

    public float GetDimension(Vector2 size) => Horizontal ? size.X : size.Y;

    public Vector2 GetVector() => Horizontal ? new(itemSize, 0) : new(0, itemSize);

    public override void OnBeginDrag(PointerEvent e)
    {
        // Cleared for the restart in OnDrag too, so a shift restarts the drag only once.
        dragOffset = default;
        base.OnBeginDrag(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        // The content was moved under the hand: it is taken up anew where it is now.
        if (dragOffset.LengthSquared() >= 1e-10f)
        {
            OnEndDrag(e);
            OnBeginDrag(e);
        }
        base.OnDrag(e);
    }

    protected override void OnCreated()
    {
        t = Rect;
        var parked = new SceneObject("ItemPool", SceneObject, ui: true);
        // Entries under an inactive parent are neither drawn nor updated while they wait.
        parked.SetActive(false);
        var template = (UIRect)Content!.GetChild(0);
        itemPool.Init(parked.Rect, template, Content.ChildCount);
        int axis = Horizontal ? 0 : 1;
        oneOrMinusOne = Horizontal ? -1 : 1;
        // Measured on the first child alone, so all entries are taken to be of this size, spacing
        // included.
        itemSize = Layouts.SizeOf(template, axis).Min + (Content.GetComponent<LinearLayout>() is { } layout ? layout.Spacing : 0);
    }

    protected override void OnFrame()
    {
        if (!init || Content == null) return;
        float length = GetDimension(Content.Size), view = GetDimension(t.Size);
        if (length <= 0) return;
        float at = GetDimension(new(Content.LocalPosition.X, Content.LocalPosition.Y)) * oneOrMinusOne;
        // With a length of 1000 and a view of 400, an entry is added at the end above 800 and at
        // the start below 200. Entries are released only between the two.
        if (length - at < view / 2) NewItemAtEnd();
        else if (at < view / 2) NewItemAtStart();
        else Release(itemSize + view);
    }

    private void Release(float far)
    {
        foreach (var child in Content!.Children)
        {
            float pos = GetPos((UIRect)child);
            if (pos > far)
            {
                itemPool.Push((UIRect)child);
                Shift(-1);
                itemStart++;
            }
            else if (pos < -far)
            {
                itemPool.Push((UIRect)child);
                // No shift here, because taking entries from the end doesn't move those before
                // them.
                itemEnd--;
            }
        }
        itemPool.PushDecide();
    }

    private void Shift(int items)
    {
        var by = GetVector() * items;
        Content!.LocalPosition += new Vector3(by, 0);
        dragOffset += by;
    }
}
