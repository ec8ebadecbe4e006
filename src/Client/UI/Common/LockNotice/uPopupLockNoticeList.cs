/*
 * Lists one card for each material id it was given. SetInfo copies the ids and shows the list,
 * Refresh tells the scroll view how many there are, and that view asks OnCallback_ScrollItemSetup
 * to fill the card at an index.
 */
using Host;
using static Kit;

/// <summary>The cards of the materials in question.</summary>
public class uPopupLockNoticeList : uFrameListBase<uPopupLockNotice_ItemSlot>, ILook
{
    private readonly List<long> dataList_ = [];
    private uPopupLockNotice.LockNoticeType eLockNoticeType_;

    [Set] private bool isCentered;

    internal bool IsCentered { set => isCentered = value; }

    Box ILook.Look() => Place(ListOf(out scrollRectEx_).Inside());

    public void SetInfo(uPopupLockNotice.LockNoticeType type, List<long> ids)
    {
        eLockNoticeType_ = type;
        dataList_.Clear();
        dataList_.AddRange(ids);
        Show();
    }

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public override void Hide()
    {
        Refresh();
        base.Hide();
    }

    public override void Refresh()
    {
        // The grid may not exist yet, and the list at the left is not fitted.
        if (isCentered && grid_ != null) CardRow.Fit(scrollRectEx_, grid_!, dataList_.Count, int.MaxValue);
        // Cards are cleared before the new size is set, and the list starts again at its
        // beginning.
        scroll_.Clear();
        scroll_.SetScrollSize(dataList_.Count, false);
        scroll_.SetScrollPosition(0);
    }

    public override void Clear()
    {
        // Emptied before Refresh, which then sets the scroll size to 0.
        dataList_.Clear();
        Refresh();
        base.Clear();
    }

    public void Release()
    {
        // Clear still works on scroll_, so it has to come before the release.
        Clear();
        scroll_.Release();
    }

    protected override void OnCallback_ScrollItemSetup(int index, uPopupLockNotice_ItemSlot item)
    {
        // An index past the data leaves the card as it is.
        if (index < dataList_.Count) item.Init(eLockNoticeType_, dataList_[index]);
    }
}
